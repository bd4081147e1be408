// The explorer's tree as XML.
#include "core/text.h"
#include "tools/lzdbobjects.h"

namespace vorantis {
namespace {

void AppendNumber(std::u16string& xml, std::u16string_view attribute, int value) {
  const std::string digits = std::to_string(value);
  (((xml += u' ') += attribute) += u"=\"").append(digits.begin(), digits.end()) += u'"';
}

/// x is the line, y the column.
void AppendTokens(std::u16string& xml, const TSourceTokenList& tokens) {
  AppendNumber(xml += u"\r\n<tokens", u"num", tokens.Count());
  xml += u'>';
  for (const TSourceToken& token : tokens) {
    ((xml += u"\r\n<token text=\"") += EscapeXml(token.GetText())) += u'"';
    AppendNumber(xml, u"x", token.LineNo);
    AppendNumber(xml, u"y", token.ColumnNo);
    xml += u"/>";
  }
  xml += u"\r\n</tokens>";
}

/// Empty for what a schema holds.
std::u16string_view OwnElementOf(TLzObjectKind kind) {
  switch (kind) {
    case lokServer:
      return u"server";
    case lokDatabase:
      return u"database";
    case lokSchema:
      return u"schema";
    case lokField:
      return u"field";
    default:
      return {};
  }
}

}  // namespace

std::u16string TLzScriptExplorer::TreeXml() const {
  std::u16string xml = u"<dbobjectlist><servers";
  AppendNumber(xml, u"num", ObjectTree.Count());
  xml += u'>';
  for (const TLzDBObject* server : ObjectTree) AppendXml(xml, *server);
  xml += u"\r\n</servers></dbobjectlist>";
  return xml;
}

void TLzScriptExplorer::AppendXml(std::u16string& xml, const TLzDBObject& object) const {
  const auto kind = static_cast<TLzObjectKind>(object.ObjectKind);
  const std::u16string_view own = OwnElementOf(kind), element = own.empty() ? u"dbobject" : own;
  (((xml += u"\r\n<") += element) += u" name=\"") += EscapeXml(object.GetName());
  if (own.empty()) (xml += u"\" type=\"") += ObjectKindName(kind);
  xml += u"\">";
  if (!IsDefault(object)) AppendTokens(xml, object.Occurrences);
  if (kind == lokTable) xml += LineBreak;
  for (const TLzDBObject* child : object.Children) AppendXml(xml, *child);
  ((xml += u"\r\n</") += element) += u'>';
}

}  // namespace vorantis
