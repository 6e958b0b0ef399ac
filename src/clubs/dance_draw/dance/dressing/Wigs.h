#pragma once

#include "location/core/MovableActivity.h"
#include "location/life/states/StateComponents.h"

namespace Location::RurerEdar {

/// The wig stand. It gives out every style once before any comes again.
class WigsController : public Component {
public:
    void SetWigData(WigController& wig);

    FIELDS(OutfitWigData, wigControllers)

protected:
    void OnCreated() override;

private:
    std::vector<OutfitVariant> UnusedStyles() const;

    std::vector<OutfitVariant> OutfitWigData; ///< the styles; their skins are those of the view "3_4"
    std::vector<Ref<WigController>> wigControllers;
    std::vector<std::string> usedWigsList;
};

/// A wig. Dropped on a doll it flies home unseen, and only there gets its next style: she reads the old one
/// after the drop.
class WigActivity : public MovableActivity {
public:
    void Action(ActivityTaker* place) override;
    void OnDragStart() override;

    FIELDS(wigController)

private:
    void ShowNextStyle();

    Ref<WigController> wigController;
};

} // namespace Location::RurerEdar
