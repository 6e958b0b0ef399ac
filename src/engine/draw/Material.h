#pragma once

#include "engine/Engine.h"
#include "engine/draw/Texture.h"

namespace Engine {

/// Values for a material's program by name. Copies can be kept and put back.
class MaterialValues {
public:
    void SetFloat(std::string_view name, float value) { SetColor(name, {value, 0, 0, 0}); }
    void SetVector(std::string_view name, Vec3 value) { SetColor(name, {value.x, value.y, value.z, 0}); }
    void SetColor(std::string_view name, Color value);
    void SetTexture(std::string_view name, Ref<Texture> texture);

    float GetFloat(std::string_view name) const { return GetColor(name).r; }
    Color GetColor(std::string_view name) const; ///< all 0 when there is no such value
    Ref<Texture> GetTexture(std::string_view name) const;

    bool IsEmpty() const { return numbers.empty() && textures.empty(); }
    void Clear();
    bool operator==(const MaterialValues&) const = default;

    const std::map<std::string, Color, std::less<>>& Numbers() const { return numbers; }

private:
    std::map<std::string, Color, std::less<>> numbers;
    std::map<std::string, Ref<Texture>, std::less<>> textures;
};

/// Content gives numbers, lists of up to four numbers and colours: { "speed": 2, "tint": "#88CCFF" }.
template <> struct FieldTraits<MaterialValues> {
    static void Read(MaterialValues& field, const Value& from, Reading& reading);
    static void Write(const MaterialValues& field, std::string& to);
};

/// How pictures are coloured: a program from content/materials/NAME.glsl with values for it.
/// The program is a function that gets the picture's colour (multiplied with alpha) and returns what is seen:
///
///     uniform float speed;
///     vec4 Shade(vec4 picture, vec2 part, vec2 place) { ... }   // `place` in the world; `time` is game time
class Material : public Asset {
public:
    std::string program; ///< its text
    MaterialValues values;
    /// A material of its own with the same program, so that its values can be changed for some renderers
    /// only.
    Ref<Material> Copy() const;
};

} // namespace Engine
