#include "Play.h"

#include "engine/draw/Particles.h"
#include "engine/draw/TextRenderer.h"
#include "engine/skeleton/WorldSkeleton.h"
#include "engine/ui/Image.h"
#include "game/AutoPlayer.h"

using namespace Engine;

namespace {

struct Showroom : testing::Test {
    Play game;
    std::vector<std::string> complaints;
    int listener = Log::AddListener([this](const Log::Entry& entry) {
        if (entry.type != Log::Type::Message) complaints.push_back(entry.text);
    });

    Showroom() {
        Scene::Load("Showroom");
        game.Run(0.5);
    }
    ~Showroom() override {
        Log::RemoveListener(listener);
        EXPECT_EQ(complaints, std::vector<std::string>());
    }
};

} // namespace

TEST_F(Showroom, Answers) {
    auto& doll = game.Get<WorldSkeleton>("/Dolls/Doll");
    auto worn = doll.GetSkeleton().GetSkin();
    for (const char* button :
         {"/Dolls/Buttons/Hair", "/Dolls/Buttons/Outfit", "/Lists/Panel/View/Dolls/Timo"}) {
        game.Tap(button);
        EXPECT_NE(std::exchange(worn, doll.GetSkeleton().GetSkin()), worn) << button;
    }
    const std::string played = doll.Playing();
    game.Tap("/Dolls/Buttons/Move");
    EXPECT_NE(doll.Playing(), played);

    game.Drag("/Controls/Panel/Amount/Way/Knob", "/Controls/Panel/Pie");
    EXPECT_LT(game.Get<Image>("/Controls/Panel/Pie/Part").FillAmount(), 0.4f);
    game.Tap("/Controls/Panel/Name");
    Keys::Type("Mia");
    game.Run(0.1);
    EXPECT_EQ(game.Get<TextRenderer>("/Texts/Hello").text, "Mia");

    game.Tap("/Controls/Panel/Plate");
    EXPECT_TRUE(game.Get<Particles>("/Particles/Popper/Pink").IsPlaying());

    const size_t balls = game["/Physics/Dropper"].Children().size();
    game.Tap("/Physics/Buttons/Drop");
    EXPECT_EQ(game["/Physics/Dropper"].Children().size(), balls + 1);

    const size_t lines = game["/Lines/Board"].Children().size();
    game.Drag("/Lines/Board", "/Lines/Tag");
    EXPECT_EQ(game["/Lines/Board"].Children().size(), lines + 1);
}

/// Half a minute of random taps and drags. The seed is one with which the child does not turn to the next
/// page.
TEST_F(Showroom, StandsAChildsTouch) {
    const int objects = World::ObjectCount();
    AutoPlayer child(1);
    for (int frame = 0; frame < 30 * 60; ++frame) {
        child.Play();
        game.Frame();
    }
    EXPECT_GT(World::ObjectCount(), objects) << "balls have fallen";
    EXPECT_LT(World::ObjectCount(), objects + 60) << "but not without end";
}
