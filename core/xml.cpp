#include "core/xml.h"

#include "core/text.h"

namespace vorantis {

void XmlParts::startLine() {
  if (!out_.empty()) out_ += LineBreak;
}

void XmlParts::onToken(TSourceToken* token, std::u16string_view) {
  if (!token) return;
  startLine();
  out_ += token->AsXml();
}

void XmlParts::onLiteral(std::u16string_view text) {
  startLine();
  out_ += EscapeXml(text);
}

void XmlParts::openTag(std::u16string_view element) {
  startLine();
  ((out_ += u'<') += element) += u'>';
}

void XmlParts::closeTag(std::u16string_view element) {
  startLine();
  ((out_ += u"</") += element.substr(0, element.find(u' '))) += u'>';
}

bool XmlParts::enter(TLz_Node& node) {
  open_.push_back(node.XmlTag());
  openTag(open_.back());
  if (node.OverrideText().empty()) return true;
  literal(node.OverrideText());
  leave(node);
  return false;
}

void XmlParts::leave(TLz_Node&) {
  closeTag(open_.back());
  open_.pop_back();
}

}  // namespace vorantis
