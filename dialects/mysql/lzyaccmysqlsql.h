// MySQL's parser: its grammar on the shared LALR loop.
#pragma once

#include "driver/lzyacclib.h"

namespace vorantis {

class TLzParserMySQLSql final : public TLzCustomParser {
 public:
  explicit TLzParserMySQLSql(TDbVendor vendor = DbVMysql, Owner owner = {});

 private:
  bool IsRepairable() const override;
};

}  // namespace vorantis
