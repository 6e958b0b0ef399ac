#include "engine/data/Texts.h"

namespace Engine {

static void Collect(const Value& from, std::vector<std::string>& to) {
    if (from.Is(Value::Kind::Text)) to.push_back(from.text);
    for (const Value& item : from.items) Collect(item, to);
    for (const auto& [name, value] : from.members) Collect(value, to);
}

std::vector<std::string> TextsIn(const Value& value) {
    std::vector<std::string> texts;
    Collect(value, texts);
    return texts;
}

} // namespace Engine
