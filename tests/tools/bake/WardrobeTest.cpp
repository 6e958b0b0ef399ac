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

TEST_F(WardrobeTest, MistakesInDrawingsAndWrittenDollsAreNamedOnceWithTheirLine) {
    const auto drawn = [](const char* id, const char* path) {
        return Engine::Text("<svg viewBox=\"0 0 9 9\">\n<g id=\"", id, "\"><path ", path, "/></g></svg>");
    };
    const auto first = [](const char* wears) {
        return Engine::Text(
            R"({ "Club": { "CharactersCreatorOnFirstLaunch": { "characterAndSpawnPointMapping": [
            { "wears": { )",
            wears, " } }] } } }");
    };
    const std::tuple<const char*, std::string, const char*> cases[] = {
        {"dolls/drawings/hat.front.svg", drawn("head", R"(class="a")"), R"(.svg:2: there is no class "a")"},
        {"dolls/drawings/hat.front.svg", drawn("head", R"(fill="#12345")"),
         R"(.svg:2: "#12345" is no colour)"},
        {"dolls/drawings/hat.front.svg", drawn("head", R"(label="#path1")"), ""}, // a drawing program's own
        {"dolls/drawings/hat.front.svg", drawn("hed", ""), R"(.svg:2: no slot is called "hed")"},
        {"dolls/masters.json",
         R"([{ "name": "Mira", "club": "DRAW_CLUB", "wears": { "Hat": "hats/pink" } }])",
         R"(:1: no doll can wear "hats/pink")"},
        {"dolls/masters.json", R"([{ "name": "Myra", "club": "DRAW_CLUB" }])",
         R"(Character.h has no "Myra")"},
        {"dolls/masters.json", R"([{ "name": "Mira", "club": "DRAW_CLUB" }])", ": lacks Timo"},
        {"dolls/starters.json", R"({ "DRAW_CLUB": { "Hut": "hats/ink" } })",
         R"(:1: nothing is worn as "Hut")"},
        {"templates/Location/DrawClub.json", first(R"("Hut": "hats/ink")"),
         R"(:2: nothing is worn as "Hut")"},
        {"templates/Location/DrawClub.json", first(R"("Hat": "hats/pink")"),
         R"(:2: no doll can wear "hats/pink")"},
        {"templates/Location/DrawClub.json", first(R"("Hat": "hats/ink")"), ""},
    };
    const std::string drawing = ReadFile(content / "dolls/drawings/hat.front.svg");
    for (const auto& [file, text, said] : cases) {
        const int before = Warnings();
        Write(file, text);
        testing::internal::CaptureStderr();
        PicturesOf(R"("each": "hair", "cloths": "leaf sea", "kind": "Hat")");
        EXPECT_THAT(testing::internal::GetCapturedStderr(), testing::HasSubstr(said));
        EXPECT_EQ(Warnings() - before, *said ? 1 : 0) << text;
        std::filesystem::remove(content / file);
        Write("dolls/drawings/hat.front.svg", drawing);
    }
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
