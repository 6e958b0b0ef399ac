/*
 * Plays the games of the drawing club and lists them with their entrances. Pictures, posters and
 * scores are noted in the account by the function that makes them, while TakeReward books the
 * diamonds. The painting by numbers returns to its gallery between pictures, and the bottles are
 * reached through the tiles' scene, so these two find their own way out.
 */
#include "Child.h"

#include "EndPanel.h"
#include "minigames/drawing_art/colour_mix/Painter.h"
#include "minigames/drawing_art/colours_in_order/BottlesPlayer.h"
#include "minigames/drawing_art/colours_in_order/GridPlayer.h"
#include "minigames/drawing_art/find_the_doll/Player.h"
#include "minigames/drawing_art/numbers_painting/Painter.h"
#include "minigames/drawing_art/poster/Child.h"
#include "minigames/drawing_art/water_colour_sort/Player.h"

namespace LongWay {

using Engine::Hand;

static void FindDolls(Child& child) {
    using namespace ArtClub::FindTheDoll;
    child.Await("the search", IsSearching);
    child.Run(5); // the lesson shows the first
    FindUntil(child, 0);
    // Without this wait the second search could begin while there is still nobody to seek.
    child.Await("more faces", [] { return !Sought().empty(); });
    child.Run(2);
    FindUntil(child, 0);
    child.TakeReward();
}

static void SortPaints(Child& child) {
    using namespace Game::DrawClub::WaterColorSort;
    constexpr int lessonSteps = 2, furtherLevels = 4;
    for (int step = 0; step < lessonSteps; ++step) child.TapWhereShown();
    // A solved board is not enough: the first vessel must also be down again before the next level
    // is played.
    child.Await("the first pour", [] { return IsSolved(Seen()) && !IsLifted(0); });
    for (int level = 0; level < furtherLevels; ++level) {
        child.Run(2);
        PlayTo(IsSolved, child);
    }
    child.TakeReward();
}

static void MakePoster(Child& child) {
    Game::Poster::Child maker(child);
    child.Run(2);
    maker.Choose();
    maker.Take(0);
    maker.Open("Stickers");
    for (size_t place = 0; place < 3; ++place) {
        child.Run(1);
        // The three places lie at -2, 0 and 2, so the stickers are spread out side by side.
        maker.Put(place, {2 * float(place) - 2, 0});
    }
    child.Run(2);
    child.Touch("/Finish/Done");
    ++child.account[Row::posters];
    child.TakeReward();
}

static void PaintFreely(Child& child) {
    // Takes shares of the view, so the strokes fit any screen size.
    const auto onPaper = [](float x, float y) {
        return Vec2(Engine::Camera::Main()->ViewportToScreen({x, y, 0}));
    };
    float height = 0.4f;
    for (const char* tool : {"/UI/Tools/Spray", "/UI/Tools/Hearts", "/UI/Tools/Brush"}) {
        child.Touch(tool);
        child.Drag(onPaper(0.4f, height), onPaper(0.6f, height + 0.08f));
        child.Run(2);
        // The strokes cover the heights 0.4 to 0.48, 0.5 to 0.58 and 0.6 to 0.68, so no two of
        // them cross.
        height += 0.1f;
    }
    child.Touch("/UI/Above/Done");
    child.TakeReward();
}

static void MixColours(Child& child) {
    ColorMix::Painter painter(child);
    painter.Take();
    for (const int shown : {5, 4}) painter.Dip(shown);
    painter.Stroke(0.3);
    painter.PutBack();
    painter.MixTheTarget();
    painter.Finish();
    // `stoi` stops at the first character that is no digit, so "87%" gives 87. The label has to be
    // read before TakeReward leaves the scene.
    child.account[Row::Score("Player")] = std::stoi(child.Get<Engine::Label>("Percent").text);
    child.TakeReward();
}

/// The lesson's picture, which is not kept, and the first real one.
static void PaintByNumbers(Child& child) {
    using namespace Game::DrawClub::NumbersPainting;
    Painter painter(child);
    for (const bool isLesson : {true, false}) {
        child.Run(2);
        // A failure leaves just this function. PlayAndReturn then waits for the club and throws if
        // it doesn't come.
        ASSERT_TRUE(painter.Open());
        child.Run(2);
        painter.Choose(0);
        if (isLesson) {
            painter.PaintOne();
            painter.Use("Lamp");
            child.Run(1);
        }
        // Paints in portions, with a second of play between them: 10 parts leave 10, 6 and then 2,
        // and the call after the loop does the rest.
        for (int left = int(painter.Picture().PuzzleParts.size()); left > 0; left -= 4) {
            painter.PaintAllBut(left);
            child.Run(1);
        }
        painter.PaintAllBut();
        // Back to the gallery and not to the club, because the next picture is chosen there.
        child.TakeReward(gallery);
    }
    ++child.account[Row::Picture(0)];
    child.Run(2);
    child.Touch("/Frame/Exit/Safe/Back");
}

static void OrderTiles(Child& child) {
    Hand hand(child);
    // The tiles must have been mixed before there is an order to restore.
    child.Run(ColorsInOrder::untilMixed);
    ColorsInOrder::Solve(child, hand);
    child.TakeReward();
}

/// They lie behind the tiles, and pay nothing.
static void OrderBottles(Child& child) {
    child.Run(2);
    child.Touch("OtherGame");
    child.Await("ColorsInOrder");
    Hand hand(child);
    for (int floor = 1; floor <= 3; ++floor) ColorsInOrder::Sort(child, hand, floor, true);
    // TakeReward would open a treasure and book diamonds, so she waits for the panel herself and
    // goes on by "Continue".
    child.Await("the end panel", Engine::HasEndPanel);
    child.Run(Engine::untilTreasure);
    child.Touch("Continue");
}

// The puzzles stand here twice, as one entrance leads to two games: eight visits, seven zones.
std::vector<Visit> DrawVisits() {
    return {{"Street", "FindTheDoll", FindDolls},
            {"Cafe", "WaterColorSort", SortPaints},
            {"Paper", "Scrapbooking", MakePoster},
            {"Atelier", "FreePainting", PaintFreely},
            {"Mixer", "MixColors", MixColours},
            {"Workshop", "NumbersPainting_SelectPicture", PaintByNumbers},
            {"Puzzles", "ColorsInOrder2", OrderTiles},
            {"Puzzles", "ColorsInOrder2", OrderBottles}};
}

} // namespace LongWay
