#include "RealClub.h"
#include "StartedSounds.h"

#include "clubs/dance_draw/draw/easel/StillLife.h"
#include "clubs/dance_draw/draw/places/DrawingPlaces.h"
#include "framework/audio/AudioController.h"
#include "location/core/camera/CameraHold.h"
#include "location/core/doll/PersonageMovementController.h"
#include "location/core/doll/PersonageTaker.h"
#include "location/core/panel/CreateDollHandler.h"
#include "location/life/wishes/PersonageWishController.h"
#include "metagame/tutorials/IdleHint.h"

#include <set>

namespace Location::DrawClub {
namespace {

/// The draw club, with a finger at the easel.
struct Easel {
    Easel() { club.LookAt({0, 0}); }

    static Object& At(const std::string& path) { return *World::FindObject("/Zones/Atelier/" + path); }
    static Vec2 OnScreen(Vec2 point) { return Engine::Camera::Main()->WorldToScreen(point); }
    static float ViewX() { return Engine::Camera::Main()->transform->Position().x; }
    static bool IsBrushHeard() {
        return KOZ::AudioController::IsSoundPlaying("SFX_drawing_loop", KOZ::StreamGroup::FX);
    }

    std::vector<Engine::Texture::Pixel> Pixels() const {
        return canvas.Get<Engine::SpriteRenderer>()->sprite->GetTexture()->Pixels();
    }
    /// The part of the canvas that has paint.
    float Painted() const {
        const auto pixels = Pixels();
        return float(std::ranges::count_if(pixels, [](auto one) { return one.a > 0; })) /
               float(pixels.size());
    }
    /// Takes the brush and draws so many of ten rows, from below. The finger stays down.
    void Scribble(int rows, int framesARow = 30) {
        club.Press(club.InView(brush));
        const Vec2 middle = Vec2(canvas.transform->Position()) - Vec2(0.8f, 0);
        for (int row = 0; row < rows; ++row)
            for (int step = -15; step <= 15; step += 30 / framesARow)
                club.Move(OnScreen(middle +
                                   Vec2(float(row % 2 ? step : -step) * 0.14f, float(row) * 0.33f - 1.5f)));
    }

    ClubWithoutWishes club{LocationType::DRAW_CLUB};
    Object& canvas = At("Easel/Stand/Canvas");
    Object& brush = At("Easel/Stand/Brush");
    Object& place = At("Easel/Place");
    const Vec2 ledge = brush.transform->Position();
};
struct Atelier : testing::Test, Easel {};

TEST_F(Atelier, AFingerPaintsInSeveralGoesWhileTheViewStandsStill) {
    EXPECT_EQ(Painted(), 0);
    Scribble(3);
    const float begun = Painted();
    EXPECT_NEAR(begun, 0.33f, 0.1f);
    EXPECT_TRUE(IsBrushHeard());
    EXPECT_NEAR(ViewX(), 0, 0.01f);

    club.Press({100, 300}, 2);
    club.Move(OnScreen(canvas.transform->Position()));
    EXPECT_EQ(Painted(), begun) << "with two fingers";
    club.Release(2);
    club.Release();
    club.Run(1);
    EXPECT_FALSE(IsBrushHeard());
    EXPECT_LT(Distance(Vec2(brush.transform->Position()), ledge), 0.01f);

    Scribble(9);
    EXPECT_EQ(Painted(), 1) << "the last bit comes by itself";
}

TEST_F(Atelier, AQuickBrushLeavesNoGaps) {
    Scribble(10, 1);
    EXPECT_EQ(Painted(), 1);
}

TEST_F(Atelier, ADollBehindTheCanvasLeavesTheBrushToWhoPaints) {
    auto& ana = club.Bring(5);
    const Vec2 middle = canvas.transform->Position();
    for (const bool isBefore : {false, true}) {
        Scribble(3);
        ana.KillAllMovements();
        ana.transform->SetPosition({middle.x, isBefore ? -5.5f : -4.f});
        club.Move(OnScreen(middle - Vec2(0, 1)));
        club.Release();
        EXPECT_EQ(ana.takerComponent->TryToFindActivity() == brush.Get<Activity>(), isBefore);
        club.Run(1);
    }
}

TEST_F(Atelier, WhoBrushesAFinishedPictureIsShownWhatElseToPaint) {
    Object& cabinet = At("Cabinet/Things");
    const auto hopsAtABrush = [&] {
        std::set<std::string> seen;
        club.Press(club.InView(brush));
        club.Move(OnScreen(canvas.transform->Position()));
        for (int frame = 0; frame < 60; ++frame, club.Frame())
            for (const auto& thing : World::FindAll<StillLifeItemActivity>())
                if (thing->transform->Scale().y > 1.2f) seen.insert(thing->object->name);
        club.Release();
        return seen;
    };
    EXPECT_TRUE(hopsAtABrush().empty()) << "there is something to paint";
    Scribble(10);
    club.Release();
    EXPECT_EQ(Painted(), 1);

    const std::set<std::string> hinted = hopsAtABrush();
    EXPECT_EQ(hinted.size(), cabinet.Children().size());
    EXPECT_FALSE(hinted.contains("Melon")) << "it stands on the table";
    ASSERT_TRUE(club.Carry(At("Cabinet/Things/Duck"), At("StillLife/Table/Right")));
    EXPECT_TRUE(hopsAtABrush().empty()) << "there is something to paint again";
}

TEST_F(Atelier, WhatIsTakenWhileItHopsKeepsItsSize) {
    Transform& grapes = *At("Cabinet/Things/Grapes").transform; // the last one to hop
    Scribble(10);
    club.Release();
    for (int grab = 0; grab < 3; ++grab) {
        club.Press(club.InView(brush));
        club.Move(OnScreen(canvas.transform->Position()));
        ASSERT_TRUE(club.RunUntil([&] { return grapes.Scale().y > 1.1f; }, 3));
        club.Release();
        EXPECT_GT(grapes.Scale().y, 1.1f);
        club.Press(OnScreen(grapes.ToWorld(Vec2{0, 0.5f})));
        ASSERT_TRUE(grapes.object->Get<MovableActivity>()->isThisObject);
        EXPECT_EQ(grapes.Scale(), Vec3(1, 1, 1));
        club.Release();
        club.Run(3);
        EXPECT_EQ(grapes.Scale(), Vec3(1, 1, 1));
    }
}

TEST_F(Atelier, EachTapOnTheCanvasShowsTheBrush) {
    const Transform& body = *brush.transform;
    const auto hops = [&] { return club.RunUntil([&] { return body.Scale().y > 1.1f; }, 0.4); };
    for (int tap = 0; tap < 3; ++tap) {
        club.Tap(OnScreen(canvas.transform->Position()));
        EXPECT_TRUE(hops()) << "tap " << tap;
        club.Run(1);
    }
    club.Tap(OnScreen(canvas.transform->Position()));
    EXPECT_TRUE(hops());
    club.Press(OnScreen(ledge));
    EXPECT_TRUE(brush.Get<MovableActivity>()->isThisObject);
    EXPECT_EQ(body.Scale(), Vec3(1, 1, 1));
    club.Release();

    auto& ana = club.Bring(5);
    ASSERT_TRUE(club.Carry(brush, ana));
    const Vec3 held = body.Scale();
    club.Tap(OnScreen(canvas.transform->Position()));
    club.Run(0.2);
    EXPECT_EQ(body.Scale(), held) << "in her hand";
}

TEST_F(Atelier, WhoTapsTheCanvasWhileADollWaitsForTheBrushIsSoonShownToGiveItToHer) {
    ASSERT_TRUE(club.Carry(club.Bring(5), place));
    const auto& hint = club.Get<Game::Tutorial::IdleHint>("/Club/UI/WhatNext/ToPlay");
    hint.object->SetActive(true);
    for (int taps = 0; taps < 12 && !hint.Shown().point; ++taps) {
        club.Tap(OnScreen(canvas.transform->Position()));
        club.Run(1.5);
    }
    EXPECT_EQ(hint.Shown().line, "variduv_38");
}

TEST(AtelierWall, ShowsWhatWasFinishedLastAlsoAtTheNextVisit) {
    const auto hung = [] {
        return World::FindObject("/Zones/Atelier/Masterpiece/Painting")
            ->Get<Engine::SpriteRenderer>()
            ->sprite;
    };
    const auto colorAt = [](const Engine::Sprite& sprite, Vec2 part) {
        const auto texture = sprite.GetTexture();
        return texture->Get(int(part.x * float(texture->Width())), int(part.y * float(texture->Height())));
    };
    constexpr std::array points{Vec2(0.1f, 0.9f), Vec2(0.25f, 0.45f), Vec2(0.5f, 0.4f), Vec2(0.8f, 0.2f)};
    std::vector<Color> painted;
    {
        Easel easel;
        EXPECT_FALSE(hung());
        easel.Scribble(5);
        easel.club.Release();
        EXPECT_FALSE(hung()) << "half a picture";
        easel.Scribble(10);
        easel.club.Release();
        easel.club.Run(1);
        ASSERT_TRUE(hung());
        const auto& canvas = *easel.canvas.Get<Engine::SpriteRenderer>()->sprite;
        for (const Vec2 at : points) painted.push_back(colorAt(canvas, at));
    }
    RealClub again(LocationType::DRAW_CLUB, {.keepsStore = true});
    ASSERT_TRUE(hung());
    for (size_t i = 0; i < points.size(); ++i) {
        const Color off = colorAt(*hung(), points[i]) - painted[i];
        EXPECT_LT(std::abs(off.r) + std::abs(off.g) + std::abs(off.b), 0.05f) << "at point " << i;
    }
}

TEST_F(Atelier, ANewThingOnTheTableIsPaintedOverTheOldPicture) {
    Scribble(10);
    club.Release();
    const auto before = Pixels();
    ASSERT_TRUE(club.Carry(At("Cabinet/Things/Duck"), At("StillLife/Table/Right")));
    Scribble(1);
    club.Release();
    EXPECT_EQ(Painted(), 1);
    Scribble(10);
    const auto after = Pixels();
    const auto differ = [](auto a, auto b) {
        constexpr int rounding = 3; // a picture may have moved in the texture array meanwhile
        return std::max({std::abs(a.r - b.r), std::abs(a.g - b.g), std::abs(a.b - b.b),
                         std::abs(a.a - b.a)}) > rounding;
    };
    int left = 0, right = 0;
    for (size_t i = 0; i < after.size(); ++i) (i % 320 < 190 ? left : right) += differ(after[i], before[i]);
    EXPECT_EQ(left, 0);
    EXPECT_GT(right, 3000) << "pixels of the duck";
}

TEST_F(Atelier, ThingsAreInThePictureOnlyOnTheTableAndFindTheirShelfAgain) {
    const int seen = Engine::Layers::Find("PaintingCanvas");
    Object& spot = At("StillLife/Table/Middle");
    Object& shelf = At("Cabinet/Things");
    auto last = spot.Get<StillLifeTaker>()->TryToFindActivity()->object;
    const auto isOnShelf = [&](const Object& thing) {
        return thing.layer != seen && thing.Parent() == &shelf && thing.transform->Position().x < -6;
    };
    for (Object* thing : std::vector(shelf.Children())) {
        ASSERT_TRUE(club.Carry(*thing, spot)) << thing->name;
        club.Run(0.5);
        EXPECT_EQ(thing->layer, seen);
        EXPECT_TRUE(isOnShelf(*last)) << last->name;
        last = thing;
    }
    ASSERT_TRUE(club.Carry(*last, At("StillLife/Table/Right")));
    club.CarryTo(*last, {-3, -4});
    club.Run(0.5);
    EXPECT_TRUE(isOnShelf(*last));

    auto& ana = club.Bring(-2);
    ASSERT_TRUE(club.Carry(At("StillLife/Table/Left/Melon"), ana));
    EXPECT_NE(World::FindObject("Melon")->layer, seen);
}

TEST_F(Atelier, ADollPaintsItAllWhetherSheOrTheBrushComesFirstAndAWishPaysOnce) {
    for (const auto& [brushFirst, isWished] : {std::pair{true, false}, {false, true}, {true, true}}) {
        SCOPED_TRACE(Text(brushFirst, " ", isWished));
        canvas.Get<PaintingTexture>()->ClearAllTexture();
        canvas.Get<PaintingProcessController>()->ResetProcess();
        auto& ana = club.Bring(brushFirst ? 5 : -3);
        const int before = club.Diamonds();
        if (isWished) ana.wishController->SetWishedTaker(*place.Get<ActivityTaker>());
        if (brushFirst) {
            ASSERT_TRUE(club.Carry(brush, ana));
            EXPECT_TRUE(At("Easel/Place/Top/Hint").IsShown());
        }
        ASSERT_TRUE(club.Carry(ana, place));
        if (!brushFirst) {
            club.Run(3);
            EXPECT_TRUE(ana.IsWishCloudShowed());
            ASSERT_TRUE(club.Carry(brush, ana));
        }
        club.Run(4);
        EXPECT_NEAR(Painted(), 0.5f, 0.15f);
        EXPECT_TRUE(IsBrushHeard());
        ASSERT_TRUE(club.RunUntil([&] { return !ana.IsOnTaker(); }, 10));
        club.Run(4);
        EXPECT_EQ(Painted(), 1);
        EXPECT_FALSE(IsBrushHeard());
        EXPECT_FALSE(ana.isStartActivity);
        EXPECT_EQ(club.Diamonds() - before, isWished ? PersonageController::wishReward : 0);
        EXPECT_LT(Distance(Vec2(brush.transform->Position()), ledge), 0.01f);
        club.CarryTo(ana, {12, -3.5f});
    }
}

TEST(AtelierWall, SparklesForWhoSeesItWhenADollHasFinishedAPicture) {
    const auto lookOn = [](Easel&) {};
    const auto lookAway = [](Easel& easel) { easel.club.LookAt({-60, 0}); };
    const auto makeADoll = [](Easel&) { World::Find<Game::BottomPanel::CreateDollHandler>()->OpenPanel(); };
    for (const auto& [meanwhile, sparkles] :
         {std::pair<std::function<void(Easel&)>, int>{lookOn, 1}, {lookAway, 0}, {makeADoll, 0}}) {
        Easel easel;
        auto& ana = easel.club.Bring(5);
        ASSERT_TRUE(easel.club.Carry(easel.brush, ana));
        ASSERT_TRUE(easel.club.Carry(ana, easel.place));
        const Engine::StartedSounds sounds;
        meanwhile(easel);
        ASSERT_TRUE(easel.club.RunUntil([&] { return easel.Painted() == 1; }));
        EXPECT_EQ(sounds.Count("FX sparkle"), sparkles);
    }
}

TEST_F(Atelier, ADollPaintsOnAlthoughTheChildTouchesTheScreenMeanwhile) {
    auto& ana = club.Bring(5);
    ASSERT_TRUE(club.Carry(brush, ana));
    ASSERT_TRUE(club.Carry(ana, place));
    club.Run(3);
    club.Tap({300, 600});
    const float before = Painted();
    club.Run(2);
    EXPECT_GT(Painted(), before + 0.1f);
    ASSERT_TRUE(club.RunUntil([&] { return !ana.IsOnTaker(); }));
    EXPECT_EQ(Painted(), 1);
}

TEST_F(Atelier, AFingerWithoutABrushPaintsNothingIntoADollsPicture) {
    auto& ana = club.Bring(5);
    ASSERT_TRUE(club.Carry(brush, ana));
    ASSERT_TRUE(club.Carry(ana, place));
    club.Run(1);
    club.Tap(OnScreen(canvas.transform->Position() + Vec3(-1, 1)));
    const auto pixels = Pixels();
    EXPECT_GT(Painted(), 0);
    EXPECT_EQ(pixels[pixels.size() * 5 / 6 + 160].a, 0) << "above her brush";
}

TEST_F(Atelier, ADollsPictureIsWholeOnASlowTabletHoweverOftenTheChildTapsMeanwhile) {
    club.framesPerSecond = 10;
    auto& ana = club.Bring(5);
    ASSERT_TRUE(club.Carry(brush, ana));
    ASSERT_TRUE(club.Carry(ana, place));
    for (int tap = 0; tap < 5; ++tap) {
        club.Run(1.2);
        club.Tap({300, 600});
    }
    ASSERT_TRUE(club.RunUntil([&] { return !ana.IsOnTaker(); }));
    EXPECT_EQ(Painted(), 1);
}

TEST_F(Atelier, SheCanBeTakenOffAndTheBrushWorksAgain) {
    auto& ana = club.Bring(5);
    ASSERT_TRUE(club.Carry(ana, place));
    ASSERT_TRUE(club.Carry(brush, ana));
    club.Run(2);
    club.CarryTo(ana, {-5, -3.5f});
    const float begun = Painted();
    club.Run(2);
    EXPECT_GT(begun, 0);
    EXPECT_EQ(Painted(), begun);
    EXPECT_FALSE(IsBrushHeard());
    EXPECT_TRUE(place.Get<AGamePlace>()->IsCanPlay());
    EXPECT_TRUE(brush.Get<Engine::SpriteRenderer>()->IsEnabled());
    Scribble(10);
    EXPECT_EQ(Painted(), 1);
}

TEST_F(Atelier, DollsWhoWalkAlongTheFrontPassBehindTheCanvas) {
    const Vec2 foot = At("Easel").transform->Position();
    for (const float way : {-1.f, 1.f}) {
        SCOPED_TRACE(way);
        auto& ana = club.Bring(0);
        auto& walk = *ana.Get<PersonageMovementController>();
        walk.SetOnPosition({foot.x - 5 * way, -5.5f});
        ana.KillAllMovements(); // no whim of her own
        walk.isCanMove = true;
        walk.StartRandomMoving({foot.x + 9 * way, -5.5f});
        bool hasCovered = false;
        EXPECT_TRUE(club.RunUntil(
            [&] {
                const Vec2 from = Vec2(ana.transform->Position()) - foot;
                hasCovered |= std::abs(from.x) < 2.3f && from.y < 0;
                return from.x * way > 5;
            },
            20));
        EXPECT_FALSE(hasCovered);
        ana.object->SetActive(false);
    }
}

TEST_F(Atelier, ADollBehindTheCanvasCanBeTakenThroughIt) {
    const Vec2 middle = canvas.transform->Position();
    auto& ana = club.Bring(middle.x);
    club.Press(OnScreen(middle - Vec2(0, 0.5f)));
    club.Move(OnScreen(middle - Vec2(4, 0.5f)));
    club.Run(0.5);
    EXPECT_LT(ana.transform->Position().x, middle.x - 3);
}

TEST_F(Atelier, TheViewIsNotPulledWhileSomethingHoldsIt) {
    {
        CameraHold hold;
        club.Press({900, 540});
        hold.Begin();
        club.Move({600, 540});
        club.Release();
        club.Drag({900, 540}, {600, 540});
        club.Run(1);
        EXPECT_NEAR(ViewX(), 0, 0.01f);
    }
    club.Drag({900, 540}, {600, 540});
    club.Run(1);
    EXPECT_GT(ViewX(), 4);
}

} // namespace
} // namespace Location::DrawClub
