#include "Child.h"

#include "Diamonds.h"
#include "EndPanel.h"
#include "RealClub.h"

#include "clubs/dance_draw/draw/wall/Sticker.h"
#include "engine/device/Preferences.h"
#include "engine/draw/Display.h"
#include "engine/draw/DrawOrder.h"
#include "engine/skeleton/WorldSkeleton.h"
#include "engine/ui/HitTest.h"
#include "foundation/pictures/PostersHolder.h"
#include "framework/audio/AudioController.h"
#include "metagame/tutorials/IdleHint.h"

namespace Game::Poster {
namespace {

using Engine::Diamonds, Engine::diamondsKey;
using Location::ClubWithoutWishes;
using ::Poster::Game::Scripts::Game::Poster::PostersHolder;

constexpr const char* done = "/Finish/Done";

Engine::Opening WithDiamonds(int count) { return {.scene = "Scrapbooking", .store = {{diamondsKey, count}}}; }
bool IsWon() { return bool(World::FindObject("Continue")); }

Rect Paper() { return At("/Poster/Background").Get<Engine::SpriteRenderer>()->Bounds(); }
bool IsHighlighted(const MultiTouchElement& element) {
    return element.object->Find("Look/Highlight")->Get<Engine::SpriteRenderer>()->IsEnabled();
}
bool IsHandAt(const Spot& place) {
    return std::ranges::any_of(World::FindAll<KOZ_Tutorials::Finger>(), [&](const auto& hand) {
        return hand->IsShown() && Distance(Spot(*hand->object).screen, place.screen) < 10;
    });
}
/// The part of it that the other would hide.
float HiddenPart(const Rect& area, const Rect& by) {
    const Rect both = area.With(by);
    const float wide = area.width + by.width - both.width, high = area.height + by.height - both.height;
    return std::max(wide, 0.f) * std::max(high, 0.f) / (area.width * area.height);
}
Ref<Engine::Sprite> PictureOf(const ContentButton& button) {
    return button.object->Find("Picture")->Get<Engine::Image>()->sprite;
}

TEST(PosterGame, TheFinishedPosterIsPaidOnceAndHangsInTheDrawClub) {
    ClubWithoutWishes club(LocationType::DRAW_CLUB);
    const int before = club.Diamonds();
    ASSERT_TRUE(club.EnterGame("/Zones/Paper/Entrance", "Scrapbooking"));
    Child child(club);
    child.Choose();
    child.Take(0); // the beach
    child.Open("Stickers");
    for (size_t i = 0; i < 3; ++i) child.Put(i, {-2.25f + 2.25f * float(i), 0});
    const Spot confirm(done);
    club.Tap(confirm);
    club.Tap(confirm);
    EXPECT_EQ(club.Diamonds(), before + 30);
    child.Take(0);
    EXPECT_EQ(Placed().size(), 3) << "the panel takes no more taps";
    club.Run(1.7);
    EXPECT_FALSE(IsWon());
    club.Run(0.3);
    EXPECT_TRUE(IsWon());
    ASSERT_TRUE(Engine::DoubleRewardAndLeave(club, "DrawClubLocation"));
    ASSERT_TRUE(club.RunUntilBack());
    EXPECT_EQ(club.Diamonds(), before + 60);

    auto hanging = At("/Zones/Paper/Wall").GetAllBelow<Location::DrawClub::StickerController>();
    std::erase_if(hanging, [](const auto& one) { return one->ID == one->noPoster; });
    ASSERT_EQ(hanging.size(), 1);
    EXPECT_EQ(hanging[0]->ID, 0);
    const auto picture = hanging[0]->StickerRenderer()->CopyTexture();
    EXPECT_EQ(Vec2(float(picture->Width()), float(picture->Height())), Vec2(256, 256));
    club.InView(hanging[0]);
    club.Run(4);

    const Color sand = picture->Get(128, 20), sky = picture->Get(128, 240), suitcase = picture->Get(189, 117);
    EXPECT_GT(sand.r, sand.b + 0.3f);
    EXPECT_GT(sky.b, sky.r + 0.3f);
    EXPECT_GT(suitcase.r, suitcase.b + 0.3f);
    EXPECT_NEAR(picture->Get(128, 255).r, sky.r, 0.1) << "nothing of the easel is on it";
}

TEST(PosterGame, TapsOnThePlayButtonChooseNoTheme) {
    const char* entrance = "/Zones/Paper/Entrance";
    for (const double pause : {0.15, 0.6, 1.}) {
        ClubWithoutWishes club(LocationType::DRAW_CLUB);
        ASSERT_TRUE(club.Carry(club.Bring(entrance), entrance));
        const Spot play = club.InView("/Club/PlayButton/Holder/Face");
        for (int taps = 0; taps < 3; taps += club.RunUntilScene("Scrapbooking", 0)) {
            club.Tap(play);
            club.Run(pause);
        }
        club.Run(1);
        EXPECT_TRUE(At("/Themes").IsShown()) << "with taps each " << pause << " s";
    }
}

TEST(PosterGame, WhoChoosesQuicklyHearsOnlyWhatToDoNext) {
    Play game(WithDiamonds(0));
    const auto isSaid = [](const char* line) { return KOZ::AudioController::IsSoundPlaying(line); };
    ASSERT_TRUE(isSaid("variduv_70"));
    game.Tap(*FrontTile().Find("Choose"));
    EXPECT_TRUE(game.RunUntil([&] { return isSaid("variduv_71"); }, 1.1));
    EXPECT_FALSE(isSaid("variduv_70"));
}

TEST(PosterGame, AThingEndsAtThePapersEdgeUnlessAFingerCarriesIt) {
    Play game(WithDiamonds(0));
    Child child(game);
    child.Choose();
    child.Open("Stickers");
    At("/Doll").SetActive(false); // she moves
    const auto wall = [&] {
        const Vec2 pixel = OnPoster({-4.6f, 0}).screen / 2;
        return Engine::Camera::Main()->TakePicture(640, 360)->Get(int(pixel.x), int(pixel.y));
    };
    const Color bare = wall();
    child.Put(1, {-1, 0});
    for (int i = 0; i < 2; ++i) child.Stretch({400, 0});
    game.Press(*Placed()[0]->object);
    game.Move(OnPoster({-3.5f, 0}));
    game.Run(0.2);
    EXPECT_NE(wall(), bare) << "she sees what she holds";
    game.Release();
    game.Frame();
    EXPECT_LT(Placed()[0]->Area().x, Paper().x - 1);
    EXPECT_EQ(wall(), bare);

    child.Move(*Placed()[0], {-4.9f, 0});
    EXPECT_NEAR(Placed()[0]->transform->Position().x, Paper().x, 0.01f)
        << "beside the paper it would be lost";
}

TEST(PosterGame, TheThemesAndTheGuestFadeAway) {
    Play game(WithDiamonds(0));
    game.Tap(FrontTile());
    game.Run(0.1);
    for (const float opacity :
         {At("/Themes").Get<Engine::Group>()->opacity, At("/Guest").Get<Engine::WorldSkeleton>()->color.a}) {
        EXPECT_GT(opacity, 0.1f);
        EXPECT_LT(opacity, 0.9f);
    }
    game.Run(0.2);
    EXPECT_FALSE(At("/Themes").IsActive() || At("/Guest").IsActive());
}

TEST(PosterGame, AFinishedPosterIsAdmiredAsItIs) {
    Play game(WithDiamonds(0));
    Child child(game);
    child.Choose();
    child.Open("Stickers");
    for (size_t i = 0; i < 3; ++i) child.Put(i, {-2.25f + 2.25f * float(i), 0});
    game.Touch(done);
    const auto& last = *Placed().back();
    const Vec3 place = last.transform->LocalPosition(), size = last.transform->Scale();
    child.Stretch({100, 0});
    child.Move(last, {0, 2});
    EXPECT_FALSE(IsHighlighted(last));
    EXPECT_EQ(last.transform->LocalPosition(), place);
    EXPECT_EQ(last.transform->Scale(), size);
}

TEST(PosterGame, OnAnyScreenThePosterIsLargeAndFreeOfTheControls) {
    for (const auto& [size, share] : {std::pair(Vec2(1280, 720), 0.25f), {Vec2(1024, 768), 0.25f}}) {
        SCOPED_TRACE(size.y);
        Engine::Display::Resize(int(size.x), int(size.y));
        Play game(WithDiamonds(0));
        Child child(game);
        child.Choose();
        child.Open("Stickers");
        for (size_t i = 0; i < 3; ++i) child.Take(i);
        const float side = Paper().width;
        const Vec2 view = Engine::Camera::Main()->Size();
        EXPECT_GT(side * side, share * view.x * view.y);
        const Rect poster =
            Rect::Between(OnPoster({-side / 2, -side / 2}).screen, OnPoster({side / 2, side / 2}).screen);
        EXPECT_TRUE((Rect{0, 0, size.x, size.y}).Contains(poster.Min())) << "all of it is seen";
        for (const char* control : {"/Frame/Exit/Safe/Back", "/Categories/Tabs/Words", done})
            EXPECT_FALSE(poster.Contains(Spot(control).screen)) << control;
    }
    Engine::Display::Resize(1280, 720);
}

TEST(PosterGame, OnATabletAllThingsOfTheRoomAreSeenWhole) {
    Engine::Display::Resize(1024, 768);
    Play game(WithDiamonds(0));
    Child(game).Choose();
    const auto& camera = *Engine::Camera::Main();
    // Pictures have empty rims.
    for (const auto& [thing, part] : {std::pair("/Doll", 0.48f),
                                      {"/Room/Rainbow", 0.3f},
                                      {"/Room/Mobile/Cloud", 0.3f},
                                      {"/Room/Mobile/Crane", 0.3f},
                                      {"/Room/RightRolls", 0.48f}}) {
        const Rect area = At(thing).GetBelow<Engine::Renderer>()->Bounds();
        const Vec2 middle = area.Center(), half = area.Size() * part;
        for (const Vec2 side : {Vec2(0, 0), {-1, 0}, {1, 0}, {0, -1}, {0, 1}}) {
            const Vec2 point(camera.WorldToScreen(middle + Vec2(half.x * side.x, half.y * side.y)));
            EXPECT_TRUE((Rect{0, 0, 1024, 768}).Contains(point)) << thing << side.x << side.y;
            EXPECT_FALSE(bool(Engine::HitTest(point))) << thing << side.x << side.y;
        }
    }
    Engine::Display::Resize(1280, 720);
}

TEST(PosterGame, WhoWaitsIsShownTheNextStep) {
    Play game(WithDiamonds(0));
    Child child(game);
    const auto shown = [&](const char* hint) {
        game.Run(9);
        const auto& point = game.Get<Tutorial::IdleHint>(hint).Shown().point;
        return point ? point->object->name : "nothing";
    };
    EXPECT_EQ(shown("/Game/Choice"), "ChoosePoint");
    child.Choose();
    EXPECT_EQ(shown("/Game/Assembly"), Offered().at(0)->object->name);
    child.Take(0);
    EXPECT_EQ(shown("/Game/Assembly"), "Stickers");
    child.Open("Stickers");
    for (size_t i = 0; i < 3; ++i) {
        EXPECT_EQ(shown("/Game/Assembly"), Offered().at(i)->object->name) << "not the same one again";
        child.Take(i);
    }
    EXPECT_EQ(shown("/Game/Assembly"), "nothing");
    EXPECT_EQ(shown(done), "Done");
}

TEST(PosterGame, TapsOnNothingKeepNoHandAwayButWhoScalesOrMovesAStickerDoes) {
    Play game(WithDiamonds(0));
    Child child(game);
    const auto expectHand = [&](const char* hint, const std::function<Spot()>& nothing) {
        for (int tap = 0; tap < 10; ++tap) {
            game.Tap(nothing());
            game.Run(0.9);
        }
        EXPECT_TRUE(game.Get<Tutorial::IdleHint>(hint).Shown().point) << hint;
    };
    expectHand("/Game/Choice", [] { return Spot(400, 690); });
    child.Choose();
    child.Take(0);
    child.Open("Stickers");
    for (const char* hint : {"/Game/Assembly", done}) {
        expectHand(hint, [] { return OnPoster({-3.5f, 2.5f}); });
        for (size_t i = 0; i < 3; ++i) child.Put(i, {0, 0});
    }
    for (int stretch = 0; stretch < 20; ++stretch) {
        child.Stretch({0, stretch % 2 ? 60.f : -60.f});
        game.Run(0.5);
        EXPECT_FALSE(game.Get<Tutorial::IdleHint>(done).Shown().point);
    }
    game.Press(*Placed().back()->object);
    game.Move(OnPoster({1, 1}));
    game.Run(5); // she looks whether it is right there
    game.Release();
    game.Run(5);
    EXPECT_FALSE(game.Get<Tutorial::IdleHint>(done).Shown().point);
}

TEST(PosterGame, WhileAThemeIsChosenTheDollsLaughAtATapAndKeepNoHandAway) {
    for (const Vec2 size : {Vec2(1280, 720), Vec2(1024, 768), Vec2(2340, 1080)}) {
        SCOPED_TRACE(size.x);
        Engine::Display::Resize(int(size.x), int(size.y));
        Play game(WithDiamonds(0));
        for (const auto& [doll, height] :
             {std::pair("/Doll", 1.f), {"/Guest", 1.f}, {"/Doll", 4.5f}, {"/Guest", 4.5f}}) {
            game.Tap(Vec2(Engine::Camera::Main()->WorldToScreen(At(doll).transform->ToWorld({0, height}))));
            EXPECT_TRUE(game.Get<Engine::WorldSkeleton>(doll).Playing().starts_with("joy")) << doll << height;
            game.Run(2.5);
        }
        EXPECT_TRUE(game.Get<Tutorial::IdleHint>("/Game/Choice").Shown().point);
        const auto name = [] { return FrontTile().Find("Name")->Get<Engine::Label>()->text; };
        for (const float x : {0.5f, 0.02f, 0.98f}) {
            if (x != 0.5f && size.x < 2000) continue; // there the dolls stand at the edges
            const std::string before = name();
            const float way = x > 0.5f ? -0.2f : 0.2f;
            game.Drag(size * Vec2(x, 0.04f), size * Vec2(x + way, 0.04f));
            game.Run(1);
            EXPECT_NE(name(), before) << "it can still be turned from below, at " << x;
        }
    }
    Engine::Display::Resize(1280, 720);
}

TEST(PosterGame, ADoubleTapOnAThemeBesideBringsItToTheFrontAndAnotherTapChoosesIt) {
    const std::pair<Vec2, const char*> beside[] = {
        {{840, 480}, "Nature"}, {{950, 430}, "Nature"}, {{330, 430}, "Concert"}};
    for (const auto& [place, name] : beside)
        for (const double pause : {0.2, 0.3, 0.45}) {
            SCOPED_TRACE(Text(name, " after ", pause));
            Play game(WithDiamonds(10));
            for (int tap = 0; tap < 2; ++tap) {
                game.Tap(place); // on the theme, and then on what has come there
                game.Run(pause);
            }
            game.Run(1);
            EXPECT_TRUE(At("/Themes").IsShown());
            EXPECT_EQ(FrontTile().Find("Name")->Get<Engine::Label>()->text, name);
            game.TapLong(FrontTile(), 2 * pause);
            game.Run(1.1);
            EXPECT_FALSE(At("/Themes").IsShown());
        }
}

TEST(PosterGame, WhoTapsOnBesideTheFrontThemeLeafsThroughThemAll) {
    for (const auto& [place, name] : {std::pair(Vec2(950, 430), "Fashion"), {{330, 430}, "Movies"}}) {
        Play game(WithDiamonds(0));
        for (int tap = 0; tap < 3; ++tap) {
            game.Tap(place);
            game.Run(0.9);
        }
        EXPECT_EQ(FrontTile().Find("Name")->Get<Engine::Label>()->text, std::string(name));
    }
}

TEST(PosterGame, EachThemeComesToTheFrontAndOffersItsOwnThings) {
    const char* names[] = {"Travel", "Nature", "Movies", "Fashion", "Concert"};
    const char* tabs[] = {"Backgrounds", "Stickers", "Dolls", "Decor", "Words"};
    const char* firstBackgrounds[] = {"Beach", "Meadow", "Premiere", "Catwalk", "Stage"};
    for (int theme = 0; theme < 5; ++theme) {
        SCOPED_TRACE(names[theme]);
        Play game(WithDiamonds(10));
        Child child(game);
        for (int i = 0; i < theme; ++i) child.Swipe();
        EXPECT_EQ(FrontTile().Find("Name")->Get<Engine::Label>()->text, names[theme]);
        child.Choose();
        EXPECT_TRUE(Offered().at(0)->object->name.starts_with(firstBackgrounds[theme]));

        for (int tab = 0; tab < 5; ++tab) {
            child.Open(tabs[tab]);
            EXPECT_GE(Offered().size(), 4);
            for (const auto& button : Offered()) {
                EXPECT_EQ(button->posterElementType, PosterElementType(tab));
                game.Tap(*button->object);
                const Object& shown =
                    tab ? *Placed().back()->object->Find("Look/Picture") : At("/Poster/Background");
                EXPECT_EQ(shown.Get<Engine::SpriteRenderer>()->sprite, PictureOf(*button));
            }
            EXPECT_EQ(At(done).IsActive(), tab > 0) << "backgrounds don't count";
        }
        EXPECT_GE(Placed().size(), 12);
    }
}

TEST(PosterGame, WhoOnlyTapsMakesNoHeap) {
    for (int theme = 0; theme < 5; ++theme) {
        SCOPED_TRACE(theme);
        Play game(WithDiamonds(0));
        Child child(game);
        for (int i = 0; i < theme; ++i) child.Swipe();
        child.Choose();
        child.Open("Stickers");
        for (size_t i = 0; i < 4; ++i) child.Take(i);
        const auto placed = Placed();
        for (size_t i = 0; i < placed.size(); ++i)
            for (size_t j = 0; j < i; ++j)
                EXPECT_GT(Distance(placed[i]->transform->Position(), placed[j]->transform->Position()), 2);
    }
}

TEST(PosterGame, NothingCoversWhatIsThereNorHangsOverTheEdge) {
    Play game(WithDiamonds(0));
    Child child(game);
    child.Choose();
    for (const auto& [tab, count] : {std::pair("Stickers", 2), {"Dolls", 3}, {"Decor", 1}, {"Words", 1}}) {
        child.Open(tab);
        for (int i = 0; i < count; ++i) child.Take(size_t(i));
    }
    const auto placed = Placed();
    ASSERT_EQ(placed.size(), 7);
    const Rect paper = Paper();
    for (size_t i = 0; i < placed.size(); ++i) {
        const Rect area = placed[i]->Area();
        EXPECT_GE(area.y, paper.y - 0.01f);
        EXPECT_LE(area.Max().y, paper.Max().y + 0.01f);
        for (size_t j = 0; j < i; ++j)
            EXPECT_LT(HiddenPart(placed[j]->Area(), area), 0.35f) << i << " on " << j;
    }
}

TEST(PosterGame, TappedDollsStandSideBySideOnTheGround) {
    for (int theme = 0; theme < 5; ++theme) {
        SCOPED_TRACE(theme);
        Play game(WithDiamonds(0));
        Child child(game);
        for (int i = 0; i < theme; ++i) child.Swipe();
        child.Choose();
        child.Open("Dolls");
        for (size_t i = 0; i < 4; ++i) child.Take(i);
        const float rim = Paper().y;
        for (const auto& doll : Placed()) {
            EXPECT_NEAR(doll->Area().y, rim + 0.5f, 0.1f);
            for (const auto& other : Placed())
                if (other != doll) EXPECT_LT(HiddenPart(other->Area(), doll->Area()), 0.25f);
        }
    }
}

TEST(PosterGame, WhatFliesStaysAboveTheGround) {
    Play game(WithDiamonds(0));
    Child child(game);
    child.Choose();
    for (const auto& [tab, things] : {std::pair("Decor", std::vector<size_t>{3, 4, 0}), {"Words", {0, 1}}}) {
        child.Open(tab);
        for (const size_t thing : things) child.Take(thing);
    }
    for (const auto& placed : Placed()) EXPECT_GT(placed->Area().y, Paper().y + 2.2f);
}

TEST(PosterGame, BehindAFullRowADollStandsFartherBackOnTheGround) {
    Play game(WithDiamonds(0));
    Child child(game);
    child.Swipe(); // to nature
    child.Choose();
    child.Open("Stickers");
    for (const size_t standing : {0u, 2u, 3u, 4u}) child.Take(standing);
    child.Open("Dolls");
    child.Take(0);
    const auto placed = Placed();
    const float feet = placed.back()->Area().y - Paper().y;
    EXPECT_GT(feet, 1);
    EXPECT_LT(feet, 2.4f);
}

TEST(PosterGame, WhoDragsThingsOutOfTheCabinetGetsNoneAndIsShownToTapAFreeOne) {
    constexpr size_t priced = 5;
    const struct {
        size_t place;
        int diamonds;
        bool isHers;
    } cases[] = {{0, 10, false}, {priced, 10, false}, {priced, 0, false}, {priced, 10, true}};
    for (const auto& [place, diamonds, isHers] : cases) {
        SCOPED_TRACE(Text(place, " with ", diamonds, isHers ? ", hers" : ""));
        Play game(WithDiamonds(diamonds));
        Child child(game);
        child.Choose();
        child.Open("Stickers");
        game.Frame();
        if (isHers) child.Take(place);
        game.Run(2);
        const size_t placed = Placed().size();
        const int left = Diamonds();
        const auto shown = [] {
            size_t thing = 0;
            while (thing < Offered().size() && !IsHandAt(*Offered()[thing]->object)) ++thing;
            return thing;
        };
        for (int swipe = 0; swipe < 6; ++swipe) {
            game.Drag(*Offered().at(place)->object, OnPoster({-2, 3.5f}));
            game.Run(0.5);
            game.Tap(OnPoster({-2, 3.5f})); // where it should be
            game.Run(0.5);
            EXPECT_EQ(shown() < Offered().size(), swipe > 0) << swipe;
        }
        EXPECT_EQ(Placed().size(), placed);
        ASSERT_LT(shown(), Offered().size());
        if (place != priced || isHers) EXPECT_EQ(shown(), place);
        child.Take(shown());
        game.Run(0.1);
        EXPECT_EQ(Placed().size(), placed + 1);
        EXPECT_EQ(Diamonds(), left);
        EXPECT_EQ(shown(), Offered().size()) << "she has found out";
    }
}

TEST(PosterGame, AnOlderThingThatIsTouchedAnswers) {
    Play game(WithDiamonds(0));
    Child child(game);
    child.Choose();
    child.Open("Stickers");
    child.Put(0, {-2.5f, 0});
    child.Put(1, {2.5f, 0});
    const auto placed = Placed();
    game.Press(*placed[0]->object);
    game.Run(0.05);
    EXPECT_NE(placed[0]->transform->LocalAngles().z, 0);
    EXPECT_EQ(placed[1]->transform->LocalAngles().z, 0);
    game.Release();
    game.Run(1);
    EXPECT_EQ(placed[0]->transform->LocalAngles().z, 0);
}

TEST(PosterGame, OnlyTheNewestElementMovesAndADropFarAwayRemovesIt) {
    Play game(WithDiamonds(0));
    Child child(game);
    child.Choose();
    child.Open("Stickers");
    child.Put(0, {-3, 0});
    child.Put(1, {0, 3});
    EXPECT_FALSE(At(done).IsActive());
    child.Put(2, {-4.9f, 0});
    ASSERT_EQ(Placed().size(), 3);
    EXPECT_TRUE(At(done).IsActive());

    const auto second = Placed()[1], third = Placed()[2];
    EXPECT_FALSE(IsHighlighted(*second));
    child.Move(*second, {2, 2});
    EXPECT_NEAR(second->transform->LocalPosition().x, 0, 0.05f);

    child.Move(*third, {-5.1f, 0});
    EXPECT_FALSE(third);
    EXPECT_FALSE(At(done).IsActive());
    EXPECT_TRUE(IsHighlighted(*second));
    const float size = second->transform->Scale().x;
    child.Stretch({100, 0});
    EXPECT_GT(second->transform->Scale().x, size);
    child.Move(*second, {2, 2});
    EXPECT_NEAR(second->transform->LocalPosition().x, 2, 0.05f);
}

TEST(PosterGame, ASunMayStandInACorner) {
    Play game(WithDiamonds(0));
    Child child(game);
    child.Choose();
    child.Open("Decor");
    const float paper = Paper().width;
    child.Put(0, Vec2(paper, paper) * 0.44f);
    EXPECT_EQ(Placed().size(), 1);
}

TEST(PosterGame, WithoutAPictureNoEmptyPosterIsKeptAndSheIsStillPaid) {
    Play game(WithDiamonds(0));
    Child child(game);
    child.Choose();
    child.Open("Stickers");
    for (size_t i = 0; i < 3; ++i) child.Take(i);
    // Its picture stays empty, as on a device that can't draw.
    auto& camera = game.Get<Engine::Camera>("/Poster/Camera");
    camera.clearColor = {0, 0, 0, 0};
    camera.transform->SetPosition({100, 100, -10});
    game.Touch(done);
    EXPECT_TRUE(game.RunUntil(IsWon, 2.1));
    EXPECT_EQ(Diamonds(), 30);
    EXPECT_FALSE(Engine::Preferences::Has(PostersHolder::HOLDER_KEY));
}

TEST(PosterGame, TwoFingersScaleAndTurnWhatShinesAlsoBeforeSheHasMovedIt) {
    Play game(WithDiamonds(0));
    Child child(game);
    child.Choose();
    child.Open("Dolls");
    child.Put(0, {2, 0});
    const Transform& dropped = *Placed()[0]->transform;
    for (int i = 0; i < 8; ++i) child.Stretch({400, 0});
    EXPECT_FLOAT_EQ(dropped.Scale().x, 3);
    child.Take(1);
    child.Stretch({-50, 87});
    EXPECT_NEAR(Placed()[1]->transform->LocalAngles().z, 60, 15);
    EXPECT_EQ(dropped.LocalAngles().z, 0);
}

TEST(PosterGame, TwoFingersOnAnElementScaleAndTurnItAndTheLastOneDoesNotMoveIt) {
    // A child's fingers come one after the other, and meanwhile the element has come to the first.
    for (const double pause : {0.1, 1.0}) {
        SCOPED_TRACE(pause);
        Play game(WithDiamonds(0));
        Child child(game);
        child.Choose();
        child.Open("Stickers");
        child.Put(0, {0, 0});
        const Transform& element = *Placed()[0]->transform;
        game.Press(OnPoster({-0.8f, 0}), 1);
        game.Run(pause);
        game.Press(OnPoster({0.8f, 0}), 2);
        const Vec3 before = element.Position();
        const float size = element.Scale().x;
        for (int step = 1; step <= 10; ++step) {
            const Vec2 now = Engine::Mix(Vec2(0.8f, 0), Vec2(2, 2), float(step) / 10);
            Engine::Fingers::Move(1, OnPoster(now * -1).screen);
            game.Move(OnPoster(now), 2);
        }
        EXPECT_GT(element.Scale().x, size * 1.2f);
        EXPECT_NEAR(element.LocalAngles().z, 45, 15);
        const Vec3 place = element.Position();
        EXPECT_LT(Distance(place, before), 0.3f);
        game.Release(1);
        game.Move(OnPoster({3, 0}), 2);
        game.Press(OnPoster({0, 0}), 1); // it takes hold again
        game.Release(2);
        game.Move(OnPoster({-3, 0}), 1);
        EXPECT_EQ(element.Position(), place);
        game.Release(1);
        child.Move(*Placed()[0], {1, 1});
        EXPECT_NEAR(element.LocalPosition().x, 1, 0.05f);
    }
}

TEST(PosterGame, AnElementStaysWhereAQuickPullEnds) {
    for (const int rate : {60, 10}) {
        Play game(WithDiamonds(0));
        Child child(game);
        child.Choose();
        child.Open("Stickers");
        child.Take(0);
        game.Run(0.5);
        game.framesPerSecond = rate;
        game.Press(*Placed()[0]->object);
        game.Move(OnPoster({2, 1}));
        game.Release();
        game.Run(0.5);
        EXPECT_LT(Distance(Vec2(Placed()[0]->transform->LocalPosition()), Vec2(2, 1)), 0.05f) << rate;
    }
}

TEST(PosterGame, AThumbThatOnlyLiesOnAnElementLetsTheOtherHandMoveIt) {
    Play game(WithDiamonds(0));
    Child child(game);
    child.Choose();
    child.Open("Stickers");
    child.Put(0, {0, 0});
    game.Press(OnPoster({-0.3f, 0}), 5);
    game.Run(1);
    child.Move(*Placed()[0], {2, 1});
    EXPECT_NEAR(Placed()[0]->transform->LocalPosition().x, 2, 0.05f);
}

/// A thumb lies on the first sticker.
struct PosterUnderAThumb : testing::Test {
    static constexpr int thumb = 5;
    Play game{WithDiamonds(0)};
    Child child{game};

    PosterUnderAThumb() {
        child.Choose();
        child.Open("Stickers");
        child.Put(0, {-2, 0});
        game.Press(OnPoster({-2, 0}), thumb);
        game.Run(1);
    }
};

TEST_F(PosterUnderAThumb, TakesTheNextElementFromTheOtherHand) {
    child.Put(1, {2, 1});
    EXPECT_NEAR(Placed().at(1)->transform->LocalPosition().x, 2, 0.05f);
}

TEST_F(PosterUnderAThumb, LosesNoNewElementToTheOldOneWhenItLeaves) {
    child.Take(1);
    game.Release(thumb);
    child.Stretch({-50, 87});
    EXPECT_EQ(Placed().at(0)->transform->LocalAngles().z, 0);
    EXPECT_NEAR(Placed().at(1)->transform->LocalAngles().z, 60, 15);
}

TEST(PosterGame, APricedStickerCostsTenDiamondsOnceAndForAll) {
    for (const int owned : {9, 25}) {
        Play game(WithDiamonds(owned));
        Child child(game);
        child.Choose();
        child.Open("Stickers");
        game.Frame();
        EXPECT_EQ(Offered().at(5)->GetBelow<Engine::Label>()->text, "10");
        for (const double pause : {0.1, 2.0, 0.1}) {
            child.Take(5);
            game.Run(pause);
        }
        EXPECT_EQ(Placed().size(), owned < 10 ? 0 : 2) << "a double tap is one wish";
        EXPECT_EQ(Diamonds(), owned < 10 ? owned : owned - 10);
        EXPECT_EQ(Engine::Preferences::Has("Content Item - scrapbooking/stickers/palm"), owned >= 10);
    }
}

TEST(PosterGame, LeavingInMidDragSavesNothingAndSpoilsNoLaterVisit) {
    ClubWithoutWishes club(LocationType::DRAW_CLUB);
    Child child(club);
    for (int visit = 0; visit < 2; ++visit) {
        ASSERT_TRUE(club.EnterGame("/Zones/Paper/Entrance", "Scrapbooking"));
        child.Choose();
        child.Open("Decor");
        child.Put(0, {2, 0});
        EXPECT_NEAR(Placed().at(0)->transform->LocalPosition().x, 2, 0.05f);
        club.Press(*Placed()[0]->object);
        club.Run(0.2);
        club.Tap("/Frame/Exit/Safe/Back", 2);
        ASSERT_TRUE(club.RunUntilBack());
        club.Release();
    }
    EXPECT_FALSE(Engine::Preferences::Has(PostersHolder::HOLDER_KEY));
}

TEST(TypeButton, TellsItsNumberAndKnowsItsOwnSizes) {
    Play game(R"({ "namespace": "Game.Poster", "UI": { "Canvas": {}, "children": {
        "Type": { "size": [100, 100], "Image": {}, "Button": {}, "TypeButton": { "icon": "." } } } } })");
    auto& button = game.Get<TypeButton>("Type");
    int told = 0;
    button.OnClick.Add(&button, [&](int index) { told = index; });
    button.Init(nullptr, 4);
    button.Hide(0.1f, 5);
    game.Run(0.2);
    EXPECT_EQ(button.transform->Scale().x, 0);
    button.Show(0.1f, 5);
    game.Run(0.2);
    EXPECT_EQ(button.transform->Scale().x, 1);
    game.Tap("Type");
    game.Run(1.1);
    EXPECT_EQ(told, 4);
}

} // namespace
} // namespace Game::Poster
