#include "engine/device/Memory.h"

#include <malloc.h>

namespace Engine {

constexpr int largeBlock = 1 << 20;     // bytes; what comes and goes in each frame stays below
constexpr int largestReused = 32 << 20; // bytes; the most that can be asked for

void Memory::KeepLean() {
    mallopt(M_MMAP_THRESHOLD, largeBlock);
    mallopt(M_TRIM_THRESHOLD, 2 * largeBlock);
    mallopt(M_ARENA_MAX, 1); // else each thread that ever loaded something keeps a store of its own
}

void Memory::GiveBack() { malloc_trim(0); }

Memory::Reuse::Reuse() {
    mallopt(M_MMAP_THRESHOLD, largestReused);
    mallopt(M_TRIM_THRESHOLD, 2 * largestReused);
}

Memory::Reuse::~Reuse() {
    KeepLean();
    GiveBack();
}

} // namespace Engine
