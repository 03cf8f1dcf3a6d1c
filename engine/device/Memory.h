#pragma once

#include <cstdlib>
#ifdef __GLIBC__
#include <malloc.h>
#endif

namespace Quillmere {

/// Makes the allocator return freed memory to the system, such as the pictures of a view that has closed. Call it
/// before other threads start.
inline void returnFreeMemory() {
#ifdef __GLIBC__
    mallopt(M_MMAP_THRESHOLD, 128 * 1024);
    mallopt(M_ARENA_MAX, 1);
    // Without a graphics card, each frame allocates some megabytes in small blocks. Returning them after each frame
    // would cost a third of the frame's time.
    mallopt(M_TRIM_THRESHOLD, 8 * 1024 * 1024);
    mallopt(M_TOP_PAD, 1024 * 1024);
#endif
}

}
