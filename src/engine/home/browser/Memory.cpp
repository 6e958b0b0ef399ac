#include "engine/home/Memory.h"

namespace Engine {

// A page never gives memory back.
void Memory::KeepLean() {}
void Memory::GiveBack() {}
Memory::Reuse::Reuse() {}
Memory::Reuse::~Reuse() {}

} // namespace Engine
