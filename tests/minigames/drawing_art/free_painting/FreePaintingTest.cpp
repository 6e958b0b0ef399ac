#include "engine/device/Screen.h"
#include "engine/draw/Display.h"
#include "engine/draw/Imprint.h"
#include "engine/draw/SpriteRenderer.h"
#include "engine/physics/Colliders.h"
#include "engine/skeleton/SkeletonPlayer.h"
#include "engine/ui/Image.h"
#include "framework/audio/AudioController.h"
#include "metagame/tutorials/IdleHint.h"
#include "minigames/drawing_art/free_painting/canvas/PaintController.h"
#include "minigames/drawing_art/free_painting/choice/Buttons.h"
#include "minigames/drawing_art/free_painting/strokes/PaintingLine.h"

#include "Diamonds.h"
#include "EndPanel.h"
#include "Hand.h"
#include "RealClub.h"

using namespace FreePainting;
using Engine::Hand;
using Engine::Line;
using Engine::Play;
using Engine::Spot;

namespace {

constexpr const char *done = "/UI/Above/Done", *undo = "/UI/Above/Undo";

using Engine::Diamonds, Engine::diamondsKey;
bool IsHeard(const char* sound) { return KOZ::AudioControllerBase::IsSoundPlaying(sound); }
Spot At(float x, float y) { return Vec2(Engine::Camera::Main()->WorldToScreen({x, y, 0})); }

class Painter : public Play {
public:
    Painter() : Play({.scene = "FreePainting", .store = {{diamondsKey, 0}}}) {}

    Object& Stroke(size_t index) { return *(*this)["/Picture"].Children().at(index); }
    Object& Sticker(size_t index) { return *(*this)["/Stickers"].Children().at(index); }
    /// A letter for each: "x" is there, "-" is undone.
    std::string Seen(const char* holder) {
        std::string seen;
        for (Object* item : (*this)[holder].Children()) seen += item->IsShown() ? "x" : "-";
        return seen;
    }
    void Paint(int strokes = 1) {
        while (strokes-- > 0) Drag(At(-3, 0), At(3, 1));
    }
    void Stick(int stickers = 1) {
        Touch("/UI/Above/StickerTab");
        Run(0.4);
        while (stickers-- > 0) {
            Tap("/UI/Below/Sheet/Bunny");
            Run(0.4); // sooner would be no second wish
        }
    }
    void Undo() {
        Touch(undo);
        Run(0.4); // sooner would be no second wish
    }
    /// Two fingers about the middle, each from `from` to `to` units away from it.
    void TwoFingers(Vec2 from, Vec2 to) {
        Press(At(from.x, from.y), 1);
        Press(At(-from.x, -from.y), 2);
        for (int step = 1; step <= 20; ++step) {
            const Vec2 now = Engine::Mix(from, to, float(step) / 20);
            Engine::Fingers::Move(2, At(-now.x, -now.y).screen);
            Move(At(now.x, now.y), 1);
        }
        Release(2);
        Release(1);
    }
};

TEST(FreePainting, IsPlayedFromTheClubAndBack) {
    Location::ClubWithoutWishes club(LocationType::DRAW_CLUB);
    ASSERT_TRUE(club.EnterGame("/Zones/Atelier/Entrance", "FreePainting"));
    const int before = Diamonds();
    EXPECT_TRUE(club.RunUntil([] { return IsHeard("variduv_63"); }, 8));
    Hand hand = Hand::Clumsy(club, 1);
    for (const char* tool : {"/UI/Tools/Spray", "/UI/Tools/Hearts", "/UI/Tools/Brush"}) {
        EXPECT_FALSE(club[done].IsShown());
        hand.Tap(tool);
        hand.Drag(At(-4, -1), At(4, 2));
    }
    hand.Tap(done);
    EXPECT_EQ(Diamonds(), before + 10);
    ASSERT_TRUE(Engine::DoubleRewardAndLeave(club, "DrawClubLocation"));
    EXPECT_EQ(Diamonds(), before + 20);
}

TEST(FreePainting, PaysOnceAndMoreFromTwentyThingsOn) {
    for (const auto& [strokes, reward] : {std::pair(17, 10), {18, 30}}) {
        Painter game;
        game.Paint(strokes);
        game.Stick(2);
        game.Undo();
        game.Touch(done);
        EXPECT_FALSE(game[done].IsShown());
        game.Get<Engine::Button>(done).Click();
        EXPECT_EQ(Diamonds(), reward);
    }
}

TEST(FreePainting, EachDoubleTapTakesOneStrokeAwayButWhoTapsOnAndOnMeansEach) {
    const struct {
        int taps;
        double pauses[2]; // s, in turn
        const char* left;
    } cases[] = {{2, {0.1, 0.1}, "xxxxx-"},
                 {6, {0.1, 0.1}, "x-----"},
                 {6, {0.4, 0.3}, "------"},
                 {6, {0.1, 0.5}, "xxx---"}};
    for (const auto& [taps, pauses, left] : cases) {
        Painter game;
        game.Paint(6);
        const Spot button(undo);
        for (int tap = 0; tap < taps; ++tap) {
            game.Tap(button);
            game.Run(pauses[tap % 2]);
        }
        EXPECT_EQ(game.Seen("/Picture"), left);
    }
}

TEST(FreePainting, HerPictureIsAdmiredAndThenShownOnTheMedal) {
    Painter game;
    game.Paint(3);
    game.Stick();
    game.Touch(done);
    game.Drag(At(0, 0), At(2, 0)); // her sticker
    EXPECT_EQ(game.Sticker(0).transform->Position().x, 0);
    game.Run(1.5);
    EXPECT_GT(2 * (game.Get<Engine::BoxCollider>("/Paper").Size().x),
              Engine::Camera::Main()->Size().x * 1.8f);
    game.Tap("/UI/Tools/Stars"); // it would let her paint on
    game.Paint();
    EXPECT_EQ(game.Seen("/Picture"), "xxx");
    game.Touch("Treasure");
    game.Run(6);
    ASSERT_TRUE(World::FindObject("Work"));
    const Vec2 picture = game["Work"].Find("Card/Picture")->Get<Engine::Image>()->sprite->Size();
    EXPECT_NEAR(picture.x / picture.y, 2, 0.05);
}

TEST(FreePainting, WhoWaitsIsShownTheNextStep) {
    Painter game;
    const auto shown = [&](const std::string& hint) {
        game.Run(9);
        const auto& point = game.Get<Game::Tutorial::IdleHint>(hint).Shown().point;
        return point ? point->object->name : "nothing";
    };
    EXPECT_EQ(shown("/UI/Above/PaintTab/Chosen/Hint"), "HintFrom");
    game.Touch("/UI/Above/StickerTab");
    EXPECT_EQ(shown("/UI/Above/StickerTab/Chosen/Hint"), "Bunny");
    game.Touch("/UI/Tools/Brush");
    game.Paint(3);
    EXPECT_EQ(shown(done), "Done");
}

TEST(FreePainting, ThePaperTakesAllTheHeightThatAScreenHas) {
    for (const auto& [size, share] : {std::pair(Vec2(1280, 720), 0.37f), {Vec2(1024, 768), 0.43f}}) {
        SCOPED_TRACE(size.y);
        Engine::Display::Resize(int(size.x), int(size.y));
        Painter game;
        const Vec2 paper = game.Get<Engine::BoxCollider>("/Paper").Size();
        const Vec2 view = Engine::Camera::Main()->Size();
        EXPECT_GT(paper.x * paper.y, share * view.x * view.y);
        game.Drag(At(0, paper.y / 2 - 0.2f), At(0, 0.2f - paper.y / 2));
        EXPECT_EQ(game.Seen("/Picture"), "x");

        Engine::Display::Resize(1280, 720);
        game.Paint(2);
        game.Touch("/UI/Below/Colors/Blue");
        EXPECT_TRUE(game["/UI/Below/Colors/Blue/ImageSelected"].IsShown());
        game.Touch(done); // throws when that is out of view
    }
}

TEST(FreePainting, AStrokeKeepsWhatWasChosenAndStaysOnThePaper) {
    Painter game;
    game.Touch("/UI/Below/Colors/Blue");
    game.Touch("/UI/Above/Sizes/Broad");
    game.Drag(At(-9, 0), At(0, 0));
    EXPECT_EQ(game.Seen("/Picture"), "") << "neither a control nor the room begins a stroke";

    game.Press(At(-5, 0));
    game.Move(At(-4, 0));
    game.Tap("/UI/Below/Colors/Red", 2);
    game.Move(At(-9, 0));
    game.Move(At(0, 2));
    const Line& line = *game.Stroke(0).Get<Line>();
    EXPECT_EQ(line.colors,
              std::vector{game.Get<Engine::Image>("/UI/Below/Colors/Blue/ImageWithColor").color});
    EXPECT_FLOAT_EQ(line.startWidth, 1);
    EXPECT_GT(line.points.size(), 20u);
    EXPECT_LT(Distance(line.points.back(), Vec2(0, 2)), 0.05f) << "it is at the finger in the same frame";
    EXPECT_NEAR(game.Stroke(0).Get<CurvedLineRenderer>()->GetLenght(), 1 + std::hypot(4, 2), 0.1);
    EXPECT_TRUE(IsHeard("SFX_drawing_loop"));
    game.Move("/UI/Above/Undo");
    game.Release();
    EXPECT_FALSE(IsHeard("SFX_drawing_loop"));
    EXPECT_TRUE(game["/UI/Below/Colors/Red/ImageSelected"].IsShown());
    EXPECT_FALSE(game["/UI/Below/Colors/Blue/ImageSelected"].IsShown());
}

TEST(FreePainting, ABroadStrokeEndsAtThePapersEdge) {
    Painter game;
    game["/Painter"].SetActive(false); // she moves
    const auto wall = [&] {
        const Vec2 pixel = At(-8.02f, -1.5f).screen; // close beside the frame
        return Engine::Camera::Main()->TakePicture(1280, 720)->Get(int(pixel.x), int(pixel.y));
    };
    const Color bare = wall();
    game.Touch("/UI/Below/Colors/Ink");
    game.Touch("/UI/Above/Sizes/Broad");
    for (const char* tool : {"Brush", "Spray", "Hearts", "Stars"}) {
        SCOPED_TRACE(tool);
        game.Touch(Text("/UI/Tools/", tool));
        game.Press(At(-6, -1.5f));
        for (int step = 0; step < 100; ++step) game.Move(At(-6 - 0.02f * float(step), -1.5f));
        EXPECT_EQ(wall(), bare);
        game.Release();
        game.Frame();
        EXPECT_EQ(wall(), bare) << "also once it is dry";
        game.Undo();
    }
}

TEST(FreePainting, EachToolLeavesOneImprintAboveTheLast) {
    Painter game;
    size_t index = 0;
    for (const char* tool : {"Brush", "Spray", "Hearts", "Stars"}) {
        game.Touch(Text("/UI/Tools/", tool));
        game.Paint();
        game.Frame();
        const Object& stroke = game.Stroke(index++);
        const auto imprint = stroke.Get<Engine::Imprint>();
        ASSERT_TRUE(imprint) << tool;
        EXPECT_TRUE(imprint->Bounds().Contains({-2, 0.2f}) && imprint->Bounds().Contains({3, 1})) << tool;
        EXPECT_EQ(imprint->Order(), int(index) * 5);
        EXPECT_TRUE(stroke.Children().empty());
    }
    EXPECT_FLOAT_EQ(game.Stroke(2).Get<Line>()->tileLength, game.Stroke(2).Get<Line>()->startWidth);
}

TEST(FreePainting, TheDollClapsWhenAToolIsChosen) {
    Painter game;
    game.Touch("/UI/Tools/Stars");
    EXPECT_EQ(game.Get<Engine::SkeletonPlayer>("/Painter").Playing(), "joy_2");
}

TEST(FreePainting, AStrokeBeginsWhereTheFingerCameDownHoweverQuickItIs) {
    for (const int moves : {20, 1, 0}) {
        for (const char* tool : {"Brush", "Spray", "Hearts"}) {
            SCOPED_TRACE(Text(tool, " with ", moves, " moves"));
            Painter game;
            game.Touch(Text("/UI/Tools/", tool));
            const Vec2 from = At(-4, 0).screen, to = At(2, 1).screen;
            Engine::Fingers::Press(1, from);
            for (int move = 1; move <= moves; ++move)
                Engine::Fingers::Move(1, Engine::Mix(from, to, float(move) / float(moves)));
            Engine::Fingers::Release(1, to);
            game.Run(0.1);
            ASSERT_EQ(game.Seen("/Picture"), "x");
            const Rect mark = game.Stroke(0).Get<Engine::Imprint>()->Bounds();
            EXPECT_TRUE(mark.Contains({-4, 0}) && mark.Contains({2, 1}));
        }
    }
}

TEST(FreePainting, AmongTheStickersNoToolShinesButItHopsForWhoWantsToPaint) {
    Painter game;
    game.Touch("/UI/Tools/Hearts");
    const Object &hearts = game["/UI/Tools/Hearts"], &shine = game["/UI/Tools/Hearts/ImageSelected"];
    EXPECT_TRUE(shine.IsShown());
    game.Stick();
    EXPECT_FALSE(shine.IsShown());
    const auto hops = [&] { return hearts.transform->Scale().x > 1.1f; };
    game.Drag(At(0, 0), At(-1, 0)); // the sticker
    EXPECT_FALSE(game.RunUntil(hops, 0.5));
    game.Tap(At(3, 2));
    EXPECT_TRUE(game.RunUntil(hops, 0.5));
    game.Touch("/UI/Above/PaintTab");
    EXPECT_TRUE(shine.IsShown());
    game.Paint();
    EXPECT_EQ(game.Seen("/Picture"), "x");
}

TEST(FreePainting, WhoDrawsAmongTheStickersPaints) {
    Painter game;
    game.Touch("/UI/Tools/Hearts");
    game.Stick();
    game.Drag(At(3, 2), At(6, 2));
    game.Frame();
    ASSERT_EQ(game.Seen("/Picture"), "x");
    const Rect hearts = game.Stroke(0).Get<Engine::Imprint>()->Bounds();
    EXPECT_TRUE(hearts.Contains({3, 2}) && hearts.Contains({6, 2}));
    EXPECT_TRUE(game["/UI/Tools/Hearts/ImageSelected"].IsShown());
    game.Drag(At(0, 0), At(3, 0));
    EXPECT_EQ(game.Seen("/Picture"), "xx") << "she goes on painting, over the sticker too";
}

TEST(FreePainting, AHeldMouseSpraysOnButAStillFingerDoesNot) {
    Painter game;
    game.Touch("/UI/Tools/Spray");
    for (int finger : {1, Engine::Fingers::mouse}) {
        game.Press(At(0, 0), finger);
        game.Run(0.2);
        EXPECT_EQ(game["/Picture"].Children().back()->Children().empty(), finger == 1);
        game.Release(finger);
    }
}

TEST(FreePainting, ATapLeavesOneMarkOfTheToolAndUndoTakesItBack) {
    const auto inkAt = [](const Engine::Texture& picture, float x, float y) {
        const Vec2 pixel = At(x, y).screen / 2;
        return 1 - picture.Get(int(pixel.x), int(pixel.y)).r; // the paper is white
    };
    Painter game;
    game.Touch("/UI/Below/Colors/Ink");
    game.Drag(At(-3, -2), At(3, -2)); // an undo that does nothing would take it back
    for (const char* tool : {"Brush", "Spray", "Hearts", "Stars"}) {
        for (const auto& [finger, wobble] : {std::pair(1, 0.f), {1, 0.1f}, {Engine::Fingers::mouse, 0.f}}) {
            SCOPED_TRACE(Text(tool, " with finger ", finger, wobble > 0 ? ", which wobbles" : ""));
            game.Touch(Text("/UI/Tools/", tool));
            game.Press(At(0, 1), finger);
            game.Run(0.2);
            if (wobble > 0) game.Move(At(wobble, 1), finger);
            game.Release(finger);
            game.Run(1); // until the drops have gone
            const auto picture = Engine::Camera::Main()->TakePicture(640, 360);
            EXPECT_GT(inkAt(*picture, 0, 1), 0.4f);
            EXPECT_LT(inkAt(*picture, 0.9f, 1), 0.1f) << "only one";
            game.Undo();
            EXPECT_FALSE(game["/Picture"].Children().back()->IsShown());
            EXPECT_TRUE(game.Stroke(0).IsShown());
        }
    }
}

TEST(FreePainting, AThumbThatOnlyLiesThereLeavesNothingUntilItMoves) {
    constexpr int thumb = 5;
    for (const bool isFirst : {true, false}) {
        SCOPED_TRACE(isFirst ? "before the other hand paints" : "while it paints");
        Painter game;
        if (!isFirst) game.Press(At(-3, 0));
        game.Press(At(-5, -2), thumb);
        game.Run(0.6);
        game.Move(At(-4.9f, -2), thumb); // it trembles
        if (isFirst) game.Press(At(-3, 0));
        for (int step = 0; step < 60; ++step) game.Move(At(-3 + 0.1f * float(step), 0));
        if (isFirst) game.Release();
        game.Release(thumb);
        game.Release();
        game.Frame();
        EXPECT_EQ(game.Seen("/Picture"), "x");
        game.Undo();
        EXPECT_EQ(game.Seen("/Picture"), "-");
    }

    Painter game;
    game.Press(At(-5, -2), thumb);
    game.Run(0.6);
    game.Paint(2);
    game.Undo();
    EXPECT_FALSE(game[done].IsShown()) << "it is no third thing";
    game.Move(At(-3, -2), thumb);
    game.Release(thumb);
    game.Frame();
    EXPECT_TRUE(game[done].IsShown());
}

TEST(FreePainting, EachFingerHasItsStrokeAndALostTouchEndsIt) {
    Painter game;
    Engine::Fingers::Press(2, At(2, 0).screen);
    game.Press(At(-2, 0), 1);
    game.Move(At(3, 1), 2);
    game.Move(At(-3, 1), 1);
    Engine::Fingers::ReleaseAll();
    game.Frame();
    game.Paint();
    ASSERT_EQ(game.Seen("/Picture"), "xxx");
    for (size_t index : {0u, 1u}) {
        const auto& points = game.Stroke(index).Get<Line>()->points;
        EXPECT_NEAR(points.front().x, index ? -2 : 2, 0.05);
        EXPECT_NEAR(points.back().x, index ? -3 : 3, 0.05);
    }
}

TEST(FreePainting, ASlapLeavesAMarkOfEachFingerButNoPalmBesideAStroke) {
    const struct {
        float ways[3]; // mm
        const char* seen;
    } cases[] = {{{0, 0, 0}, "xxx"}, {{2.9f, 2.2f, 0.2f}, "xxx"}, {{4, 0.5f, 0}, "x"}, {{30, 0.5f, 0}, "x"}};
    for (const auto& [ways, seen] : cases) {
        SCOPED_TRACE(ways[0]);
        Painter game;
        const auto place = [&](int finger, float part) {
            const float way = ways[finger - 1] * part * Engine::Screen::pixelsPerMillimetre;
            return At(2 * float(finger) - 4, 0).screen - Vec2(0, way);
        };
        for (const int finger : {1, 2, 3}) Engine::Fingers::Press(finger, place(finger, 0));
        game.Run(0.1);
        for (const float part : {0.5f, 1.f}) {
            for (const int finger : {1, 2, 3}) Engine::Fingers::Move(finger, place(finger, part));
            game.Frame();
        }
        for (const int finger : {1, 2, 3}) game.Release(finger);
        game.Frame();
        EXPECT_EQ(game.Seen("/Picture"), seen);
    }
}

TEST(FreePainting, APalmLeavesNoMarkWhereACircleCloses) {
    Painter game;
    game.Press(At(-4, 0));
    for (const float x : {-5.f, -4.f}) game.Move(At(x, 0));
    game.Run(0.1);
    for (const int finger : {2, 3, 4}) Engine::Fingers::Press(finger, At(2 * float(finger) - 6, 0).screen);
    game.Run(0.1);
    for (const int finger : {2, 3, 4, 1}) game.Release(finger);
    game.Frame();
    EXPECT_EQ(game.Seen("/Picture"), "x");
}

TEST(FreePainting, UndoGoesBackThroughStrokesAndStickers) {
    Painter game;
    game.Undo();
    game.Stick(7);
    EXPECT_EQ(game.Seen("/Stickers"), "xxxxxx");
    game.Touch("/UI/Tools/Brush");
    game.Paint(2);
    game.Undo();
    EXPECT_EQ(game.Seen("/Picture"), "x-");
    game.Undo();
    game.Stick();
    EXPECT_EQ(game.Seen("/Stickers"), "xxxxxx") << "undone strokes make no room";
    game.Undo();
    game.Stick(2);
    EXPECT_EQ(game.Seen("/Stickers"), "xxxxx-x");
}

TEST(FreePainting, ADoubleTapOnUndoTakesOneThingAlsoWhenTheGameHangsBetween) {
    for (const auto& [rate, hang] : {std::pair(60, 0.), {60, 1.}, {20, 1.}}) {
        Painter game;
        game.Paint(2);
        game.framesPerSecond = rate;
        for (int tap = 0; tap < 2; ++tap) {
            game.Tap(undo);
            game.Run(0.1);
            game.Frame(hang);
        }
        EXPECT_EQ(game.Seen("/Picture"), "x-") << rate << " frames a second, a hang of " << hang << " s";
    }
}

TEST(FreePainting, AStickerIsMovedOnlyUnderItsTabAndStaysOnThePaper) {
    Painter game;
    game.Stick();
    const Transform& sticker = *game.Sticker(0).transform;
    game.Press(At(0, -0.3f));
    game.Move(At(-10, 1.7f));
    EXPECT_NEAR(sticker.Position().x, -10, 0.05);
    game.Release();
    EXPECT_LT(Distance(Vec2(sticker.Position()), Vec2(-6.6f, 2)), 0.05f);
    EXPECT_EQ(game.Seen("/Picture"), "");

    game.Touch("/UI/Above/PaintTab");
    game.Drag(At(-6.6f, 1.7f), At(0, 0));
    game.TwoFingers({1, 0}, {3, 0});
    EXPECT_EQ(game.Seen("/Picture"), "xxx");
    EXPECT_FLOAT_EQ(sticker.Position().x, -6.6f);
    EXPECT_FLOAT_EQ(sticker.Scale().x, 1.5f);
}

TEST(FreePainting, WhoDragsStickersOffTheSheetGetsNoneAndIsShownToTapThem) {
    for (const int strokes : {0, 3}) {
        SCOPED_TRACE(strokes ? "the picture may be finished" : "at first");
        Painter game;
        game.Paint(strokes);
        game.Touch("/UI/Above/StickerTab");
        game.Run(0.4);
        const Spot sun("/UI/Below/Sheet/Sun");
        const auto isHandThere = [&] {
            return std::ranges::any_of(World::FindAll<KOZ_Tutorials::Finger>(), [&](const auto& hand) {
                return hand->IsShown() && Distance(Spot(*hand->object).screen, sun.screen) < 10;
            });
        };
        game.Drag(sun, At(-4, 1));
        for (int frame = 0; frame < 8 * 60; ++frame) {
            game.Frame();
            const auto hands = World::FindAll<KOZ_Tutorials::Finger>();
            ASSERT_LE(std::ranges::count_if(hands, [](const auto& hand) { return hand->IsShown(); }), 1);
        }
        for (int swipe = 0; swipe < 10; ++swipe) {
            game.Drag(sun, At(-4, 1));
            game.Run(0.5);
            game.Tap(At(-4, 1)); // where it should be
            game.Run(0.5);
            EXPECT_TRUE(isHandThere()) << swipe;
        }
        EXPECT_EQ(game.Seen("/Stickers"), "");
        game.Press(At(3, 2));
        game.Move(At(2, 2));
        EXPECT_FALSE(isHandThere()) << "she paints now";
        game.Release();
        game.Stick(6);
        for (int swipe = 0; swipe < 3; ++swipe) {
            game.Drag(sun, At(-4, 1));
            game.Run(0.8);
            EXPECT_FALSE(isHandThere()) << "there is no room for a seventh";
        }
    }
}

TEST(FreePainting, WhoPullsAPotOrAToolOntoThePaperIsShownToTapIt) {
    for (const char* thing : {"/UI/Below/Colors/Red", "/UI/Tools/Hearts"}) {
        SCOPED_TRACE(thing);
        Painter game;
        const auto& shelf = *game[thing].Parent()->Get<Game::Tutorial::IdleHint>();
        for (int pull = 0; pull < 2; ++pull) {
            EXPECT_FALSE(shelf.Shown().point);
            game.Drag(thing, At(-1, 1));
            game.Run(1);
        }
        ASSERT_EQ(shelf.Shown().point, game[thing].transform);
        game.Tap(thing);
        const auto& hint = game.Get<Game::Tutorial::IdleHint>("/UI/Above/PaintTab/Chosen/Hint");
        const auto isShownHow = [&] { return hint.Shown().point == game["/HintFrom"].transform; };
        EXPECT_TRUE(game.RunUntil(isShownHow, 6)) << "it is chosen: now she is shown how to paint";
        game.Drag("/HintFrom", "/HintTo");
        game.Run(4);
        EXPECT_FALSE(isShownHow()) << "she may look at her line";
    }
}

TEST(FreePainting, AStickerCanBeTakenAllAroundButGivesWayToOneThatIsHit) {
    Painter game;
    game.Touch("/UI/Above/StickerTab");
    game.Run(0.4);
    for (const char* one : {"Sun", "Rainbow", "Flower"}) {
        game.Tap(Text("/UI/Below/Sheet/", one).c_str());
        game.Run(0.6);
        const Object& sticker = *game["/Stickers"].Children().back();
        const Vec2 place = sticker.transform->Position();
        const float radius = sticker.Get<Engine::SpriteRenderer>()->Bounds().width / 2;
        for (const float angle : {0.f, 20.f, 45.f, 70.f, 160.f, 225.f, 270.f, 290.f}) {
            const Vec2 finger =
                place +
                Vec2(std::cos(Engine::Radians(angle)), std::sin(Engine::Radians(angle))) * (radius * 0.9f);
            game.Press(At(finger.x, finger.y));
            game.Move(At(finger.x + 1, finger.y));
            EXPECT_NEAR(sticker.transform->Position().x, place.x + 1, 0.05) << one << " at " << angle;
            game.Move(At(finger.x, finger.y));
            game.Release();
        }
        game.Undo();
    }

    game.Stick(2);
    const Transform &lower = *game.Sticker(3).transform, &upper = *game.Sticker(4).transform;
    const Vec2 end = upper.Position();
    game.Drag(At(end.x, end.y), At(0.9f, 0.6f)); // its corner now lies over the other's ear
    const float x = lower.Position().x;
    game.Drag(At(-0.1f, 0), At(-2.1f, 0));
    EXPECT_NEAR(lower.Position().x, x - 2, 0.05);
}

TEST(FreePainting, StarsBurstWhereAStickerLands) {
    Painter game;
    game.Touch("/UI/Above/StickerTab");
    game.Run(0.4);
    const auto isAmongStars = [&](const Object& sticker) {
        const auto stars = World::FindObject("StickerSparks");
        return stars &&
               Distance(Vec2(stars->transform->Position()), Vec2(sticker.transform->Position())) < 0.05f;
    };
    for (const size_t index : {0u, 1u}) { // in the middle, and beside the first
        game.Tap("/UI/Below/Sheet/Sun");
        game.Run(0.5);
        EXPECT_TRUE(isAmongStars(game.Sticker(index)));
        game.Run(3);
    }
}

TEST(FreePainting, StickersThatAreOnlyTappedCoverNoOtherAndADoubleTapMakesOne) {
    Painter game;
    game.Touch("/UI/Above/StickerTab");
    game.Run(0.4);
    for (const char* one : {"Sun", "Rainbow", "Butterfly", "House", "Bunny", "Whale"})
        for (int tap = 0; tap < 2; ++tap) {
            game.Tap(Text("/UI/Below/Sheet/", one).c_str());
            game.Run(0.1);
        }
    game.Run(0.5);
    ASSERT_EQ(game.Seen("/Stickers"), "xxxxxx");
    const Rect paper = game.Get<Engine::SpriteRenderer>("/Paper").Bounds();
    for (size_t i = 0; i < 6; ++i) {
        const Rect area = game.Sticker(i).Get<Engine::SpriteRenderer>()->Bounds();
        EXPECT_TRUE(paper.Contains(area.Min()) && paper.Contains(area.Max()));
        for (size_t j = 0; j < i; ++j)
            EXPECT_FALSE(area.Overlaps(game.Sticker(j).Get<Engine::SpriteRenderer>()->Bounds())) << i << j;
    }
}

TEST(FreePainting, AStickerEndsAtThePapersEdgeUnlessAFingerCarriesIt) {
    Painter game;
    game["/Painter"].SetActive(false); // she moves
    const auto wall = [&] {
        const Vec2 pixel = At(-8.6f, -1.5f).screen / 2;
        return Engine::Camera::Main()->TakePicture(640, 360)->Get(int(pixel.x), int(pixel.y));
    };
    const Color bare = wall();
    game.Stick();
    for (int pinch = 0; pinch < 3; ++pinch) game.TwoFingers({1, 0}, {6, 0});
    game.Press(At(0, -1));
    game.Move(At(-5, -1));
    game.Move(At(-7.5f, -1));
    EXPECT_NE(wall(), bare) << "she sees what she holds";
    game.Release();
    EXPECT_LT(game.Sticker(0).Get<Engine::SpriteRenderer>()->Bounds().x, -8.7f);
    EXPECT_EQ(wall(), bare);
}

TEST(FreePainting, AtASeventhStickerTheSheetShakesItsHeadAndTheSixShowThemselves) {
    Painter game;
    game.Stick(6);
    const Transform& bunny = *game["/UI/Below/Sheet/Bunny"].transform;
    game.Run(0.5);
    game.Tap("/UI/Below/Sheet/Bunny");
    game.Run(0.05);
    EXPECT_NE(bunny.LocalAngles().z, 0);
    for (size_t i = 0; i < 6; ++i) EXPECT_NE(game.Sticker(i).transform->Scale().x, 1.5f);
    game.Run(1);
    EXPECT_EQ(bunny.LocalAngles().z, 0);
}

TEST(FreePainting, AnEmptyPaperCannotBeFinished) {
    Painter game;
    game.Paint(3);
    for (int step = 0; step < 3; ++step) {
        EXPECT_TRUE(game[done].IsShown());
        game.Undo();
    }
    EXPECT_FALSE(game[done].IsShown());
    game.Stick();
    EXPECT_TRUE(game[done].IsShown());
}

TEST(FreePainting, APictureOfStickersAloneCanBeFinished) {
    Painter game;
    for (int sticker = 0; sticker < 3; ++sticker) {
        EXPECT_FALSE(game[done].IsShown());
        game.Stick();
    }
    EXPECT_TRUE(game[done].IsShown());
}

TEST(FreePainting, AQuickSprayLeavesNoGaps) {
    Painter game;
    game.Touch("/UI/Tools/Spray");
    game.Press(At(-5, 0));
    for (const float x : {-5.f, -1.f, 5.f}) game.Move(At(x, 0));
    std::vector<float> puffs;
    for (const Object* puff : game["/Picture"].Children().back()->Children())
        puffs.push_back(puff->transform->Position().x);
    ASSERT_GT(puffs.size(), 10u);
    for (size_t i = 1; i < puffs.size(); ++i) EXPECT_LT(puffs[i] - puffs[i - 1], 0.7f);
}

TEST(FreePainting, AStickerComesBackToThePaperHoweverItsDragIsInterrupted) {
    const std::pair<const char*, void (*)(Painter&)> interruptions[] = {
        {"a second finger rests", [](Painter& game) { game.Press(At(3, 0), 2); }},
        {"a second finger taps", [](Painter& game) { game.Tap(At(3, 0), 2); }},
        {"the other tab", [](Painter& game) { game.Tap("/UI/Above/PaintTab", 2); }},
        {"another sticker", [](Painter& game) { game.Tap("/UI/Below/Sheet/Sun", 2); }},
        {"the touch is lost", [](Painter&) { Engine::Fingers::ReleaseAll(); }},
    };
    for (const auto& [name, interrupt] : interruptions) {
        SCOPED_TRACE(name);
        Painter game;
        game.Stick();
        const Transform& sticker = *game.Sticker(0).transform;
        game.Press(At(0, -0.3f), 1);
        game.Move(At(-10, 1.7f), 1);
        ASSERT_LT(sticker.Position().x, -9);
        interrupt(game);
        game.Frame();
        game.Release(1);
        game.Release(2);
        EXPECT_FLOAT_EQ(sticker.Position().x, -6.6f);
        EXPECT_EQ(game.Sticker(0).Get<Engine::SpriteRenderer>()->Layer(), "Default") << "below the frame";

        game.Touch("/UI/Above/StickerTab");
        game.Drag(At(-6.6f, 1.7f), At(3, 1.7f));
        EXPECT_NEAR(sticker.Position().x, 3, 0.05) << "it can be taken again";
    }
}

TEST(FreePainting, TwoFingersScaleAndTurnTheStickerTouchedLast) {
    Painter game;
    game.Stick();
    game.Drag(At(0, -0.3f), At(-4, 2));
    game.Stick();
    const Transform &first = *game.Sticker(0).transform, &second = *game.Sticker(1).transform;
    game.TwoFingers({0.3f, -0.3f}, {6, -3});
    EXPECT_FLOAT_EQ(second.Scale().x, 4);
    EXPECT_LT(Vec2(second.Position()).Length(), 0.05f);
    game.TwoFingers({6, 0}, {0.2f, 0});
    EXPECT_FLOAT_EQ(second.Scale().y, 1.5f);

    game.Tap(At(-4, 2));
    game.TwoFingers({3, 0}, {0, 3});
    EXPECT_NEAR(first.LocalAngles().z, 90, 5);
}

// Her brother, who taps the paper.
TEST(FreePainting, ATapBesideACarriedStickerLeavesItInHerHand) {
    for (const double pause : {0., 0.8}) { // she thinks where it goes
        Painter game;
        game.Stick();
        const Transform& sticker = *game.Sticker(0).transform;
        game.Press(At(0, -0.3f));
        game.Move(At(-3, 0.7f));
        game.Run(pause);
        game.Press(At(3, -1), 2);
        for (int step = 1; step <= 20; ++step) game.Move(At(-3 + 0.1f * float(step), 0.7f));
        game.Release(2);
        game.TapLong(At(4, 1), 0.4, {1, 0}, 2);
        game.Move(At(2, 1.7f));
        game.Release();
        EXPECT_LT(Distance(Vec2(sticker.Position()), Vec2(2, 2)), 0.05f) << "after " << pause << " s";
        EXPECT_EQ(sticker.Scale().x, 1.5f);
        EXPECT_EQ(sticker.LocalAngles().z, 0);
    }
}

TEST(FreePainting, OfTwoFingersThatAreLaidDownOneAloneScalesAndTurns) {
    Painter game;
    game.Stick();
    const Transform& sticker = *game.Sticker(0).transform;
    game.Press(At(0, -0.3f), 1);
    game.Press(At(2, -0.3f), 2);
    for (int step = 1; step <= 20; ++step) game.Move(At(-0.2f * float(step), -0.3f + 0.1f * float(step)), 1);
    EXPECT_GT(sticker.Scale().x, 2.5f);
    EXPECT_NE(sticker.LocalAngles().z, 0);
    EXPECT_LT(Vec2(sticker.Position()).Length(), 0.05f);
}

TEST(FreePainting, ASecondFingerScalesACarriedStickerAsFarAsAnyOther) {
    std::vector<float> sizes;
    for (const bool isCarried : {false, true}) {
        Painter game;
        game.Stick();
        game.Press(At(0, -0.3f), 1);
        if (isCarried) game.Move(At(1, -0.3f), 1);
        game.Move(At(0, -0.3f), 1);
        game.Press(At(2, -0.3f), 2);
        for (int step = 1; step <= 100; ++step) {
            Engine::Fingers::Move(2, At(2 + 0.015f * float(step), -0.3f).screen);
            game.Move(At(-0.015f * float(step), -0.3f), 1);
        }
        sizes.push_back(game.Sticker(0).transform->Scale().x);
    }
    EXPECT_GT(sizes[0], 2.5f);
    EXPECT_NEAR(sizes[1], sizes[0], 0.05f);
}

TEST(FreePainting, AFinishedPictureKeepsTheStickerThatIsStillInAHand) {
    Painter game;
    game.Stick(3);
    Object& sticker = game.Sticker(0);
    game.Press(At(0, -0.3f));
    game.Move(At(-10, 1.7f));
    game.Tap(done, 2);
    game.Move(At(-10, 0));
    EXPECT_FLOAT_EQ(sticker.transform->Position().x, -6.6f);
    EXPECT_EQ(sticker.Get<Engine::SpriteRenderer>()->Layer(), "Default");
}

TEST(FreePainting, TwoFingersThatComeAtOnceTakeTheStickerUnderThem) {
    Painter game;
    game.Stick();
    game.Drag(At(0, -0.3f), At(-4, 2));
    game.Stick();
    const Transform &touched = *game.Sticker(0).transform, &newest = *game.Sticker(1).transform;
    const Vec2 place = touched.Position();
    Engine::Fingers::Press(2, At(-4.3f, 2).screen);
    game.Press(At(-3.7f, 2), 1);
    for (int step = 1; step <= 20; ++step) {
        Engine::Fingers::Move(2, At(-4.3f - 0.1f * float(step), 2).screen);
        game.Move(At(-3.7f + 0.1f * float(step), 2), 1);
    }
    EXPECT_GT(touched.Scale().x, 2);
    EXPECT_EQ(newest.Scale().x, 1.5f);
    game.Release(2);
    game.Move(At(0, -2), 1);
    EXPECT_LT(Distance(Vec2(touched.Position()), place), 0.05f)
        << "they don't move it, nor does the last one";
}

TEST(FreePainting, IsLeftInMidStroke) {
    Painter game;
    game.Touch("/UI/Tools/Spray");
    game.Run(1);
    game.Press(At(0, 0));
    game.Move(At(1, 0));
    game.Tap("/Frame/Exit/Safe/Back", 2);
    ASSERT_TRUE(game.RunUntilScene("DrawClubLocation"));
    EXPECT_FALSE(IsHeard("SFX_spray_paint_loop"));
    EXPECT_TRUE(TouchHolder::OnSEnded.IsEmpty());
    EXPECT_EQ(Diamonds(), 0);
}

TEST(ButtonDecorTypeSelect, AChoiceLocksAllUntilTheyAreFreed) {
    const std::string parts = R"("size": [90, 90], "Image": {}, "Button": {}, "ButtonDecorTypeSelect": {},
        "children": { "ImageSelected": { "Image": {} } })";
    Play game(Text(R"({ "namespace": "FreePainting", "UI": { "Canvas": {}, "children": { "A": { )", parts,
                   R"( }, "B": { "at": [200, 0], )", parts, " } } } }"));
    auto isChosen = [&](const char* name) {
        return game.Get<Engine::Image>(Text("/UI/", name, "/ImageSelected")).IsEnabled();
    };
    auto& second = game.Get<ButtonDecorTypeSelect>("B");
    int clicks = 0;
    second.OnButtonClick.Add(&second, [&](auto) { ++clicks; });
    game.Frame();
    game.Tap("A");
    game.Tap("B");
    EXPECT_TRUE(isChosen("A") && !isChosen("B"));
    for (int round = 0; round < 2; ++round) {
        second.SetInteractable(true);
        game.Tap("B");
    }
    EXPECT_TRUE(!isChosen("A") && isChosen("B"));
    EXPECT_EQ(clicks, 1);
}

} // namespace
