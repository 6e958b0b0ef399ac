#pragma once

#include "engine/Engine.h"

#include <random>

namespace Location {
class ActivityTaker;
class MovableActivity;
} // namespace Location

/// What the automatic player does in a club on purpose, with one finger: it fetches dolls from the panel
/// while there are few, and carries dolls onto places and things onto dolls. It only looks and touches. An
/// errand that has lost its sense is given up.
class ClubErrands : public Engine::Tracked {
public:
    explicit ClubErrands(std::mt19937_64& chance) : chance(chance) {}

    /// False outside the clubs, and when there is nothing to do.
    bool Begin();
    bool IsBusy() const { return bool(errand); }

private:
    Steps ChooseErrand();
    Steps ChooseCarrying();
    template <class T> Ref<T> OneOf(const std::vector<Ref<T>>& all);
    bool OneIn(int many) { return std::uniform_int_distribution<int>(1, many)(chance) == 1; }

    Steps FetchDoll();
    Steps Carry(Ref<Location::MovableActivity> thing, Ref<Location::ActivityTaker> place, Vec2 grip);
    Steps Tap(Ref<Object> button);
    Steps Glide(Vec2 to);
    void Press(Vec2 at);
    void Release();

    std::mt19937_64& chance;
    Running errand;
    Vec2 fingerAt;
};
