#include "engine/data/Enums.h"

#include "engine/data/Fields.h"

namespace Engine {

const std::string* EnumNames::Find(std::int64_t value) const {
    for (const auto& [name, number] : names)
        if (number == value) return &name;
    return nullptr;
}

/// The compiler writes "... values = <(ns::E)-2, ns::E::First, ...>]": what has no name stands there as a
/// cast.
EnumNames ReadEnumNames(std::string_view type, std::string_view text, bool flags) {
    EnumNames result;
    result.flags = flags;
    size_t start = type.rfind("= ") + 2;
    result.type = type.substr(start, type.rfind(']') - start);
    text.remove_prefix(text.rfind('<') + 1);
    text = text.substr(0, text.rfind('>'));
    for (int index = 0; !text.empty(); ++index) {
        size_t comma = text.find(", ");
        std::string_view entry = text.substr(0, comma);
        if (!entry.starts_with('('))
            result.names.emplace_back(entry.substr(entry.rfind(':') + 1),
                                      flags ? std::int64_t(1) << index : index - 2);
        text = comma == text.npos ? std::string_view() : text.substr(comma + 2);
    }
    return result;
}

bool ReadEnum(std::int64_t& value, const EnumNames& names, const Value& from, Reading& reading) {
    if (from.whole) return value = from.integer, true;
    if (names.flags && from.Is(Value::Kind::List)) {
        std::int64_t sum = 0;
        for (const Value& item : from.items) {
            std::int64_t bit = 0;
            if (ReadEnum(bit, names, item, reading)) sum |= bit;
        }
        return value = sum, true;
    }
    std::vector<std::string> all;
    for (const auto& [name, number] : names.names) {
        if (from.Is(Value::Kind::Text) && name == from.text) return value = number, true;
        all.push_back(name);
    }
    reading.Problem(from, Text("no ", names.type, " \"", from.text, "\"", DidYouMean(from.text, all)));
    return false;
}

} // namespace Engine
