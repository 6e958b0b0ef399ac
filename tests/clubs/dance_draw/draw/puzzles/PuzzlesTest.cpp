#include "clubs/dance_draw/draw/puzzles/BottleShelf.h"
#include "clubs/dance_draw/draw/puzzles/FieldController.h"

#include "RealClub.h"

#include <deque>

namespace Location::DrawClub {

struct PuzzleRoom : RealClub {
    PuzzleRoom() : RealClub(LocationType::DRAW_CLUB) {
        LookAt(At("Dresser").transform->Position());
        Run(0.5);
    }
    static Object& At(const std::string& path) { return *World::FindObject("/Zones/Puzzles/" + path); }
    static Object& Slot(int number) { return At(Engine::Text("Dresser/Shelf/Slots/", number)); }
    static Object& Flask(const std::string& name) { return At("Dresser/Shelf/Things/" + name); }

    void Put(Object& flask, int slot) {
        CarryTo(flask, Slot(slot).transform->Position() + Vec3{0.2f, 0.6f});
        Run(0.5);
    }
    static bool StandsIn(const Object& flask, int slot) {
        return Distance(Vec2(flask.transform->Position()), Vec2(Slot(slot).transform->Position())) < 0.01f;
    }
};

TEST(BottleShelf, PaysOnceForTheRainbowFromEitherSide) {
    const std::vector<std::string> rainbow = {"Red", "Orange", "Yellow", "Green", "Cyan", "Blue", "Violet"};
    for (const bool backwardsFirst : {false, true}) {
        PuzzleRoom club;
        const int before = club.Diamonds();
        club.Put(club.Flask("Red"), 1);
        EXPECT_EQ(club.Diamonds(), before);
        for (const bool backwards : {backwardsFirst, !backwardsFirst}) {
            const auto slotOf = [&](int rank) { return backwards ? 7 - rank : rank + 1; };
            for (int rank = 0; rank < 7; ++rank) club.Put(club.Flask(rainbow[rank]), slotOf(rank));
            for (int rank = 0; rank < 7; ++rank)
                EXPECT_TRUE(club.StandsIn(club.Flask(rainbow[rank]), slotOf(rank)));
            EXPECT_EQ(club.Diamonds(), before + 5);
        }
    }
}

TEST(BottleShelf, AFlaskInADollsHandKeepsASlot) {
    PuzzleRoom club;
    auto &green = club.Flask("Green"), &red = club.Flask("Red");
    auto& doll = club.Bring(club.At("Entrance").transform->Position().x - 1);
    ASSERT_TRUE(club.Carry(green, doll));
    club.Put(red, 1);
    EXPECT_TRUE(club.StandsIn(red, 1));
    EXPECT_TRUE(green.IsBelow(*doll.object));
    club.CarryTo(green, club.Slot(4).transform->Position() + Vec3{0, 3.5f});
    club.Run(1);
    EXPECT_TRUE(club.StandsIn(green, 2));
}

// ---- the numbers ----

using Pyatnashki::FieldController;

/// Row by row from the top.
static std::string Numbers(const FieldController& field) {
    std::string numbers;
    for (int cell = 0; cell < 9; ++cell)
        numbers += std::to_string(field.TileAt(cell % 3, 2 - cell / 3).Index());
    return numbers;
}

/// For every state that can be solved, the cell to tap next.
static std::map<std::string, int> Solutions() {
    std::map<std::string, int> next = {{"123456789", -1}};
    for (std::deque<std::string> open = {"123456789"}; !open.empty(); open.pop_front()) {
        const int gap = int(open.front().find('9'));
        for (int cell = 0; cell < 9; ++cell) {
            if (std::abs(cell % 3 - gap % 3) + std::abs(cell / 3 - gap / 3) != 1) continue;
            std::string state = open.front();
            std::swap(state[cell], state[gap]);
            if (next.emplace(state, gap).second) open.push_back(state);
        }
    }
    return next;
}

TEST(NumberPuzzle, CanBeSolvedPaysEachTimeAndShufflesAgain) {
    PuzzleRoom club;
    const auto& field = *club.At("Numbers").Get<FieldController>();
    const auto solutions = Solutions();
    const auto tap = [&](int cell) {
        club.Tap(*field.TileAt(cell % 3, 2 - cell / 3).object);
        club.Run(0.3);
    };
    for (int game = 0; game < 2; ++game) {
        const int before = club.Diamonds();
        const std::string start = Numbers(field);
        ASSERT_NE(start, "123456789");
        tap((int(start.find('9')) + 4) % 9); // never beside the gap
        EXPECT_EQ(Numbers(field), start);

        for (int taps = 0; taps < 32 && club.Diamonds() == before; ++taps) tap(solutions.at(Numbers(field)));
        EXPECT_EQ(club.Diamonds(), before + 5);
        EXPECT_TRUE(club.At("Numbers/Confetti").Get<Engine::Particles>()->IsPlaying());
        for (int cell = 0; cell < 9; ++cell)
            EXPECT_EQ(field.TileAt(cell % 3, cell / 3).LocalPos(), (Vec2{float(cell % 3), float(cell / 3)}));
    }
}

} // namespace Location::DrawClub
