#include "RealClub.h"
#include "TemporaryFolder.h"
#include "characters/looks/SkinController.h"
#include "clubs/sport_water/water/shop/Shopper.h"
#include "engine/device/Preferences.h"
#include "foundation/economy/ContentItem.h"
#include "foundation/economy/PurchasedItemsGetter.h"
#include "foundation/records/SaveSystem.h"
#include "location/life/rewards/balls/BallController.h"
#include "location/life/rewards/balls/CharacterBallsGenerator.h"

namespace Location {
namespace {

namespace Preferences = Engine::Preferences;
using Game::Scripts::SaveModule::SaveSystem;
using Skins = std::vector<std::string>;

enum class End { Map, Game, Quit, KilledInBackground };
constexpr End ends[] = {End::Map, End::Game, End::Quit, End::KilledInBackground};

struct House {
    LocationType club;
    std::string onMap, entrance, game;
};
const House houses[] = {{LocationType::WATER_CLUB, "Water", "Courts", "Volleyball"},
                        {LocationType::SPORT_CLUB, "Sport", "Hoops", "Hoops"},
                        {LocationType::DANCE_CLUB, "Dance", "Stage", "DanceBattle"},
                        {LocationType::DRAW_CLUB, "Draw", "Street", "FindTheDoll"}};

/// One player's visits to a club, which she leaves in each way.
class Visits {
public:
    std::unique_ptr<RealClub> club;

    explicit Visits(House house) : house(std::move(house)) {
        Preferences::Open(folder / "started" / "store");
        Preferences::SetInt("ResourceCount-Diamonds", 1000);
        Preferences::SetInt(CharacterBallsGenerator::lessonKey, 1);
        Start();
    }
    ~Visits() {
        club.reset();
        Preferences::Open();
    }

    /// A finger holds `thing` when the game is killed.
    void LeaveAndComeBack(End end, Engine::Sought thing) {
        switch (end) {
        case End::Map:
            club->Touch("/Club/UI/Back");
            ASSERT_TRUE(club->RunUntilScene("Map"));
            club->Touch("/Clubs/" + house.onMap);
            ASSERT_TRUE(club->RunUntilBack());
            break;
        case End::Game:
            ASSERT_TRUE(club->EnterGame("/Zones/" + house.entrance + "/Entrance", house.game));
            club->Touch("/Frame/Exit/Safe/Back");
            ASSERT_TRUE(club->RunUntilBack());
            break;
        case End::Quit:
            Start();
            break;
        case End::KilledInBackground:
            const Engine::Spot spot = club->InView(thing);
            club->Press(spot);
            club->Move(spot.screen + Vec2{0, 100});
            Engine::Fingers::ReleaseAll();
            World::Pause(true);
            std::filesystem::copy(folder / "started", folder / "killed");
            club.reset();
            Preferences::Open(folder / "killed" / "store");
            Start();
        }
    }

private:
    House house;
    TemporaryFolder folder;

    void Start() {
        club.reset();
        club = std::make_unique<RealClub>(house.club, Engine::Opening{.keepsStore = true});
    }
};

std::string SkinOf(const OutfitShopItemActivity& item) {
    return item.Get<OutfitShopController>()->SkinName();
}

/// What hangs on shelves and mannequins, or else what doesn't and waits to be taken.
Skins Left(bool onPlaces) {
    Skins skins;
    for (const auto& item : World::FindAll<OutfitShopItemActivity>())
        if (item->IsCanMove && bool(item->currentTaker) == onPlaces) skins.push_back(SkinOf(*item));
    std::ranges::sort(skins);
    return skins;
}

TEST(LeftClothes, OutOfBallsFloatThereOnceAtEachVisitUntilADollPutsThemOn) {
    for (const House& house : houses) {
        SCOPED_TRACE(house.onMap);
        Visits visits(house);
        for (const auto& doll : Common::PurchasedItemsGetter::GetTargetContentList(ItemType::Skin))
            doll->Get<Common::ContentItem>()->SetBoughtState(); // balls hold clothes then
        Skins won;
        for (const End end : ends) {
            SCOPED_TRACE(int(end));
            visits.club->Touch(World::Find<BallController>());
            ASSERT_TRUE(visits.club->RunUntil([&] { return Left(false).size() > won.size(); }, 12));
            visits.club->Run(2);
            won = Left(false);
            visits.LeaveAndComeBack(end, World::Find<OutfitShopItemActivity>());
            EXPECT_EQ(Left(false), won);
        }
        visits.club->Touch(World::Find<BallController>());
        visits.LeaveAndComeBack(End::Map, World::Find<BallController>()); // before it has opened
        EXPECT_EQ(Left(false).size(), won.size() + 1);

        won = Left(false);
        const auto item = World::Find<OutfitShopItemActivity>();
        const std::string skin = SkinOf(*item);
        visits.club->Carry(item, visits.club->Bring(item));
        std::erase(won, skin);
        visits.LeaveAndComeBack(End::Quit, item);
        EXPECT_EQ(Left(false), won);
        const auto dolls = SaveSystem::LocationCharactersSkinsSaveSystem::Load();
        EXPECT_TRUE(std::ranges::count(dolls.CharactersSkins.back()->GetAllSkinNames(), skin)) << skin;
    }
}

TEST(LeftClothes, PaidForInACapsuleHangOnAShelfAtTheNextVisit) {
    Visits visits(houses[0]);
    Skins bought;
    for (const End end : ends) {
        SCOPED_TRACE(int(end));
        const auto item = WaterClub::Shopper(*visits.club).Find(true);
        visits.club->Run(1.2); // until taps no longer mean the capsule
        visits.club->Touch(item);
        bought.push_back(SkinOf(*item));
        std::ranges::sort(bought);
        visits.LeaveAndComeBack(end, item);
        EXPECT_EQ(Left(true), bought);
        EXPECT_TRUE(Left(false).empty());
    }
}

} // namespace
} // namespace Location
