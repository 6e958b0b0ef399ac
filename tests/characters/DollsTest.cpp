/*
 * Checks the fixed stock of the game: the 36 ready dolls, the clothes that each club offers, the
 * first names, and the doll with whom a game starts. Clothes are named by plain strings, so the
 * names are looked up in the rig that the dolls share, and an unknown one fails here by name. The
 * last tests go through Preset(), which writes to static fields, so what one call leaves there can
 * still be seen after the next step.
 */
#include "Play.h"
#include "characters/closet/SkinsDataForClub.h"
#include "characters/creator/GetRandomName.h"
#include "characters/dolls/CharacterConfig.h"
#include "characters/dolls/CharacterTransferInfo.h"
#include "characters/looks/StandingPose.h"

#include <gmock/gmock.h>
#include <regex>
#include <set>
#include <sstream>

using namespace Engine;
using namespace Game::Scripts::CharactersModule;
using Looks = CharactersSkeletonDataAssetLoader;
using DollSlot = Game::Scripts::CharactersModule::Slot;

TEST(Dolls, AllThirtySixAreKnownAndCanWearWhatTheyWear) {
    Play game;
    // Avatar's rig does for the others too, because the loader hands out one asset for different
    // dolls, as LooksAreCopies checks with Viktor.
    const Rig& rig = *Looks::LoadSkeletonDataAsset(Character::Avatar)->GetRig();
    std::map<LocationType, int> ofClub;
    for (int number = 0; number < 36; ++number) {
        const CharacterConfig& config = Looks::Find(Character(number));
        auto skin = config.CharacterSkin();
        EXPECT_EQ(skin->Name(), EnumName(Character(number)));
        // Ready dolls count from 1000, so number 1 has id 1001 and stays clear of the dolls that
        // children make, which count from 0.
        EXPECT_EQ(skin->ID(), 1000 + number);
        EXPECT_GT(config.Price, 0);
        ++ofClub[config.LocationType];
        // The pose is changed in the skin itself, so the second round starts from the
        // three-quarter names and must lead back to front ones.
        for (const StandingPose pose : {StandingPose::ThreeQuarters, StandingPose::Front})
            for (const std::string& name : ChangeStandingTo(*skin, pose).GetAllSkinNames())
                EXPECT_TRUE(rig.FindSkin(name)) << name;
    }
    // Four times 9 is 36, so no doll is left over without one of these clubs.
    for (const LocationType club : {LocationType::WATER_CLUB, LocationType::DANCE_CLUB,
                                    LocationType::SPORT_CLUB, LocationType::DRAW_CLUB})
        EXPECT_EQ(ofClub[club], 9);
    EXPECT_THROW(Looks::GetInitialSkin(Character::NONE), std::exception);
}

TEST(Dolls, LooksAreCopies) {
    Play game;
    auto first = Looks::GetInitialSkin(Character::Vera);
    // The check below reads Hair, so it relies on slot 0 being the hair slot.
    first->SkinSlots()[0].SkinName = "null";
    EXPECT_NE(Looks::GetInitialSkin(Character::Vera)->GetSkinNameInSlot(DollSlot::Hair), "null");
    EXPECT_EQ(Looks::LoadSkeletonDataAsset(Character::Avatar),
              Looks::LoadSkeletonDataAsset(Character::Viktor));
}

// In each club a child finds something of every kind, all of it can be worn, and the first clothes are
// complete.
TEST(Dolls, ClubsOfferWhatCanBeWorn) {
    Play game;
    const Rig& rig = *Looks::LoadSkeletonDataAsset(Character::Avatar)->GetRig();
    const auto clubs = Resources::Load<LocationSkinSetter>("Characters/LocationSkinSetter");
    EXPECT_FALSE(clubs->GetSkinsDataForClubByLocation(LocationType::NONE));
    for (const LocationType club : {LocationType::WATER_CLUB, LocationType::DANCE_CLUB,
                                    LocationType::SPORT_CLUB, LocationType::DRAW_CLUB}) {
        const auto data = clubs->GetSkinsDataForClubByLocation(club);
        EXPECT_EQ(data->Variants().size(), 12u);
        for (const auto& kind : data->Variants()) {
            EXPECT_GE(kind.Variants.size(), 5u) << EnumName(kind.ItemType);
            for (const auto& thing : kind.Variants) {
                EXPECT_EQ(thing->ItemType(), kind.ItemType);
                EXPECT_TRUE(rig.FindSkin(thing->Skin())) << thing->Skin();
            }
        }
        // Kinds are gathered first and compared afterwards, so the first clothes may come in any
        // order and may include more than the six kinds required.
        std::set<ItemType> worn;
        for (const auto& first : data->DefaultDollSkin) {
            EXPECT_TRUE(rig.FindSkin(first.Skin)) << first.Skin;
            worn.insert(first.ItemType);
        }
        for (const ItemType kind : {ItemType::Skin, ItemType::Hair, ItemType::Eyes, ItemType::Lips,
                                    ItemType::Dress, ItemType::Shoes})
            EXPECT_TRUE(worn.contains(kind)) << EnumName(kind);
    }
}

TEST(Dolls, AThousandNames) {
    Play game;
    std::istringstream words(Resources::Load<TextAsset>("FirstNames")->text);
    const std::vector<std::string> names(std::istream_iterator<std::string>(words), {});
    EXPECT_EQ(names.size(), 1000u);
    EXPECT_EQ(std::set(names.begin(), names.end()).size(), 1000u);
    // One capital and 2 to 9 small letters make 3 to 10 characters, the same bounds that the
    // creator's test sets for a drawn name.
    for (const std::string& name : names)
        EXPECT_TRUE(std::regex_match(name, std::regex("[A-Z][a-z]{2,9}"))) << name;
    std::set<std::string> drawn;
    // If the draws are even, one given name is missed with a chance of 0.999 to the power of
    // 20000, about 2 in a billion. Over all 1000 names that makes about two failed runs in a
    // million.
    for (int i = 0; i < 20000; ++i) drawn.insert(GetRandomName::GetName());
    EXPECT_EQ(drawn.size(), 1000u);
}

TEST(Dolls, AGameCanBeOpenedForAnyDoll) {
    Play game;
    using Info = CharacterTransferInfo;
    Info::Preset("", "", "");
    EXPECT_EQ(Info::SkinVariant->Name(), "AquaAvatar");
    Info::Preset("Noemi", "WATER_CLUB", "SNAKE");
    EXPECT_EQ(Info::Character, Character::Noemi);
    EXPECT_EQ(Info::CabinetType, CabinetType::SNAKE);
    EXPECT_EQ(Info::SkinVariant->Name(), "Noemi");
    // Reset() clears the doll and the club but leaves her looks, so SkinVariant is still Noemi's.
    Info::Reset();
    EXPECT_EQ(Info::Character, Character::NONE);
    EXPECT_EQ(Info::LocationType, LocationType::NONE);
    EXPECT_EQ(Info::SkinVariant->Name(), "Noemi");
    try {
        Info::Preset("Noemy", "", "");
        FAIL();
    } catch (const std::invalid_argument& wrong) {
        EXPECT_STREQ(wrong.what(), "no doll \"Noemy\" (did you mean \"Noemi\"?)");
    }
}

TEST(Dolls, AGameByItselfGetsADollOfItsClub) {
    Play game;
    using Info = CharacterTransferInfo;
    // The scene fills in what Preset() is not told, but a given club goes first: Bowling alone
    // leads to SPORT_CLUB and Mira, Bowling with WATER_CLUB to Lina.
    const struct {
        const char *scene, *club;
        CabinetType entrance;
        LocationType from;
        Character doll;
    } cases[] = {
        {"Bowling", "", CabinetType::BOWLING, LocationType::SPORT_CLUB, Character::Mira},
        {"Bowling", "WATER_CLUB", CabinetType::BOWLING, LocationType::WATER_CLUB, Character::Lina},
        {"Drums", "", CabinetType::ROCK_STAR, LocationType::DANCE_CLUB, Character::Vera},
        {"FindTheDoll", "", CabinetType::FIND_DOLL, LocationType::DRAW_CLUB, Character::Tessa},
        {"FittingScene", "", CabinetType::FITTING, LocationType::SPORT_CLUB, Character::Avatar},
        {"Map", "", CabinetType::NONE, LocationType::WATER_CLUB, Character::Avatar},
    };
    for (const auto& [scene, club, entrance, from, doll] : cases) {
        Info::Preset("", club, "", scene);
        EXPECT_EQ(Info::CabinetType, entrance) << scene;
        EXPECT_EQ(Info::LocationType, from) << scene;
        EXPECT_EQ(Info::Character, doll) << scene;
    }
}
