// Speed and memory over a script of plain SQL:  bench_check SCRIPT.sql [DIALECT...] [benchmark options]
#include <benchmark/benchmark.h>
#include <malloc.h>

#include <algorithm>
#include <cstdio>
#include <fstream>
#include <iterator>

#include "core/text.h"
#include "driver/vorantisparser.h"
#ifdef HAVE_PG_QUERY
#include <pg_query.h>
#endif

using namespace vorantis;

namespace {

std::string script;

int Tokenize(TVorantisParser& parser, const std::u16string& text) { return parser.TokenizeText(text); }

int CheckSyntax(TVorantisParser& parser, const std::u16string& text) {
  parser.SqlText().SetText(text);
  return parser.CheckSyntax();
}

int PrettyPrint(TVorantisParser& parser, const std::u16string& text) {
  parser.SqlText().SetText(text);
  return parser.PrettyPrint();
}

/// Each round has a parser of its own.
template <int (*kWork)(TVorantisParser&, const std::u16string&)>
void Measure(benchmark::State& state, TDbVendor vendor) {
  const std::u16string text = FromUtf8(script);
  for (auto _ : state) {
    TVorantisParser parser(vendor);
    if (kWork(parser, text) != 0) state.SkipWithError(ToUtf8(parser.ErrorMessages()).substr(0, 200).c_str());
  }
  state.SetBytesProcessed(static_cast<int64_t>(state.iterations() * script.size()));
}

void MakeParser(benchmark::State& state, TDbVendor vendor) {
  for (auto _ : state) TVorantisParser parser(vendor);
}

#ifdef HAVE_PG_QUERY
// The yardstick beside CheckSyntax: a C library around the parser of a well-known server, over the same statements,
// which keep to what both dialects accept. It binds no names.

/// Its raw trees alone, built and freed.
void PgQueryRaw(benchmark::State& state) {
  for (auto _ : state) {
    PgQuerySplitResult result = pg_query_split_with_parser(script.c_str());
    if (result.error) state.SkipWithError(result.error->message);
    pg_query_free_split_result(result);
  }
  state.SetBytesProcessed(static_cast<int64_t>(state.iterations() * script.size()));
}

/// The trees as callers get them, written out as JSON.
void PgQuery(benchmark::State& state) {
  for (auto _ : state) {
    PgQueryParseResult result = pg_query_parse(script.c_str());
    if (result.error) state.SkipWithError(result.error->message);
    pg_query_free_parse_result(result);
  }
  state.SetBytesProcessed(static_cast<int64_t>(state.iterations() * script.size()));
}
BENCHMARK(PgQueryRaw)->Unit(benchmark::kMillisecond);
BENCHMARK(PgQuery)->Unit(benchmark::kMillisecond);
#endif

/// Everything that a checked script holds: text, tokens, trees, model.
void PrintMemory(TDbVendor vendor) {
  const std::u16string text = FromUtf8(script);
  TVorantisParser first(vendor), parser(vendor);
  CheckSyntax(first, text);  // takes the memory that the library has kept
  const size_t before = mallinfo2().uordblks + mallinfo2().hblkhd;
  CheckSyntax(parser, text);
  const size_t after = mallinfo2().uordblks + mallinfo2().hblkhd;
  std::printf("memory/%s: %.1f bytes for each byte of script\n", ToUtf8(DialectName(vendor)).c_str(),
              static_cast<double>(after - before) / script.size());
}

void Register(TDbVendor vendor) {
  const auto add = [&](const std::string& name, void (*run)(benchmark::State&, TDbVendor)) {
    return benchmark::RegisterBenchmark((name + "/" + ToUtf8(DialectName(vendor))).c_str(), run, vendor);
  };
  add("Tokenize", Measure<Tokenize>)->Unit(benchmark::kMillisecond);
  add("CheckSyntax", Measure<CheckSyntax>)->Unit(benchmark::kMillisecond);
  add("PrettyPrint", Measure<PrettyPrint>)->Unit(benchmark::kMillisecond);
  add("MakeParser", MakeParser)->Unit(benchmark::kMicrosecond);
}

}  // namespace

int main(int argc, char** argv) {
  benchmark::Initialize(&argc, argv);  // takes its own options away
  std::vector<std::optional<TDbVendor>> vendors;
  for (int i = 2; i < argc; ++i) vendors.push_back(DialectByName(FromUtf8(argv[i])));
  if (vendors.empty()) vendors.push_back(DbVMssql);
  if (argc < 2 || std::ranges::count(vendors, std::optional<TDbVendor>())) {
    std::fprintf(stderr, "usage: bench_check SCRIPT.sql [DIALECT...] [benchmark options]\n");
    return 2;
  }
  // Freed memory stays with the process, or each round would measure how the system hands out pages again. This holds
  // for everything measured here.
  mallopt(M_MMAP_MAX, 0);
  mallopt(M_TRIM_THRESHOLD, -1);
  std::ifstream file(argv[1], std::ios::binary);
  script.assign(std::istreambuf_iterator<char>(file), {});
  for (const auto& vendor : vendors) {
    PrintMemory(*vendor);
    Register(*vendor);
  }
  benchmark::RunSpecifiedBenchmarks();
}
