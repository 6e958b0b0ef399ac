#include "engine/sound/SoundFolder.h"

#include "engine/scene/Resources.h"

namespace Engine {

namespace {

struct Entry {
    std::string path, file;
};
using Index = std::map<std::string, Entry>; // by path in lower case

std::string Lower(std::string text) {
    for (char& c : text)
        if (c >= 'A' && c <= 'Z') c += 'a' - 'A';
    return text;
}

const Index& TheIndex() {
    static Index index;
    static std::vector<std::string> folders;
    if (folders == Content::Folders()) return index;
    folders = Content::Folders();
    index.clear();
    for (const char* extension : {".ogg", ".wav"})
        for (std::string& path : Content::List("sounds", extension)) {
            std::string file = Content::Find(Text("sounds/", path, extension));
            index.try_emplace(Lower(path), Entry{path, std::move(file)});
        }
    return index;
}

} // namespace

Asset* SoundFolder::Make(const std::string& path) {
    auto found = TheIndex().find(Lower(path));
    return found == TheIndex().end() ? nullptr : new SoundClip(found->second.file);
}

std::vector<std::string> SoundFolder::List(const std::string& folder) {
    std::vector<std::string> paths;
    std::string start = folder.empty() ? "" : Lower(folder) + "/";
    for (auto it = TheIndex().lower_bound(start); it != TheIndex().end() && it->first.starts_with(start);
         ++it)
        paths.push_back(it->second.path);
    return paths;
}

std::string SoundFolder::ExactPath(const std::string& path) {
    auto found = TheIndex().find(Lower(path));
    return found == TheIndex().end() ? path : found->second.path;
}

} // namespace Engine
