// EXECUTE.
#pragma once

#include "dialects/common/elementstatement.h"
#include "dialects/mssql/elements/elements.h"

namespace vorantis {

/// EXEC [@status =] module [params] ..
/// EXEC ('SELECT ' + @columns) [AT server]
///
/// A string that is all there is to run, or the only argument, may hold SQL: sp_executesql N'SELECT a FROM t'. What its
/// statements name is then listed by this one, too.
class TMssqlExecute : public TElementStatement {
 public:
  explicit TMssqlExecute(TDbVendor vendor, Owner owner = {});
  ~TMssqlExecute() override;
  void ClearAnalysis() override;
  void modelParts(Parts& p) override;

  uint8_t ExecKind() const { return Raw().ExecKind; }  ///< TMssqlExecKind
  TSourceToken* ReturnVar() const { return Raw().ReturnVar; }
  TLz_Attr* ModuleName() const { return Raw().Module ? As<TLz_Attr>(Raw().Module->Node1) : nullptr; }
  TSourceToken* ModuleVar() const { return Raw().Module ? Raw().Module->Token1 : nullptr; }
  TLz_List* Params() const { return Raw().Params; }

  std::unique_ptr<TVorantisParser> InnerParser;  ///< holds the statements of the string

 protected:
  void AnalyzeElement() override;

 private:
  const _TMssqlExecute& Raw() const { return RawOf<_TMssqlExecute>(RootNode); }
  TSourceToken* OnlyString() const;
  void stringParts(Parts& p);
  void paramParts(Parts& p);
};

}  // namespace vorantis
