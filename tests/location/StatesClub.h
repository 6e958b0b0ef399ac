#pragma once

#include "Club.h"
#include "engine/skeleton/SkeletonPlayer.h"
#include "location/life/wishes/PersonageCloudController.h"

namespace Location {

/// A place for one doll that fulfils the wish TV. She is at (x, -3.5) on it, and at (x, -4.5) beside it.
inline std::string PlaceOf(TakerType kind, const std::string& more = "", const char* name = "Place",
                           float x = 5) {
    return Text("\"", name, R"(": { "at": [)", x, R"(, -3.5], "ActivityTaker": { "takerType": ")",
                Engine::EnumName(kind), R"(", "wishType": "TV", "forAvatarUsed": true,
        "activitiesTypes": ["PERSONAGE"], "activitiesNotReplacable": ["PERSONAGE"],
        "activityPosition": "On", "nearPosition": "Near" },
        "BoxCollider": { "size": [2, 3], "trigger": true },)",
                more, R"( "children": { "On": {}, "Near": { "at": [0, -1] } } })");
}

/// A thing that fulfils the wish EAT, at (x, 3).
inline std::string ThingOf(ActivityType kind, const std::string& more = "", const char* name = "Thing",
                           float x = -8) {
    return Text("\"", name, R"(": { "at": [)", x, R"(, 3], "MovableActivity": { "activityType": ")",
                Engine::EnumName(kind), R"(", "wishType": "EAT", "indexDarg": 60 },)", more,
                R"( "BoxCollider": { "size": [1, 1], "trigger": true } })");
}

/// The small club with what tests of states do again and again.
class StatesClub : public Club {
public:
    using Club::Club;

    void Put(PersonageController& doll, const char* place = "Place") {
        Carry(doll, (*this)[place].transform->Position() + Vec3{0, 1});
    }
    void Hand(PersonageController& doll, const char* thing = "Thing") { Drag(thing, On(doll)); }
    /// Onto the floor.
    void TakeAway(PersonageController& doll) { Carry(doll, {0, -2}); }
    /// However near it is: a finger that doesn't move leaves her where she is.
    void Carry(PersonageController& doll, Vec2 to) {
        Press(On(doll));
        Move(Point(to + Vec2{0, 3}));
        Move(Point(to));
        Release();
    }

    static void Wish(PersonageController& doll, WishType kind) {
        doll.wishController->wishedType = doll.wishController->lastWishedType = kind;
        doll.wishController->ShowWishCloud(kind);
    }
    static std::string Playing(const PersonageController& doll) {
        return doll.GetBelow<Engine::SkeletonPlayer>()->Playing();
    }
    static bool Holds(const PersonageController& doll) { return doll.takerComponent->IsHasActivities(); }

    /// Seconds for which it goes on being true; at most `limit`.
    template <class Test> float While(Test isTrue, float limit = 20) {
        int frames = 0;
        for (; isTrue() && frames < int(limit * 60); ++frames) Frame();
        return float(frames) / 60;
    }
};

} // namespace Location
