#pragma once

#include "clubs/dance_draw/draw/AShelvedItem.h"
#include "location/core/Places.h"

namespace Location::DrawClub {

/// Puts a thing on the table at the start, if the scene says so.
class StilLifeItemController : public AStartTakerInializator {};

/// One spot on the still life's table.
class StillLifeTaker : public ActivityTaker {};

/// A vase or a fruit. While it stands on the table, the easel's camera sees the picture on its own object.
class StillLifeItemActivity : public AShelvedItem {
public:
    static inline Event<> isOnStillLife; ///< any of them was put on the table

    void Action(ActivityTaker* place) override;
    void BreakAction(ActivityTaker* place) override;
    void ChangeObjectLayer(const std::string& layer);
    void BackObjectLayer() { object->SetLayer(startObjectLayer); }

protected:
    const ItemRules& Rules() const override;
    void OnStarted() override;

private:
    Ref<StilLifeItemController> controller; ///< may be none
    FIELDS(controller)

    int startObjectLayer = 0;
};

} // namespace Location::DrawClub
