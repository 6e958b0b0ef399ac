#pragma once

#include <array>
#include <string>
#include <string_view>
#include <vector>

namespace Engine {

/// What a slot shows under one placeholder name while a skin is worn.
struct SkinEntry {
    int slot = 0;
    std::string placeholder;
    std::string attachment;              ///< the picture's own name, such as "cup_red" or "shirt_flip"
    std::array<int, 2> pictures{-1, -1}; ///< in the rig's list, for each view; -1 shows nothing
};

/// Pictures for slots. What a doll wears is one skin, put together from small ones: head, hair, outfit,
/// shoes.
class Skin {
public:
    std::string name;
    int view = -1;          ///< the side from which a doll with this skin is seen; -1 leaves it as it is
    std::vector<int> hides; ///< slots that stay empty, whatever else is worn

    explicit Skin(std::string name = "") : name(std::move(name)) {}

    /// Copies all entries. Where both dress the same placeholder of a slot, the added one wins and takes its
    /// place.
    void Add(const Skin& other);
    void Add(SkinEntry entry);
    void Clear();

    /// In the order in which they came.
    const std::vector<SkinEntry>& Entries() const { return entries; }
    std::vector<SkinEntry> EntriesOf(int slot) const;
    const SkinEntry* Find(int slot, std::string_view placeholder) const;
    bool Hides(int slot) const;

private:
    std::vector<SkinEntry> entries;
};

} // namespace Engine
