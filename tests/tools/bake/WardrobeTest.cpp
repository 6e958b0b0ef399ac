#include "ContentFolder.h"

#include "bake/Dolls.h"

#include <gmock/gmock.h>

using testing::UnorderedElementsAre;

namespace Bake {

class WardrobeTest : public ContentFolder {
protected:
    WardrobeTest() {
        Write("dolls/palettes.json", R"({ "hair": { "ink": ["#111111"], "blonde": ["#EEEE00"] },
            "cloth": { "leaf": ["#00FF00"], "sea": ["#0000FF"] } })");
        Write("dolls/skeleton.json", R"({ "bones": [ { "bone": "head", "front": [0, 0], "3_4": [0, 0] } ],
            "slots": { "front": ["head"], "3_4": ["head"] } })");
        for (const char* view : {"front", "3_4"})
            Write(Engine::Text("dolls/drawings/hat.", view, ".svg"),
                  R"(<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 9 9"><g id="head">
                  <path class="hair1" d="M0,0h9v9z"/><path class="a1" d="M0,0h9v9z"/><path class="b1" d="M0,0h9v9z"/>
                  </g></svg>)");
    }

    /// The names of the pictures that this line of the wardrobe makes, from the front.
    std::vector<std::string> PicturesOf(const std::string& line) const {
        Write("dolls/wardrobe.json", Engine::Text(R"([{ "skin": "hats/#", "drawing": "hat", )", line, "}]"));
        std::vector<std::string> names;
        for (const PictureItem& picture : Dolls(content, out))
            if (picture.name.find("front") != std::string::npos) names.push_back(picture.name);
        return names;
    }
};

TEST_F(WardrobeTest, ClothsAreNamedInTheirOrder) {
    EXPECT_THAT(PicturesOf(R"("colours": { "0": { "hair": "ink", "a": "sea", "b": "leaf" } })"),
                UnorderedElementsAre("dolls/hat.front/head:sea-leaf-ink"));
    EXPECT_THAT(
        PicturesOf(R"("each": "hair", "cloths": "leaf sea")"),
        UnorderedElementsAre("dolls/hat.front/head:leaf-sea-ink", "dolls/hat.front/head:leaf-sea-blonde"));
}

TEST_F(WardrobeTest, WhatNobodyWouldFindOrPayIsNamed) {
    const int before = Warnings();
    const char* faulty[] = {R"("kind": "Hut")", R"("kind": "Hat", "clubs": ["SPORTS_CLUB"])",
                            R"("kind": "Hat", "price": "five")", R"("kind": "Hat", "prise": 5)",
                            R"("colours": { "in": { "hair": "ink", "a": "sea", "b": "leaf" } })"};
    for (const char* words : faulty)
        PicturesOf(Engine::Text(R"("each": "hair", "cloths": "leaf sea", )", words));
    EXPECT_EQ(Warnings() - before, int(std::size(faulty)));
}

TEST_F(WardrobeTest, ClubsOfferThingsWithTheirPicture) {
    Write(
        "dolls/wardrobe.json",
        R"([{ "skin": "hats/#", "drawing": "hat", "colours": { "red": { "hair": "ink", "a": "sea", "b": "leaf" } },
        "kind": "Hat", "clubs": ["DRAW_CLUB"], "price": 15 }])");
    const std::vector<PictureItem> pictures = Dolls(content, out);
    const auto hat = std::ranges::find(pictures, "things/hats/red", &PictureItem::name);
    ASSERT_NE(hat, pictures.end());
    EXPECT_EQ(hat->draw().picture.width, 9 + 2); // it has a clear rim
    EXPECT_THAT(ReadFile(out / "templates/Wardrobe/hats/red.json"),
                testing::HasSubstr(R"("mainImage": "things/hats/red")"));
    EXPECT_THAT(ReadFile(out / "settings/CharactersPurchasedData/DRAW_CLUB.json"),
                testing::HasSubstr("hats/red"));
    EXPECT_THAT(ReadFile(out / "settings/CharactersPurchasedData/SPORT_CLUB.json"),
                testing::Not(testing::HasSubstr("hats/red")));
}

} // namespace Bake
