#include "bake/Skeletons.h"
#include "ContentFolder.h"
#include "engine/skeleton/RigText.h"

#include <gmock/gmock.h>

using Engine::Rig;
using Engine::Vec2;
using testing::ElementsAre;

namespace Bake {
namespace {

class SkeletonsTest : public ContentFolder {
protected:
    SkeletonsTest() { Plant(); }

    void Plant() const {
        Write("skeletons/yard/flower/skeleton.json", R"({
            "bones": [{ "bone": "root" }, { "bone": "bloom", "parent": "root", "at": [50, -100, 10] }],
            "slots": ["bloom", "spark"], "follows": { "spark": "bloom" }, "mix": 0.5 })");
        Write("skeletons/yard/flower/default.svg", R"(<svg viewBox="0 0 9 9" data-scale="2">
            <g id="bloom"><use href="#box" x="5" class="leaf2"/></g><g id="spark.big"><circle r="4"/></g></svg>)");
        Write("skeletons/yard/flower/moves.json", R"({ "sway": { "keys": { "0": { "bloom": 0 },
            "1": { "bloom": 30, "bloom.x": 200, "bloom.y": 100, "show": { "spark": "big" }, "event": "Glitter" } } } })");
    }

    std::vector<PictureItem> BakeAll() const { return Skeletons(content, Kit(content), out); }

    std::shared_ptr<const Rig> Flower() const {
        return Engine::ReadRig(ReadFile(flower), [](int, const std::string& problem) { FAIL() << problem; });
    }

    const std::filesystem::path flower = out / "skeletons/yard/flower.txt";
};

TEST_F(SkeletonsTest, AFigureStandsAndMovesAsItIsDrawn) {
    const std::vector<PictureItem> pictures = BakeAll();
    const auto rig = Flower();
    EXPECT_EQ(rig->mix, 0.5f);
    EXPECT_EQ(rig->bones[1].rest[0].at, (Vec2{0.5f, 1}));
    EXPECT_EQ(rig->bones[1].rest[0].turn, -10);
    EXPECT_EQ(rig->slots[1].bone, 1);

    const Engine::RigAnimation* sway = rig->FindAnimation("sway");
    ASSERT_TRUE(sway);
    ASSERT_EQ(sway->curves[0].size(), 2u);
    EXPECT_EQ(sway->curves[0][0].At(1).x, -30);
    EXPECT_EQ(sway->curves[0][1].At(1), (Vec2{2, -1}));
    EXPECT_EQ(sway->events.at(0).name, "Glitter");
    EXPECT_TRUE(rig->DefaultSkin()->Find(1, sway->shows.at(0).placeholder));

    const DrawnPicture bloom = pictures.at(0).draw();
    EXPECT_EQ(bloom.picture.width, 40 + 2); // it has a clear rim
    EXPECT_EQ(bloom.bounds.left - bloom.pivotX, 4.5);
}

TEST_F(SkeletonsTest, OtherDrawingsAreSkins) {
    Write("skeletons/yard/flower/red.svg",
          R"(<svg viewBox="0 0 9 9"><g id="bloom"><circle r="4"/></g></svg>)");
    const std::vector<PictureItem> pictures = BakeAll();
    const auto rig = Flower();
    ASSERT_TRUE(rig->FindSkin("red"));
    const int picture = rig->FindSkin("red")->Entries().at(0).pictures[0];
    EXPECT_EQ(rig->pictures.at(picture), "skeletons/yard/flower/red/bloom");
    EXPECT_EQ(pictures.back().name, rig->pictures.at(picture));
}

TEST_F(SkeletonsTest, MistakesAreTold) {
    const std::pair<const char*, const char*> mistakes[] = {
        {"skeleton.json", R"({ "bones": [)"},
        {"skeleton.json", R"({ "bones": [{ "bone": "bloom" }], "slots": ["bloom", "spark"] })"},
        {"default.svg", R"(<svg viewBox="0 0 9 9"><g id="leaf"/></svg>)"},
        {"moves.json", R"({ "a": { "keys": { "1": { "blom": 3 } } } })"},
        {"moves.json", R"({ "a": { "keys": { "1": { "over": ["l"] } } } })"},
    };
    for (const auto& [file, text] : mistakes) {
        Plant();
        Write(Engine::Text("skeletons/yard/flower/", file), text);
        const int before = Warnings();
        BakeAll();
        EXPECT_GT(Warnings(), before) << text;
    }
}

TEST_F(SkeletonsTest, AFigureThatIsGoneIsRemovedAndTheDollsStay) {
    BakeAll();
    WriteIfChanged(out / "skeletons/doll.txt", "rig 1");
    std::filesystem::remove_all(content / "skeletons/yard");
    BakeAll();
    EXPECT_THAT(FilesIn(out / "skeletons", ".txt"), ElementsAre(out / "skeletons/doll.txt"));
}

} // namespace
} // namespace Bake
