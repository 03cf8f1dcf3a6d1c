#pragma once

#include "engine/data/Members.h"

/// Describes a plain struct whose members are called in JSON as they are in C++:
///
///     struct Range {
///         float x = 0;
///         float y = 0;
///
///         DESCRIBE(x, y)
///     };
#ifdef Q_MOC_RUN
#define DESCRIBE(...)
#else
#define DESCRIBE(...)                                                                                                  \
    void describe(::Quillmere::Members& members) { DESCRIBE_ROUNDS(DESCRIBE_MEMBER(__VA_ARGS__)) }
#endif

// A macro cannot call itself, but it can leave a call to the next round. There are rounds for 80 members.
#define DESCRIBE_MEMBER(name, ...)                                                                                     \
    members(#name, name);                                                                                              \
    __VA_OPT__(DESCRIBE_AGAIN DESCRIBE_NO_ARGUMENTS(__VA_ARGS__))
#define DESCRIBE_AGAIN() DESCRIBE_MEMBER
#define DESCRIBE_NO_ARGUMENTS ()
#define DESCRIBE_ROUNDS(...) DESCRIBE_ROUNDS_3(DESCRIBE_ROUNDS_3(DESCRIBE_ROUNDS_3(__VA_ARGS__)))
#define DESCRIBE_ROUNDS_3(...) DESCRIBE_ROUNDS_2(DESCRIBE_ROUNDS_2(DESCRIBE_ROUNDS_2(__VA_ARGS__)))
#define DESCRIBE_ROUNDS_2(...) DESCRIBE_ROUNDS_1(DESCRIBE_ROUNDS_1(DESCRIBE_ROUNDS_1(__VA_ARGS__)))
#define DESCRIBE_ROUNDS_1(...) __VA_ARGS__
