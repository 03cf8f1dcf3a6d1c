#pragma once

#ifdef __GLIBC__
#include <malloc.h>
#endif

namespace Quillmere {

/// The allocated memory that was not freed; 0 where the system doesn't tell. Unlike the program's size it does not
/// depend on fragmentation.
inline double megabytesInUse() {
#ifdef __GLIBC__
    const auto heap = mallinfo2();
    return double(heap.uordblks + heap.hblkhd) / 1e6;
#else
    return 0;
#endif
}

}
