#include "Play.h"
#include "engine/device/Preferences.h"
#include "foundation/records/SaveSystem.h"
#include "foundation/records/ScenesGetter.h"

using namespace Engine;
using namespace Game::Scripts::CharactersModule;
using namespace Game::Scripts::SaveModule;
using Game::Scripts::Infrastructure::ScenesGetter;
using KOZ::Scenes;

namespace {

const std::string emptySlots =
    R"([{"_slot":0,"SkinName":"null"},{"_slot":1,"SkinName":"null"},{"_slot":2,"SkinName":"null"},)"
    R"({"_slot":3,"SkinName":"null"},{"_slot":4,"SkinName":"null"},{"_slot":5,"SkinName":"null"},)"
    R"({"_slot":6,"SkinName":"null"},{"_slot":7,"SkinName":"null"},{"_slot":8,"SkinName":"null"},)"
    R"({"_slot":9,"SkinName":"null"},{"_slot":10,"SkinName":"null"},{"_slot":11,"SkinName":"null"},)"
    R"({"_slot":12,"SkinName":"null"}])";

std::shared_ptr<CharacterSkin> Doll(int id, std::string name = "") {
    return std::make_shared<CharacterSkin>(id, std::move(name));
}

} // namespace

// Players' dolls depend on these very texts.
TEST(Records, SavedTextsStayAsTheyAre) {
    Preferences::Open();
    using Avatars = SaveSystem::LocationCharactersSkinsSaveSystem;
    using Present = SaveSystem::LocationOnSceneCharactersSkinsSaveSystem;
    using Outfits = SaveSystem::ActivitiesDataSaveSystem;

    CharactersSkinsSave avatars;
    avatars.CharactersSkins = {
        std::make_shared<CharacterSkin>(
            3, "Ann \"Аня\"", std::vector{SkinSlot(Slot::Dress, "outfits/a"), SkinSlot(Slot::Body)}),
        Doll(-1)};
    MastersSkinsSave masters{{"Mira", "Leo"}};
    ActivitiesSave outfits;
    outfits.ActivitiesData = {
        std::make_shared<ActivityData>(7, "hats/red", ItemType::Hat, TakerType::SHOP_MANNEQUIN),
        std::make_shared<ActivityData>(8, "", ItemType(12), TakerType::NONE)};
    Avatars::Save(avatars, LocationType::DRAW_CLUB);
    Present::SaveAvatars(avatars, LocationType::WATER_CLUB);
    Present::SaveMasters(masters, LocationType::DANCE_CLUB);
    Outfits::SaveData(outfits, LocationType::SPORT_CLUB);

    SaveSystem::FloatingOutfitsSaveSystem::Save({{{"hats/red", ItemType::Hat, {1.5f, -2}}}},
                                                LocationType::DRAW_CLUB);

    const std::string avatarsText =
        R"({"CharactersSkins":[{"_id":3,"_name":"Ann \"Аня\"","_skinSlots":[{"_slot":2,"SkinName":"outfits/a"},)"
        R"({"_slot":12,"SkinName":"null"}]},{"_id":-1,"_name":"","_skinSlots":)" +
        emptySlots + "}]}";
    const std::string outfitsText =
        R"({"ActivitiesData":[{"takerIndex":7,"skin":"hats/red","itemType":5,"takerType":77},)"
        R"({"takerIndex":8,"skin":"","itemType":12,"takerType":23}]})";
    EXPECT_EQ(Preferences::GetString("LocationCharactersSkins_DRAW_CLUB"), avatarsText);
    EXPECT_EQ(Preferences::GetString("LocationOnSceneAvatarsSkins_WATER_CLUB"), avatarsText);
    EXPECT_EQ(Preferences::GetString("LocationOnSceneMastersSkins_DANCE_CLUB"),
              R"({"Masters":["Mira","Leo"]})");
    EXPECT_EQ(Preferences::GetString("ActivitiesData_SPORT_CLUB"), outfitsText);
    EXPECT_EQ(Preferences::GetString("FloatingOutfits_DRAW_CLUB"),
              R"({"Outfits":[{"skin":"hats/red","itemType":5,"position":{"x":1.5,"y":-2}}]})");

    // What is read and written again is the same text.
    EXPECT_EQ(ToJson(Avatars::Load(LocationType::DRAW_CLUB)), avatarsText);
    EXPECT_EQ(ToJson(Present::LoadAvatars(LocationType::WATER_CLUB)), avatarsText);
    EXPECT_EQ(Present::LoadMasters(LocationType::DANCE_CLUB).Masters, masters.Masters);
    EXPECT_EQ(ToJson(Outfits::LoadData(LocationType::SPORT_CLUB)), outfitsText);
    EXPECT_TRUE(Avatars::Load(LocationType::DANCE_CLUB).CharactersSkins.empty());
}

TEST(Records, WithoutAClubTheOpenOneIsMeant) {
    Play game;
    Preferences::Open();
    using Avatars = SaveSystem::LocationCharactersSkinsSaveSystem;
    CharactersSkinsSave dolls;
    dolls.CharactersSkins = {Doll(0), Doll(1)};

    Scene::FromText("Map", "{}");
    Avatars::Save(dolls);
    Avatars::RemoveBySkinID(0);
    EXPECT_TRUE(Avatars::Load().CharactersSkins.empty());

    Scene::FromText("RurerEdarLocation", "{}");
    Avatars::Save(dolls);
    Avatars::RemoveBySkinID(0);
    auto saved = Avatars::Load(LocationType::DANCE_CLUB);
    ASSERT_EQ(saved.CharactersSkins.size(), 1u);
    EXPECT_EQ(saved.CharactersSkins[0]->ID(), 1);
}

TEST(Records, ADollsLooksAreSharedUntilCloned) {
    auto doll = Doll(5);
    doll->SkinSlots()[2].SkinName = "outfits/a";
    auto clone = doll->Clone();
    clone->SkinSlots()[2].SkinName = "outfits/b";
    EXPECT_EQ(doll->GetSkinNameInSlot(Slot::Dress), "outfits/a");
    EXPECT_EQ(clone->GetSkinNameInSlot(Slot::Dress), "outfits/b");
    EXPECT_EQ(clone->ID(), 5);
    EXPECT_EQ(doll->GetAllSkinNames().size(), 13u);
}

TEST(Records, DollsAreFoundById) {
    const std::pair<std::vector<int>, int> cases[] = {
        {{0, 1, 2}, 3}, {{0, 2, 3}, 1}, {{0, 2, 1}, 3}, {{}, 0}, {{1}, 0}};
    for (const auto& [ids, free] : cases) {
        CharactersSkinsSave dolls;
        for (int id : ids) dolls.CharactersSkins.push_back(Doll(id));
        EXPECT_EQ(dolls.GetFreeID(), free);
    }

    CharactersSkinsSave dolls;
    dolls.CharactersSkins = {Doll(4), Doll(2, "first"), Doll(2, "second")};
    dolls.ReplaceOrAddSkin(Doll(2, "new"));
    EXPECT_EQ(dolls.GetSkinByID(2)->Name(), "new");
    EXPECT_EQ(dolls.CharactersSkins[2]->Name(), "second");
    dolls.RemoveSkinByID(2);
    EXPECT_EQ(dolls.GetSkinByID(2)->Name(), "second");
    EXPECT_EQ(dolls.GetSkinByID(7)->SkinSlots().size(), 13u);
    EXPECT_EQ(dolls.CharactersSkins.size(), 2u);
}

TEST(Records, OutfitsOnPlacesAreToldApartByRecord) {
    auto data = [] {
        return std::make_shared<ActivityData>(1, "hats/red", ItemType::Hat, TakerType::SHOP_SHELF);
    };
    ActivitiesSave outfits;
    auto first = data(), second = data();
    for (const auto& record : {first, second, first}) outfits.ReplaceOrAddData(record);
    ASSERT_EQ(outfits.ActivitiesData.size(), 2u);
    outfits.RemoveBySkin("hats/red");
    outfits.RemoveBySkin("hats/blue");
    ASSERT_EQ(outfits.ActivitiesData.size(), 1u);
    EXPECT_EQ(outfits.ActivitiesData[0], second);
}

TEST(ScenesGetter, KnowsClubsAndEntrances) {
    for (LocationType club : {LocationType::WATER_CLUB, LocationType::DANCE_CLUB, LocationType::SPORT_CLUB,
                              LocationType::DRAW_CLUB}) {
        EXPECT_TRUE(ScenesGetter::IsHasSceneByLocation(club));
        EXPECT_EQ(ScenesGetter::GetLocationByScene(ScenesGetter::GetSceneByLocation(club)), club);
    }
    EXPECT_EQ(ScenesGetter::GetSceneByLocation(LocationType::NONE), Scenes::MainMenu);
    EXPECT_FALSE(ScenesGetter::IsHasLocationByScene(Scenes::Map));
    EXPECT_EQ(ScenesGetter::GetLocationByScene(Scenes::Map), LocationType::SPORT_CLUB);

    // Every entrance but these leads somewhere.
    for (const auto& [name, number] : EnumNamesOf<CabinetType>().names) {
        const CabinetType entrance{std::int32_t(number)};
        const bool isBlind = entrance == CabinetType::NONE || entrance == CabinetType::POOL_CLEARING;
        EXPECT_EQ(ScenesGetter::IsHasSceneByCabinet(entrance), !isBlind) << name;
        EXPECT_EQ(ScenesGetter::GetSceneByCabinet(entrance) == Scenes::MainMenu, isBlind) << name;
    }
    EXPECT_EQ(ScenesGetter::GetSceneByCabinet(CabinetType::DRESSING), Scenes::FittingScene);
}

// Saved numbers and keys, and paths of content: a name may not even be spelt better.
TEST(Kinds, NamesAndNumbersStay) {
    const std::pair<std::string, std::string> names[] = {
        {EnumName(LocationType(4)), "NONE"},
        {EnumName(CabinetType(26)), "COLOR_PUZZLE2"},
        {EnumName(ActivityType(44)), "NONE"},
        {EnumName(ActivityType(111)), "_3D_PRINTER_CHOOSER"},
        {EnumName(ActivityType(125)), "BOWLING_JOY"},
        {EnumName(TakerType(23)), "NONE"},
        {EnumName(TakerType(61)), "MASHINE_FOR_PAPER"},
        {EnumName(TakerType(93)), "RECEPTION_CHAIR"},
        {EnumName(ActionsTypes(43)), "PLASTICK_GALSS_PUT_ON"},
        {EnumName(ActionsTypes(64)), "TIRED"},
        {EnumName(WishType(21)), "WANT_MICROFONE"},
        {EnumName(WishType(56)), "WANT_SHOWER"},
        {EnumName(ItemType(3)), "Dress"},
        {EnumName(ItemType(12)), "12"},
        {EnumName(Slot(2)), "Dress"},
        {EnumName(Slot(12)), "Body"},
    };
    for (const auto& [found, expected] : names) EXPECT_EQ(found, expected);
}
