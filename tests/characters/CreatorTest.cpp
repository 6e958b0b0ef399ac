/*
 * Plays the doll creator in a small water club scene by taps and typed text, then reads the saved
 * records to see what became of each doll. The fixture builds the scene with the creator switched
 * off; Open() switches it on and hands it the club's clothes, and Close() finishes the doll before
 * switching it off. Ids follow the order of making, from 0, so the numbers in a test depend on how
 * many dolls it has closed before.
 */
#include "Play.h"
#include "characters/creator/CharacterKiller.h"
#include "characters/creator/CreatePersonController.h"
#include "engine/device/Preferences.h"
#include "engine/skeleton/UiSkeleton.h"
#include "engine/ui/Control.h"
#include "foundation/economy/Resource.h"
#include "foundation/records/SaveSystem.h"
#include "framework/audio/AudioController.h"

#include <gmock/gmock.h>

using namespace Engine;
using namespace Game::Scripts::CharactersModule;
using namespace Game::Scripts::SaveModule;
using Game::Characters_UI::Scripts::CharacterKiller;
using DollSlot = Game::Scripts::CharactersModule::Slot;
using Dolls = SaveSystem::LocationCharactersSkinsSaveSystem;
using Present = SaveSystem::LocationOnSceneCharactersSkinsSaveSystem;

namespace {

/// The water club, with nothing but the creator and the question before a doll goes.
struct Creator : testing::Test {
    Play game;
    Ref<Location::CreatePersonController> creator;

    Creator() {
        Preferences::Open();
        Scene::FromText("WaterClubLocation",
                        R"({ "Camera": { "Camera": {} }, "UI": { "Canvas": {}, "children": {
            "Killer": { "template": "Characters/CharacterKiller" },
            "Creator": { "template": "Characters/AvatarCreator", "active": false } } } })");
        creator = game["UI"].FindBelow("Creator")->Get<Location::CreatePersonController>();
        game.Run(0.1);
    }
    void Open() {
        creator->object->SetActive(true);
        // The result is dereferenced at once, so this must be a club that has data; for NONE the
        // setter returns null.
        creator->Init(*Resources::Load<LocationSkinSetter>("Characters/LocationSkinSetter")
                           ->GetSkinsDataForClubByLocation(LocationType::WATER_CLUB));
        game.Run(1); // she looks first
    }
    void Close() {
        creator->Finish();
        creator->object->SetActive(false);
    }
    std::string Worn(DollSlot slot) const { return creator->GetSkin()->GetSkinNameInSlot(slot); }
    std::vector<int> Ids(const CharactersSkinsSave& dolls) const {
        std::vector<int> ids;
        for (const auto& doll : dolls.CharactersSkins) ids.push_back(doll->ID());
        return ids;
    }
};

} // namespace

TEST_F(Creator, EachOpeningBeginsANewDollWithTheSameThings) {
    Open();
    const auto things = game["Things"].GetAllBelow<FittingScene::SkinItemButton>().size();
    const std::string first = Worn(DollSlot::Hair);
    // Each round ends with Close() and Open(), so after two rounds a third doll is open but not
    // finished: the records hold 0 and 1, but not yet 2.
    for (int doll = 0; doll < 2; ++doll) {
        EXPECT_EQ(creator->GetSkin()->ID(), doll);
        EXPECT_EQ(Worn(DollSlot::Hair), first);
        game.Tap(*game["Kinds"].Find("Hair"));
        game.Run(0.3);
        game.Tap(*creator->GetFreeItemFromList(ItemType::Hair)->object);
        EXPECT_NE(Worn(DollSlot::Hair), first);
        Close();
        Open();
    }
    // The first count was taken before any kind was tapped, so equal numbers mean that the list
    // seen at the opening is as long as the one for Dress.
    game.Tap(*game["Kinds"].Find("Dress"));
    EXPECT_EQ(game["Things"].GetAllBelow<FittingScene::SkinItemButton>().size(), things);
    EXPECT_THAT(Ids(Dolls::Load()), testing::ElementsAre(0, 1));
}

TEST_F(Creator, ATappedKindIsSeenAlone) {
    Open();
    auto& scroll = game.Get<ScrollView>("Things");
    game.Tap(*game["Kinds"].Find("Hat"));
    // Without this the 1 below could be left over from the opening and would not show that a
    // change of kind scrolls the list back.
    scroll.SetVerticalPosition(0);
    game.Tap(*game["Kinds"].Find("Shoes"));
    game.Run(0.3);
    EXPECT_NEAR(scroll.VerticalPosition(), 1, 0.01f);
    const auto seen = game["Things"].GetAllBelow<FittingScene::SkinItemButton>();
    EXPECT_GT(seen.size(), 10u);
    for (const auto& item : seen) EXPECT_EQ(item->ItemType(), ItemType::Shoes) << item->Skin();
}

TEST_F(Creator, EveryDollHasAName) {
    for (const char* typed : {"", "   "}) { // the space bar is the largest key
        Open();
        EXPECT_EQ(game.Get<AvatarName>("Name").GetName(), "");
        game.Get<InputField>("Field").SetText(typed);
        Close();
        // The newest doll stands last. Three typed spaces would pass the length check below, so
        // blanks are ruled out separately.
        const std::string chosen = Dolls::Load().CharactersSkins.back()->Name();
        EXPECT_THAT(chosen,
                    testing::AllOf(testing::SizeIs(testing::Ge(3u)), testing::SizeIs(testing::Le(10u)),
                                   testing::Not(testing::HasSubstr(" "))));
    }

    Open();
    game.Get<InputField>("Field").SetText("Zoe");
    Close();
    // The two dolls of the loop took 0 and 1, so Zoe is 2 and the one with the diced name is 3.
    EXPECT_EQ(Dolls::Load().GetSkinByID(2)->Name(), "Zoe");

    Open();
    game.Tap("Dice");
    // Read before Close(), because she must be saved under the name the child saw and not under a
    // second draw.
    const std::string seen = game.Get<InputField>("Field").GetText();
    Close();
    EXPECT_EQ(Dolls::Load().GetSkinByID(3)->Name(), seen);
}

TEST_F(Creator, ADollIsNoButtonThatGetsDarkUnderAFinger) {
    Open();
    const auto& doll = game.Get<Control>("Doll");
    game.Press("Doll");
    EXPECT_TRUE(doll.IsPressed());
    EXPECT_EQ(doll.Shade(), Color());
}

TEST_F(Creator, TheClubsGreetingEndsWhenItOpens) {
    KOZ::AudioController::PlayVoice("variduv_72");
    Open();
    EXPECT_TRUE(KOZ::AudioController::IsSoundPlaying("variduv_33"));
    EXPECT_FALSE(KOZ::AudioController::IsSoundPlaying("variduv_72"));
}

TEST_F(Creator, HowPrettySheIsIsSaidNowAndThen) {
    const auto isSaid = [] {
        return KOZ::AudioController::IsSoundPlaying("variduv_34", KOZ::StreamGroup::VOICE);
    };
    Open();
    int praises = 0;
    bool wasSaid = false;
    for (int tap = 0; tap < 30; ++tap) { // a minute and a half
        game.Tap("Doll");
        game.RunUntil([&] { return std::exchange(wasSaid, isSaid()) < wasSaid && ++praises; }, 3);
    }
    EXPECT_THAT(praises, testing::AllOf(testing::Ge(1), testing::Le(2)));
}

// She must not come back as the next doll who gets her id.
TEST_F(Creator, ARemovedDollIsForgottenEverywhere) {
    for (int i = 0; i < 3; ++i) Open(), Close();
    // The dolls on the scene have a record of their own. It is filled here so that the removal has
    // two places to clear.
    Present::SaveAvatars(Dolls::Load());
    auto& killer = game.Get<CharacterKiller>("Killer");
    std::vector<int> gone;
    // The id is captured by value because the answer comes after ask() has returned; the list
    // outlives the question and is taken by reference.
    const auto ask = [&](int id) { killer.AskToKill(id, {&killer, [&gone, id] { gone.push_back(id); }}); };

    ask(1);
    EXPECT_TRUE(KOZ::AudioController::IsSoundPlaying("remove_question", KOZ::StreamGroup::VOICE));
    EXPECT_EQ(game["Killer"].Find("Box/Title")->Get<Label>()->text,
              "Are you sure you want to delete this character?");
    ask(2); // too late: the first question is open
    game.Run(0.6);
    game.Tap("Keep");
    game.Run(0.6);
    EXPECT_THAT(Ids(Dolls::Load()), testing::ElementsAre(0, 1, 2));

    ask(1);
    game.Run(1.1);
    game.Tap("Bin");
    // The list was not emptied after the first question, so a single 1 also shows that neither
    // Keep nor the late question about doll 2 called back.
    EXPECT_THAT(gone, testing::ElementsAre(1));
    EXPECT_THAT(Ids(Dolls::Load()), testing::ElementsAre(0, 2));
    EXPECT_THAT(Ids(Present::LoadAvatars()), testing::ElementsAre(0, 2));
}
