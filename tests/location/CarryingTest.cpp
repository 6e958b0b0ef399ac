#include "RealClub.h"

#include "engine/draw/SpriteRenderer.h"
#include "engine/physics/Collider.h"
#include "engine/tween/Tween.h"
#include "location/core/Aim.h"
#include "location/core/TouchChecker.h"
#include "location/core/doll/PersonageActivity.h"
#include "location/core/doll/PersonageMovementController.h"
#include "location/core/doll/PersonageTaker.h"
#include "location/core/panel/Panel.h"

#include <set>

namespace Location {
namespace {

using Engine::Camera;

constexpr double longestUse = 12; // s until a place or doll is done with a thing
constexpr double hop = 0.5;       // s, and a bit
constexpr int taps = 3;           // in a row; what stands on something that hops must not shrink
constexpr TakerType usesUp[] = {TakerType::TRASH, TakerType::MASHINE_FOR_PAPER,
                                TakerType::GAS_BALLOON}; // a full balloon is taken by its string

Vec2 PlaceOf(const Component& thing) { return thing.transform->Position(); }

/// What stays the same, whatever is done with a thing.
struct Look {
    explicit Look(const MovableActivity& thing) : size(thing.transform->WorldScale()) {
        const auto& group = *thing.Get<Engine::SortingGroup>();
        rest = Text(group.Layer(), " ", group.Order());
        thing.object->Each([&](const Object& part) {
            rest += Text(", ", part.name, " ", part.layer);
            for (const Component* one : part.Components())
                if (dynamic_cast<const Engine::Collider*>(one))
                    rest += one->IsEnabled() ? " felt" : " unfelt";
        });
        if (const auto picture = thing.Get<Engine::SpriteRenderer>(); picture && picture->IsEnabled())
            rest += ", seen";
    }

    Vec3 size;
    std::string rest; ///< layers of drawing, of objects, and what can be touched and seen
};

/// A finger that carries the things of a club about, one of each kind.
struct Carrying : testing::TestWithParam<LocationType> {
    using Thing = Ref<MovableActivity>;
    using Kind = std::pair<const Engine::Class*, ActivityType>;

    ClubWithoutWishes club{GetParam()};

    static Kind KindOf(const MovableActivity& thing) { return {&thing.GetClass(), thing.activityType}; }
    /// From left to right, without dolls.
    static std::vector<Thing> Things() {
        auto all = World::FindAll<MovableActivity>();
        std::erase_if(all, [](const Thing& one) { return one->activityType == ActivityType::PERSONAGE; });
        std::ranges::stable_sort(all, {}, [](const Thing& one) { return PlaceOf(*one).x; });
        return all;
    }
    static std::vector<Kind> Kinds() {
        std::vector<Kind> kinds;
        for (const Thing& thing : Things())
            if (!std::ranges::count(kinds, KindOf(*thing))) kinds.push_back(KindOf(*thing));
        return kinds;
    }
    /// One that a finger can take now; a door before it is opened.
    Thing Find(Kind kind) {
        for (const Thing& thing : Things())
            if (thing && KindOf(*thing) == kind && IsInReach(*thing)) return thing;
        return nullptr;
    }
    bool IsInReach(const MovableActivity& thing) {
        club.LookAt(PlaceOf(thing));
        if (Aim::At(*thing.object)) return true;
        const auto cover = World::Find<TouchChecker>()->ThingAt(PlaceOf(thing) + Vec2{0, 0.3f});
        const auto door = cover ? cover->Get<Activity>() : nullptr;
        if (!door || door->activityType != ActivityType::DOOR) return false;
        club.Touch(*cover);
        return bool(Aim::At(*thing.object));
    }

    /// The nearest place of each kind that takes it, besides dolls.
    static std::vector<Ref<ActivityTaker>> PlacesFor(const MovableActivity& thing) {
        auto all = World::FindAll<ActivityTaker>();
        const auto away = [&](const auto& place) { return std::abs(PlaceOf(*place).x - PlaceOf(thing).x); };
        std::ranges::stable_sort(all, {}, away);
        std::set<TakerType> seen;
        std::erase_if(all, [&](const auto& place) {
            return place->takerType == TakerType::PERSONAGE || !place->IsCanBeStanded(thing) ||
                   !seen.insert(place->takerType).second;
        });
        return all;
    }
    /// False if it can't go there, as a hanger that only slides on its rail.
    bool Carry(const Thing& thing, const Component& place) {
        try {
            club.Carry(thing, place);
            return true;
        } catch (const std::runtime_error&) {
            club.Release();
            return false;
        }
    }
    /// A point in view where nobody takes it.
    static Vec2 Nowhere(const Activity& thing) {
        const auto touches = World::Find<TouchChecker>();
        const Engine::Rect view = Camera::Main()->View();
        for (float y = view.Max().y - 3; y > view.y + 3; --y)
            for (float x = view.x + 3; x < view.Max().x - 3; ++x)
                if (!touches->PlaceAt({x, y}, thing)) return {x, y};
        throw std::runtime_error("there are places everywhere");
    }

    /// Again and again, or the place while that hides it.
    void Tap(const Thing& thing, const Ref<ActivityTaker>& place = nullptr) {
        for (int tap = 0; tap < taps && thing; ++tap) {
            auto grip = Aim::At(*thing->object);
            if (!grip && place) grip = Aim::At(*place->object);
            if (!grip) continue;
            club.Press(*grip);
            club.Run(0.1); // by now it hops, or what it stands on
            club.Release();
        }
    }

    /// At home or on a place: what nobody took would hang in the air, below nothing.
    static bool Lies(const MovableActivity& thing) {
        return thing.object->Parent() && (thing.currentTaker || !Engine::Tween::Has(thing.transform));
    }
    Look LookAtRest(const Thing& thing) {
        club.Run(hop);
        return Look(*thing);
    }
    void TakeAway(const Thing& thing) {
        if (thing->currentTaker && Aim::At(*thing->object)) club.CarryTo(thing, Nowhere(*thing));
    }
    static void ExpectSize(const Look& now, const Look& before) {
        EXPECT_LT(Distance(now.size, before.size), 0.001f) << now.size.x << " of " << before.size.x;
    }
    void ExpectItComesBack(const Thing& thing, const Look& before) {
        club.RunUntil([&] { return Lies(*thing) && Look(*thing).rest == before.rest; }, longestUse);
        EXPECT_TRUE(Lies(*thing));
        const Look now = LookAtRest(thing);
        EXPECT_EQ(now.rest, before.rest);
        ExpectSize(now, before);
    }
};

TEST_P(Carrying, AThingComesBackFromEachPlaceAsItWas) {
    for (const Kind kind : Kinds()) {
        const Thing first = Find(kind);
        if (!first) continue;
        for (const auto& place : PlacesFor(*first)) {
            const Thing thing = Find(kind);
            if (!thing || !place) continue;
            SCOPED_TRACE(Text(thing->object->Path(), " on ", place->object->Path()));
            const Look before = LookAtRest(thing);
            if (!Carry(thing, *place)) continue;
            EXPECT_TRUE(club.RunUntil([&] { return Lies(*thing); }, longestUse));
            Tap(thing, place);
            if (std::ranges::count(usesUp, place->takerType)) continue;
            TakeAway(thing);
            ExpectItComesBack(thing, before);
        }
    }
    for (const Kind kind : Kinds())
        if (const Thing thing = Find(kind)) {
            SCOPED_TRACE(thing->object->Path());
            const Look before = LookAtRest(thing);
            Tap(thing);
            if (thing) ExpectSize(LookAtRest(thing), before);
        }
}

TEST_P(Carrying, AThingComesBackFromADollWhoWasOverThePanelAsItWas) {
    constexpr float middle = 640, belt = 360, panel = 20; // pixels
    for (const Kind kind : Kinds())
        for (const bool isLetGoThere : {false, true}) {
            const Thing thing = Find(kind);
            if (!thing) continue;
            SCOPED_TRACE(Text(thing->object->Path(), isLetGoThere ? ", and is let go there" : ""));
            const Look before = LookAtRest(thing);
            auto& ana = club.Bring(thing);
            ana.KillAllMovements();
            const bool isGiven = ana.takerComponent->IsCanBeStanded(*thing) && Carry(thing, ana);
            if (isGiven) {
                club.Run(0.5);
                club.Press(club.InView(ana));
                club.Move({middle, belt});
                club.Move({middle, panel});
                club.Run(0.2);
                if (!isLetGoThere)
                    club.Move(Vec2(Camera::Main()->WorldToScreen(Nowhere(*ana.activityComponent))));
                club.Release();
                club.Run(0.5);
                TakeAway(thing);
            }
            ana.ResetActions();
            ana.Hide();
            if (isGiven) ExpectItComesBack(thing, before);
        }
}

/// In her hand as it is, or as a part of her body.
bool IsSeen(const Activity& held, const PersonageController& doll) {
    const auto pictures = held.object->GetAllBelow<Engine::SpriteRenderer>();
    return std::ranges::any_of(pictures, [](const auto& picture) { return picture->IsShown(); }) ||
           std::ranges::any_of(RealClub::PicturesOf(*doll.object), [](const std::string& picture) {
               return picture.find("props/") != picture.npos && picture.find("bowling_shoes") == picture.npos;
           });
}

TEST_P(Carrying, WhateverADollHoldsIsSeenAlsoAfterAnotherThingAndInShoes) {
    auto& ana = club.Bring(0.f);
    const PersonageTaker& hands = *ana.takerComponent;
    const auto give = [&](const Thing& thing) {
        SCOPED_TRACE(thing->object->Path());
        if (!hands.IsCanBeStanded(*thing)) return;
        const float x = PlaceOf(*thing).x, beside = x < 0 ? 3 : -3; // not before it
        ana.movementController->SetOnFreeGround({x + beside, LocationController::PersonageArea().yMIN});
        EXPECT_TRUE(Carry(thing, ana));
        club.Run(1);
        for (const auto& held : hands.HeldActivities())
            EXPECT_TRUE(hands.IsWorn(held->activityType) || IsSeen(*held, ana));
    };
    const auto shoes = World::FindObject("/Zones/Bowling/Mat/Top/RedShoes");
    const auto kinds = Kinds();
    for (size_t i = 0; i < kinds.size(); ++i) {
        if (const Thing thing = Find(kinds[i])) give(thing);
        if (i % 2) {
            for (const auto& held : hands.HeldActivities()) TakeAway(held->Get<MovableActivity>());
            if (shoes) shoes->Get<MovableActivity>()->TryToBreakTaker(); // no finger takes them off
            EXPECT_TRUE(club.RunUntil([&] { return ana.movementController->isMoving; }, 60))
                << Engine::EnumName(kinds[i - 1].second) << ", " << Engine::EnumName(kinds[i].second);
            club.RunUntil([&] { return !shoes || !Engine::Tween::Has(shoes->transform); }); // they are home
        } else if (shoes)
            give(shoes->Get<MovableActivity>());
    }
}

/// The view rises when a doll is pulled off the ground beside the cards. On a slow tablet that is a lot in a
/// frame.
TEST(QuickHand, LeavesADollWhereItSawThePlace) {
    for (const char* path : {"/Zones/Splash/Lounger", "/Zones/Splash/FrontLounger"}) {
        ClubWithoutWishes club(LocationType::WATER_CLUB);
        club.framesPerSecond = 10;
        const auto& place = club.Get<ActivityTaker>(path);
        auto& ana = club.Bring(PlaceOf(place).x - 4);
        club.LookAt(PlaceOf(place));
        World::Find<Game::Characters_UI::Scripts::Panel>()->ShowPanel();
        club.Run(1.2);
        const Vec2 from = *Aim::At(*ana.object), to = *Aim::ToDrop(*ana.activityComponent, place);
        club.Press(from);
        club.Move((from + to) / 2);
        Engine::Fingers::Move(1, to);
        Engine::Fingers::Release(1, to);
        club.Run(0.5);
        EXPECT_EQ(ana.activityComponent->currentTaker, &place) << path;
    }
}

INSTANTIATE_TEST_SUITE_P(All, Carrying,
                         testing::Values(LocationType::SPORT_CLUB, LocationType::WATER_CLUB,
                                         LocationType::DANCE_CLUB, LocationType::DRAW_CLUB),
                         [](const auto& club) { return std::string(Engine::EnumName(club.param)); });

} // namespace
} // namespace Location
