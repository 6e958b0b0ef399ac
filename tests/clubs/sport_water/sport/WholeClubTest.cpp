#include "RealClub.h"

#include "engine/physics/Physics.h"
#include "location/core/LocationController.h"
#include "location/core/doll/CabinetsPositionChecker.h"
#include "location/life/wishes/PersonageWishController.h"
#include "location/life/wishes/PersonsWishesController.h"

namespace Location::SportClub {
namespace {

std::string PathOf(const Object& thing) {
    return (thing.Parent() ? PathOf(*thing.Parent()) : "") + "/" + thing.name;
}

// ---- wishes ----

/// What it takes to play at a game place. Paths count from its zone.
struct Recipe {
    using Things = std::vector<std::string>;
    WishType wish;
    std::vector<Things> players; ///< what each one needs
    std::string startButton;     ///< if it has one
};
const std::vector<Recipe> recipes = {
    {WishType::PLAY_BOWLING, {{"Rack/Balls/Pink", "Mat/Top/RedShoes"}}, "Lane/Start/Face/Play"},
    {WishType::BADMINTON_RACKET, {{"Rack/PinkRacquet"}}},
    {WishType::TENNIS_RACQUET, {{"Paddles/RedPaddle"}, {"Paddles/BluePaddle"}}},
    {WishType::PLAY_BALL, {{"Rack/Orange"}, {}}},
    {WishType::RUGBY_BALL, {{"Pen/Left"}, {}}},
    {WishType::BASKET_BALL, {{"Basketball/Pen/Ball"}}},
};

/// All things and places that dolls wish for by themselves.
std::vector<std::string> Wishable() {
    RealClub club(LocationType::SPORT_CLUB);
    std::vector<std::string> paths;
    const auto collect = [&](const auto& all) {
        for (const auto& one : all)
            if (one->forAvatarUsed && one->wishType != WishType::NONE) paths.push_back(PathOf(*one->object));
    };
    collect(World::FindAll<Activity>());
    collect(World::FindAll<ActivityTaker>());
    return paths;
}

/// The club, and a doll beside the thing or place that she wishes for.
struct Wishing : RealClub {
    explicit Wishing(const std::string& path)
        : RealClub(LocationType::SPORT_CLUB), goal(*World::FindObject(path)),
          zone(path.substr(0, path.find('/', std::string("/Zones/").size()) + 1)), ana(BringIntoZone(3)) {
        World::Find<PersonsWishesController>()->StopGenerate();
    }

    /// So far from it, towards the middle of its zone.
    PersonageController& BringIntoZone(float distance) {
        const float x = goal.transform->Position().x;
        const float middle = World::FindObject(zone.substr(0, zone.size() - 1))->transform->Position().x;
        return Bring(x + (x < middle ? distance : -distance));
    }
    template <class Thing> void ExpectInHerZone(const Thing& thing) const {
        const CabinetType here = ana.cabinetPositionChecker->ZoneAt(goal.transform->Position().x);
        EXPECT_TRUE(thing.cabinetType == CabinetType::NONE || thing.cabinetType == here);
    }
    void Hand(Activity& item) {
        ExpectInHerZone(item);
        ana.wishController->SetWishedActivity(item);
        if (const auto door = item.object->Parent()->Find("Shut")) Touch(door);
        ASSERT_TRUE(Carry(item, ana));
        if (item.wishType == WishType::SCOOTER) EXPECT_TRUE(Carry(ana, zone + "HalfPipe"));
    }
    void Put(ActivityTaker& place) {
        ExpectInHerZone(place);
        ana.wishController->SetWishedTaker(place);
        const auto recipe = std::ranges::find(recipes, place.wishType, &Recipe::wish);
        if (recipe != recipes.end()) return Follow(*recipe, place);
        EXPECT_TRUE(Carry(ana, place));
    }
    void Follow(const Recipe& recipe, ActivityTaker& place) {
        if (recipe.wish == WishType::BADMINTON_RACKET) Carry(zone + "Rack/Shuttlecock", zone + "BallMachine");
        for (const Recipe::Things& things : recipe.players) {
            PersonageController& doll = ana.IsOnTaker() ? BringIntoZone(7) : ana;
            for (const std::string& thing : things) EXPECT_TRUE(Carry(zone + thing, doll)) << thing;
            EXPECT_TRUE(Carry(doll, place));
        }
        if (recipe.startButton.empty()) return;
        Run(1);
        Touch(zone + recipe.startButton);
    }

    Object& goal;
    std::string zone; ///< its path, with the last slash
    PersonageController& ana;
};

TEST(SportClub, EveryWishIsForSomethingInHerZoneAndCanBeFulfilled) {
    const auto paths = Wishable();
    ASSERT_GT(paths.size(), 30u);
    for (const std::string& path : paths) {
        SCOPED_TRACE(path);
        Wishing club(path);
        const int paid = club.Diamonds() + PersonageController::wishReward;
        const auto item = club.goal.Get<Activity>();
        if (item && item->forAvatarUsed)
            club.Hand(*item);
        else
            club.Put(*club.goal.Get<ActivityTaker>());
        EXPECT_TRUE(club.RunUntil([&] { return club.Diamonds() == paid; }, 40));
    }
}

// ---- where dolls and rewards appear ----

/// Those of the zones' colliders in that box that are as wanted, by name.
std::string Hindrances(Vec2 middle, Vec2 size, bool (*hinders)(const Engine::Collider&)) {
    std::string names;
    for (const auto& collider : Engine::Physics::InBox(middle, size))
        if (const std::string path = PathOf(*collider->object);
            path.starts_with("/Zones") && hinders(*collider))
            names += path + " ";
    return names;
}
bool IsSolid(const Engine::Collider& collider) {
    return !collider.IsTrigger() && collider.object->layer != Engine::Layers::Find("Props");
}
bool IsInTheWay(const Engine::Collider& collider) {
    const auto place = collider.Get<ActivityTaker>();
    return IsSolid(collider) || collider.Get<Activity>() ||
           (place && place->takerType == TakerType::ENTRY_POINT);
}
bool IsTouched(const Engine::Collider& collider) {
    return IsInTheWay(collider) || (collider.IsTrigger() && !collider.Get<ActivityTaker>());
}

TEST(SportClub, DollsAndRewardsAppearOnFreeFloor) {
    RealClub club(LocationType::SPORT_CLUB);
    for (const auto& point : club["SpawnPoints"].Children()) {
        const Vec2 at = point->transform->Position();
        EXPECT_EQ(Hindrances(at, {1.6f, 0.6f}, IsInTheWay), "") << "spawn point " << point->name;
        EXPECT_EQ(Vec2(LocationController::PersonageArea().Clamp(at)), at) << point->name;
        for (const auto& ball : club["BallPoints"].Children())
            EXPECT_GT(Distance(at, Vec2(ball->transform->Position())), 2) << "spawn point " << point->name;
    }
    std::vector<Vec2> taken;
    for (const char* kind : {"BallPoints", "DiamondPoints", "TreasurePoints"})
        for (const auto& point : club[kind].Children()) {
            SCOPED_TRACE(PathOf(*point));
            const Vec2 at = point->transform->Position();
            EXPECT_EQ(Hindrances(at + Vec2{0, 0.6f}, {2.2f, 1.4f}, IsTouched), "");
            for (const Vec2 other : taken) EXPECT_GT(Distance(at, other), 2.6f);
            taken.push_back(at);
        }
}

} // namespace
} // namespace Location::SportClub
