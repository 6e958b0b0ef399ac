#include "engine/home/Memory.h"

#include <malloc.h>

namespace Engine {

constexpr int keptInPlay = 8 << 20;     // bytes; what a frame needs for new pictures stays below
constexpr int largestReused = 32 << 20; // bytes; the most that can be asked for

void Memory::KeepLean() {
    mallopt(M_MMAP_THRESHOLD, keptInPlay);
    mallopt(M_TRIM_THRESHOLD, keptInPlay);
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
