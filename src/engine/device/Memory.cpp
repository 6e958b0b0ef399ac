#include "engine/device/Memory.h"

#include <cstdint>
#include <link.h>
#include <malloc.h>
#include <span>
#include <sys/mman.h>
#include <unistd.h>

namespace Engine {

constexpr int largeBlock = 1 << 20; // bytes; what comes and goes in each frame stays below

void Memory::KeepLean() {
    mallopt(M_MMAP_THRESHOLD, largeBlock);
    mallopt(M_TRIM_THRESHOLD, 2 * largeBlock);
    mallopt(M_ARENA_MAX, 1); // else each thread that ever loaded something keeps a store of its own
}

void Memory::GiveBack() { malloc_trim(0); }

void Memory::LetGoOfLibraries() {
    auto letGo = [](dl_phdr_info* library, size_t, void*) {
        if (*library->dlpi_name != '/') return 0; // the game itself, or the system's own page
        for (const auto& part : std::span(library->dlpi_phdr, library->dlpi_phnum)) {
            if (part.p_type != PT_LOAD || (part.p_flags & PF_W)) continue; // only what is as in the file
            const auto page = uintptr_t(getpagesize()), start = library->dlpi_addr + part.p_vaddr;
            const uintptr_t from = (start + page - 1) / page * page,
                            to = (start + part.p_filesz) / page * page;
            if (from < to) madvise(reinterpret_cast<void*>(from), to - from, MADV_DONTNEED);
        }
        return 0;
    };
    dl_iterate_phdr(letGo, nullptr);
}

} // namespace Engine
