#include "WholeClub.h"

#include "characters/dolls/CharacterTransferInfo.h"
#include "engine/device/Screen.h"
#include "engine/draw/DrawOrder.h"
#include "engine/physics/Physics.h"
#include "foundation/records/ScenesGetter.h"
#include "framework/scenes/SceneLoader.h"
#include "location/core/Aim.h"
#include "location/core/LocationController.h"
#include "location/core/Passage.h"
#include "location/core/TouchChecker.h"
#include "location/core/doll/CabinetsPositionChecker.h"
#include "location/core/doll/IsDoll.h"
#include "location/core/doll/PersonageActivity.h"
#include "location/core/doll/PersonageMovementController.h"
#include "location/core/doll/PersonageTaker.h"
#include "location/life/games/AGamePlace.h"
#include "location/life/wishes/PersonageWishController.h"
#include "location/life/wishes/PersonsWishesController.h"
#include "metagame/tutorials/IdleHint.h"

namespace Location {

static std::string PathOf(const Object& thing) {
    return (thing.Parent() ? PathOf(*thing.Parent()) : "") + "/" + thing.name;
}

// ---- wishes ----

/// None if the wish is for its place.
static Ref<Activity> WishedItem(const Object& goal) {
    const auto item = goal.Get<Activity>();
    return item && item->forAvatarUsed ? item : nullptr;
}

static WishType WishFor(const Object& goal) {
    const auto item = WishedItem(goal);
    return item ? item->wishType : goal.Get<ActivityTaker>()->wishType;
}

static std::string ZoneOf(const Object& thing) {
    const std::string path = PathOf(thing);
    return path.substr(0, path.find('/', std::string("/Zones/").size()) + 1);
}

/// A new doll, so far from there, towards the middle of its zone.
static PersonageController& BringIntoZone(RealClub& club, const Object& goal, float distance) {
    const float x = goal.transform->Position().x;
    const std::string zone = ZoneOf(goal);
    const float middle = World::FindObject(zone.substr(0, zone.size() - 1))->transform->Position().x;
    return club.Bring(x + (x < middle ? distance : -distance));
}

Wisher::Wisher(RealClub& club, PersonageController& ana, Object& goal)
    : club(club), ana(ana), goal(goal), zone(ZoneOf(goal)), wish(WishFor(goal)) {}

PersonageController& Wisher::Partner() { return BringIntoZone(club, goal, 7); }

void Wisher::Grant() {
    if (const auto item = WishedItem(goal)) return Hand(*item, ana);
    Put(ana, goal);
}

void Wisher::Hand(const Activity& thing, PersonageController& doll) {
    if (!club.Carry(thing, doll)) throw std::runtime_error(Text("she gets no ", thing.object->name));
}

void Wisher::Put(PersonageController& doll, RealClub::Sought place) {
    if (!club.Carry(doll, place)) throw std::runtime_error(Text("she is not on ", place.Name()));
}

void Wisher::Give(ActivityType kind, PersonageController& doll) {
    if (doll.takerComponent->TryToFindActivity(kind)) return;
    auto things = World::FindAll<MovableActivity>();
    std::erase_if(things, [=](const auto& one) {
        return one->activityType != kind || IsDoll(one->currentTaker.Get());
    });
    const auto nearest = std::ranges::min_element(things, {}, [&](const auto& one) {
        return std::pair(!Aim::At(*one->object), // of a pile a finger takes only the first
                         Distance(one->transform->Position(), goal.transform->Position()));
    });
    if (nearest == things.end()) throw std::runtime_error(Text("there is no free ", Engine::EnumName(kind)));
    Hand(**nearest, doll);
}

Wishing::Wishing(LocationType type, const std::string& path)
    : ClubWithoutWishes(type),
      Wisher(*this, BringIntoZone(*this, *World::FindObject(path), 3), *World::FindObject(path)) {
    Wish();
}

void Wishing::Wish() {
    const CabinetType here = ana.cabinetPositionChecker->ZoneAt(goal.transform->Position().x);
    const auto note = [&](const auto& thing) {
        EXPECT_TRUE(thing.cabinetType == CabinetType::NONE || thing.cabinetType == here);
    };
    if (const auto item = WishedItem(goal)) {
        note(*item);
        ana.wishController->SetWishedActivity(*item);
    } else {
        note(*goal.Get<ActivityTaker>());
        ana.wishController->SetWishedTaker(*goal.Get<ActivityTaker>());
    }
}

static std::vector<std::string> Wishable(LocationType type) {
    RealClub club(type);
    std::vector<std::string> paths;
    const auto collect = [&](const auto& all) {
        for (const auto& one : all)
            if (one->forAvatarUsed && one->wishType != WishType::NONE) paths.push_back(PathOf(*one->object));
    };
    collect(World::FindAll<Activity>());
    collect(World::FindAll<ActivityTaker>());
    return paths;
}

size_t ExpectEveryWishIsPaid(LocationType type, const Recipes& fulfil) {
    const auto paths = Wishable(type);
    for (const std::string& path : paths) {
        SCOPED_TRACE(path);
        Wishing club(type, path);
        const int before = club.Diamonds();
        EXPECT_NO_THROW(fulfil(club));
        EXPECT_TRUE(
            club.RunUntil([&] { return club.Diamonds() == before + PersonageController::wishReward; }, 40));
    }
    return paths.size();
}

// ---- what may come in between ----

namespace {

enum class Way { Plain, GivenBack, Swapped, AfterABall, Border, Talk, Pause };
constexpr Way ways[] = {Way::Plain,  Way::GivenBack, Way::Swapped, Way::AfterABall,
                        Way::Border, Way::Talk,      Way::Pause};

constexpr double untilPaid = 60, untilNextWish = 300; // s

/// A club in which her wish goes such a way.
class WishOnItsWay : public Wishing {
public:
    WishOnItsWay(LocationType club, const std::string& path, Way way) : Wishing(club, path), way(way) {}

    void Hand(const Activity& thing, PersonageController& doll) override {
        if (&doll != &ana) return Wisher::Hand(thing, doll);
        const Way now = Begin();
        if (now == Way::AfterABall) HoldABall(thing.activityType);
        if (now == Way::Border) meanwhile = [this] { WalkOverABorder(); };
        if (now == Way::Talk) meanwhile = [this] { TalkToSomebody(30); };
        if (now == Way::Swapped)
            if (const auto other = FreeThing([&](const auto& one) {
                    return &one != &thing && one.activityType == thing.activityType;
                })) {
                Wisher::Hand(*other, ana);
                Run(1);
            }
        Wisher::Hand(thing, ana);
        if (now != Way::GivenBack) return;
        Run(1);
        TakeAway(thing);
        Wisher::Hand(thing, ana);
    }
    void Put(PersonageController& doll, RealClub::Sought place) override {
        if (&doll != &ana) return Wisher::Put(doll, place);
        const Way now = Begin();
        if (now == Way::AfterABall) HoldABall(ActivityType::NONE);
        if (now == Way::Border) detour = Vec2(OverTheBorder(), ana.transform->Position().y + 1);
        if (now == Way::Talk) TalkToSomebody(2);
        if (now == Way::GivenBack) meanwhile = [this] { LetGoOnTheWay(); };
        Wisher::Put(doll, place);
    }

private:
    /// Only the first time.
    Way Begin() {
        const Way now = std::exchange(way, Way::Plain);
        if (now != Way::Plain) ana.KillAllMovements(); // she waits for a finger that is long on its way
        if (now == Way::Pause)
            meanwhile = [this] {
                LetGoOnTheWay();
                World::Pause(true);
                Frame();
                World::Pause(false);
            };
        return now;
    }

    Ref<MovableActivity> FreeThing(const std::function<bool(const MovableActivity&)>& isRight) {
        auto things = World::FindAll<MovableActivity>();
        std::erase_if(things, [&](const auto& one) {
            return !isRight(*one) || IsDoll(one->currentTaker.Get()) || !one->IsCanMove;
        });
        const Vec2 here = ana.transform->Position();
        std::ranges::sort(things, {},
                          [&](const auto& one) { return Distance(Vec2(one->transform->Position()), here); });
        const auto nearest = std::ranges::find_if(things, [&](const auto& one) {
            LookAt(one->transform->Position()); // of a pile a finger takes only the first
            return bool(Aim::At(*one->object));
        });
        LookAt(here);
        return nearest == things.end() ? nullptr : *nearest;
    }
    void HoldABall(ActivityType wished) {
        using enum ActivityType;
        constexpr ActivityType balls[] = {FOOT_BALL,  BOWLING_BALL, VOLLEY_BALL,    WATER_BALL,
                                          HEADPHONES, MICROPHONE,   PAINTING_BRUSH, PAPER_PENCIL};
        const auto ball = FreeThing([&](const auto& one) {
            return one.activityType != wished && std::ranges::count(balls, one.activityType);
        });
        ana.movementController->isCanMove = false; // the ball may be far, and she would go into another zone
        if (Carry(*ball, ana)) Run(3), TakeAway(*ball);
        ana.movementController->isCanMove = true;
    }
    /// It goes home from the air beside her.
    void TakeAway(const Activity& thing) {
        if (!ana.takerComponent->IsHasActivities()) return; // clothes are gone by then
        CarryTo(thing, ana.transform->Position() + Vec3{4, 5});
        Run(1);
        ana.KillAllMovements(); // else she might be in another zone before the finger comes back
    }

    float OverTheBorder() const {
        const auto& zones = *ana.cabinetPositionChecker;
        const float x = ana.transform->Position().x;
        for (float away = 1;; ++away)
            for (const float there : {x - away, x + away})
                if (const auto zone = zones.ZoneAt(there);
                    zone != CabinetType::NONE && zone != zones.cabinetTypeIn)
                    return there;
    }
    /// And back.
    void WalkOverABorder() {
        const Vec3 here = ana.transform->Position();
        for (const float x : {OverTheBorder(), here.x}) {
            ana.transform->SetPosition({x, here.y, here.z});
            ana.WalkAbout();
            Run(0.1);
        }
        ana.KillAllMovements();
        ana.EnableMainCollider(true);
    }
    void TalkToSomebody(double longest) {
        if (ana.IsOnTaker()) return;
        const Vec3 here = ana.transform->Position();
        auto& bea = Bring(here.x + 3);
        ana.KillAllMovements();
        ana.raycaster->personageRaycasted.Raise(bea);
        RunUntil([&] { return !ana.isOnDialog; }, longest);
    }
    /// Where no place would take her.
    void LetGoOnTheWay() {
        const Vec2 from = Engine::Fingers::Find(1)->position;
        const auto& touches = *World::Find<TouchChecker>();
        for (int step = 1; touches.PlaceAt(TouchChecker::Pointer(), *ana.activityComponent) && step < 20;
             ++step)
            Move(from + Vec2{float(step % 2 ? 30 * step : -30 * step), 0});
        Engine::Fingers::ReleaseAll();
        Run(1);
    }

    Way way;
};

} // namespace

/// Who rides on the river or keeps a balloon does so until the player ends it.
static bool IsForGood(const PersonageController& doll) {
    const auto& place = doll.activityComponent->currentTaker;
    return (place && place->takerType == TakerType::WATER_LONG_POOL) ||
           doll.takerComponent->TryToFindActivity(ActivityType::BALOON_ROPE);
}

static std::string OutcomeOf(LocationType type, const std::string& path, Way way, const Recipes& fulfil) {
    WishOnItsWay club(type, path, way);
    const auto& ana = club.ana;
    const int before = club.Diamonds();
    const auto paid = [&] { return club.Diamonds() - before; };
    try {
        fulfil(club);
    } catch (const std::runtime_error& error) { return error.what(); }
    if (!club.RunUntil([&] { return paid() > 0; }, untilPaid)) return "unpaid";
    World::Find<PersonsWishesController>()->OnMasterBallController_open(0);
    bool hasWalked = false;
    const auto wishesAgain = [&] {
        hasWalked = hasWalked || ana.movementController->isMoving;
        return (hasWalked && ana.wishController->IsHasWish()) || IsForGood(ana);
    };
    if (!club.RunUntil(wishesAgain, untilNextWish)) return hasWalked ? "wishes no more" : "stands there";
    return paid() == PersonageController::wishReward ? "" : Text("paid ", paid());
}

void ExpectEveryWayIsPaid(LocationType type, const Recipes& fulfil) {
    const auto setting = [](const char* name) {
        return std::string(std::getenv(name) ? std::getenv(name) : "");
    };
    const std::string inFull = setting("FOURCLUBS_WAYS");
    size_t turn = size_t(std::atoi(setting("FOURCLUBS_SEED").c_str()));
    int played = 0;
    std::map<std::string, int> outcomes;
    for (const std::string& path : Wishable(type)) {
        ++turn;
        const bool isInFull = !inFull.empty() && path.find(inFull) != std::string::npos;
        if (!isInFull && turn % Engine::shorterBy != 0) continue;
        for (const Way way : ways) {
            if (!isInFull && size_t(way) != turn % std::size(ways)) continue;
            const bool isLetGo = way == Way::Pause || way == Way::GivenBack;
            if (isLetGo && path.ends_with("/Tank")) continue; // a balloon flies away then
            const std::string outcome = OutcomeOf(type, path, way, fulfil);
            EXPECT_EQ(outcome, "") << path << ", way " << int(way);
            ++played, ++outcomes[outcome];
        }
    }
    std::cout << played << " ways";
    for (const auto& [outcome, count] : outcomes)
        std::cout << "; " << (outcome.empty() ? "good" : outcome) << ": " << count;
    std::cout << '\n';
}

// ---- where dolls and rewards appear ----

/// Those of the zones' colliders in that box that are as wanted, by name.
static std::string Hindrances(Vec2 middle, Vec2 size, bool (*hinders)(const Engine::Collider&)) {
    std::string names;
    for (const auto& collider : Engine::Physics::InBox(middle, size))
        if (const std::string path = PathOf(*collider->object);
            path.starts_with("/Zones") && hinders(*collider))
            names += path + " ";
    return names;
}
static bool IsSolid(const Engine::Collider& collider) {
    return !collider.IsTrigger() && collider.object->layer != Engine::Layers::Find("Props");
}
static bool IsInTheWay(const Engine::Collider& collider) {
    const auto place = collider.Get<ActivityTaker>();
    return IsSolid(collider) || collider.Get<Activity>() ||
           (place && place->takerType == TakerType::ENTRY_POINT);
}
static bool IsTouched(const Engine::Collider& collider) {
    return IsInTheWay(collider) || (collider.IsTrigger() && !collider.Get<ActivityTaker>());
}

/// What hides the price of a ball at that point.
static std::string Hiding(Vec2 point) {
    const auto ball = Engine::CopyAt(*Resources::Load<Object>("Location/Rewards/Ball"), point);
    Engine::World::Frame(0.02);
    const auto& price = *ball->Find("Ball/Price")->Get<Engine::Renderer>();
    std::string names;
    for (const auto* over : Engine::DrawOrder::All())
        if (const std::string path = PathOf(*over->object);
            path.starts_with("/Zones") && over->Bounds().Overlaps(price.Bounds()) &&
            Engine::DrawOrder::PlaceOf(*over) > Engine::DrawOrder::PlaceOf(price))
            names += path + " ";
    Engine::Destroy(ball);
    return names;
}

void ExpectPointsOnFreeFloor(LocationType type) {
    RealClub club(type);
    for (const auto& point : club["SpawnPoints"].Children()) {
        const Vec2 at = point->transform->Position();
        EXPECT_EQ(Hindrances(at, {1.6f, 0.6f}, IsInTheWay), "") << "spawn point " << point->name;
        EXPECT_EQ(Vec2(LocationController::PersonageArea().Clamp(at)), at) << point->name;
        EXPECT_FALSE(Passage::IsAt(at.x)) << "spawn point " << point->name;
        for (const auto& ball : club["BallPoints"].Children())
            EXPECT_GT(Distance(at, Vec2(ball->transform->Position())), 2) << "spawn point " << point->name;
    }
    std::vector<Vec2> taken;
    for (const char* kind : {"BallPoints", "DiamondPoints", "TreasurePoints"})
        for (const auto& point : club[kind].Children()) {
            SCOPED_TRACE(PathOf(*point));
            const Vec2 at = point->transform->Position();
            EXPECT_EQ(Hindrances(at + Vec2{0, 0.6f}, {2.2f, 1.4f}, IsTouched), "");
            if (kind == std::string_view("BallPoints")) EXPECT_EQ(Hiding(at), "");
            for (const Vec2 other : taken) EXPECT_GT(Distance(at, other), 2.6f);
            taken.push_back(at);
        }
}

// ---- entrances ----

void ExpectEntranceLeadsThereAndBack(LocationType type, const std::string& zone, CabinetType game) {
    using Game::Scripts::CharactersModule::CharacterTransferInfo;
    using Game::Scripts::Infrastructure::ScenesGetter;
    RealClub club(type);
    const std::string entrance = "/Zones/" + zone + "/Entrance";
    ASSERT_TRUE(club.Carry(club.Bring(entrance), entrance));
    club.Touch("/Club/PlayButton/Holder/Face");
    ASSERT_TRUE(club.RunUntil([&] { return !World::FindObject(entrance); }));
    EXPECT_EQ(CharacterTransferInfo::CabinetType, game);
    club.Run(2);
    if (game == CabinetType::DRESSING) {
        ASSERT_TRUE(club.RunUntilScene("FittingScene"));
        club.Touch("Done");
    } else
        KOZ::SceneLoader::SwitchToScene(ScenesGetter::GetSceneByLocation(type)); // games test their way out
    ASSERT_TRUE(club.RunUntilBack());
    ASSERT_EQ(club.Dolls().size(), 1u);
    const float x = club[entrance].transform->Position().x;
    EXPECT_NEAR(club.Dolls()[0]->transform->Position().x, x, 2);
    const float shown = Engine::Camera::Main()->View().Center().x;
    club.LookAt({x, 0}); // as near as the club's ends allow
    EXPECT_NEAR(shown, Engine::Camera::Main()->View().Center().x, 4);
}

// ---- who waits for her thing ----

void ExpectHandLeadsTo(RealClub& club, const std::function<bool()>& isReached, std::string_view line,
                       int moves) {
    const auto& hint = *World::FindObject("/Club/UI/WhatNext/ToPlay")->Get<Game::Tutorial::IdleHint>();
    for (int move = 1; move <= moves && !isReached(); ++move) {
        SCOPED_TRACE(Text("move ", move));
        ASSERT_TRUE(club.RunUntil([&] { return bool(hint.Shown().point); }, 20));
        if (move == moves) EXPECT_EQ(hint.Shown().line, line);
        club.Drag(*hint.Shown().point->object, *hint.Shown().to->object);
        club.RunUntil(isReached, 5);
    }
    EXPECT_TRUE(isReached());
}

void ExpectHandBringsWhatSheLacks(LocationType type, const std::string& place) {
    for (const float holder : {0.f, 5.f, 12.f}) { // units away; at last out of view
        SCOPED_TRACE(Text(place, ", held ", holder, " away"));
        RealClub club(type);
        World::Find<PersonsWishesController>()->StopGenerate();
        const auto& game = club.Get<AGamePlace>(place);
        ASSERT_TRUE(club.Carry(club.Bring(place), place));
        float x = game.transform->Position().x + holder;
        for (const auto& thing : game.Things())
            if (holder > 0) ASSERT_TRUE(club.Carry(thing, club.Bring(std::exchange(x, x + 2))));
        club.LookAt(game.transform->Position());
        ExpectHandLeadsTo(club, [&] { return game.IsPlayed(); }, "variduv_38", holder > 5 ? 2 : 1);
    }
}

void ExpectHandLeadsToWishedPlace(LocationType type, const std::string& place) {
    for (const auto& [width, away] : {std::pair(1280, 5.f), {960, 12.f}}) { // 960: not both are in view
        SCOPED_TRACE(Text(place, " on a screen of ", width));
        Engine::Screen::Resize(width, 720);
        RealClub club(type);
        World::Find<PersonsWishesController>()->StopGenerate();
        const auto& game = club.Get<AGamePlace>(place);
        auto& ana = club.Bring(game.transform->Position().x + away);
        ana.wishController->SetWishedTaker(*game.takerComponent);
        ASSERT_TRUE(club.Carry(game.Things().front(), ana));
        ExpectHandLeadsTo(club, [&] { return game.IsPlayed(); }, "idle_bring", away > 5 ? 2 : 1);
    }
    Engine::Screen::Resize(1280, 720);
}

} // namespace Location
