#include "RealClub.h"
#include "TemporaryFolder.h"
#include "characters/closet/ItemData.h"
#include "characters/closet/SkinsDataForClub.h"
#include "characters/looks/SkinController.h"
#include "engine/device/Preferences.h"
#include "foundation/economy/ContentItem.h"
#include "foundation/records/SaveSystem.h"
#include "location/core/panel/CharactersUI.h"
#include "location/core/scene/ClubLessons.h"

#include <set>

// What becomes of her clothes in the doll maker and in the fitting room.

namespace Location {
namespace {

using Game::Scripts::CharactersModule::LocationSkinSetter;
using Game::Scripts::CharactersModule::Slot;
using Game::Scripts::SaveModule::SaveSystem;
using OwnDolls = SaveSystem::LocationCharactersSkinsSaveSystem;
namespace Preferences = Engine::Preferences;

void Choose(RealClub& club, ItemType kind) { club.Touch(World::Find<ItemData>()->ButtonOf(kind)); }

/// Of the kind that is seen.
void Tap(RealClub& club, const FittingScene::SkinItemButton& thing) {
    thing.GetAbove<Engine::ScrollView>()->Reveal(*Engine::Rectangle::Of(*thing.object));
    club.Touch(thing);
}

void PutOn(RealClub& club, const std::string& hat) {
    Choose(club, ItemType::Hat);
    for (const auto& thing : World::Find<ItemData>()->Items(ItemType::Hat))
        if (thing->Skin() == hat) return Tap(club, *thing);
}

enum class End { Done, BackKey, Quit, KilledInBackground };

/// She gets two calls while she dresses a doll, and goes on; then she ends it in one of these ways.
struct Interrupted : testing::TestWithParam<End> {
    const TemporaryFolder device;

    Interrupted() { SwitchOn(); }
    ~Interrupted() override { Preferences::Open(); }

    void SwitchOn() { Preferences::Open(device / "store.db"); }
    static void GetCalls(RealClub& club) {
        for (int call = 0; call < 2; ++call) {
            World::Pause(true);
            World::Pause(false);
            club.Run(0.5);
        }
    }
    static void EndIt(RealClub& club) {
        switch (GetParam()) {
        case End::Done:
            return club.Touch("Done");
        case End::BackKey:
            Engine::Keys::Press(Engine::Keys::back);
            club.Frame();
            Engine::Keys::Release(Engine::Keys::back);
            return club.Frame();
        case End::Quit:
            return World::Quit();
        case End::KilledInBackground:
            World::Pause(true);
            Preferences::Open(); // what is saved later doesn't reach the device
        }
    }
};

TEST_P(Interrupted, ADollInTheMakerIsThereOnceAsSheWasLast) {
    {
        RealClub club(LocationType::SPORT_CLUB, {.keepsStore = true});
        club.Touch("/Club/UI/Toggle");
        club.Touch("/Club/UI/Strip/Dolls/View/Content/New");
        club.Run(1.2);
        PutOn(club, "hats/red_cap");
        GetCalls(club);
        EXPECT_EQ(club.Get<Engine::InputField>("Field").GetText(), "") << "she may want to type one";
        PutOn(club, "hats/blue_beret");
        EndIt(club);
    }
    SwitchOn();
    RealClub club(LocationType::SPORT_CLUB, {.keepsStore = true});
    const auto dolls = OwnDolls::Load().CharactersSkins;
    ASSERT_EQ(dolls.size(), 1u);
    EXPECT_EQ(dolls[0]->GetSkinNameInSlot(Slot::Hat), "hats/blue_beret");
    EXPECT_GE(dolls[0]->Name().size(), 3u);
    EXPECT_EQ(std::ranges::count(World::Find<Game::BottomPanel::LoadDollManager>()->characters,
                                 Character::Avatar, [](const auto& card) { return card->Character; }),
              1);
}

TEST_P(Interrupted, ADollComesFromTheFittingRoomInWhatSheWoreLast) {
    {
        RealClub club(LocationType::SPORT_CLUB, {.keepsStore = true});
        ASSERT_TRUE(club.EnterGame("/Zones/Fitting/Entrance", "FittingScene"));
        club.Run(10);
        PutOn(club, "hats/red_cap");
        GetCalls(club);
        PutOn(club, "hats/blue_beret");
        EndIt(club);
    }
    SwitchOn();
    RealClub club(LocationType::SPORT_CLUB, {.keepsStore = true});
    EXPECT_EQ(OwnDolls::Load().CharactersSkins.size(), 1u);
    ASSERT_EQ(club.Dolls().size(), 1u);
    EXPECT_EQ(club.Dolls()[0]->skinsController->Skin()->GetSkinNameInSlot(Slot::Hat), "hats/blue_beret");
}

INSTANTIATE_TEST_SUITE_P(By, Interrupted,
                         testing::Values(End::Done, End::BackKey, End::Quit, End::KilledInBackground),
                         [](const auto& end) { return Engine::EnumName(end.param); });

TEST(FittingRoom, KeepsNobodyWhenItWasOpenedByItself) {
    Engine::Play room({.scene = "FittingScene", .club = "SPORT_CLUB"});
    World::Pause(true);
    EXPECT_TRUE(OwnDolls::Load(LocationType::SPORT_CLUB).CharactersSkins.empty());
}

struct Change {
    int given = 0, kept = 0; ///< things with a price that she came in, and that she could put on again
};

/// She takes off what has a price, and puts it on again, without a single diamond.
Change ChangeAll(RealClub& club) {
    Change all;
    auto& closet = *World::Find<ItemData>();
    for (const auto& kind : World::FindAll<Controllers::CategoryButton>()) {
        const auto& things = closet.Items(kind->CategoryToShow());
        const auto find = [&](bool isWorn, bool isFree) {
            return std::ranges::find_if(things, [&](const auto& thing) {
                return closet.IsWorn(*thing) == isWorn &&
                       thing->template Get<Common::ContentItem>()->IsItemFree() == isFree;
            });
        };
        const auto own = find(true, false);
        if (own == things.end()) continue;
        club.Touch(kind);
        Tap(club, **find(false, true));
        EXPECT_FALSE(closet.IsWorn(**own));
        Tap(club, **own);
        ++all.given;
        all.kept += closet.IsWorn(**own);
    }
    return all;
}

const std::pair<const char*, const char*> rooms[] = {{"SportClubLocation", "/Zones/Fitting/Entrance"},
                                                     {"RurerEdarLocation", "/Zones/Dressing/Entrance"}};

TEST(FittingRoom, TheFirstDollsMayTakeOffAllTheyComeInAndPutItOnAgainForNothing) {
    for (const auto& [scene, entrance] : rooms) {
        Engine::Opening visit{.scene = scene};
        for (const char* lesson : ClubLessons::all) visit.store.emplace_back(lesson, 1);
        Engine::Play club(visit);
        std::set<std::string> free{"null"};
        const auto offer = Resources::Load<LocationSkinSetter>("Characters/LocationSkinSetter")
                               ->GetSkinsDataForClubByLocation(*SaveSystem::OpenClub());
        for (const auto& kind : offer->Variants())
            for (const auto& thing : kind.Variants)
                if (thing->Get<Common::ContentItem>()->IsItemFree()) free.insert(thing->Skin());
        const auto dolls = OwnDolls::Load().CharactersSkins;
        EXPECT_GE(dolls.size(), 3u);
        for (const auto& doll : dolls)
            for (const std::string& skin : doll->GetAllSkinNames())
                EXPECT_TRUE(free.contains(skin) || skin.starts_with("body/")) << doll->Name() << ": " << skin;
    }
}

TEST(FittingRoom, DollsOfEarlierVersionsKeepWhatTheyCameInAndNobodyElseIsGivenAnything) {
    const struct {
        int room;
        std::vector<std::pair<Slot, const char*>> wears;
        int kept;
    } dolls[] = {
        {0, {{Slot::Dress, "outfits/green_tracksuit"}, {Slot::Shoes, "shoes/yellow_hightop"}}, 2},
        {0, {{Slot::Dress, "outfits/blue_jersey"}}, 1},
        {1,
         {{Slot::Dress, "outfits/gold_disco"},
          {Slot::Eyes, "front_iris/front_violet_starry"},
          {Slot::Earring, "earrings/gold_stars"}},
         3},
        {1, {{Slot::Shoes, "shoes/violet_hightop"}}, 1},
        {1, {{Slot::Dress, "outfits/violet_disco"}, {Slot::Hat, "hats/gold_crown"}}, 0},
    };
    for (const auto& [room, wears, kept] : dolls) {
        std::string slots;
        for (const auto& [slot, skin] : wears)
            slots +=
                Text(slots.empty() ? "" : ",", R"({"_slot":)", int(slot), R"(,"SkinName":")", skin, "\"}");
        const std::string doll =
            Text(R"({"CharactersSkins":[{"_id":1,"_name":"Ruby","_skinSlots":[)", slots, "]}]}");
        const LocationType club = room == 0 ? LocationType::SPORT_CLUB : LocationType::DANCE_CLUB;
        Engine::Opening visit{.store = {{"ResourceCount-Diamonds", 0}}};
        for (const char* list : {"LocationCharactersSkins_", "LocationOnSceneAvatarsSkins_"})
            visit.store.emplace_back(Text(list, Engine::EnumName(club)), doll);
        RealClub game(club, visit);
        ASSERT_TRUE(game.EnterGame(game.Dolls().at(0), rooms[room].second, "FittingScene"));
        game.Run(1);
        const Change change = ChangeAll(game);
        EXPECT_EQ(change.given, int(wears.size())) << slots;
        EXPECT_EQ(change.kept, kept) << slots;
    }
}

TEST(FittingRoom, WhoDoesNotComeThereKeepsTheStoreOfAnEarlierVersionAsItWas) {
    const std::string own = "LocationCharactersSkins_SPORT_CLUB", dress = "outfits/green_tracksuit",
                      noah = R"({"CharactersSkins":[{"_id":1,"_name":"Noah","_skinSlots":[{"_slot":2,)"
                             R"("SkinName":"outfits/green_tracksuit"}]}]})";
    RealClub club(LocationType::SPORT_CLUB,
                  {.store = {{own, noah}, {"LocationOnSceneAvatarsSkins_SPORT_CLUB", noah}}});
    ASSERT_EQ(club.Dolls().size(), 1u);
    EXPECT_EQ(club.Dolls()[0]->skinsController->Skin()->GetSkinNameInSlot(Slot::Dress), dress);
    World::Pause(true);
    EXPECT_EQ(Preferences::GetString(own), noah);
    EXPECT_FALSE(Preferences::Has("Content Item - " + dress)) << "only once she comes to change";
}

} // namespace
} // namespace Location
