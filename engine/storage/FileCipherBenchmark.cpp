/*
 * Times encrypt and decrypt on 100,000 bytes; each call includes deriving the key from the pass
 * phrase.
 */
#include "engine/storage/FileCipher.h"

#include <benchmark/benchmark.h>

namespace Quillmere {
namespace {

// As long as the configuration document.
const QByteArray Document(100'000, 'x');

void encryptDocument(benchmark::State& state) {
    for (auto _ : state)
        benchmark::DoNotOptimize(encrypt(Document, "loam.tide"));
}
BENCHMARK(encryptDocument);

void decryptDocument(benchmark::State& state) {
    // Made once before the loop, so that only decrypting is timed.
    const QByteArray secret = encrypt(Document, "loam.tide");
    for (auto _ : state)
        benchmark::DoNotOptimize(decrypt(secret, "loam.tide"));
}
BENCHMARK(decryptDocument);

}
}
