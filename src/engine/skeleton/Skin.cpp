#include "engine/skeleton/Skin.h"

#include <algorithm>

namespace Engine {

void Skin::Add(const Skin& other) {
    if (&other == this) return;
    entries.reserve(entries.size() + other.entries.size());
    for (const SkinEntry& entry : other.entries) Add(entry);
    if (other.view >= 0) view = other.view;
    for (int slot : other.hides)
        if (!Hides(slot)) hides.push_back(slot);
}

void Skin::Add(SkinEntry entry) {
    if (auto* same = const_cast<SkinEntry*>(Find(entry.slot, entry.placeholder)))
        *same = std::move(entry);
    else
        entries.push_back(std::move(entry));
}

void Skin::Clear() {
    entries.clear();
    hides.clear();
    view = -1;
}

bool Skin::Hides(int slot) const { return std::find(hides.begin(), hides.end(), slot) != hides.end(); }

std::vector<SkinEntry> Skin::EntriesOf(int slot) const {
    std::vector<SkinEntry> found;
    for (const SkinEntry& entry : entries)
        if (entry.slot == slot) found.push_back(entry);
    return found;
}

const SkinEntry* Skin::Find(int slot, std::string_view placeholder) const {
    for (const SkinEntry& entry : entries)
        if (entry.slot == slot && entry.placeholder == placeholder) return &entry;
    return nullptr;
}

} // namespace Engine
