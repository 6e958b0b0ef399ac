/*
 * Plays whole visits to the fitting room: a doll comes from the map, kinds and cards are tapped,
 * things are bought, put on and kept, and she goes back. The fixture hands her over through the
 * static CharacterTransferInfo and gives her 40 diamonds, enough for the yellow boots at 30 but
 * not for the blue smock at 50. What she wears on the scene is read from SkinController, what is
 * kept from the records by Saved(); the two differ until she leaves. Much of the rest follows the
 * hint, whose line and point say what a child is shown next. The tests at the end use the closet
 * and its rules by themselves.
 */
#include "OwnContent.h"
#include "Play.h"
#include "characters/closet/FittingAniamtions.h"
#include "characters/closet/ItemData.h"
#include "characters/closet/SkinsDataForClub.h"
#include "characters/dolls/CharacterConfig.h"
#include "characters/dolls/CharacterTransferInfo.h"
#include "characters/fitting/UnsuitableSkins.h"
#include "engine/device/Preferences.h"
#include "engine/device/Screen.h"
#include "engine/input/Fingers.h"
#include "engine/skeleton/WorldSkeleton.h"
#include "foundation/economy/ContentItem.h"
#include "foundation/economy/Resource.h"
#include "foundation/records/SaveSystem.h"
#include "framework/audio/AudioController.h"
#include "framework/scenes/SceneLoader.h"
#include "metagame/tutorials/ShelfHint.h"

#include <gmock/gmock.h>

using namespace Engine;
using namespace Game::Scripts::CharactersModule;
using KOZ::SceneLoader;
using DollSlot = Game::Scripts::CharactersModule::Slot;
using Dolls = Game::Scripts::SaveModule::SaveSystem::LocationCharactersSkinsSaveSystem;

namespace {

/// The first doll of the draw club has come to the fitting room.
struct Fitting : testing::Test {
    Play game;
    // It belongs to the scene and goes with it, so Enter() fetches it anew each time.
    Ref<Game::Tutorial::IdleHint> hint;

    Fitting() {
        Preferences::Open();
        GameResources::ResourceSystem::GetResource(GameResources::ResourceType::Diamonds)->SetCount(40);
        auto doll = std::make_shared<CharacterSkin>(5, "Zoe");
        SkinController::Equip(*doll, "outfits/yellow_painter", ItemType::Dress);
        // The map comes first and the doll is handed over after it has loaded, because the map
        // clears the club from CharacterTransferInfo. The map is also where Done and the back key
        // lead.
        SceneLoader::SwitchToScene("Map");
        game.Run(4);
        CharacterTransferInfo::SkinVariant = doll;
        CharacterTransferInfo::LocationType = LocationType::DRAW_CLUB;
        Enter();
    }
    // SkinVariant and the size of the screen outlive the test, so both are put back for the next
    // one.
    ~Fitting() override {
        CharacterTransferInfo::SkinVariant = CharacterSkins::ZudoZizo();
        Screen::Resize(1280, 720);
    }

    // Loading takes some frames, so the name of the scene is watched. The hint is looked up one
    // frame after the arrival, when the new scene has run once.
    void Enter() {
        SceneLoader::SwitchViaEmpty("FittingScene");
        while (SceneLoader::GetCurrentSceneName() != "FittingScene") game.Frame();
        game.Frame();
        hint = game["/UI/Hint"].Get<Game::Tutorial::IdleHint>();
    }
    void Choose(const char* kind) {
        game.Tap(*game["Kinds"].Find(kind));
        game.Run(0.3);
    }
    /// The card of the thing that puts this on, in view.
    Object& Card(std::string_view skin) {
        for (const auto& item : game["Things"].GetAllBelow<FittingScene::SkinItemButton>()) {
            if (item->Skin() != skin) continue;
            // A card outside the visible part of the list could not be tapped, so it is scrolled
            // into view, with a frame for the new place to take effect.
            game.Get<ScrollView>("Things").Reveal(*Rectangle::Of(*item->object));
            game.Frame();
            return *item->object;
        }
        // A card that is missing, for instance because another kind is chosen, stops the test with
        // its name.
        throw std::runtime_error(Text("no card for ", skin));
    }
    void Tap(std::string_view skin) { game.Tap(Card(skin)); }
    /// Whether the hand comes to a thing of this kind; it does so in turns with showing the way out.
    bool IsOffered(const char* kind) {
        // One round could meet the turn in which the way out is shown. Choosing the kind again
        // starts the next turn, so two rounds see both.
        for (int time = 0; time < 2; ++time) {
            Choose(kind);
            game.RunUntil([&] { return bool(hint->Shown().point); }, 10);
            if (hint->Shown().line == "buy_this") return true;
        }
        return false;
    }
    bool IsInView(const Object& thing) const {
        // Corner 0 is taken for the lower edge and corner 2 for the upper one. Only the height is
        // compared, as the list scrolls up and down.
        const auto edges = Rectangle::Of(thing)->WorldCorners();
        const auto view = Rectangle::Of(game["/UI/Closet/Things/View"])->WorldCorners();
        return edges[0].y >= view[0].y && edges[2].y <= view[2].y;
    }
    /// Degrees.
    static float Tilt(const Object& thing) { return std::abs(thing.transform->LocalAngles().z); }
    bool IsResting() { return game.Get<WorldSkeleton>("Doll").Playing() == "idle_1"; }
    // Reads the record from storage and not the doll on the scene, so a test can tell what is kept
    // from what is merely worn.
    std::string Saved(DollSlot slot) {
        return Dolls::Load(LocationType::DRAW_CLUB).GetSkinByID(5)->GetSkinNameInSlot(slot);
    }
};

} // namespace

TEST_F(Fitting, WhatWasPutOnIsKeptWhenSheGoes) {
    game.Run(1);
    EXPECT_TRUE(game["Draw"].IsShown());
    Choose("Hat");
    Tap("hats/coral_beret");
    EXPECT_FALSE(IsResting());
    Tap("hats/blue_beret"); // she is still busy with the first
    game.Run(4);
    EXPECT_TRUE(IsResting());
    // The way out is not there yet after the first seconds; it is looked for again when she has
    // rested for some more.
    EXPECT_FALSE(World::FindObject("Done"));
    game.Run(6);
    // Nothing is written while she tries things on. Done is what stores the hat, and it does so at
    // once, before the map is there.
    EXPECT_EQ(Saved(DollSlot::Hat), "null");
    game.Tap("Done");
    EXPECT_EQ(Saved(DollSlot::Hat), "hats/blue_beret");
    game.Run(4);
    EXPECT_EQ(SceneLoader::GetCurrentSceneName(), "Map");
}

TEST_F(Fitting, PraiseEndsTheQuestionWhatToWear) {
    const auto isSaid = [](const char* line) { return KOZ::AudioController::IsSoundPlaying(line); };
    ASSERT_TRUE(isSaid("variduv_33"));
    game.Get<FittingScene::FittingAniamtions>("Doll").SetJoyAnimate();
    EXPECT_TRUE(isSaid("variduv_34"));
    EXPECT_FALSE(isSaid("variduv_33"));
}

TEST_F(Fitting, TheBackKeyKeepsItToo) {
    game.Run(1);
    Choose("Hat");
    Tap("hats/coral_beret");
    // The key stays down for one frame so that the game can notice it. The record is read right
    // after, before the scene has changed.
    Keys::Press(Keys::back);
    game.Frame();
    Keys::Release(Keys::back);
    EXPECT_EQ(Saved(DollSlot::Hat), "hats/coral_beret");
    EXPECT_TRUE(game.RunUntilScene("Map"));
}

TEST_F(Fitting, WhatIsBoughtIsWornOnlyAfterASecondTap) {
    GameResources::ResourceSystem::GetResource(GameResources::ResourceType::Diamonds)->SetCount(500);
    game.Run(1);
    Choose("Shoes");
    // One tap buys the boots and leaves them off, so the record still says null for shoes. The
    // dress gets two taps: the first buys it, the second puts it on.
    Tap("shoes/yellow_boots");
    Choose("Dress");
    Tap("outfits/blue_smock");
    Tap("outfits/blue_smock");
    game.Run(10);
    game.Tap("Done");
    EXPECT_EQ(Saved(DollSlot::Shoes), "null");
    EXPECT_EQ(Saved(DollSlot::Dress), "outfits/blue_smock");
}

TEST_F(Fitting, SheRejoicesInAllThatSheWearsBeforeSheGoes) {
    const auto diamonds = GameResources::ResourceSystem::GetResource(GameResources::ResourceType::Diamonds);
    diamonds->SetCount(500);
    game.Run(1);
    // Hats are opened beforehand so that a card for sale is at hand for the tap after Done.
    Choose("Hat");
    game.Run(10);
    game.Tap("Done");
    // Counted after Done, so that the comparison covers just the tap that comes while she is
    // rejoicing.
    const int left = diamonds->Count();
    game.Run(0.5);
    EXPECT_EQ(game.Get<WorldSkeleton>("Doll").Playing(), "joy_1");
    EXPECT_TRUE(game["Sparks"].IsShown());
    EXPECT_LT(Camera::Main()->View().Min().y, game["Doll"].transform->Position().y) << "her shoes are seen";
    Tap("hats/pink_sunhat");
    EXPECT_EQ(diamonds->Count(), left) << "it is too late to buy";
    EXPECT_TRUE(game.RunUntilScene("Map", 4));
}

TEST_F(Fitting, ATapThatWasMeantForTheClubBuysNothing) {
    const auto diamonds = GameResources::ResourceSystem::GetResource(GameResources::ResourceType::Diamonds);
    diamonds->SetCount(100);
    // The place on the screen is remembered, because the card itself goes with its scene and the
    // same spot is tapped in the club and in the new room.
    const Spot place(Card("outfits/blue_smock"));
    for (const double pause : {0.15, 0.6, 1.}) {
        Scene::FromText("Club", R"({ "UI": { "Canvas": {}, "children": {
            "Play": { "anchors": "Fill", "Image": {}, "Button": {} } } } })");
        game.Run(1.2);
        game.Tap(place);
        SceneLoader::SwitchViaEmpty("FittingScene");
        // Taps during loading are made but not counted, so each round goes on until three taps
        // have fallen into the finished scene.
        for (int taps = 0; taps < 3; taps += !SceneLoader::IsLoadingLevel()) {
            game.Run(pause);
            game.Tap(place);
        }
        EXPECT_EQ(diamonds->Count(), 100) << "with taps each " << pause << " s";
    }
    // With a second between taps the third one still bought nothing, though it came well after the
    // arrival. After 1.2 quiet seconds the same tap buys. So it is the quiet before a tap that
    // counts, not the time since the scene began.
    game.Run(1.2);
    game.Tap(place);
    EXPECT_EQ(diamonds->Count(), 50);
}

TEST_F(Fitting, AFingerThatPressesLongBuysButNotOneThatBeginsToScroll) {
    const auto diamonds = GameResources::ResourceSystem::GetResource(GameResources::ResourceType::Diamonds);
    diamonds->SetCount(100);
    game.Run(1);
    const Vec2 dress = Spot(Card("outfits/blue_smock")).screen;
    game.Press(dress);
    // The finger creeps up by 0.2 mm a step to nearly 7 mm. The way is reckoned in millimetres so
    // that it is equally long on a screen of any density.
    for (float way = 0; way < 7; way += 0.2f) game.Move(dress + Vec2{0, way * Screen::pixelsPerMillimetre});
    game.Release();
    EXPECT_EQ(diamonds->Count(), 100);
    game.Run(2);
    // A long press with a slight drift still counts as a tap and costs 50 of the 100.
    game.TapLong(Card("outfits/blue_smock"), 1, {0, 1});
    EXPECT_EQ(diamonds->Count(), 50);
}

TEST_F(Fitting, WhatIsTooDearStaysInTheCloset) {
    game.Run(1);
    Choose("Shoes");
    const auto Worn = [&] {
        return game.Get<SkinController>("Doll").Skin()->GetSkinNameInSlot(DollSlot::Shoes);
    };
    Tap("shoes/yellow_boots"); // 30: bought
    EXPECT_EQ(Worn(), "null");
    Tap("shoes/yellow_boots");
    EXPECT_EQ(Worn(), "shoes/yellow_boots");
    // Of the 40 diamonds 10 are left, too few for this pair, so she keeps the yellow ones on.
    Tap("shoes/blue_boots");
    game.Run(1);
    EXPECT_EQ(Worn(), "shoes/yellow_boots");
}

TEST_F(Fitting, SheRejoicesAtWhatIsBoughtAndItsCardGlowsUntilItIsTapped) {
    game.Run(1);
    Choose("Shoes");
    // The reference is used again after other kinds were chosen, so this relies on cards being
    // hidden and shown, not made anew.
    Object& boots = Card("shoes/yellow_boots");
    game.Tap(boots);
    EXPECT_EQ(game.Get<WorldSkeleton>("Doll").Playing(), "new_thing");
    EXPECT_TRUE(boots.Find("Stars"));
    game.Run(4);
    EXPECT_TRUE(IsResting());
    EXPECT_FALSE(boots.Find("Stars"));
    // Leaving the kind and coming back must not put out the glow; a tap that puts the boots on
    // must, and for good.
    Choose("Hat");
    Choose("Shoes");
    EXPECT_TRUE(boots.Find("Glow")->IsShown());
    Tap("shoes/yellow_boots");
    game.Frame();
    EXPECT_FALSE(boots.Find("Glow"));
    EXPECT_NE(game.Get<WorldSkeleton>("Doll").Playing(), "new_thing");
    Choose("Hat");
    Choose("Shoes");
    EXPECT_FALSE(boots.Find("Glow")) << "it has been hers for long";
}

TEST_F(Fitting, SheNeverRefusesWhatIsNewWhenSheFirstWearsItButLaterSometimes) {
    GameResources::ResourceSystem::GetResource(GameResources::ResourceType::Diamonds)->SetCount(500);
    const auto refuses = [&] { return game.Get<WorldSkeleton>("Doll").Playing() == "no_2"; };
    const std::array boots{"shoes/yellow_boots", "shoes/blue_boots", "shoes/green_boots"};
    game.Run(1);
    Choose("Shoes");
    // The first tap on each pair buys it without putting it on, so all three are still new to her
    // in the next loop.
    for (const char* pair : boots) Tap(pair);
    for (const char* pair : boots) {
        // The last pair is tried after a visit to the map, so the game must remember across scenes
        // that it was not yet worn. The pointers compared come from the same array, so this holds
        // for the last entry alone.
        if (pair == boots.back()) {
            SceneLoader::SwitchToScene("Map"); // she goes without them, and comes back
            game.Run(4);
            Enter();
            game.Run(1);
            Choose("Shoes");
        }
        game.Run(4);
        // She is made to refuse first, so that the tap has a refusal to break off. Afterwards she
        // must be neither refusing nor resting, which leaves a movement of another kind.
        game.Get<FittingScene::FittingAniamtions>("Doll").SetNopeAnimation(); // at something else
        ASSERT_TRUE(refuses());
        Tap(pair);
        EXPECT_FALSE(refuses() || IsResting()) << pair;
    }
    game.Run(4);
    int refusals = 0;
    // The two pairs take turns, so no tap repeats the one before it. Of 20 taps 5 to 15 may be
    // refused: now and then, but neither hardly ever nor nearly each time.
    for (int time = 0; time < 20; ++time) {
        Tap(boots.at(size_t(time % 2)));
        refusals += refuses();
        game.Run(4);
    }
    EXPECT_GT(refusals, 4);
    EXPECT_LT(refusals, 16);
}

TEST_F(Fitting, WhoDoesOnlyWhatTheHandShowsBuysHerFirstDressWearsItAndGoesBack) {
    GameResources::ResourceSystem::GetResource(GameResources::ResourceType::Diamonds)->SetCount(70);
    // Each step waits for its line, then for the voice that says it, and taps just what the hand
    // points at. The second number is the patience in seconds.
    for (const auto& [line, patience] : {std::pair("buy_this", 10), {"buy_wear", 3}, {"buy_done", 25}}) {
        SCOPED_TRACE(line);
        ASSERT_TRUE(game.RunUntil([&] { return hint->Shown().line == line; }, patience));
        EXPECT_TRUE(game.RunUntil([&] { return KOZ::AudioController::IsSoundPlaying(line); }, 5));
        game.Run(0.5);
        game.Tap(*hint->Shown().point->object);
    }
    // The lesson may pick any dress, so the check is merely that the old one is no longer the one
    // kept.
    EXPECT_NE(Saved(DollSlot::Dress), "outfits/yellow_painter");
    EXPECT_TRUE(game.RunUntilScene("Map"));
}

TEST_F(Fitting, WhoCannotPayYetIsStillShownHowToBuyOnceSheCan) {
    const auto& diamonds = GameResources::ResourceSystem::GetResource(GameResources::ResourceType::Diamonds);
    diamonds->SetCount(10);
    ASSERT_TRUE(game.RunUntil([&] { return bool(hint->Shown().point); }, 10));
    // With 10 diamonds the hand still comes, but it must not ask her to buy. Having been shown
    // something else must not use up the lesson either.
    EXPECT_NE(hint->Shown().line, "buy_this");
    diamonds->SetCount(70);
    EXPECT_TRUE(IsOffered("Dress"));
}

TEST_F(Fitting, WhoHasAllDressesNeedNotWaitForTheHandToBeInvitedNoMore) {
    EXPECT_FALSE(Preferences::Has("FirstDressTutorial"));
    // The dresses are marked as bought directly, without taps, so the lesson has had no chance to
    // end in the usual way. Entering again must then settle it without the hand being shown.
    for (const auto& dress : game.Get<ItemData>("/UI/Closet").Items(ItemType::Dress))
        dress->Get<Common::ContentItem>()->SetBoughtState();
    SceneLoader::SwitchToScene("Map");
    game.Run(4);
    CharacterTransferInfo::LocationType = LocationType::DRAW_CLUB; // the map has forgotten it
    Enter();
    EXPECT_TRUE(Preferences::Has("FirstDressTutorial"));
}

TEST_F(Fitting, WhoHasTriedNothingOnIsShownWhatSheCouldBeforeTheWayOut) {
    // Marks the lesson about the first dress as done, so that the hints for later visits are the
    // ones seen.
    Preferences::SetInt("FirstDressTutorial", 1);
    const auto wears = [&] { return game.Get<SkinController>("Doll").Skin()->GetAllSkinNames(); };
    // Put on past the cards, so it does not count as something tried on in this visit.
    game.Get<SkinController>("Doll").Equip("hats/coral_beret", ItemType::Hat);
    Choose("Hat"); // the first card there takes it off
    const auto before = wears();
    for (const char* line : {"lesson_dress", "buy_done"}) {
        SCOPED_TRACE(line);
        ASSERT_TRUE(game.RunUntil([&] { return bool(hint->Shown().point); }, 10));
        ASSERT_TRUE(game.RunUntil([&] { return KOZ::AudioController::IsSoundPlaying(line); }, 5));
        game.Tap(*hint->Shown().point->object);
    }
    EXPECT_NE(wears(), before);
    // The hand must pick a thing to wear and not the card that takes the hat off, or null would be
    // kept here.
    EXPECT_NE(Saved(DollSlot::Hat), "null");
    EXPECT_TRUE(game.RunUntilScene("Map"));
}

TEST_F(Fitting, ThePriceThatTheHandPointsAtIsWhollyInView) {
    GameResources::ResourceSystem::GetResource(GameResources::ResourceType::Diamonds)->SetCount(70);
    // A common wide screen, a squarer one and a very long one: the list has a different height in
    // each, and so a different part of a card could be cut off. The destructor puts the size back.
    for (const auto& [width, height] : {std::pair(1280, 720), {1024, 768}, {2340, 1080}}) {
        Screen::Resize(width, height);
        for (const char* kind : {"Dress", "Shoes", "Hat", "Glasses", "Beads", "Earring", "Bracelets"}) {
            SCOPED_TRACE(Text(kind, " at ", width, "x", height));
            ASSERT_TRUE(IsOffered(kind));
            EXPECT_TRUE(IsInView(*hint->Shown().point->object->Find("Price")));
        }
    }
}

TEST_F(Fitting, WhatSheHasBoughtComesBackIntoViewToBeWorn) {
    game.Run(1);
    Choose("Shoes");
    Object& boots = Card("shoes/yellow_boots");
    game.Tap(boots);
    // Scrolling to the top moves the boots out of view. The next line makes sure of that, or the
    // check at the end would prove nothing.
    game.Get<ScrollView>("Things").SetVerticalPosition(1);
    ASSERT_FALSE(IsInView(boots));
    ASSERT_TRUE(game.RunUntil([&] { return hint->Shown().line == "buy_wear"; }, 10));
    EXPECT_TRUE(IsInView(boots));
}

TEST_F(Fitting, WhateverIsBoughtIsShownToBePutOnBeforeTheWayOutAlsoWhenAnotherKindIsSeen) {
    GameResources::ResourceSystem::GetResource(GameResources::ResourceType::Diamonds)->SetCount(500);
    game.Run(10);
    // An ASSERT that fails in here leaves this lambda and not the test, so the steps after it
    // still run.
    const auto doAsShown = [&](const char* line) {
        ASSERT_TRUE(game.RunUntil([&] { return bool(hint->Shown().point); }, 10));
        EXPECT_EQ(hint->Shown().line, line);
        game.Tap(*hint->Shown().point->object);
        game.Run(0.3);
    };
    Choose("Shoes");
    Tap("shoes/yellow_boots");
    Choose("Dress");
    Tap("outfits/blue_smock");
    // Tapping the old dress settles that kind, although the new one was never worn. So the shoes
    // are the one thing still to be shown.
    Tap("outfits/yellow_painter"); // she likes the old one better
    Choose("Hat");
    doAsShown("buy_wear"); // the way to the shoes
    // The first tap opened Shoes, as Hat was showing; this one puts the boots on. Had the shoes
    // been in view, one step would have done.
    doAsShown("buy_wear");
    const auto& doll = *game.Get<SkinController>("Doll").Skin();
    EXPECT_EQ(doll.GetSkinNameInSlot(DollSlot::Shoes), "shoes/yellow_boots");
    doAsShown("buy_done");
    EXPECT_EQ(Saved(DollSlot::Dress), "outfits/yellow_painter");
}

TEST_F(Fitting, WithTooFewDiamondsCardAndCounterShakeSoftlyAndStandStraightAgain) {
    game.Run(1);
    Choose("Dress");
    Object& dress = Card("outfits/blue_smock"); // 50
    // Each tap comes 0.06 s after the last, while card and counter are still tilted. A shake that
    // took the tilted pose for its rest would leave them crooked, so exactly 0 is asked for at the
    // end.
    for (int tap = 0; tap < 4; ++tap) {
        game.Tap(dress);
        game.Run(0.06);
        EXPECT_GT(Tilt(dress), 1) << tap;
        EXPECT_GT(Tilt(game["Counter"]), 1) << tap;
    }
    EXPECT_TRUE(IsResting());
    game.Run(1);
    EXPECT_EQ(Tilt(dress), 0);
    EXPECT_EQ(Tilt(game["Counter"]), 0);
    EXPECT_FALSE(dress.Find("Glow"));
}

TEST_F(Fitting, WhoTapsOnlyInVainIsHelpedToo) {
    game.Run(1);
    Choose("Dress");
    Object& dress = Card("outfits/blue_smock"); // too dear
    // No pause here is longer than a second, so the hand cannot come from waiting for a still
    // child; taps that change nothing must bring it. The loop stops as soon as it is there.
    for (int tap = 0; tap < 5 && !hint->Shown().point; ++tap) {
        game.Tap(dress);
        game.Run(1);
        game.Tap(Vec2{30, 700}); // nothing is there
        game.Run(1);
    }
    EXPECT_TRUE(hint->Shown().point);
}

TEST_F(Fitting, ASmallChildsTapsInVainAreNotTakenForScrolling) {
    game.Run(1);
    Choose("Dress");
    Object& dress = Card("outfits/blue_smock"); // too dear
    for (int tap = 0; tap < 8 && !hint->Shown().point; ++tap) {
        // A press of half a second with a small drift, as from an unsteady finger. If it were
        // taken for scrolling, it would not count as a tap in vain.
        game.TapLong(dress, 0.5, {0, 1});
        game.Run(0.8);
    }
    EXPECT_TRUE(hint->Shown().point);
}

TEST_F(Fitting, WhoPullsADressOntoHerIsShownToTapIt) {
    GameResources::ResourceSystem::GetResource(GameResources::ResourceType::Diamonds)->SetCount(500);
    game.Run(1);
    // This is the hint on the shelf, apart from the hint of the scene that the fixture holds.
    const auto& shelf = *game["Things"].GetBelow<Game::Tutorial::ShelfHint>();
    Object& dress = Card("outfits/blue_smock");
    const auto pull = [&](Vec2 way, double held = 0) {
        // Looked up anew for each pull, because the one before may have moved the list; Card()
        // scrolls the dress back into view first.
        const Vec2 from = Spot(Card("outfits/blue_smock")).screen;
        game.Press(from);
        for (int part = 1; part <= 10; ++part) game.Move(from + way * (float(part) / 10));
        game.Run(held);
        game.Release();
        game.Run(1);
    };
    // Long strokes down and up with just 60 to the side. They are scrolling, so even four of them
    // must not bring the hint.
    for (int stroke = 0; stroke < 4; ++stroke) pull({60, stroke % 2 ? 600.f : -600.f});
    EXPECT_FALSE(shelf.Shown().point) << "she looks through the list";
    // One pull towards the doll is not enough, as the check at the start of the second round
    // shows; after the second the hint is there. The first is let go at once, the second held for
    // 5 seconds, and both count.
    for (int time = 0; time < 2; ++time) {
        EXPECT_FALSE(shelf.Shown().point);
        pull(Spot("Doll").screen - Spot(dress).screen + Vec2(0, -100), 5 * time); // she may wait for it there
    }
    ASSERT_EQ(shelf.Shown().point, dress.transform);
    EXPECT_TRUE(IsInView(dress)) << "the list has moved along with her finger";
    // The first tap buys the dress and ends the hint, the second puts it on.
    game.Tap(dress);
    game.Run(0.5);
    EXPECT_FALSE(shelf.Shown().point);
    game.Tap(dress);
    EXPECT_EQ(game.Get<SkinController>("Doll").Skin()->GetSkinNameInSlot(DollSlot::Dress),
              "outfits/blue_smock");
}

TEST_F(Fitting, ShoesAreSeenFromTheWaistDown) {
    constexpr float waist = 2.1f, chin = 3.3f; // units above her feet
    // The upper edge of what is seen: the middle of the camera and half its height.
    const auto top = [] { return Camera::Main()->transform->Position().y + Camera::Main()->halfHeight; };
    const float feet = game["Doll"].transform->Position().y;
    game.Run(1);
    EXPECT_GT(top() - feet, chin);
    Choose("Shoes");
    game.Run(2);
    EXPECT_GT(top() - feet, waist);
    // Halfway between waist and chin is 2.7, so the upper edge must end between 2.1 and 2.7 above
    // her feet.
    EXPECT_LT(top() - feet, (waist + chin) / 2);
}

TEST_F(Fitting, WithBraceletsAllOfHerIsSeenFromTheHatToTheHands) {
    constexpr float hat = 6.5f, hands = 1.8f, feet = 0; // units above the podium
    game.Run(1);
    Choose("Bracelets");
    game.Run(2);
    const Rect view = Camera::Main()->View();
    const float podium = game["Doll"].transform->Position().y;
    EXPECT_GT(view.Max().y - podium, hat);
    EXPECT_LT(view.Min().y - podium, hands);
    // The lower edge must lie between 0 and 1.8: low enough for the hands, but above her feet, so
    // that the camera does come closer.
    EXPECT_GT(view.Min().y - podium, feet) << "no closer than before";
}

TEST_F(Fitting, HerHeadIsHerOwn) {
    auto& closet = game.Get<ItemData>("Closet");
    // An empty list for Skin means that no other head is offered. Eyes are the counter-check that
    // the closet is filled at all.
    EXPECT_TRUE(closet.Items(ItemType::Skin).empty());
    EXPECT_FALSE(closet.Items(ItemType::Eyes).empty());
}

TEST_F(Fitting, ThingsCanBeTakenOutOfTheOfferAndBroughtLater) {
    auto& closet = game.Get<ItemData>("Closet");
    // Hidden hats stay in the closet's list, so what is offered must be picked out by whether it
    // is shown.
    const auto offered = [&] {
        std::vector<std::string> skins;
        for (const auto& hat : closet.Items(ItemType::Hat))
            if (hat->IsShown()) skins.push_back(hat->Skin());
        return skins;
    };
    const auto spawn = [&](const char* path) {
        return Copy(*Resources::Load<Object>(path), game["Things"].Find("View/Content").Get(), Keep::Local);
    };
    game.Run(1);
    // The names passed here are those that stay: afterwards the blue beret is the one hat on
    // offer.
    closet.HideItems(ItemType::Hat, {"hats/blue_beret"});
    closet.ActivateCategory(ItemType::Hat);
    EXPECT_THAT(offered(), testing::ElementsAre("hats/blue_beret"));
    // What is brought later goes through the same choice. The coral beret stays hidden and the
    // second blue one is shown, which gives the blue name twice.
    closet.EventContentItemsLoaderOnSpawned(
        {spawn("Wardrobe/hats/coral_beret"), spawn("Wardrobe/hats/blue_beret")});
    EXPECT_THAT(offered(), testing::ElementsAre("hats/blue_beret", "hats/blue_beret"));
    // The last hat is the one just brought. Its click must dress the doll, so the closet has to
    // connect late cards as it does the first ones.
    closet.Items(ItemType::Hat).back()->Button_OnClick();
    EXPECT_EQ(game.Get<SkinController>("Doll").Skin()->GetSkinNameInSlot(DollSlot::Hat), "hats/blue_beret");
}

TEST_F(Fitting, SheRestsAfterAMovementUnlessItIsLooped) {
    auto& moods = game.Get<FittingScene::FittingAniamtions>("Doll");
    moods.SetAnimation("welcome_1", false);
    EXPECT_FALSE(IsResting());
    game.Run(5);
    EXPECT_TRUE(IsResting());
    moods.SetNopeAnimation();
    // This breaks off the refusal before it has ended. Its end must not send her to rest later, so
    // she is still walking after 5 seconds.
    moods.SetAnimation("walk", true);
    game.Run(5);
    EXPECT_EQ(game.Get<WorldSkeleton>("Doll").Playing(), "walk");
    moods.SetNopeAnimation();
    EXPECT_NE(game.Get<WorldSkeleton>("Doll").Playing(), "walk") << "the broken-off one is not waited for";
}

TEST(Closet, CanOfferButtonsThatStandInTheScene) {
    Play game(R"({ "Doll": { "WorldSkeleton": { "data": "doll" }, "SkinController": {} },
        "UI": { "Canvas": {}, "children": {
            "Closet": { "template": "Characters/Closet", "ItemData": { "skinsController": "/Doll", "itemsHolder": "../Own" } },
            "Own": { "children": { "Cap": { "template": "Wardrobe/hats/red_cap", "active": false } } } } } })");
    auto& closet = game.Get<ItemData>("Closet");
    // Takes the buttons that already stand under the holder, here one cap that is switched off.
    // Choosing the category comes after it, since there would be no hats to show before.
    closet.InitFromHolder();
    closet.ActivateCategory(ItemType::Hat);
    game.Get<FittingScene::SkinItemButton>("Cap").Button_OnClick();
    EXPECT_EQ(game.Get<SkinController>("Doll").Skin()->GetSkinNameInSlot(DollSlot::Hat), "hats/red_cap");
}

TEST(Closet, GetsTheKindsThatItLacksOutOfTheDefaults) {
    OwnContent content{
        {"settings/Usual.json",
         R"({ "DefaulfSkins": { "Skinvariants": [{ "ItemType": "Hat" }, { "ItemType": "Dress" }, { "ItemType": "Hair" }] } })"},
        {"settings/Club.json",
         R"({ "SkinsDataForClub": { "defaulfSkins": "Usual", "variants": [{ "ItemType": "Dress" }] } })"}};
    Play game;
    const auto club = Resources::Load<SkinsDataForClub>("Club");
    club->SetDefaultSkins();
    // Called twice on purpose: kinds that are there must not be added again. Dress is the club's
    // own and stays first; Hat and Hair follow in the order of the defaults.
    club->SetDefaultSkins();
    std::vector<ItemType> kinds;
    for (const auto& kind : club->Variants()) kinds.push_back(kind.ItemType);
    EXPECT_THAT(kinds, testing::ElementsAre(ItemType::Dress, ItemType::Hat, ItemType::Hair));
}

TEST(Unsuitable, RulesHoldInTheirClubAndLeaveTheOfferAsItIs) {
    Play game;
    const auto offer = Resources::Load<LocationSkinSetter>("Characters/LocationSkinSetter")
                           ->GetSkinsDataForClubByLocation(LocationType::DRAW_CLUB)
                           ->Variants();
    const auto Count = [](const std::vector<FittingScene::SkinItem>& things) {
        size_t count = 0;
        for (const auto& kind : things) count += kind.Variants.size();
        return count;
    };
    // The rule holds for a doll who wears the red cap in one club. It names three things, but the
    // third is not in the offer, so just two can go.
    FittingScene::UnsuitableSkinData rules;
    FromJson(R"({ "unsuitableSkins": [{ "LocationType": 3, "SkinName": "hats/red_cap",
        "Unsuitable": ["glasses/coral_round", "glasses/gold_star", "nothing/of_the_kind"] }] })",
             rules);
    CharacterSkin doll(0, "Zoe");
    const size_t all = Count(offer);
    // She does not wear the cap yet, so nothing is taken away.
    EXPECT_EQ(Count(rules.Instantiate(offer, LocationType::DRAW_CLUB, doll)), all);
    SkinController::Equip(doll, "hats/red_cap", ItemType::Hat);
    EXPECT_EQ(Count(rules.Instantiate(offer, LocationType::WATER_CLUB, doll)), all);
    EXPECT_EQ(Count(rules.Instantiate(offer, LocationType::DRAW_CLUB, doll)), all - 2);
    // Instantiate() gives back a thinned copy. The list that it was given must keep its full
    // length, or one doll's hat would spoil the offer for the next.
    EXPECT_EQ(Count(offer), all);
}
