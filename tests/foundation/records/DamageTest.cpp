#include "engine/device/Preferences.h"

#include "TemporaryFolder.h"
#include "foundation/records/SaveSystem.h"

#include <gtest/gtest.h>
#include <random>

using namespace Engine;
using namespace Game::Scripts::CharactersModule;
using namespace Game::Scripts::SaveModule;

namespace {

using Avatars = SaveSystem::LocationCharactersSkinsSaveSystem;
using Present = SaveSystem::LocationOnSceneCharactersSkinsSaveSystem;
constexpr LocationType club = LocationType::SPORT_CLUB;
const std::string key = "LocationCharactersSkins_SPORT_CLUB";

/// Ana, Bea and Cleo, as they are saved.
std::string ThreeDolls(std::array<int, 3> ids = {0, 1, 2}) {
    CharactersSkinsSave dolls;
    for (size_t i = 0; const char* name : {"Ana", "Bea", "Cleo \"}{"}) {
        const std::vector slots{SkinSlot(Slot::Hair, Text("hair", i)), SkinSlot(Slot::Body, Text("body", i))};
        dolls.CharactersSkins.push_back(std::make_shared<CharacterSkin>(ids[i++], name, slots));
    }
    return ToJson(dolls);
}

std::string With(std::string text, std::string_view whole, std::string_view damaged) {
    return text.replace(text.find(whole), whole.size(), damaged);
}

/// First letter and id of each: "A0B1".
std::string Who(const CharactersSkinsSave& dolls) {
    std::string who;
    for (const auto& doll : dolls.CharactersSkins) who += Text(doll->Name().substr(0, 1), doll->ID());
    return who;
}

struct Damage : testing::Test {
    std::string said;
    const int listener = Log::AddListener([this](const Log::Entry& entry) { said += entry.text; });

    Damage() { Preferences::Open(); }
    ~Damage() override {
        Log::RemoveListener(listener);
        Preferences::Open();
    }
};

} // namespace

TEST_F(Damage, CostsOnlyTheDollThatItHits) {
    const std::string text = ThreeDolls();
    const std::pair<std::string, const char*> cases[] = {
        {text.substr(0, text.size() - 1), "A0B1C2"},
        {text.substr(0, text.find("hair2")), "A0B1"},
        {text.substr(text.find("hair0")), "B1C2"},
        {text + "x", "A0B1C2"},
        {With(text, "CharactersSkins", "CharactersSkinz"), "A0B1C2"},
        {With(text, "Bea\"", "Bea"), "A0C2"},
        {With(text, "body0\"}]}", "body0\"}"), "A0B1C2"}, // Ana's slots swallow the others
        {With(text, "\"hair1\"", "7"), "A0B1C2"},
        {With(text, "\"_id\":1", "\"_id\":1e30"), "A0C2"},
        {With(text, "_name", "_nome"), "0B1C2"},
        {With(text, "Ana", std::string(100'000, 'A')), "0B1C2"},
        {With(text, "hair0", std::string(100'000, 'h')), "A0B1C2"},
        {With(text, "_skinSlots", "_skinSlotz"), "B1C2"},
        {With(text, R"("_id":1,"_name")", R"("_nr":1,"_nome")"), "A01C2"}, // she keeps her looks
        {With(text, "[", "[5,{},null,"), "A0B1C2"},
        {R"({"CharactersSkins":5})", ""},
        {R"({"Other":1})", ""},
        {"", ""},
        {std::string(100'000, '{'), ""},
    };
    for (const auto& [damaged, left] : cases) {
        SCOPED_TRACE(damaged.substr(0, 400));
        Preferences::Open();
        Preferences::SetString(key, damaged);
        said.clear();
        EXPECT_EQ(Who(Avatars::Load(club)), left);
        EXPECT_TRUE(Preferences::GetString(key + ".damaged", "none") == damaged);
        EXPECT_NE(said.find(key), said.npos);
        said.clear();
        EXPECT_EQ(Who(Avatars::Load(club)), left);
        EXPECT_EQ(said, "");
    }
}

TEST_F(Damage, IsNotSeenInTextsThatOnlyLookDifferent) {
    const std::string text = ThreeDolls();
    const std::pair<std::string, const char*> cases[] = {
        {With(text, "\"_id\":1,", "\n \"age\": 7, \"_id\": 1, "), "A0B1C2"},
        // Saved by a version that knew fewer fields.
        {With(text, "\"_name\":\"Ana\",", ""), "0B1C2"},
        {With(text, ",\"SkinName\":\"hair1\"", ""), "A0B1C2"},
    };
    for (const auto& [saved, who] : cases) {
        Preferences::SetString(key, saved);
        EXPECT_EQ(Who(Avatars::Load(club)), who);
        EXPECT_EQ(said, "");
    }
}

TEST_F(Damage, LeavesTextsAsLongAsAPictureWhole) {
    using Outfits = SaveSystem::FloatingOutfitsSaveSystem;
    const std::string outfitsKey = "FloatingOutfits_SPORT_CLUB";
    const std::string text =
        ToJson(FloatingOutfitsSave{{{.skin = std::string(100'000, 'B')}, {.skin = "b"}}});
    for (const std::string& saved : {text, text + "x"}) {
        Preferences::SetString(outfitsKey, saved);
        EXPECT_TRUE(ToJson(Outfits::Load(club)) == text);
        EXPECT_EQ(Preferences::Has(outfitsKey + ".damaged"), saved != text);
    }
}

TEST_F(Damage, DoesNotCostADollWhoStoodInTheClub) {
    const std::string text = ThreeDolls();
    const std::pair<std::optional<std::string>, const char*> cases[] = {
        {With(text, "Bea\"", "Bea"), "A0C2B1"},
        {With(text, "_skinSlots", "_skinSlotz"), "B1C2A0"},
        {std::nullopt, "A0B1C2"},          // the row was lost with a part of the file
        {R"({"CharactersSkins":[]})", ""}, // no damage: they were deleted
    };
    for (const auto& [own, left] : cases) {
        Preferences::Open();
        Preferences::SetString("LocationOnSceneAvatarsSkins_SPORT_CLUB", text);
        if (own) Preferences::SetString(key, *own);
        EXPECT_EQ(Who(Avatars::Load(club)), left);
        Present::SaveAvatars({}, club);
        EXPECT_EQ(Who(Avatars::Load(club)), left) << "they are saved again";
    }
}

TEST_F(Damage, CostsNoDollThatTheStoresCopyHas) {
    const TemporaryFolder folder;
    const std::filesystem::path file = folder / "store.db", copy = folder / "store.db.copy";
    const std::string text = ThreeDolls();
    const std::pair<std::optional<std::string>, const char*> cases[] = {
        {With(text, "Bea\"", "Bea"), "A0C2B1"},
        {text.substr(0, text.find("hair1")), "A0B1C2"},
        {"", "A0B1C2"},
        // No damage: they were deleted, or the store was cleared.
        {R"({"CharactersSkins":[]})", ""},
        {std::nullopt, ""},
    };
    for (const auto& [own, left] : cases) {
        Preferences::Open(file);
        Preferences::SetString(key, text);
        Preferences::Open(file);
        SaveSystem::KeepSafe();
        Preferences::Open(file);
        own ? Preferences::SetString(key, *own) : Preferences::DeleteAll();
        Preferences::SetInt("coins", 1);
        Preferences::Open(file);
        // On another day the list is mended before the copy is made anew.
        last_write_time(copy, last_write_time(copy) - std::chrono::days(1));
        SaveSystem::KeepSafe();
        Preferences::Open(file);
        EXPECT_EQ(Who(Avatars::Load(club)), left);
        Preferences::Close();
        for (const auto& old : {file, copy}) std::filesystem::remove(old);
    }
}

TEST_F(Damage, AnywhereInTheFileCostsNoDollThatItsCopyHas) {
    const TemporaryFolder folder;
    const std::filesystem::path file = folder / "store.db", copy = folder / "store.db.copy";
    Preferences::Open(file);
    Preferences::SetString("picture", std::string(9000, 'p'));
    Preferences::SetString(key, ThreeDolls());
    Preferences::SetString("LocationCharactersSkins_WATER_CLUB", ThreeDolls({3, 7, 4}));
    Preferences::Open(file);
    SaveSystem::KeepSafe();
    Preferences::Close();
    const std::string sound = ReadAll(file);
    std::mt19937 chance(1);
    for (int i = 0; i < 40; ++i) {
        std::string bytes = sound;
        const size_t at = chance() % bytes.size();
        if (i % 4 == 0)
            bytes.resize(at);
        else
            bytes.replace(at, 100, 100, char(chance()));
        WriteAll(file, bytes);
        Preferences::Open(file);
        SaveSystem::KeepSafe();
        const std::string who = Who(Avatars::Load(club)) + Who(Avatars::Load(LocationType::WATER_CLUB));
        EXPECT_TRUE(std::ranges::is_permutation(who, std::string_view("A0B1C2A3B7C4"))) << i << ": " << who;
        Preferences::Close();
    }
}

TEST_F(Damage, ToTheFileCostsNoDollWhoIsNewerThanItsCopy) {
    const TemporaryFolder folder;
    const std::filesystem::path file = folder / "store.db";
    Preferences::Open(file);
    Preferences::SetString(key, With(ThreeDolls(), "\"_id\":2", "\"_id\":5"));
    Preferences::Open(file);
    SaveSystem::KeepSafe();
    Preferences::Open(file);
    Preferences::SetString("LocationOnSceneAvatarsSkins_SPORT_CLUB", ThreeDolls());
    Preferences::Close();
    std::string bytes = ReadAll(file);
    WriteAll(file, bytes.replace(bytes.find(key + "{") - 5, 9, 9, '\xff'));
    Preferences::Open(file);
    SaveSystem::KeepSafe();
    EXPECT_EQ(Who(Avatars::Load(club)), "A0B1C5C2");
}

TEST_F(Damage, NeverOverwritesAnEarlierOne) {
    for (const char* damaged : {"first", "second", "first"}) {
        Preferences::SetString(key, damaged);
        Avatars::Load(club);
    }
    EXPECT_EQ(Preferences::GetString(key + ".damaged"), "first");
    EXPECT_EQ(Preferences::GetString(key + ".damaged2"), "second");
    EXPECT_FALSE(Preferences::Has(key + ".damaged3"));
}

TEST_F(Damage, TheSecondDollOfAnIdGetsAFreeOne) {
    Preferences::SetString(key, ThreeDolls({1, 1, 0}));
    CharactersSkinsSave dolls = Avatars::Load(club);
    EXPECT_EQ(Who(dolls), "A1B2C0");
    dolls.RemoveSkinByID(dolls.CharactersSkins[1]->ID());
    EXPECT_EQ(Who(dolls), "A1C0");

    Preferences::SetString("LocationOnSceneAvatarsSkins_SPORT_CLUB", ThreeDolls({1, 1, 0}));
    EXPECT_EQ(Who(Present::LoadAvatars(club)), "A1C0");
}

TEST_F(Damage, LetsNoThousandDollsIntoAClub) {
    CharactersSkinsSave dolls;
    for (int id = 0; id < 1000; ++id)
        dolls.CharactersSkins.push_back(std::make_shared<CharacterSkin>(id, "Ana"));
    Avatars::Save(dolls, club);
    Present::SaveAvatars(dolls, club);
    EXPECT_LE(Present::LoadAvatars(club).CharactersSkins.size(), 300u);
    EXPECT_EQ(Avatars::Load(club).CharactersSkins.size(), 1000u) << "she still has all";

    Preferences::SetString("LocationOnSceneMastersSkins_SPORT_CLUB", R"({"Masters":["Mira","Leo","Mira"]})");
    EXPECT_EQ(Present::LoadMasters(club).Masters, (std::vector<std::string>{"Mira", "Leo"}));
}

TEST_F(Damage, LeavesWholeNames) {
    for (const char* damaged : {R"({"Masters":["Mira","Leo")", R"({"Masters":["Mira","Tom,"Leo"]})",
                                R"({"Masterz":["Mira",7,"Leo"]})"}) {
        Preferences::SetString("LocationOnSceneMastersSkins_SPORT_CLUB", damaged);
        EXPECT_EQ(Present::LoadMasters(club).Masters, (std::vector<std::string>{"Mira", "Leo"})) << damaged;
    }
}
