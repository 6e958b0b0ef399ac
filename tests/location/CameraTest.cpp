#include "Club.h"

#include "engine/draw/Display.h"
#include "location/core/camera/CameraFollow.h"
#include "location/core/camera/CameraMoving.h"
#include "location/core/camera/VisibleOnCameraController.h"
#include "location/core/panel/CharactersUI.h"
#include "location/core/panel/Panel.h"

namespace Location {

using Game::BottomPanel::ChangeDoll;
using Game::Characters_UI::Scripts::Panel;

/// A club that is 100 units wide, with a moving camera.
class Hall : public Club {
public:
    static constexpr float rightmost = 50;

    explicit Hall(const std::string& things = "") : Club(things) {
        Object& camera = (*this)["Camera"];
        camera.SetParent(Object::New("Stand").Get());
        camera.Add<CameraMoving>();
        camera.Add<CameraFollow>();
        Get<LocationController>("Club").ChangeXMaxCamera(rightmost);
        Get<LocationController>("Club").ChangeXMaxTutorial(rightmost);
    }
    float X() const { return (*this)["Camera"].transform->Position().x; }
    float Y() const { return (*this)["Camera"].transform->Position().y; }
    float RightEnd() const { return rightmost - Engine::Camera::Main()->Size().x / 2; }

    /// Lets time run; gives the farthest that the picture moved in one frame.
    float LongestStep(double seconds) {
        float longest = 0;
        for (int frames = int(seconds * 60); frames > 0; --frames) {
            const float before = X();
            Frame();
            longest = std::max(longest, std::abs(X() - before));
        }
        return longest;
    }
    /// A finger pulls the floor so far.
    void Pull(float way) { Drag(Point({X(), 3}), Point({X() + way, 3})); }
};

TEST(ClubCamera, StaysInTheClubWhenTheWindowGetsWider) {
    Hall hall;
    hall["Camera"].transform->SetPosition({hall.RightEnd(), 0, -10});
    Engine::Display::Resize(1600, 720);
    EXPECT_NEAR(hall.X(), hall.RightEnd(), 1e-3f);
    Engine::Display::Resize(1280, 720);
}

TEST(ClubCamera, GoesWithTheFingerAndComesToRestByItself) {
    Hall hall;
    int rests = 0;
    Connections links;
    CameraMoving::fixEnd.Add(&links, [&] { ++rests; });
    hall.Pull(-3);
    EXPECT_GT(hall.X(), 0.5f) << "it goes along at once";
    EXPECT_LT(hall.X(), 2.99f) << "and glides on";
    EXPECT_EQ(rests, 0);
    hall.Run(1.5);
    EXPECT_NEAR(hall.X(), 3, 0.02f);
    EXPECT_EQ(rests, 1);

    hall.Tap(hall.Point({5, 3}));
    hall.Run(1);
    EXPECT_EQ(rests, 1) << "a tap is no pull";

    for (int i = 0; i < 12; ++i) hall.Pull(-10);
    hall.Run(2);
    EXPECT_NEAR(hall.X(), hall.RightEnd(), 0.02f);
}

TEST(ClubCamera, CarriesADollOnWhileSheIsHeldAtTheEdge) {
    Hall hall;
    PersonageController& ana = hall.Add("Ana", 0);
    hall.Press(hall.On(ana));
    hall.Move(hall.Point({3, -2}));
    hall.Run(1);
    EXPECT_EQ(hall.X(), 0) << "far from the edges it stands still";

    const Engine::Spot edge = hall.Point({10, -2});
    hall.Move(edge);
    EXPECT_LT(hall.LongestStep(1.5), 0.25f);
    EXPECT_GT(hall.X(), 5);
    EXPECT_NEAR(hall.Point(ana.transform->Position()).screen.x, edge.screen.x, 1)
        << "she stays under the finger";

    hall.Run(10);
    EXPECT_NEAR(hall.X(), hall.RightEnd(), 0.02f);
    hall.Release();
    EXPECT_LT(hall.LongestStep(2), 0.25f);
}

/// On a slow tablet it moves by half a unit in a frame.
TEST(ClubCamera, LeavesADollWhereSheWasSeenWhenItTravelsOnAsSheIsLetGo) {
    for (const float lastStep : {0.f, 20.f}) { // pixels
        Hall hall;
        hall.framesPerSecond = 10;
        PersonageController& ana = hall.Add("Ana", 0);
        const Vec2 edge = hall.Point({10, -2}).screen, end = edge - Vec2{lastStep, 0};
        hall.Press(hall.On(ana));
        hall.Move(edge);
        hall.Run(1);
        const float seen = Engine::Camera::Main()->ScreenToWorld(end).x;
        Engine::Fingers::Release(1, end);
        hall.Run(0.2);
        EXPECT_NEAR(ana.transform->Position().x, seen, 0.01f) << lastStep;
    }
}

TEST(ClubCamera, KeepsADroppedDollInViewUntilItIsPulled) {
    Hall hall;
    PersonageController& ana = hall.Add("Ana", 0);
    hall.Drag(hall.On(ana), hall.Point({8, -2}));
    EXPECT_LT(hall.LongestStep(3), 0.3f);
    EXPECT_NEAR(hall.X(), ana.transform->Position().x, 1.5f);
    hall.Pull(5);
    hall.Run(1);
    const float left = hall.X();
    hall.Run(3);
    EXPECT_EQ(hall.X(), left);
}

/// Whatever cuts a travel short, the picture can be pulled afterwards.
TEST(ClubCamera, CanBePulledAfterATravelThatWasCutShort) {
    Hall hall;
    PersonageController& ana = hall.Add("Ana", 20);
    ChangeDoll::dollChanged.Raise(ana);
    hall.Run(0.2);
    Panel::onShowed.Raise();
    hall.Run(1);
    EXPECT_NEAR(hall.Y(), -2, 0.001f) << "the panel has room";
    const float before = hall.X();
    hall.Pull(-4);
    hall.Run(1.5);
    EXPECT_NEAR(hall.X(), before + 4, 0.05f);
    Panel::onHidden.Raise();
    hall.Run(0.5);
    EXPECT_NEAR(hall.Y(), 0, 0.001f);

    ChangeDoll::dollChanged.Raise(ana);
    hall.Run(0.7);
    EXPECT_NEAR(hall.X(), 20, 1.5f);
}

TEST(ClubCamera, CallsDollsIntoViewAfterAPullAndOnlyThen) {
    Hall hall(R"("Host": { "VisibleOnCameraController": { "minCountVisibleDolls": 1 } })");
    PersonageController& ana = hall.Add("Ana", 35);
    ana.KillAllMovements();
    hall.Run(20);
    EXPECT_NEAR(ana.transform->Position().x, 35, 0.01f);
    hall.Pull(-9);
    EXPECT_TRUE(hall.RunUntil([&] { return ana.IsVisible(); }, 25));
}

TEST(ClubCamera, WhoIsCalledFromAfarAndMissedGoesOnFromJustOutOfViewUnlessSheWouldBeSeenThere) {
    const float rightEdge = 9 + 6.5f * 16 / 9; // after the pull
    for (const bool isBlocked : {false, true}) {
        SCOPED_TRACE(isBlocked);
        Hall hall(
            Text(R"("Host": { "VisibleOnCameraController": { "minCountVisibleDolls": 1 } })",
                 isBlocked ? R"(, "Wall": { "at": [26, -4], "BoxCollider": { "size": [10, 4] } })" : ""));
        PersonageController& ana = hall.Add("Ana", 70);
        ana.KillAllMovements();
        hall.Pull(-9);
        for (int tap = 0; tap < 2; ++tap) {
            hall.Run(5);
            EXPECT_GT(ana.transform->Position().x, 40) << "who looks about or plays there finds her again";
            hall.Tap(hall.Point({9, 4}));
        }
        hall.Run(5);
        const bool isNear = hall.RunUntil([&] { return ana.transform->Position().x < rightEdge + 3; }, 4);
        EXPECT_EQ(isNear, !isBlocked);
        EXPECT_FALSE(ana.IsVisible());
        EXPECT_EQ(hall.RunUntil([&] { return ana.IsVisible(); }, 3), !isBlocked);
    }
}

/// Else she would soon be at the same edge again.
TEST(ClubCamera, SendsTheLastWhoLeavesThePictureToItsOtherHalf) {
    Hall hall(R"("Host": { "VisibleOnCameraController": {} })");
    PersonageController& ana = hall.Add("Ana", 0);
    for (const int side : {1, -1, 1, -1}) {
        hall.Run(1);
        ana.transform->SetX(float(side) * Engine::Camera::Main()->View().Max().x);
        ana.movementController->StartRandomMoving({float(side) * 40, -4});
        EXPECT_TRUE(hall.RunUntil([&] { return ana.transform->Position().x * float(side) < 0; }, 20));
    }
}

TEST(ClubCamera, CallsNoDollWhoIsHeldStill) {
    Hall hall(R"("Host": { "VisibleOnCameraController": { "minCountVisibleDolls": 1 } })");
    PersonageController &ana = hall.Add("Ana", 35), &eva = hall.Add("Eva", 42);
    ana.ActivateBlockingMode();
    eva.KillAllMovements();
    hall.Pull(-9);
    hall.Run(3);
    EXPECT_NE(ana.GetBelow<Engine::SkeletonPlayer>()->Playing(), "walk");
    EXPECT_TRUE(eva.movementController->isMoving) << "she comes in her place";
}

/// Also where she has just left a place, and stands already.
TEST(ClubCamera, HoldsADollSoThatOthersGoRoundHer) {
    Hall hall;
    PersonageController &ana = hall.Add("Ana", 5), &eva = hall.Add("Eva", 2);
    ana.KillAllMovements();
    eva.WalkAbout();
    eva.movementController->StartRandomMoving(ana.transform->Position() + Vec3{4, 0});
    const auto isInHer = [&] {
        VisibleOnCameraController::Hold(ana);
        return Engine::Distance(ana.transform->Position(), eva.transform->Position()) < 0.2f;
    };
    EXPECT_FALSE(hall.RunUntil(isInHer, 4));
    EXPECT_GT(eva.transform->Position().x, ana.transform->Position().x);
}

TEST(ClubCamera, StopsGlidingWhenThePanelClosesAndCanBePulledAgain) {
    Hall hall;
    hall.Tap({640, 600}); // so that a thumb which lies there has made room
    int lifted = 0;
    CameraMoving::movementStop.Add(&hall["Camera"], [&] { ++lifted; });
    hall.Pull(-3);
    EXPECT_EQ(lifted, 1);
    Panel::onHidden.Raise();
    EXPECT_EQ(hall.LongestStep(1), 0);
    const float before = hall.X();
    hall.Pull(-3);
    EXPECT_GT(hall.X(), before);
}

TEST(ClubCamera, GoesNearerWhileItTravelsAndBack) {
    Hall hall;
    auto& follow = hall.Get<CameraFollow>("Camera");
    const float& size = Engine::Camera::Main()->halfHeight;
    const float usual = size;
    follow.SetSize(3);
    follow.SetOnPos({8, 0}, true, true);
    hall.Run(0.2);
    EXPECT_GT(size, 3);
    hall.Run(0.4);
    EXPECT_FLOAT_EQ(size, 3);
    follow.SetSize(2);
    follow.BackSize(false);
    hall.Run(1);
    EXPECT_EQ(size, usual);
}

} // namespace Location
