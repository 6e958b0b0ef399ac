#pragma once

#include "engine/Engine.h"

namespace Location::RurerEdar {

/// The parts of the band's song.
enum class MultitrackType { DRUMS1, DRUMS2, GUITAR1, GUITAR2, TRUMPET, PIANO };

/// An instrument, as the band sees it.
class IMultitrackItem {
public:
    Event<MultitrackType> itemOn, itemOff; ///< a doll begins to play it, and ends

    virtual ~IMultitrackItem() = default;
    virtual MultitrackType Type() const = 0;
};

/// Stands beside the thing or the place that a doll plays.
class MultitrackItem : public Component, public IMultitrackItem {
public:
    MultitrackType Type() const override { return type; }
    void OnItemOn() { itemOn.Raise(type); }
    void OnItemOff() { itemOff.Raise(type); }

private:
    MultitrackType type = MultitrackType::DRUMS1;
    FIELDS(type)
};

} // namespace Location::RurerEdar
