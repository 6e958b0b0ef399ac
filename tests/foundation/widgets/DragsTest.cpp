#include "Play.h"
#include "foundation/widgets/drags/DragHandler.h"
#include "foundation/widgets/drags/DragNDrop2D.h"
#include "foundation/widgets/drags/DragObjectController.h"
#include "foundation/widgets/drags/MultiTouchController.h"

#include <gmock/gmock.h>

using namespace Engine;
using testing::ElementsAre;

// ---- things of the world ----

namespace {

struct Cone : DragObjectController {
    int rests = 0;
    void CompleteMoveBack() override { ++rests; }
};

struct Stand : DropObjectController {
    enum { Ignores, Keeps, Hides } manner = Ignores;
    int drops = 0;
    void OnDropAction(Object& dropped) override {
        ++drops;
        if (manner == Keeps) ChangeParent();
        if (manner == Hides) dropped.SetActive(false);
    }
};

struct Kitchen : Play {
    Kitchen()
        : Play(R"({ "Camera": { "at": [0, 0, -10], "Camera": {}, "PointerRaycaster": {} },
            "Cone": { "at": [-3, 1], "CircleCollider": { "radius": 0.5 } },
            "Spoon": { "at": [-3, -1], "CircleCollider": { "radius": 0.5 } },
            "Stand": { "at": [3, 1], "BoxCollider": { "size": [2, 2] } }, "Nowhere": { "at": [0, -3] } })") {}
    Ref<Cone> cone = (*this)["Cone"].Add<Cone>();
    Ref<Stand> stand = (*this)["Stand"].Add<Stand>();
};

} // namespace

TEST(DragObjectController, FliesBackUnlessItIsTaken) {
    Kitchen game;
    game.Drag("Cone", "Nowhere");
    EXPECT_EQ(game.stand->drops, 0);
    EXPECT_FALSE(game.cone->canMove);
    game.Run(0.3);
    EXPECT_TRUE(game.cone->canMove);
    EXPECT_EQ(game.cone->rests, 1);
    EXPECT_EQ(game.cone->transform->Position(), Vec3(-3, 1));

    game.Drag("Cone", "Stand");
    EXPECT_EQ(game.stand->drops, 1);
    game.Run(0.3);
    EXPECT_EQ(game.cone->transform->Position(), Vec3(-3, 1));

    game.stand->manner = Stand::Keeps;
    game.Drag("Cone", "Stand");
    EXPECT_EQ(game.cone->object->Parent(), game.stand->object);
    EXPECT_EQ(game.cone->rests, 3);
    EXPECT_TRUE(game.cone->canMove);
}

// Hands that rest on the screen, and brothers who help.
TEST(DragObjectController, OtherFingersChangeNothing) {
    Kitchen game;
    game["Spoon"].Add<Cone>();
    game.stand->manner = Stand::Keeps;
    game.Press("Nowhere", 2);
    game.Press("Cone");
    game.Move("Stand");
    EXPECT_NEAR(game.cone->transform->Position().x, 3, 0.1);
    game.Drag("Spoon", "Stand", 3);
    EXPECT_EQ(game.stand->drops, 0);
    EXPECT_TRUE(game.cone->InMove);
    game.Release();
    EXPECT_EQ(game.cone->object->Parent(), game.stand->object);
}

TEST(DragObjectController, AThumbThatOnlyLiesThereKeepsNothingFromTheOtherHand) {
    Kitchen game;
    const auto spoon = game["Spoon"].Add<Cone>();
    game.stand->manner = Stand::Keeps;
    game.Press("Cone", 2);
    game.Move(Spot("Cone").screen + Vec2(0.8f * Fingers::Slip(), 0), 2);
    game.Run(0.6);
    game.Press("Spoon");
    EXPECT_TRUE(game.cone->InMove) << "it is kept until something else is taken";
    game.Move("Stand");
    EXPECT_FALSE(game.cone->InMove);
    game.Run(0.3);
    EXPECT_EQ(game.cone->transform->Position(), Vec3(-3, 1));
    game.Release(2);
    game.Release();
    EXPECT_EQ(spoon->object->Parent(), game.stand->object);
}

TEST(DragObjectController, WhoStopsToThinkKeepsWhatSheHasCarried) {
    Kitchen game;
    game["Spoon"].Add<Cone>();
    game.stand->manner = Stand::Keeps;
    const Vec2 home = Spot("Cone").screen;
    game.Press("Cone");
    game.Move("Nowhere");
    game.Move(home + Vec2(10, 0)); // she has changed her mind
    game.Run(2);
    game.Drag("Spoon", "Stand", 2);
    EXPECT_TRUE(game.cone->InMove);
    game.Move("Stand");
    game.Release();
    EXPECT_EQ(game.cone->object->Parent(), game.stand->object);
    EXPECT_EQ(game["Spoon"].Parent(), nullptr);
}

TEST(DragObjectController, CanBeDraggedAgainAfterItWasHidden) {
    Kitchen game;
    game.stand->manner = Stand::Hides;
    game.Drag("Cone", "Stand");
    EXPECT_FALSE(DragObjectController::Instance);
    game.cone->object->SetActive(true);
    game.stand->manner = Stand::Ignores;
    game.Drag("Cone", "Nowhere");
    game.Run(0.3);
    EXPECT_EQ(game.cone->transform->Position(), Vec3(-3, 1));
}

TEST(DragNDrop2D, FollowsSnapsAndGoesHome) {
    Play game(
        R"({ "Camera": { "at": [0, 0, -10], "Camera": {}, "PointerRaycaster": {} }, "Goal": { "at": [4, 2] },
        "Star": { "at": [-4, 0], "BoxCollider": { "size": [1, 1] },
                  "DragNDrop2D": { "Target": "/Goal", "distanceForAutoMoveToTarget": 1, "movementAnimation": { "duration": 0.2 } } },
        "Moon": { "at": [-4, 3], "BoxCollider": { "size": [1, 1] }, "DragNDrop2D": {} } })");
    auto& star = game.Get<Additions::DragNDrop::DragNDrop2D>("Star");
    std::vector<std::string> heard;
    Connections links;
    const auto listen = [&](auto& event, const char* what) {
        event.Add(&links, [&heard, what](auto&) { heard.push_back(what); });
    };
    listen(star.OnBeginDrag, "begin");
    listen(star.OnFinishDrag, "finish");
    listen(star.OnMovementToDefaultCompleted, "home");
    listen(star.OnMovementToTargetCompleted, "there");
    const auto screen = [](float x, float y) { return Spot(Vec2(Camera::Main()->WorldToScreen({x, y}))); };

    game.Press("Star");
    game.Run(0.3);
    game.Move(screen(0, -2));
    EXPECT_NEAR(star.transform->Position().y, -2, 0.01);
    game.Press("Moon", 2); // one at a time
    EXPECT_FALSE(game.Get<Additions::DragNDrop::DragNDrop2D>("Moon").IsDragged());
    game.Release(2);
    game.Release();
    game.Run(0.4);
    EXPECT_EQ(star.transform->Position(), Vec3(-4, 0));

    game.Press("Star");
    game.Run(0.3);
    game.Move(screen(3.5f, 2));
    game.Run(0.4);
    EXPECT_EQ(star.transform->Position(), Vec3(4, 2));
    game.Release();
    EXPECT_THAT(heard, ElementsAre("begin", "finish", "home", "begin", "there"));
}

TEST(DragNDrop2D, FollowsTheFingerThatPressedIt) {
    Play game(
        R"({ "Camera": { "at": [0, 0, -10], "Camera": {}, "PointerRaycaster": {} }, "There": { "at": [3, 0] },
        "Star": { "at": [-4, 0], "BoxCollider": { "size": [2, 2] }, "DragNDrop2D": { "autoMoveToTarget": false } } })");
    auto& star = game.Get<Additions::DragNDrop::DragNDrop2D>("Star");
    game.Press("There", 2); // a hand that rests on the screen
    game.Press("Star");
    game.Run(1);
    EXPECT_NEAR(star.transform->Position().x, -4, 0.1);
    game.Tap("Star", 3); // as if to turn it with two fingers
    EXPECT_TRUE(star.IsDragged());
    game.Move("There");
    game.Frame();
    EXPECT_NEAR(star.transform->Position().x, 3, 0.1);
    game.Release();
    EXPECT_FALSE(star.IsDragged());
}

TEST(DragNDrop2D, LetsOthersMoveWhenItIsHiddenInMidDrag) {
    Play game(R"({ "Camera": { "at": [0, 0, -10], "Camera": {}, "PointerRaycaster": {} },
        "Star": { "at": [-4, 0], "BoxCollider": { "size": [1, 1] }, "DragNDrop2D": { "autoMoveToTarget": false } },
        "Moon": { "at": [4, 0], "BoxCollider": { "size": [1, 1] }, "DragNDrop2D": { "autoMoveToTarget": false } } })");
    game.Press("Star");
    game.Run(1);
    game["Star"].SetActive(false);
    game.Release();
    game.Press("Moon");
    EXPECT_TRUE(game.Get<Additions::DragNDrop::DragNDrop2D>("Moon").IsDragged());
}

// ---- items of a list ----

namespace {

struct List : Play {
    List()
        : Play(R"({ "Canvas": { "Canvas": {}, "children": {
            "List": { "at": [0, -200], "size": [400, 120], "Image": {}, "ScrollView": { "vertical": false, "content": "Content" },
                "children": { "Content": { "size": [900, 120], "children": { "Slot": { "at": [-250, 0], "size": [100, 100], "children": {
                    "Item": { "size": [90, 90], "Image": {}, "Group": {},
                        "DragHandler": { "canvas": "/Canvas", "scrollRect": "/Canvas/List", "holdTime": 0.4, "maxScrollVelocityInDrag": 50 },
                        "DragHandlerController": { "draggedItem": "." } } } } } } } },
            "Above": { "at": [0, 150], "size": [10, 10] } } } })") {}
    Object& item = (*this)["Item"];
    Object& slot = (*this)["Slot"];
    Ref<Object>& lifted = DragDropInScroll::DragHandler::itemBeingDragged;
    ScrollView& view = Get<ScrollView>("List");
};

} // namespace

TEST(DragHandler, IsLiftedByAFingerThatRests) {
    List list;
    const Vec3 home = list.item.transform->Position();
    list.Press("Item");
    list.Run(0.3);
    EXPECT_FALSE(list.lifted);
    list.Run(0.2);
    ASSERT_EQ(list.lifted, &list.item);
    list.Move("Above");
    EXPECT_NEAR(list.item.transform->Position().y, list["Above"].transform->Position().y, 0.5);
    EXPECT_EQ(list.item.Parent(), &list["Canvas"]);
    list.Release();
    EXPECT_FALSE(list.lifted);
    EXPECT_EQ(list.item.Parent(), &list.slot);
    EXPECT_NEAR(Distance(list.item.transform->Position(), home), 0, 0.01);
    EXPECT_TRUE(list.view.IsEnabled());
}

TEST(DragHandler, AFingerThatMovesScrolls) {
    List list;
    const float before = list.slot.transform->Position().x;
    const Spot start("Item");
    list.Press(start);
    for (int i = 1; i <= 40; ++i) list.Move(start.screen + Vec2(float(i) * 5, 0));
    EXPECT_FALSE(list.lifted);
    EXPECT_GT(list.slot.transform->Position().x, before + 20);
    list.Release();
    EXPECT_EQ(list.item.Parent(), &list.slot);
}

// ---- two fingers ----

TEST(MultiTouchController, TwoFingersScaleAndTurnWithinLimits) {
    Play game(
        R"({ "Camera": { "at": [0, 0, -10], "Camera": {} }, "Sticker": {}, "Touch": { "MultiTouchController": {} } })");
    auto& touch = game.Get<Additions::Utils::MultiTouchController>("Touch");
    Transform& sticker = *game["Sticker"].transform;
    touch.SetTarget(&sticker, 0.5f, 1.5f, -30, 30);
    game.Press({600, 360}, 1);
    game.Press({680, 360}, 2);
    for (int i = 1; i <= 60; ++i) game.Move({680 + float(i) * 2, 360}, 2);
    EXPECT_GT(sticker.Scale().x, 1.2f);
    for (int i = 1; i <= 60; ++i) game.Move({800 + float(i) * 6, 360}, 2);
    EXPECT_EQ(sticker.Scale().x, 1.5f);
    for (int i = 1; i <= 45; ++i) { // to the right
        const float angle = Radians(float(-i));
        game.Move({600 + 300 * std::cos(angle), 360 + 300 * std::sin(angle)}, 2);
    }
    EXPECT_NEAR(sticker.LocalAngles().z, -30, 0.01);
}
