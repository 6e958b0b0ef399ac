#include "bake/Pictures.h"
#include "ContentFolder.h"
#include "bake/Work.h"
#include "engine/draw/PicturePack.h"

#include <gmock/gmock.h>

using Engine::PictureInfo;
using Engine::PicturePack;
using Engine::Vec2;
using testing::ElementsAre;

/// For the sanitizer: the library that finds fonts keeps its patterns by offsets instead of pointers, so all
/// of them look lost.
extern "C" const char* __lsan_default_suppressions() { return "leak:libfontconfig"; }

namespace Bake {
namespace {

class PicturesTest : public ContentFolder {
protected:
    int BakeArt() const { return BakePictures(Drawings(content, Kit(content)), out); }

    PicturePack Pack() const {
        PicturePack pack;
        pack.Open(out.string());
        return pack;
    }

    int Width(std::string_view name) const {
        const PicturePack pack = Pack();
        return pack.Find(name) ? pack.Find(name)->width : 0;
    }

    static std::vector<int> Pixel(const PicturePack& pack, std::string_view name, int x, int y) {
        const PictureInfo& info = *pack.Find(name);
        std::vector<uint8_t> pixels(size_t(info.width * info.height) * 4);
        pack.Decode(info, pixels.data());
        const auto pixel = pixels.begin() + (y * info.width + x) * 4;
        return {pixel, pixel + 4};
    }
};

TEST_F(PicturesTest, DescribesADrawing) {
    Write("art/ui/plate.svg",
          R"svg(<svg viewBox="-50 -20 100 40" data-pivot="-50 20" data-scale="2" data-rims="8,6, 4 2">
        <g transform="translate(-10 0)"><use href="#box" class="leaf3"/></g></svg>)svg");
    EXPECT_EQ(BakeArt(), 1);

    const PicturePack pack = Pack();
    const PictureInfo* plate = pack.Find("ui/plate");
    ASSERT_TRUE(plate);
    EXPECT_EQ(plate->size, (Vec2{200, 80}));
    EXPECT_EQ(plate->pivot, (Vec2{0, 0}));
    EXPECT_EQ(plate->pixelsPerUnit, 200);
    EXPECT_EQ(plate->visibleAt, (Vec2{80, 20}));
    EXPECT_EQ(plate->width, 40);
    EXPECT_EQ(plate->height, 20);
    EXPECT_EQ(plate->rims, (PictureInfo::Rims{.left = 16, .bottom = 4, .right = 8, .top = 12}));
    ASSERT_EQ(plate->outline.size(), 1u);
    EXPECT_THAT(plate->outline[0], testing::UnorderedElementsAre(Vec2{0.4f, 0.1f}, Vec2{0.6f, 0.1f},
                                                                 Vec2{0.6f, 0.2f}, Vec2{0.4f, 0.2f}));
    EXPECT_THAT(Pixel(pack, "ui/plate", 20, 10), ElementsAre(0, 128, 0, 255));
}

TEST_F(PicturesTest, KeepsShadowsThatReachBeyondTheSize) {
    Write("art/a.svg",
          R"svg(<svg viewBox="0 0 20 20"><circle cx="10" cy="30" r="10" filter="url(#blur-4)"/></svg>)svg");
    BakeArt();
    const PicturePack pack = Pack();
    const PictureInfo* info = pack.Find("a");
    ASSERT_TRUE(info);
    EXPECT_LT(info->visibleAt.y, -25);
    EXPECT_GT(info->width, 30);
}

TEST_F(PicturesTest, DrawsOnlyWhatChanged) {
    Write("art/ui/a.svg", R"(<svg viewBox="0 0 9 9"><rect width="9" height="9" class="leaf2"/></svg>)");
    Write("art/ui/b.svg", R"(<svg viewBox="0 0 9 9"><use href="#box"/></svg>)");
    Write("art/sport/c.svg", R"(<svg viewBox="0 0 9 9"><rect width="9" height="9"/></svg>)");
    EXPECT_EQ(BakeArt(), 3);
    EXPECT_EQ(BakeArt(), 0);

    Write("art/kit.svg",
          R"(<svg xmlns="http://www.w3.org/2000/svg"><rect id="box" width="3" height="3"/></svg>)");
    EXPECT_EQ(BakeArt(), 1);
    EXPECT_EQ(Width("ui/b"), 3);
    EXPECT_THAT(Pixel(Pack(), "ui/a", 4, 4), ElementsAre(0, 255, 0, 255));

    std::filesystem::remove(content / "art/ui/a.svg");
    std::filesystem::remove(content / "art/sport/c.svg");
    EXPECT_EQ(BakeArt(), 0);
    EXPECT_EQ(Pack().All().size(), 1u);
}

TEST_F(PicturesTest, AnotherFontDrawsOnlyTextsAnew) {
    Write("art/word.svg", R"(<svg viewBox="0 0 9 9"><text y="9" font-size="9">д</text></svg>)");
    Write("art/ball.svg", R"(<svg viewBox="0 0 9 9"><circle r="9"/></svg>)");
    const auto bake = [&](const char* letters) {
        return BakePictures(Drawings(content, Kit(content, letters)), out);
    };
    EXPECT_EQ(bake("text{font-weight:400}"), 2);
    EXPECT_EQ(bake("text{font-weight:400}"), 0);
    EXPECT_EQ(bake("text{font-weight:800}"), 1);
}

TEST_F(PicturesTest, AnotherCloneTakesThemFromTheCacheUnderItsOwnNames) {
    const Cache cache(work.path / "cache");
    Write("art/ui/a.svg", R"(<svg viewBox="0 0 9 9"><rect width="9" height="9" class="leaf2"/></svg>)");
    std::vector<PictureItem> items = Drawings(content, Kit(content));
    BakePictures(items, work.path / "first", cache);

    items[0].name = "ui/b";
    items[0].draw = nullptr;
    ASSERT_EQ(BakePictures(items, out, cache), 1);
    EXPECT_EQ(Pack().Find("ui/b")->outline.size(), 1u);
    EXPECT_THAT(Pixel(Pack(), "ui/b", 4, 4), ElementsAre(0, 255, 0, 255));
}

TEST_F(PicturesTest, AFaultyDrawingCostsItselfOnly) {
    Write("art/good.svg", R"(<svg viewBox="0 0 9 9" class="icon"><style>.cls-1, .cls-2 { fill: red }</style>
        <rect width="9" height="9" class="cls-1"/></svg>)");
    const std::pair<const char*, const char*> faulty[] = {
        {"text", "hello"},
        {"cut", "<svg viewBox=\"0 0 9 9\"><rect "},
        {"empty", "<svg viewBox=\"0 0 9 9\"></svg>"},
        {"boxless", "<svg><rect width=\"9\" height=\"9\"/></svg>"},
        {"misspelt", "<svg viewBox=\"0 0 9 9\"><use href=\"#box\"/><use href=\"#bux\"/></svg>"},
        {"colourless", "<svg viewBox=\"0 0 9 9\"><rect class=\"gould2\" width=\"9\" height=\"9\"/></svg>"},
        {"hashless", "<svg viewBox=\"0 0 9 9\"><rect fill=\"FF8000\" width=\"9\" height=\"9\"/></svg>"},
        {"huge", "<svg viewBox=\"0 0 2000 9\"><rect width=\"2000\" height=\"9\"/></svg>"},
        {"endless", "<svg viewBox=\"0 0 9 9\"><rect width=\"1e9\" height=\"1e9\"/></svg>"},
    };
    for (const auto& [name, text] : faulty) Write(Engine::Text("art/", name, ".svg"), text);
    const int before = Warnings();
    EXPECT_EQ(BakeArt(), 1);
    EXPECT_EQ(Warnings() - before, int(std::size(faulty)));
    EXPECT_TRUE(Pack().Find("good"));
}

TEST_F(PicturesTest, AFaultyPropCostsItselfOnly) {
    for (const char* set : {"fluent-emoji", "fluent-emoji-flat"})
        Write(Engine::Text("icons/", set, "/package.json"), "{}");
    Write("art/ui/props.json", R"({ "sizeless": { "icon": "bell", "size": "big" }, "iconless": { "size": 90 },
        "misspelt": { "icon": "bell", "siz": 90 }, "good": { "icon": "bell", "size": 90 } })");
    const int before = Warnings();
    EXPECT_EQ(Props(content, content / "icons").size(), 1u);
    EXPECT_EQ(Warnings() - before, 3);
}

TEST(Drawing, CoarseFiltersLookLikeFineOnesAlsoWhereShapesShareARim) {
    const char* svg = R"svg(<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 60 60">
        <filter id="shade"><feFlood flood-opacity=".1"/><feComposite in2="SourceGraphic" operator="atop"/></filter>
        <filter id="blur-3" x="-1" y="-1" width="3" height="3"><feGaussianBlur stdDeviation="3"/></filter>
        <rect width="60" height="60" fill="blue"/><circle cx="30" cy="46" r="6" filter="url(#blur-3)"/>
        <g filter="url(#shade)"><path d="M5,5.667H55V20H5Z" fill="white"/><path d="M5,5.667H55V20H5Z" fill="red"/></g></svg>)svg";
    const Picture fine = Drawing(svg).Draw(), coarse = Drawing(svg, "", Drawing::Filters::Coarse).Draw();
    ASSERT_EQ(coarse.rgba.size(), fine.rgba.size());
    int farthest = 0;
    for (size_t i = 0; i < fine.rgba.size(); ++i)
        farthest = std::max(farthest, std::abs(fine.rgba[i] - coarse.rgba[i]));
    EXPECT_LT(farthest, 25); // the white that shines through is 50
}

TEST(Drawing, KeepsAGroupsPlaceAndTakesItsColours) {
    const Drawing drawing(R"svg(<svg xmlns="http://www.w3.org/2000/svg" viewBox="-100 -100 200 200">
        <g transform="translate(0 -60)"><rect id="head" class="skin" x="-30" width="60" height="20"/></g>
        <rect id="foot" width="5" height="5"/></svg>)svg",
                          ".skin { fill: #FF8000 }");
    const Picture head = drawing.Draw("head", 0.5f);
    EXPECT_EQ(head.width, 30);
    EXPECT_EQ(head.height, 10);
    EXPECT_EQ(head.left, -30);
    EXPECT_EQ(head.top, -60);
    EXPECT_THAT(std::vector<int>(head.rgba.begin(), head.rgba.begin() + 4), ElementsAre(255, 128, 0, 255));
    EXPECT_THROW(drawing.Draw("tail"), std::runtime_error);
}

} // namespace
} // namespace Bake
