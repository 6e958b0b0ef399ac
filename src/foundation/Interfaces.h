#pragma once

#include "engine/Engine.h"

// Small roles that things of many games play for each other.
namespace Game::Scripts::Interfaces {

/// Says who or which one it is.
template <class T> class IIdentifier {
public:
    virtual ~IIdentifier() = default;
    virtual T Identifier() const = 0;
};

/// Is somewhere in the world.
class IPositionGetter {
public:
    virtual ~IPositionGetter() = default;
    virtual Vec3 Position() const = 0;
};

/// Makes all that asks it faster or slower.
class IMultiplierProvider {
public:
    virtual ~IMultiplierProvider() = default;
    virtual float Multiplier() const = 0;
};

/// Picks things up and counts them. `ICollector<>` is what those see who don't care for the things.
template <class Item = void> class ICollector;

template <> class ICollector<void> {
public:
    virtual ~ICollector() = default;
    virtual int TotalCount() const = 0;

    Event<int, Vec3> OnCollected; ///< how many at once, and where
};

template <class Item> class ICollector : public ICollector<> {
public:
    virtual void Collect(Item& item) = 0;
};

/// Can be chosen, and shows that it is.
class ISelectable {
public:
    virtual ~ISelectable() = default;
    virtual void Select() = 0;
    virtual void DeSelect() = 0;
};

} // namespace Game::Scripts::Interfaces
