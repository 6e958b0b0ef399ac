#include "engine/objects/Class.h"

namespace Engine {

namespace {

/// By full and by short name. A short name that two classes share leads nowhere, unless it is the full name
/// of one of them.
std::map<std::string, const Class*, std::less<>>& Known() {
    static std::map<std::string, const Class*, std::less<>> known;
    return known;
}

} // namespace

void Class::SetName(Class& slot, std::string_view typeName) {
    slot.name = typeName;
    for (size_t at; (at = slot.name.find("::")) != slot.name.npos;) slot.name.replace(at, 2, ".");
    slot.shortName = slot.name.substr(slot.name.rfind('.') + 1);
}

void Class::Enter(Class& slot) {
    Known()[slot.name] = &slot;
    auto [place, isNew] = Known().emplace(slot.shortName, &slot);
    const bool isFullName = place->second && place->second->name == slot.shortName;
    if (!isNew && place->second != &slot && !isFullName) place->second = nullptr;
}

const Class* Class::Find(std::string_view name) {
    auto found = Known().find(name);
    return found == Known().end() ? nullptr : found->second;
}

std::vector<std::string> Class::Names() {
    std::vector<std::string> names;
    for (const auto& [name, known] : Known())
        if (known) names.push_back(name);
    return names;
}

void Class::VisitFields(Tracked& thing, FieldVisitor& visitor) const {
    if (base) base->VisitFields(thing, visitor);
    if (visitOwn) visitOwn(thing, visitor);
}

const Operation* Class::FindOperation(std::string_view operation) const {
    for (const Operation& own : operations)
        if (own.name == operation) return &own;
    return base ? base->FindOperation(operation) : nullptr;
}

bool Class::Is(const Class& other) const {
    for (const Class* one = this; one; one = one->base)
        if (one == &other) return true;
    return false;
}

} // namespace Engine
