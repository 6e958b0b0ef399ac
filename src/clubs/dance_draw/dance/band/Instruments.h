#pragma once

#include "clubs/dance_draw/dance/band/MultitrackItem.h"
#include "location/life/things/held/HeldItem.h"

// The band's instruments. While a doll plays one, she shows it as her prop, and its own picture is hidden.
namespace Location::RurerEdar {

/// One that is handed to a doll: a guitar, the trumpet.
class InstrumentActivity : public HeldItem {
public:
    void Action(ActivityTaker* place) override;
    void BreakAction(ActivityTaker* place) override;

protected:
    const ItemRules& Rules() const override;

private:
    Ref<MultitrackItem> multitrackItem;
    FIELDS(multitrackItem)
};

/// One that a doll is put at: drums, the piano.
class InstrumentTaker : public ActivityTaker {
public:
    void Action(Activity& target) override;
    void BreakAction(Activity* target) override;

private:
    void ShowPictures(bool show);

    Ref<MultitrackItem> multitrackItem;
    Ref<Object> body;
    Ref<Object> sticks; ///< may be none
    FIELDS(multitrackItem, body, sticks)
};

} // namespace Location::RurerEdar
