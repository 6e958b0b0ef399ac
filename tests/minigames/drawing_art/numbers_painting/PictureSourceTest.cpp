#include "Painter.h"
#include "engine/physics/Physics.h"
#include "minigames/drawing_art/numbers_painting/source/PicturesData.h"
#include "minigames/drawing_art/numbers_painting/source/PuzzleHandler.h"

#include <gmock/gmock.h>
#include <set>

using Engine::Play;
using testing::ElementsAre;

namespace Game::DrawClub::NumbersPainting {
namespace {

/// A description with one layer for each list of colours. Its sprites are called "0", "1" … throughout.
void Describe(DeParser& parser, const std::vector<std::vector<std::string>>& layers) {
    DeParserJson root{.contour = {"Contour", 12, 24}};
    int sprite = 0;
    for (const auto& colors : layers) {
        root.layers.push_back({Text("Layer", root.layers.size()), 30, 612, 312});
        for (const std::string& color : colors)
            root.layers.back().sub_layers.push_back({Text(sprite++), color, 112, 212});
    }
    Engine::TextAsset file;
    file.text = Engine::ToJson(root);
    parser.DeParsing(file);
}

/// The regions whose colliders hold that point.
std::vector<Ref<PuzzlePart>> RegionsAt(Vec2 point) {
    std::vector<Ref<PuzzlePart>> regions;
    for (const auto& hit : Engine::Physics::At(point))
        regions.push_back(hit->Get<SublayerPart>()->puzzlePart);
    return regions;
}

constexpr Color red{1, 0, 0}, nearlyRed{250 / 255.f, 0, 0}, blue{0, 0, 1};

TEST(DeParser, ReadsColoursByDigitsAndByName) {
    DeParser parser;
    Describe(parser, {{"#FF0000", "Blue", "#f00", "#0000FF00", "FF0000", "#GG0000"}, {}});
    EXPECT_THAT(parser.layerColors[0].colors, ElementsAre(red, blue, blue.WithAlpha(0), Color{0, 0, 0, 0}));
    EXPECT_TRUE(parser.layerColors[1].colors.empty());
}

TEST(DeParser, MergesARareColourIntoACommonNearOneOnlyWhenAsked) {
    for (const bool merges : {false, true}) {
        DeParser parser;
        parser.isNeedColorConcatenation = merges;
        Describe(parser, {{"#FA0000"}, {"red"}, {"red"}, {"blue"}, {"#FA0000", "blue"}});
        EXPECT_THAT(parser.layerColors[0].colors, ElementsAre(merges ? red : nearlyRed));
        EXPECT_EQ(parser.layerColors[0].subLayerColors[0].color, merges ? red : nearlyRed);
        EXPECT_THAT(parser.layerColors[3].colors, ElementsAre(blue));
        EXPECT_THAT(parser.layerColors[4].colors, ElementsAre(nearlyRed, blue));
    }
}

TEST(PuzzleHandler, NumbersRegionsByTheirColoursAndPutsEverythingInItsPlace) {
    Play game(R"({ "Picture": { "template": "NumbersPainting/Picture", "at": [0, 1], "children": { "Parts": {
        "children": { "Contour": { "picture": "NoColor_-1" }, "0": { "picture": "NoColor_-1" },
                      "1": { "picture": "NoColor_-1" }, "3": { "picture": "NoColor_-1" } } } } } })");
    Object& picture = game["Picture"];
    const Ref<PuzzleHandler> handler = picture.Get<PuzzleHandler>();
    Describe(*handler->puzzleDatabase, {{"red", "blue"}, {"blue", "red"}, {"red", "blue"}});
    handler->InitPuzzleEditor();
    EXPECT_FALSE(handler);

    const auto& regions = picture.Get<Puzzle>()->PuzzleParts;
    ASSERT_EQ(regions.size(), 3u);
    EXPECT_THAT((std::array{regions[0]->ID(), regions[1]->ID(), regions[2]->ID()}), ElementsAre(0, 1, 0));
    EXPECT_EQ(regions[1]->sublayerParts.size(), 1u) << "a sub-layer without a sprite is passed over";
    const auto& layers = regions[0]->sublayerParts;
    EXPECT_GT(layers[0]->spriteRenderer->Order(), layers[1]->spriteRenderer->Order());
    EXPECT_LT(Distance(layers[1]->transform->Position(), Vec3(-4, 4, 0)), 0.001f);
    EXPECT_LT(Distance(regions[0]->text->transform->Position(), Vec3(1, 3, 0)), 0.001f);
    EXPECT_LT(Distance(picture.FindBelow("Contour")->transform->Position(), Vec3(-5, 5.88f, 0)), 0.001f);
}

TEST(PicturesData, TheFirstRecordOfAnIdCounts) {
    PicturesData data;
    ASSERT_TRUE(
        Engine::FromJson(R"({ "data": [{ "ID": 2, "Guid": "a" }, { "ID": 2, "Guid": "b" }] })", data));
    EXPECT_EQ(data.GetGuid(2), "a");
    EXPECT_EQ(data.GetGuid(0), "");
}

class EachPainting : public testing::TestWithParam<int> {};

TEST_P(EachPainting, HasEveryNumberWellInsideItsOwnRegion) {
    constexpr float smallestNumber = 0.17f; // units
    constexpr float digitsReach = 0.66f;    // of their size: to the corners of two digits
    Play game;
    const Ref<Puzzle> puzzle = BuildPuzzle(GetParam(), {0, 1, 0});
    ASSERT_TRUE(puzzle);
    game.Run(0.1);
    EXPECT_FALSE(Resources::Load<Engine::Sprite>(Text("NoColor_", GetParam()))->IsStandIn());
    EXPECT_THAT(puzzle->PuzzleParts.size(), testing::AllOf(testing::Ge(20u), testing::Le(80u)));

    std::set<std::string> names;
    for (const auto& region : puzzle->PuzzleParts) {
        SCOPED_TRACE(region->object->name);
        EXPECT_TRUE(names.insert(region->object->name).second);
        EXPECT_LT(region->ID(), puzzle->GetNumbersCount());
        EXPECT_EQ(region->text->text, Text(region->ID() + 1));
        const float size = region->text->style.size;
        EXPECT_GE(size, smallestNumber);
        for (const Vec2 way :
             {Vec2(0, 0), {1, 0}, {-1, 0}, {0, 1}, {0, -1}, {1, 1}, {1, -1}, {-1, 1}, {-1, -1}}) {
            const Vec2 point =
                Vec2(region->text->transform->Position()) + way.Normalized() * size * digitsReach;
            EXPECT_TRUE(RegionsAt(point) == std::vector{region});
        }
    }
}

INSTANTIATE_TEST_SUITE_P(, EachPainting, testing::Range(tutorialPuzzleID, PictureCount()));

TEST(LessonPainting, BeginsWithNumbersThatOneTapFinishes) {
    Play game;
    const Ref<Puzzle> puzzle = BuildPuzzle(tutorialPuzzleID);
    EXPECT_EQ(puzzle->GetNumbersCount(), 5);
    for (const int number : {0, 1}) EXPECT_EQ(puzzle->GetPuzzlePartsNumber(number), 1);
}

} // namespace
} // namespace Game::DrawClub::NumbersPainting
