/*
 * Encrypts and decrypts single blocks of 32 bytes. The tables for substitution and mixing are
 * computed by the compiler from arithmetic in the field. The constructor expands the key into 15
 * round keys, which encrypt() uses from first to last and decrypt() from last to first. Both turn
 * the block into eight columns, work on those and turn them back. Chaining and padding are left to
 * the caller.
 */
#include "engine/storage/Rijndael.h"

#include <bit>

namespace Quillmere {

namespace {

using Byte = std::uint8_t;
using Column = std::uint32_t;
using Columns = std::array<Column, 8>;
using Bytes = std::array<Byte, 256>;
using Mixes = std::array<Column, 256>;
using Shifts = std::array<int, 4>;

// A bit that leaves at the top is folded back in: twice(0x80) is 0x1b.
constexpr Byte twice(Byte a) { return Byte(a << 1 ^ (a >> 7) * 0x1b); }

/// The product in the field of 256 elements that the cipher calculates in.
constexpr Byte times(Byte a, Byte b) {
    Byte product = 0;
    // Adds up, by exclusive or, the doublings of a that the bits of b select: times(0x80, 3) is
    // 0x80 ^ 0x1b = 0x9b.
    for (; b; b >>= 1, a = twice(a))
        if (b & 1) product ^= a;
    return product;
}

constexpr Byte byte(Column column, int row) { return Byte(column >> 8 * row); }

constexpr Column column(Byte a, Byte b, Byte c, Byte d) { return a | b << 8 | c << 16 | Column(d) << 24; }

/// Each byte's inverse in the field, its bits then mixed.
constexpr Bytes makeBox() {
    Bytes box{};
    // 3 runs through all elements but zero, and so does its inverse 0xf6 the other way.
    Byte element = 1, inverse = 1;
    // The check comes last because the run starts at 1 and also ends there, after 255 steps. The
    // last step fills box[1] with 0x7c.
    do {
        element = times(element, 3);
        inverse = times(inverse, 0xf6);
        box[element] = Byte(0x63 ^ inverse ^ std::rotl(inverse, 1) ^ std::rotl(inverse, 2) ^ std::rotl(inverse, 3) ^
                            std::rotl(inverse, 4));
    } while (element != 1);
    // Zero has no inverse and is not reached by the loop, so only the constant remains.
    box[0] = 0x63;
    return box;
}

constexpr Bytes reversed(const Bytes& box) {
    Bytes reverse{};
    for (int i = 0; i < 256; ++i)
        reverse[box[i]] = Byte(i);
    return reverse;
}

/// The table of what each value of a byte in the first row contributes to the rows of its column.
constexpr Mixes makeMixes(Byte a, Byte b, Byte c, Byte d) {
    Mixes mixes{};
    for (int i = 0; i < 256; ++i) {
        const auto x = Byte(i);
        mixes[i] = column(times(x, a), times(x, b), times(x, c), times(x, d));
    }
    return mixes;
}

constexpr Bytes Box = makeBox();
constexpr Bytes ReverseBox = reversed(Box);
// The factors go down the rows, so Mix[1] is 0x03010102. ReverseMix holds the factors that undo
// it.
constexpr Mixes Mix = makeMixes(2, 1, 1, 3);
constexpr Mixes ReverseMix = makeMixes(14, 9, 13, 11);
// With eight columns the last two rows move by 3 and 4, not by 2 and 3 as in AES. Each reverse
// shift completes its partner to 8 or is 0, as 3 and 5 do.
constexpr Shifts Shift{0, 1, 3, 4};
constexpr Shifts ReverseShift{0, 7, 5, 4};

// One table serves all four rows, because a byte one row lower contributes the same values rotated
// by one row, which is 8 bits.
constexpr Column mixed(Column in, const Mixes& mixes) {
    return mixes[byte(in, 0)] ^ std::rotl(mixes[byte(in, 1)], 8) ^ std::rotl(mixes[byte(in, 2)], 16) ^
           std::rotl(mixes[byte(in, 3)], 24);
}

/// Replaces every byte, and moves each row along the columns.
Columns substituted(const Columns& in, const Bytes& box, const Shifts& shifts) {
    // Row 3 of column 6, for example, comes from column (6 + 4) % 8 = 2 when encrypting.
    const auto moved = [&](int i, int row) { return box[byte(in[(i + shifts[row]) % 8], row)]; };
    Columns out;
    for (int i = 0; i < 8; ++i)
        out[i] = column(moved(i, 0), moved(i, 1), moved(i, 2), moved(i, 3));
    return out;
}

void add(Columns& columns, const Columns& key) {
    for (int i = 0; i < 8; ++i)
        columns[i] ^= key[i];
}

Columns columnsOf(const Rijndael::Block& block) {
    Columns columns;
    for (int i = 0; i < 8; ++i)
        columns[i] = column(block[4 * i], block[4 * i + 1], block[4 * i + 2], block[4 * i + 3]);
    return columns;
}

Rijndael::Block blockOf(const Columns& columns) {
    Rijndael::Block block;
    for (int i = 0; i < 32; ++i)
        block[i] = byte(columns[i / 4], i % 4);
    return block;
}

constexpr Column boxed(Column in) {
    return column(Box[byte(in, 0)], Box[byte(in, 1)], Box[byte(in, 2)], Box[byte(in, 3)]);
}

}

Rijndael::Rijndael(const Block& key) {
    _keys[0] = columnsOf(key);
    Byte constant = 1;
    for (int round = 1; round <= Rounds; ++round, constant = twice(constant)) {
        const Columns& last = _keys[round - 1];
        Columns& next = _keys[round];
        // The rotation moves row 1 into row 0 before the substitution. The constant doubles in the
        // field: 1, 2, 4 and so on to 0x80 in round 8, then 0x1b in round 9.
        next[0] = last[0] ^ boxed(std::rotr(last[7], 8)) ^ constant;
        for (int i = 1; i < 8; ++i)
            next[i] = last[i] ^ (i == 4 ? boxed(next[3]) : next[i - 1]);
    }
}

Rijndael::Block Rijndael::encrypt(const Block& block) const {
    auto columns = columnsOf(block);
    add(columns, _keys[0]);
    for (int round = 1; round <= Rounds; ++round) {
        columns = substituted(columns, Box, Shift);
        // The last round has no mixing, and decrypt() must leave out the same one.
        if (round < Rounds)
            for (Column& column : columns)
                column = mixed(column, Mix);
        add(columns, _keys[round]);
    }
    return blockOf(columns);
}

Rijndael::Block Rijndael::decrypt(const Block& block) const {
    auto columns = columnsOf(block);
    // Undoes the steps of encrypt() in the opposite order: key, mixing, then substitution with
    // shifts. The last two can share one call because replacing single bytes and moving them give
    // the same result in either order.
    for (int round = Rounds; round > 0; --round) {
        add(columns, _keys[round]);
        if (round < Rounds)
            for (Column& column : columns)
                column = mixed(column, ReverseMix);
        columns = substituted(columns, ReverseBox, ReverseShift);
    }
    add(columns, _keys[0]);
    return blockOf(columns);
}

}
