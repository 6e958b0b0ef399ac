#pragma once

#include "engine/data/Fields.h"

namespace Engine {

/// The kinds of things that cameras and physics tell apart. 0 is "Default".
namespace Layers {
constexpr int most = 32;

/// Other names, in order, in place of the table in Layers.cpp.
void Name(std::vector<std::string> names);
const std::vector<std::string>& Names();
/// -1 when there is none of that name.
int Find(std::string_view name);
} // namespace Layers

/// A set of layers; texts list their names, "all" or "none".
struct LayerMask {
    std::uint32_t bits = ~0u;

    static LayerMask Of(std::initializer_list<std::string_view> names);
    bool Has(int layer) const { return bits >> layer & 1; }
    bool operator==(const LayerMask&) const = default;
};

template <> struct FieldTraits<LayerMask> {
    static void Read(LayerMask& field, const Value& from, Reading& reading);
    static void Write(const LayerMask& field, std::string& to) { to += Text(field.bits); }
};

} // namespace Engine
