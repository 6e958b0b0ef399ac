#pragma once

#include "engine/data/Fields.h"
#include "engine/maths/Curve.h"
#include "engine/maths/Maths.h"

namespace Engine {

/// Content writes vectors as lists, [3, 1.5]; saved records write {"x":3,"y":1.5}. Both are read. What a text
/// leaves out keeps its value; one number alone is meant for all.
template <> struct FieldTraits<Vec2> {
    static void Read(Vec2& field, const Value& from, Reading& reading);
    static void Write(const Vec2& field, std::string& to);
};
template <> struct FieldTraits<Vec3> {
    static void Read(Vec3& field, const Value& from, Reading& reading);
    static void Write(const Vec3& field, std::string& to);
};
template <> struct FieldTraits<Rect> {
    static void Read(Rect& field, const Value& from, Reading& reading);
    static void Write(const Rect& field, std::string& to);
};
/// Also "#FF7E66" and "#FF7E6680".
template <> struct FieldTraits<Color> {
    static void Read(Color& field, const Value& from, Reading& reading);
    static void Write(const Color& field, std::string& to);
};
/// A list of keys, [time, value] or [time, value, slope before, slope after]; slopes are worked out when left
/// out.
template <> struct FieldTraits<Curve> {
    static void Read(Curve& field, const Value& from, Reading& reading);
    static void Write(const Curve& field, std::string& to);
};

/// "#RRGGBB" or "#RRGGBBAA", with or without "#". False, and transparent black, when it is no colour.
bool ColorFromText(std::string_view text, Color& color);

} // namespace Engine
