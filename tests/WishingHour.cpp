#include "WishingHour.h"

#include "foundation/economy/Resource.h"
#include "location/core/LocationController.h"
#include "location/core/doll/IsDoll.h"
#include "location/core/doll/PersonageActivity.h"
#include "location/core/doll/PersonageLooks.h"
#include "location/core/doll/PersonageTaker.h"
#include "location/life/games/AGamePlace.h"
#include "location/life/wishes/PersonageWishController.h"

#include <iostream>
#include <random>

namespace Location {
namespace {

using GameResources::ResourceSystem, GameResources::ResourceType;

constexpr double window = 600;             // s
constexpr int wishesOfEach = 2;            // in each window
constexpr double leastPaid = 0.97;         // of those that are fulfilled
constexpr double longestWithout = 180;     // s
constexpr double soonest = 3, latest = 10; // s after a cloud has come
constexpr double betweenVisits = 20;       // s, to a place where somebody waits
constexpr double longestKeeping = 120;     // s

double Setting(const char* name, double otherwise) {
    const char* value = std::getenv(name);
    return value && *value ? std::stod(value) : otherwise;
}
double Length() { return Setting("FOURCLUBS_SECONDS", 2 * window / Engine::shorterBy); }
int Rate() { return int(Setting("FOURCLUBS_RATE", 20)); }

/// Notes what becomes of each wish.
class WishBook : public Engine::Tracked {
public:
    explicit WishBook(const RealClub& club) : club(club) {
        PersonageTaker::onSetActivity.Add(this, [this](ActivityType, PersonageController&) { Look(); });
        PersonageController::takerTaken.Add(this, [this](ActivityTaker&) { Look(); });
        ResourceSystem::GetResource(ResourceType::Diamonds)
            ->OnCountUpdate.Add(this, [this](int before, int now) {
                if (now - before == PersonageController::wishReward) OnPaid();
            });
        World::Find<LocationController>()->Start(LookAlways());
    }
    /// Wishes that are just coming true don't count, nor does a window that has only begun.
    void Close() {
        for (auto& [doll, counts] : given) counts.resize(size_t(Length() / window));
        for (auto& [doll, life] : lives)
            if (!life.isPromised) Close(life);
    }

    std::map<const PersonageController*, std::vector<int>> given; ///< new ones in each window
    int fulfilled = 0, paid = 0, paidTwice = 0;
    std::string unpaid;

private:
    struct Life {
        WishType wish = WishType::NONE; ///< the last one
        std::string name;
        bool isFulfilled = false;
        bool isPromised = false; ///< it will pay
        int timesPaid = 0;
    };

    Steps LookAlways() {
        for (;;) {
            Look();
            co_await NextFrame();
        }
    }
    void Look() {
        for (const auto& doll : club.Dolls()) {
            const auto& wishes = *doll->wishController;
            Life& life = lives[doll.Get()];
            // One for a ride that ended for want of a buoy comes back, and is no new one.
            if (wishes.IsHasWish() && wishes.wishedType != life.wish) {
                Close(life);
                life = {.wish = wishes.wishedType,
                        .name = Text(" ", Engine::EnumName(wishes.wishedType), " at ", int(club.Played()))};
                auto& counts = given[doll.Get()];
                counts.resize(size_t(club.Played() / window) + 1);
                ++counts.back();
            }
            life.isPromised = wishes.wishCompleted;
            life.isFulfilled |= life.isPromised;
        }
    }
    void OnPaid() {
        for (auto& [doll, life] : lives) {
            if (!life.isPromised || doll->wishController->wishCompleted) continue;
            life.isPromised = false;
            if (++life.timesPaid > 1) ++paidTwice;
            return;
        }
    }
    void Close(const Life& life) {
        if (!life.isFulfilled) return;
        ++fulfilled;
        if (life.timesPaid)
            ++paid;
        else
            unpaid += life.name;
    }

    const RealClub& club;
    std::map<const PersonageController*, Life> lives;
};

/// She wishes, and others may play with her.
class Guest : public Wisher {
public:
    Guest(RealClub& club, PersonageController& ana, Object& goal, Care care)
        : Wisher(club, ana, goal), care(care) {}

    void Put(PersonageController& doll, RealClub::Sought place) override {
        if (care == Care::Fulfils) Wisher::Put(doll, place);
    }
    /// Rather one who neither wishes nor holds anything.
    PersonageController& Partner() override {
        auto dolls = club.Dolls();
        std::erase_if(dolls, [&](const auto& one) { return one.Get() == &ana || one->IsOnTaker(); });
        const auto best = std::ranges::min_element(dolls, {}, [&](const auto& one) {
            return std::pair(one->wishController->IsHasWish() || one->takerComponent->IsHasActivities(),
                             Distance(one->transform->Position(), goal.transform->Position()));
        });
        if (best == dolls.end()) throw std::runtime_error("nobody is free");
        return **best;
    }

private:
    const Care care;
};

class Child {
public:
    explicit Child(const Afternoon& afternoon)
        : fulfil(afternoon.fulfil), care(afternoon.care), club(afternoon.club, {.seed = int(seed)}),
          book(club) {
        club.framesPerSecond = Rate();
        const int dolls = afternoon.dolls;
        const Area floor = LocationController::PersonageArea();
        for (int i = 0; i < dolls; ++i)
            club.Bring(floor.xMIN + (floor.xMAX - floor.xMIN) * (float(i) + 0.5f) / float(dolls));
    }
    void Play() {
        while (club.Played() < Length()) {
            club.Frame();
            for (const auto& doll : club.Dolls()) LookAfter(*doll);
            if (care != Care::Fulfils) continue;
            for (const auto& doll : club.Dolls()) LeadOn(*doll);
            for (const auto& game : World::FindAll<AGamePlace>()) LookAfter(*game);
        }
        book.Close();
    }

private:
    void LookAfter(PersonageController& doll) {
        const auto& wishes = *doll.wishController;
        const Ref<Object> goal = wishes.wishedActivityObject ? wishes.wishedActivityObject->object
                                 : wishes.wishedTakerObject  ? wishes.wishedTakerObject->object
                                                             : nullptr;
        if (!goal || !doll.IsWishCloudShowed() || doll.isOnDialog) {
            due.erase(&doll);
            return;
        }
        const double soon = club.Played() + std::uniform_real_distribution(soonest, latest)(chance);
        double& when = due.try_emplace(&doll, soon).first->second;
        if (club.Played() < when) return;
        when = std::numeric_limits<double>::infinity(); // once is enough
        Guest guest(club, doll, *goal, care);
        Try([&] { fulfil(guest); });
    }
    /// Who stands there with what she got for somebody else's wish would do so for good. While she enjoys her
    /// own, a finger would end that.
    void LeadOn(PersonageController& doll) {
        if (!doll.StandsWithThing() || doll.completeIndicatorController->IsShown()) {
            keeping.erase(&doll);
            return;
        }
        double& end = keeping.try_emplace(&doll, club.Played() + longestKeeping).first->second;
        if (club.Played() < end) return;
        end = club.Played() + longestKeeping;
        Try([&] { club.CarryTo(doll, Vec2(doll.transform->Position()) + Vec2{3, 0}); });
    }
    /// Who waits there gets what she lacks: a thing, or somebody to play with.
    void LookAfter(AGamePlace& game) {
        const auto players = game.Players();
        if (players.empty() || game.IsPlayed()) {
            visits.erase(&game);
            return;
        }
        double& when = visits.try_emplace(&game, club.Played() + betweenVisits).first->second;
        if (club.Played() < when) return;
        when = club.Played() + betweenVisits;
        const auto lacking =
            std::ranges::find_if(players, [&](const auto& one) { return !game.IsPlayerPrepared(*one); });
        Guest guest(club, *players.front(), *game.object, care);
        Try([&] {
            if (game.GetPreparedPlayersCount() > 0 && game.IsCanPlay())
                guest.Put(guest.Partner(), game);
            else if (lacking != players.end())
                guest.Hand(*AnyThingOf(game), **lacking);
        });
    }
    /// Rather one that nobody holds.
    static Ref<MovableActivity> AnyThingOf(const AGamePlace& game) {
        const auto things = game.Things();
        return *std::ranges::min_element(things, {}, [&](const auto& one) {
            return std::pair(IsDoll(one->currentTaker.Get()),
                             Distance(one->transform->Position(), game.transform->Position()));
        });
    }
    /// Something may be in the way, as it is for a child.
    void Try(const std::function<void()>& what) {
        try {
            what();
        } catch (const std::runtime_error&) { club.Release(); }
    }

    const Recipes& fulfil;
    const Care care;
    const unsigned seed = unsigned(Setting("FOURCLUBS_SEED", 1));
    std::mt19937 chance{seed};
    RealClub club;
    std::map<const PersonageController*, double> due, keeping; // until when
    std::map<const AGamePlace*, double> visits;

public:
    WishBook book;
};

} // namespace

std::string NameOf(const Afternoon& afternoon) {
    return Text(Engine::EnumName(afternoon.club), "_", afternoon.dolls,
                afternoon.care == Care::HandsThings ? "_OnlyThings" : "");
}

void ExpectWishesNeverRunDry(const Afternoon& afternoon) {
    Child child(afternoon);
    child.Play();
    const WishBook& book = child.book;
    std::cout << "New wishes in each ten minutes, and the fewest of one doll:";
    for (size_t i = 0; i < size_t(Length() / window); ++i) {
        int all = 0, fewest = std::numeric_limits<int>::max();
        for (const auto& [doll, counts] : book.given) {
            all += counts[i];
            fewest = std::min(fewest, counts[i]);
        }
        EXPECT_GE(all, wishesOfEach * afternoon.dolls);
        // One alone may have none: she rides on the river, or keeps what she got without a wish.
        std::cout << ' ' << all << " (" << fewest << ')';
    }
    std::cout << "; fulfilled " << book.fulfilled << ", paid " << book.paid << '\n';
    if (afternoon.care == Care::Fulfils) // else a scooter never comes to its ramp
        EXPECT_GE(book.paid, leastPaid * book.fulfilled) << "not paid:" << book.unpaid;
    EXPECT_EQ(book.paidTwice, 0);
}

void ExpectADollAloneWishesOn(LocationType type, int seed) {
    RealClub club(type, {.seed = seed});
    club.framesPerSecond = Rate();
    const auto& ana = club.Bring(0);
    double without = 0, longest = 0;
    while (club.Played() < Length()) {
        const double before = club.Played();
        club.Frame();
        if (ana.wishController->IsHasWish())
            without = 0;
        else if (!ana.IsOnTaker() && !ana.takerComponent->IsHasActivities())
            without += club.Played() - before;
        longest = std::max(longest, without);
    }
    std::cout << "Longest time without a wish: " << longest << " s\n";
    EXPECT_LT(longest, longestWithout);
}

} // namespace Location
