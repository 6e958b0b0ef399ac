#pragma once

#include <any>
#include <string>
#include <unordered_map>

namespace KOZ {

/// Keeps values of any kind by name until the game ends, such as what one scene leaves for the next.
class BufferManager {
public:
    template <class T> static void SetVar(const std::string& key, T value) { buffer[key] = std::move(value); }
    /// A text is kept as a `std::string`.
    static void SetVar(const std::string& key, const char* text) { buffer[key] = std::string(text); }
    /// `otherwise` when there is none, or one of another kind.
    template <class T> static T GetVar(const std::string& key, T otherwise = {}) {
        const auto entry = buffer.find(key);
        const T* value = entry == buffer.end() ? nullptr : std::any_cast<T>(&entry->second);
        return value ? *value : otherwise;
    }
    static void RemoveVar(const std::string& key) { buffer.erase(key); }

private:
    static inline std::unordered_map<std::string, std::any> buffer;
};

} // namespace KOZ
