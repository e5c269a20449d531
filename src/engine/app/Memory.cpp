#include "engine/app/Memory.h"

#ifdef __GLIBC__
#include <malloc.h>
#include <sys/mman.h>

#include <cstdint>
#include <cstdlib>
#endif

void Memory::UseLargePages() {
#ifdef __GLIBC__
    constexpr int keep = 1 << 30;
    mallopt(M_MMAP_THRESHOLD, keep);
    mallopt(M_TRIM_THRESHOLD, keep);
    // The heap grows over this stretch once, without using it, and then fills it up.
    constexpr std::size_t page = 2 << 20, stretch = 512 << 20;
    void* memory = std::malloc(stretch);
    std::uintptr_t begin = (reinterpret_cast<std::uintptr_t>(memory) + page - 1) / page * page;
    madvise(reinterpret_cast<void*>(begin), stretch - page, MADV_HUGEPAGE);
    std::free(memory);
#endif
}
