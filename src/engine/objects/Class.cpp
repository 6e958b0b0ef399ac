#include "engine/objects/Class.h"

namespace Engine {

namespace {

struct Registry {
    std::map<std::string, const Class*, std::less<>> byFullName;
    std::map<std::string, const Class*, std::less<>> shared; ///< by short name; the first keeps it
    std::multimap<std::string, const Class*, std::less<>> byShortName;
    std::vector<std::string> shadowed;
    bool isApart = false;
};
Registry& Known() {
    static Registry known;
    return known;
}

/// The classes in or below `space` whose names end with `name`; only the one, if it stands right in it.
std::vector<const Class*> FindIn(const std::string& space, std::string_view name) {
    if (auto exact = Known().byFullName.find(Text(space, ".", name)); exact != Known().byFullName.end())
        return {exact->second};
    std::vector<const Class*> below;
    auto [first, last] = Known().byShortName.equal_range(name.substr(name.rfind('.') + 1));
    for (; first != last; ++first) {
        const std::string& fullName = first->second->name;
        if (fullName.starts_with(space + ".") && fullName.ends_with(Text(".", name)))
            below.push_back(first->second);
    }
    return below;
}

} // namespace

void Class::SetName(Class& slot, std::string_view typeName) {
    slot.name = typeName;
    for (size_t at; (at = slot.name.find("::")) != slot.name.npos;) slot.name.replace(at, 2, ".");
    slot.shortName = slot.name.substr(slot.name.rfind('.') + 1);
}

void Class::Enter(Class& slot) {
    Registry& known = Known();
    if (std::exchange(known.byFullName[slot.name], &slot) == &slot) return;
    known.byShortName.emplace(slot.shortName, &slot);
    if (!known.isApart && !known.shared.emplace(slot.shortName, &slot).second)
        known.shadowed.push_back(slot.name);
}

void Class::RegisterApart(void (*list)()) {
    const bool before = std::exchange(Known().isApart, true);
    list();
    Known().isApart = before;
}

const Class* Class::Find(std::string_view name, const std::vector<std::string>& namespaces) {
    for (const std::string& space : namespaces)
        if (std::vector<const Class*> found = FindIn(space, name); !found.empty())
            return found.size() == 1 ? found.front() : nullptr;
    if (auto found = Known().shared.find(name); found != Known().shared.end()) return found->second;
    if (name.starts_with('.')) name.remove_prefix(1); // ".Slider": the one that stands in no namespace
    auto found = Known().byFullName.find(name);
    return found == Known().byFullName.end() ? nullptr : found->second;
}

std::vector<std::string> Class::Names() {
    std::vector<std::string> names;
    for (const auto& [name, type] : Known().shared) names.push_back(name);
    for (const auto& [name, type] : Known().byFullName)
        if (!Known().shared.contains(name)) names.push_back(name);
    return names;
}

bool Class::IsNamespace(std::string_view name) {
    const std::string below = Text(name, ".");
    const auto first = Known().byFullName.lower_bound(below);
    return first != Known().byFullName.end() && first->first.starts_with(below);
}

std::vector<std::string> Class::Shadowed() { return Known().shadowed; }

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
