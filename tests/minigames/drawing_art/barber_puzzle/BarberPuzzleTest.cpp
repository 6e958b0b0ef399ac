#include "minigames/drawing_art/barber_puzzle/PuzzlePartDropHandler.h"

#include "Play.h"

namespace Barber {
namespace {

struct Puzzle : Engine::Play {
    Puzzle()
        : Play(R"({ "namespace": "Barber",
        "Camera": { "at": [0, 0, -10], "Camera": {}, "PointerRaycaster": {} },
        "Slot": { "at": [0, 3], "BoxCollider": { "size": [2, 2] }, "PuzzleDroppedPart": { "image": "Picture" },
            "PuzzlePartDropHandler": { "puzzlePartController": "." }, "children": { "Picture": { "active": false } } },
        "Mirror": { "at": [5, 3], "BoxCollider": { "size": [2, 2] } },
        "Canvas": { "Canvas": {}, "children": {
            "List": { "at": [0, -200], "size": [400, 120], "Image": {}, "ScrollView": { "vertical": false, "content": "Content" },
                "children": { "Content": { "size": [400, 120], "children": {
                    "Fringe": { "at": [-100, 0], "size": [90, 90], "Image": {}, "Group": {}, "PuzzleDraggedPart": {},
                        "PuzzlePartDragHandler": { "puzzlePartController": ".", "holdTime": 0.4, "maxScrollVelocityInDrag": 50 },
                        "DragHandlerController": { "draggedItem": "." } },
                    "Plait": { "at": [100, 0], "size": [90, 90], "Image": {}, "Group": {}, "PuzzleDraggedPart": {},
                        "PuzzlePartDragHandler": { "puzzlePartController": ".", "holdTime": 0.4, "maxScrollVelocityInDrag": 50 },
                        "DragHandlerController": { "draggedItem": "." } } } } } } } } })") {}

    void Carry(Object& part, const char* to, double hold = 0.5) {
        const Engine::Spot from(part), goal(to);
        Press(from);
        Run(hold);
        for (int step = 1; step <= 5; ++step)
            Move(from.screen + (goal.screen - from.screen) * (float(step) / 5));
        Release();
    }
    bool IsFilled() const { return slot.occuped && slot.object->Children().at(0)->IsActive(); }

    Object& fringe = (*this)["Fringe"];
    Object& plait = (*this)["Plait"];
    PuzzlePartDropHandler& slot = Get<PuzzlePartDropHandler>("Slot");
};

TEST(BarberPuzzle, ASlotTakesAnyPartAlsoWhenItIsFilled) {
    Puzzle game;
    game.Carry(game.fringe, "Slot");
    EXPECT_TRUE(game.IsFilled());
    EXPECT_FALSE(game.fringe.IsActive());
    EXPECT_TRUE(game.plait.IsActive());

    game.Carry(game.plait, "Slot");
    EXPECT_TRUE(game.IsFilled());
    EXPECT_FALSE(game.plait.IsActive());
}

TEST(BarberPuzzle, APartLetGoElsewhereReturnsToTheList) {
    Puzzle game;
    const Vec3 home = game.fringe.transform->Position();
    game.Carry(game.fringe, "Mirror");
    EXPECT_FALSE(game.slot.occuped);
    EXPECT_TRUE(game.fringe.IsActive());
    EXPECT_NEAR(Distance(game.fringe.transform->Position(), home), 0, 0.01);
}

TEST(BarberPuzzle, AQuickDragCountsThoughThePartNeverLeftTheList) {
    Puzzle game;
    game.Carry(game.fringe, "Slot", 0);
    EXPECT_TRUE(game.IsFilled());
    EXPECT_FALSE(game.fringe.IsActive());
}

} // namespace
} // namespace Barber
