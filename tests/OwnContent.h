#pragma once

#include "TemporaryFolder.h"
#include "engine/scene/Resources.h"

/// A test's own files in the place of all the game's content, while this lives.
///
///     OwnContent content{{"templates/Lamp.json", R"({ "Lamp": {} })"}};
class OwnContent {
public:
    OwnContent(std::initializer_list<std::pair<std::string, std::string>> files) {
        for (const auto& [file, text] : files) folder.Write(file, text);
        Engine::Content::SetFolders({folder.path});
    }
    ~OwnContent() { Engine::Content::SetFolders(before); }

private:
    TemporaryFolder folder;
    std::vector<std::string> before = Engine::Content::Folders();
};
