#include "driver/component/sqlinstring.h"

#include "driver/lzyacclib.h"
#include "driver/vorantisparser.h"

namespace vorantis {
namespace {

thread_local RunsOn serverOfSql = RunsOn::kThisServer;

/// Lives while the SQL of a string is read.
class InsideString {
 public:
  explicit InsideString(RunsOn server = RunsOn::kThisServer) {
    if (server == RunsOn::kOtherServer) serverOfSql = server;
  }
  ~InsideString() { serverOfSql = outer_; }

 private:
  const TLzCustomParser::Inside inside_;
  const RunsOn outer_ = serverOfSql;
};

/// Has the SQL of a string as its script. nullptr when there is none.
std::unique_ptr<TVorantisParser> ParserFor(const TSourceToken& token, std::u16string sql) {
  if (sql.empty()) return nullptr;
  auto parser = std::make_unique<TVorantisParser>(token.DbVendor());
  parser->SubstitutionEnabled = 0;  // the outer script has gone through it
  parser->SqlText().Add(std::move(sql));
  return parser;
}

/// The literal with its SQL formatted. Empty when the token is no string, or its text does not parse.
std::u16string FormattedSqlString(const TSourceToken& token, RunsOn server) {
  const InsideString inside(server);
  const std::unique_ptr<TVorantisParser> parser = ParserFor(token, OutdentedSqlInString(token));
  const std::u16string sql = parser ? parser->FormatForString() : std::u16string();
  return sql.empty() ? sql : StringWithSql(token, sql);
}

}  // namespace

std::unique_ptr<TVorantisParser> ParseSqlInString(const TSourceToken& token, TCustomSqlStatement& statement) {
  const InsideString inside;
  std::unique_ptr<TVorantisParser> parser = ParserFor(token, SqlInString(token));
  if (!parser) return nullptr;
  TLzCustomParser* shared = statement.Parser();
  parser->SetParser(shared);
  statement.NodeArena().LeaveRest(shared->SpareMemory);  // most strings are short
  const bool isSql = parser->Parse() == 0 && !parser->SqlStatements.empty();
  statement.NodeArena().TakeRest(shared->SpareMemory);
  return isSql ? std::move(parser) : nullptr;
}

RunsOn ServerOfSql() { return serverOfSql; }

bool FormatSqlInString(TSourceToken& token, RunsOn server) {
  const std::u16string text = FormattedSqlString(token, server);
  if (text.empty()) return false;
  token.SetText(text);
  token.Flags |= tfReindentSql;
  return true;
}

void SqlStringParts(Parts& p, TSourceToken* token, RunsOn server) {
  if (p.isLaidOut()) FormatSqlInString(*token, server);
  const std::u16string printed = p.isPrinted() ? FormattedSqlString(*token, server) : std::u16string();
  if (printed.empty()) {
    p.kw(token);
    return;
  }
  struct Restore {
    ~Restore() {
      token.SetSource(text);
      token.Flags = flags;
    }
    TSourceToken& token;
    std::u16string_view text;
    uint8_t flags;
  } restore{*token, token->GetText(), token->Flags};
  token->SetSource(printed);
  token->Flags |= tfReindentSql;
  p.kw(token);
}

}  // namespace vorantis
