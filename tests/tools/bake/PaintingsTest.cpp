#include "bake/Paintings.h"
#include "ContentFolder.h"

#include <gmock/gmock.h>

using testing::ElementsAre;

namespace Bake {
namespace {

class PaintingsTest : public ContentFolder {
protected:
    PaintingsTest() { Write("paintings/kit.svg", R"(<svg><circle id="dot" r="6"/></svg>)"); }

    std::vector<PictureItem> BakeAll(const std::string& shapes, const char* id = "-1") const {
        Write("paintings/flag.svg",
              Engine::Text("<svg viewBox=\"0 0 1024 1024\" data-id=\"", id, "\">", shapes, "</svg>"));
        return Paintings(content, Kit(content), out);
    }

    const std::filesystem::path description = out / "texts/paintings/Puzzle_-1.json";
};

TEST_F(PaintingsTest, WhatLinesEncloseIsARegionAndWhatIsTooSmallGoesWithItsNeighbour) {
    const std::vector<PictureItem> pictures = BakeAll(R"svg(<rect width="1024" height="1024" class="leaf1"/>
        <rect x="400" width="224" height="1024" class="leaf3"/>
        <use href="#dot" class="leaf2" transform="translate(512 100)"/>)svg");
    const Engine::Value layers = *ReadJson(description).Find("layers");
    std::vector<std::pair<std::string, int>> regions; // colour, and the third in which the number stands
    for (const Engine::Value& layer : layers.items)
        regions.emplace_back(layer.Find("sub_layers")->items[0].Find("color")->text,
                             int(layer.Find("text_left")->number) / 342);
    using testing::Pair;
    ASSERT_THAT(regions, ElementsAre(Pair("#C0FFC0", 0), Pair("#C0FFC0", 2), Pair("#008000", 1)));

    const Picture stripe =
        std::ranges::find(pictures, "paintings/Puzzle_-1/Fill_2", &PictureItem::name)->draw().picture;
    const Engine::Value& sprite = layers.items[2].Find("sub_layers")->items[0];
    const auto pixel = [&](int x, int y) {
        return &stripe.rgba[((y - sprite.Find("sub_layer_top")->integer) * stripe.width + x -
                             sprite.Find("sub_layer_left")->integer) *
                            4];
    };
    EXPECT_EQ(pixel(512, 100)[3], 255) << "the dot belongs to the stripe";
    EXPECT_GT(pixel(512, 100)[1], pixel(512, 500)[1] + 30) << "and keeps its own green";
    EXPECT_LT(pixel(521, 100)[3], 128) << "its line is left to the contour";
}

TEST_F(PaintingsTest, AFaultyDrawingIsNamedAndLeftOut) {
    const char* whole = R"(<rect width="1024" height="1024" class="leaf1"/>)";
    const std::pair<std::string, const char*> faulty[] = {
        {R"(<use href="#missing"/>)", "-1"},
        {R"(<use href="#dot" class="leef1"/>)", "-1"},
        {R"(<g id="ring"><use href="#ring"/></g>)", "-1"},
        {"", "-1"},
        {Engine::Text(whole, R"(<g class="both"><use href="#dot"/></g>)"), "-1"},
        {whole, "4"},
    };
    for (const auto& [shapes, id] : faulty) {
        const int before = Warnings();
        EXPECT_TRUE(BakeAll(shapes, id).empty()) << shapes;
        EXPECT_EQ(Warnings(), before + 1) << shapes;
        EXPECT_FALSE(std::filesystem::exists(description));
    }
    EXPECT_FALSE(BakeAll(whole).empty());
}

TEST_F(PaintingsTest, AFaultInWhatTheyShareIsNamedOnceAndThere) {
    Write("paintings/kit.svg", "<svg>\n<circle r=\"6\" class=\"leef1\"/></svg>");
    Write("paintings/other.svg", R"(<svg viewBox="0 0 1024 1024" data-id="0"></svg>)");
    testing::internal::CaptureStderr();
    EXPECT_TRUE(BakeAll("").empty());
    EXPECT_EQ(testing::internal::GetCapturedStderr(),
              Engine::Text((content / "paintings/kit.svg").string(), ":2: there is no class \"leef1\"\n"));
}

} // namespace
} // namespace Bake
