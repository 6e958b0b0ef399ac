#include "engine/home/FileLock.h"

namespace Engine {

// A page's files are its own.
FileLock::FileLock(const std::filesystem::path&) {}
FileLock::~FileLock() {}

} // namespace Engine
