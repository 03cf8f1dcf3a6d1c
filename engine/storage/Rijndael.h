#pragma once

#include <array>
#include <cstdint>

namespace Quillmere {

/// Rijndael with blocks and keys of 256 bits. (AES has blocks of 128 bits only.)
class Rijndael {
public:
    using Block = std::array<std::uint8_t, 32>;

    explicit Rijndael(const Block& key);

    Block encrypt(const Block& block) const;
    Block decrypt(const Block& block) const;

private:
    /// A block as eight columns of four bytes, the first in the lowest bits.
    using Columns = std::array<std::uint32_t, 8>;
    static constexpr int Rounds = 14;

    std::array<Columns, Rounds + 1> _keys;
};

}
