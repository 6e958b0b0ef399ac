// The examples of src/engine/README.md as they stand there, and a check that they do.

#include "Play.h"
#include "TemporaryFolder.h"
#include "engine/scene/Builder.h"

#include "engine/draw/SpriteRenderer.h"
#include "engine/physics/Contact.h"
#include "engine/skeleton/SkeletonPlayer.h"
#include "engine/sound/SoundSource.h"
#include "engine/tween/LookTween.h"

#include <filesystem>
#include <regex>

using namespace Engine;

class Bell : public Component {
public:
    Event<> onRing;
    void Ring() { onRing.Raise(); }
    Steps Peal(int strokes);

    Running pealing;
    void Begin() { Start(pealing, Peal(3)); }

private:
    float pause = 0.5f;
    Ref<Transform> clapper;
    FIELDS(pause, clapper, onRing)
};

class Door : public Component {};

COMPONENT(Bell, Component, Ring)
COMPONENT(Door, Component)
COMPONENT_LIST(RegisterHouse, Bell, Door)

Steps Bell::Peal(int strokes) {
    for (; strokes > 0; --strokes) {
        Ring();
        co_await Seconds(pause);
    }
}

class Goal : public Component {
public:
    int cheers = 0;
    void Cheer() { ++cheers; }
    void OnContactEnter(const Contact& contact) override;
};
COMPONENT(Goal, Component)

void Goal::OnContactEnter(const Contact& contact) {
    if (contact.object.tag == "Ball") Cheer();
}

class Bike : public Component {
public:
    float topSpeed = 2;
    Ref<Transform> saddle;
    std::vector<Ref<Object>> friends;
    FIELDS(topSpeed, saddle, friends)

    Vec3 gate{1, 0};
    bool hasArrived = false;
    void Arrive() { hasArrived = true; }

    Steps Ride() {
        Ref<SpriteRenderer> shine = Get<SpriteRenderer>();
        Tween::Move(transform, gate, 0.5f).Ease(Ease::OutBack).Then(this, &Bike::Arrive);
        LookTween::Fade(shine, 0.25f, 1).BackAndForth();
        co_await Tween::Scale(transform, 0, 0.3f);
    }
    Steps Sound(Ref<SoundSource> bell) {
        bell->Play();
        co_await bell->Ended();
    }
};
COMPONENT(Bike, Component)

void Dress(Ref<SkeletonPlayer> doll) {
    auto skin = std::make_shared<Skin>("Ana");
    for (const char* name :
         {"body/light", "front_head/front_light_head", "outfits/outfit_aqua/outfit_0_aqua"})
        if (auto part = doll->GetRig().FindSkin(name)) skin->Add(*part);
    doll->SetSkin(skin);
    doll->Play("welcome_1", false);
    doll->GetAnimations().Add(0, "idle_1", true);
}

namespace {

/// The examples of a page: lines that stand four spaces further in, up to the next blank one.
std::vector<std::string> Examples(const std::string& page) {
    std::ifstream in(page);
    std::vector<std::string> examples;
    bool goesOn = false;
    for (std::string line; std::getline(in, line);) {
        const bool isCode = line.starts_with("    ");
        if (isCode && !goesOn) examples.emplace_back();
        if (isCode) examples.back() += line.substr(4) + '\n';
        goesOn = isCode;
    }
    EXPECT_FALSE(examples.empty()) << page;
    return examples;
}

bool IsSceneText(const std::string& example) { return example[0] == '{' || example[0] == '"'; }

/// Without blanks, line ends and comments.
std::string BareCode(std::string text) {
    for (size_t at; (at = text.find("//")) != text.npos;) text.erase(at, text.find('\n', at) - at);
    std::erase_if(text, [](char c) { return std::isspace(static_cast<unsigned char>(c)); });
    return text;
}

struct Readme : testing::Test {
    Readme() {
        RegisterHouse();
        RegisterGoal();
        RegisterBike();
    }
};

} // namespace

TEST_F(Readme, ShowsCodeThatCompiles) {
    const std::string compiled = BareCode(ReadAll("tests/readme/ReadmeTest.cpp"));
    for (const std::string& example : Examples("src/engine/README.md")) {
        if (IsSceneText(example)) continue;
        std::istringstream lines(example);
        for (std::string line; std::getline(lines, line);)
            EXPECT_NE(compiled.find(BareCode(line + '\n')), compiled.npos)
                << "this line of the page is not in its test: " << line;
    }
}

TEST_F(Readme, ShowsTheExampleGameAsItIs) {
    const std::string real =
        BareCode(ReadAll("src/game/showroom/BalloonGame.cpp") + ReadAll("content/scenes/ShowroomGame.json"));
    for (const std::string& example : Examples("src/minigames/README.md")) {
        std::istringstream lines(example);
        for (std::string line; std::getline(lines, line);)
            EXPECT_NE(real.find(BareCode(line + '\n')), real.npos)
                << "this line is not in the game: " << line;
    }
}

TEST_F(Readme, NamesTheFilesThatANewGameTouches) {
    const std::regex path("`((?:(?:src|content|tests)/[^`]*|CMakeLists)\\.\\w+)`");
    const std::string page = ReadAll("src/minigames/README.md");
    int files = 0;
    for (std::sregex_iterator found(page.begin(), page.end(), path), end; found != end; ++found, ++files) {
        std::string file = (*found)[1];
        // of the game that is yet to be made only the place is there
        if (const size_t made = file.find("ites"); made != file.npos) file.resize(file.rfind('/', made));
        EXPECT_TRUE(std::filesystem::exists(file)) << file;
    }
    EXPECT_GT(files, 10);
}

TEST_F(Readme, ShowsScenesWithoutMistakes) {
    TemporaryFolder files;
    files.Write("templates/Props/Bell.json", R"({ "Bell": { "Bell": {} } })");
    files.Write("templates/Doll.json", R"({ "Doll": {} })");
    const std::vector<std::string> folders = Content::Folders();
    Content::SetFolders({files.path, folders[0], folders[1]});
    Play game;
    for (const char* page : {"src/engine/README.md", "src/engine/ui/README.md", "content/README.md"})
        for (const std::string& example : Examples(page))
            if (IsSceneText(example))
                EXPECT_TRUE(Builder(page).Check(example[0] == '{' ? example : "{" + example + "}"))
                    << example;
    Content::SetFolders(folders);
}

TEST_F(Readme, ShowsThingsThatWork) {
    Play game(R"({ "Ball": { "at": [0, 5], "tag": "Ball", "Body": {}, "CircleCollider": { "radius": 0.2 } },
        "Goal": { "BoxCollider": { "size": [1, 3], "trigger": true }, "Goal": {} },
        "Bike": { "at": [9, 0], "SpriteRenderer": {}, "Bike": {} }, "Doll": { "WorldSkeleton": { "data": "doll" } } })");
    Bike& bike = game.Get<Bike>("Bike");
    SkeletonPlayer& doll = game.Get<SkeletonPlayer>("Doll");
    bike.Start(bike.Ride());
    Dress(&doll);
    game.Run(1.5);
    EXPECT_EQ(game.Get<Goal>("Goal").cheers, 1);
    EXPECT_TRUE(bike.hasArrived);
    EXPECT_EQ(doll.Playing(), "welcome_1");
    EXPECT_EQ(doll.GetSkeleton().GetSkin()->name, "Ana");
}

TEST(Bell, Peals) {
    Play game(R"({ "Bell": { "Bell": { "pause": 1 } } })");
    Bell& bell = game.Get<Bell>("Bell");
    int strokes = 0;
    bell.onRing.Add(&bell, [&] { ++strokes; });
    bell.Start(bell.Peal(3));
    game.Run(1.5);
    EXPECT_EQ(strokes, 2);
}
