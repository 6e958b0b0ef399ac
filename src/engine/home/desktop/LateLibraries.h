#pragma once

#include <initializer_list>
#include <vector>

namespace Engine {

/// Shared libraries that are loaded when they are first needed, not with the game: some bring dozens of
/// others along, which cost every start time and memory. Once loaded they stay.
class LateLibraries {
public:
    /// Throws std::runtime_error when one is missing.
    explicit LateLibraries(std::initializer_list<const char*> files);

    /// Throws std::runtime_error when none of them has it.
    template <class Function> Function* Find(const char* name) const {
        return reinterpret_cast<Function*>(AddressOf(name));
    }

private:
    void* AddressOf(const char* name) const;

    std::vector<void*> opened;
};

} // namespace Engine
