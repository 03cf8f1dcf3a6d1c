#pragma once

#include <cstdlib>
#ifdef __GLIBC__
#include <malloc.h>
#endif

namespace Quillmere {

/// Lets the system have back what was only needed for a while, such as the pictures of a view that has closed.
/// To be said before there are other threads.
inline void returnFreeMemory() {
#ifdef __GLIBC__
    mallopt(M_MMAP_THRESHOLD, 128 * 1024);
    mallopt(M_ARENA_MAX, 1);
    // Where the processor draws, each picture needs some megabytes in small pieces. To return and fetch them anew every
    // time costs a third of its time.
    mallopt(M_TRIM_THRESHOLD, 8 * 1024 * 1024);
    mallopt(M_TOP_PAD, 1024 * 1024);
#endif
}

}
