#include "Play.h"
#include "engine/data/Value.h"
#include "engine/scene/Builder.h"

#include <set>

void RegisterFrameworkSpare();
void RegisterFoundationSpare();
void RegisterLocationSpare();

/// What the game doesn't use yet. These are all that is known before the other modules are.
static const std::set<const Engine::Class*> spareParts = [] {
    RegisterFrameworkSpare();
    RegisterFoundationSpare();
    RegisterLocationSpare();
    std::set<const Engine::Class*> parts;
    for (const std::string& name : Engine::Class::Names()) parts.insert(Engine::Class::Find(name));
    return parts;
}();

/// Every scene, template and record of settings loads without a word in the log.
TEST(Content, HasNoMistakes) {
    using namespace Engine;
    std::vector<std::string> messages;
    int listener = Log::AddListener([&](const Log::Entry& entry) {
        if (entry.type != Log::Type::Message) messages.push_back(entry.text);
    });
    Play game;
    int count = 0;
    for (const std::string& path : Content::List("templates", ".json")) {
        EXPECT_TRUE(Resources::Load<Object>(path)) << path;
        ++count;
    }
    for (const std::string& path : Content::List("settings", ".json")) {
        EXPECT_TRUE(Resources::Load<SettingsAsset>(path)) << path;
        ++count;
    }
    for (const std::string& path : Content::List("scenes", ".json")) {
        std::string file = Text("scenes/", path, ".json");
        EXPECT_TRUE(Builder(Content::Find(file)).Check(Content::Read(file).value_or(""))) << path;
        ++count;
    }
    Log::RemoveListener(listener);
    EXPECT_GT(count, 0);
    EXPECT_EQ(messages, std::vector<std::string>());
}

/// Clubs' and games' own tests don't know them, and would play another game than a child does.
TEST(Content, HasSparePartsOnlyInShowrooms) {
    using namespace Engine;
    const Play game;
    EXPECT_FALSE(spareParts.empty());
    for (const std::string& scene : Content::List("scenes", ".json")) {
        if (scene.starts_with("Showroom")) continue;
        const std::string file = Text("scenes/", scene, ".json");
        for (Object* root : Builder(file).Build(Value::Parse(Content::Read(file).value_or(""))))
            Template(root).Root().Each([&](const Object& object) {
                for (const Component* part : object.Components())
                    EXPECT_FALSE(spareParts.contains(&part->GetClass()))
                        << part->GetClass().shortName << " on " << object.Path() << " in " << file
                        << " has to leave `spare` first: the README there tells how";
            });
    }
}

/// Which of two shared classes a short name means would hang on the order of the modules. Give the new one
/// another name.
TEST(Content, NoTwoSharedClassesHaveOneName) {
    RegisterGame();
    const std::vector<std::string> calledInFull{"Location.CameraFollow"};
    EXPECT_EQ(Engine::Class::Shadowed(), calledInFull);
}

/// A part of a move is not baked by itself: a doll who is told to play it goes on as before.
TEST(Content, NamesNoPartOfAMove) {
    using namespace Engine;
    const auto read = [](const std::string& folder, const std::string& path) {
        return Content::Read(Text(folder, "/", path, ".json")).value_or("");
    };
    std::vector<std::string> parts;
    for (const std::string& path : Content::List("dolls/moves", ".json")) {
        const Value moves = Value::Parse(read("dolls/moves", path));
        for (const auto& [name, move] : moves.members)
            if (move.Find("part")) parts.push_back(Text("\"", name, "\""));
    }
    ASSERT_FALSE(parts.empty());
    for (const char* folder : {"scenes", "templates", "settings"})
        for (const std::string& path : Content::List(folder, ".json")) {
            const std::string text = read(folder, path);
            for (const std::string& part : parts)
                EXPECT_EQ(text.find(part), text.npos) << part << " in " << path;
        }
}
