#include "engine/data/MathsFields.h"

#include <charconv>

namespace Engine {

namespace {

void ReadNumbers(std::initializer_list<std::pair<const char*, float*>> parts, const Value& from,
                 Reading& reading) {
    if (from.Is(Value::Kind::Number)) {
        for (auto& [name, part] : parts) *part = float(from.number);
    } else if (from.Is(Value::Kind::Record)) {
        for (auto& [name, part] : parts)
            if (const Value* value = from.Find(name)) FieldTraits<float>::Read(*part, *value, reading);
    } else if (from.Is(Value::Kind::List) && from.items.size() <= parts.size()) {
        for (size_t i = 0; i < from.items.size(); ++i)
            FieldTraits<float>::Read(*parts.begin()[i].second, from.items[i], reading);
    } else {
        reading.Problem(from, Text("expected up to ", parts.size(), " numbers, found ", from.KindName()));
    }
}

void WriteNumbers(std::initializer_list<std::pair<const char*, float>> parts, std::string& to) {
    char before = '{';
    for (auto& [name, part] : parts) {
        to += std::exchange(before, ',');
        WriteText(to, name);
        to += ':';
        WriteNumber(to, part);
    }
    to += '}';
}

} // namespace

void FieldTraits<Vec2>::Read(Vec2& f, const Value& from, Reading& reading) {
    ReadNumbers({{"x", &f.x}, {"y", &f.y}}, from, reading);
}
void FieldTraits<Vec2>::Write(const Vec2& f, std::string& to) { WriteNumbers({{"x", f.x}, {"y", f.y}}, to); }

void FieldTraits<Vec3>::Read(Vec3& f, const Value& from, Reading& reading) {
    ReadNumbers({{"x", &f.x}, {"y", &f.y}, {"z", &f.z}}, from, reading);
}
void FieldTraits<Vec3>::Write(const Vec3& f, std::string& to) {
    WriteNumbers({{"x", f.x}, {"y", f.y}, {"z", f.z}}, to);
}

void FieldTraits<Rect>::Read(Rect& f, const Value& from, Reading& reading) {
    ReadNumbers({{"x", &f.x}, {"y", &f.y}, {"width", &f.width}, {"height", &f.height}}, from, reading);
}
void FieldTraits<Rect>::Write(const Rect& f, std::string& to) {
    WriteNumbers({{"x", f.x}, {"y", f.y}, {"width", f.width}, {"height", f.height}}, to);
}

void FieldTraits<Color>::Read(Color& f, const Value& from, Reading& reading) {
    if (!from.Is(Value::Kind::Text))
        return ReadNumbers({{"r", &f.r}, {"g", &f.g}, {"b", &f.b}, {"a", &f.a}}, from, reading);
    Color read;
    if (ColorFromText(from.text, read))
        f = read;
    else
        reading.Problem(from, Text("\"", from.text, "\" is no colour such as \"#FF7E66\""));
}
void FieldTraits<Color>::Write(const Color& f, std::string& to) {
    WriteNumbers({{"r", f.r}, {"g", f.g}, {"b", f.b}, {"a", f.a}}, to);
}

bool ColorFromText(std::string_view text, Color& color) {
    if (text.starts_with('#')) text.remove_prefix(1);
    unsigned bits = 0;
    color = {0, 0, 0, 0};
    if (text.size() != 6 && text.size() != 8) return false;
    if (std::from_chars(text.data(), text.data() + text.size(), bits, 16).ptr != text.data() + text.size())
        return false;
    if (text.size() == 6) bits = bits << 8 | 0xFF;
    auto part = [&](int shift) { return float(bits >> shift & 0xFF) / 255; };
    color = {part(24), part(16), part(8), part(0)};
    return true;
}

void FieldTraits<Curve>::Read(Curve& field, const Value& from, Reading& reading) {
    if (!from.Is(Value::Kind::List))
        return reading.Problem(from, Text("expected a list of keys, found ", from.KindName()));
    std::vector<Curve::Key> keys;
    bool hasSlopes = true;
    for (const Value& item : from.items) {
        Curve::Key key;
        ReadNumbers({{"time", &key.time}, {"value", &key.value}, {"in", &key.in}, {"out", &key.out}}, item,
                    reading);
        hasSlopes = hasSlopes && item.items.size() != 2;
        keys.push_back(key);
    }
    field = hasSlopes ? Curve(std::move(keys)) : Curve::Smooth(std::move(keys));
}
void FieldTraits<Curve>::Write(const Curve& field, std::string& to) {
    to += '[';
    for (const Curve::Key& key : field.Keys()) {
        if (to.back() != '[') to += ',';
        WriteNumbers({{"time", key.time}, {"value", key.value}, {"in", key.in}, {"out", key.out}}, to);
    }
    to += ']';
}

} // namespace Engine
