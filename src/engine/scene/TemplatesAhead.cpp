#include "engine/scene/TemplatesAhead.h"

#include "engine/scene/Resources.h"

namespace Engine {

void TemplatesAhead::Collect(const Value& text) {
    for (const auto& [word, value] : text.members) {
        if (word == "template" && !opened.contains(value.text) && !Resources::IsLoaded<Template>(value.text))
            wanted.push_back(value.text);
        Collect(value);
    }
    for (const Value& item : text.items) Collect(item);
}

bool TemplatesAhead::LoadNext() {
    if (wanted.empty()) return false;
    const std::string path = wanted.back();
    if (opened.insert(path).second) {
        if (const auto text = Content::ReadTree(Text("templates/", path, ".json"))) Collect(*text);
    } else {
        wanted.pop_back();
        Resources::Load<Object>(path);
    }
    return true;
}

} // namespace Engine
