/*
 * Keeps the values of a material's program by name, reads them from content and copies them along
 * with the program. Numbers, vectors and colours share one map of four floats, so a name holds
 * just the one set last, whatever its kind; textures have a map of their own.
 */
#include "engine/draw/Material.h"

namespace Engine {

void MaterialValues::SetColor(std::string_view name, Color value) {
    // Looking up by the view builds no string; one is made only for a new name.
    if (auto found = numbers.find(name); found != numbers.end())
        found->second = value;
    else
        numbers.emplace(name, value);
}

void MaterialValues::SetTexture(std::string_view name, Ref<Texture> texture) {
    textures[std::string(name)] = std::move(texture);
}

Color MaterialValues::GetColor(std::string_view name) const {
    const auto found = numbers.find(name);
    return found == numbers.end() ? Color{0, 0, 0, 0} : found->second;
}

Ref<Texture> MaterialValues::GetTexture(std::string_view name) const {
    const auto found = textures.find(name);
    return found == textures.end() ? nullptr : found->second;
}

void MaterialValues::Clear() {
    numbers.clear();
    textures.clear();
}

void FieldTraits<MaterialValues>::Read(MaterialValues& field, const Value& from, Reading& reading) {
    if (!from.Is(Value::Kind::Record))
        return reading.Problem(from, Text("expected a record, found ", from.KindName()));
    for (const auto& [name, value] : from.members) {
        // The number 2 becomes 2, 0, 0, 0, which is where `GetFloat` looks for it.
        Color number{0, 0, 0, 0};
        if (value.Is(Value::Kind::Number))
            number.r = float(value.number);
        else
            FieldTraits<Color>::Read(number, value, reading);
        field.SetColor(name, number);
    }
}

void FieldTraits<MaterialValues>::Write(const MaterialValues&, std::string& to) { to += "null"; }

Ref<Material> Material::Copy() const {
    auto* copy = new Material;
    copy->path = path;
    copy->program = program;
    copy->values = values;
    Resources::Adopt(*copy);
    return copy;
}

} // namespace Engine
