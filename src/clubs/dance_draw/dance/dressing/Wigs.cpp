#include "clubs/dance_draw/dance/dressing/Wigs.h"

#include "location/core/ActivityTaker.h"
#include "location/core/doll/IsDoll.h"

namespace Location::RurerEdar {

COMPONENT(WigsController, Component)
COMPONENT(WigActivity, MovableActivity)

// ---- the stand ----

void WigsController::OnCreated() {
    for (const auto& wig : wigControllers)
        if (wig) wig->needSetWig.Add(this, &WigsController::SetWigData);
}

void WigsController::SetWigData(WigController& wig) {
    if (UnusedStyles().empty()) usedWigsList.clear();
    const auto styles = UnusedStyles();
    if (styles.empty()) return Log::Warning(Text(Describe(), ": the stand has no styles"));
    const OutfitVariant& style = styles[Random::Int(0, int(styles.size()))];
    usedWigsList.push_back(style.skinName);
    wig.SetNewWig(style);
}

std::vector<OutfitVariant> WigsController::UnusedStyles() const {
    std::vector<OutfitVariant> unused;
    for (const OutfitVariant& style : OutfitWigData)
        if (!std::ranges::count(usedWigsList, style.skinName)) unused.push_back(style);
    return unused;
}

// ---- a wig ----

void WigActivity::Action(ActivityTaker* place) {
    if (!IsDoll(place)) return;
    BreakAction(place);
    ShowImages(*object, false);
    onStartPosition.AddOnce(this, &WigActivity::ShowNextStyle);
}

void WigActivity::OnDragStart() {
    MovableActivity::OnDragStart();
    if (isThisObject) ShowImages(*object, true); // it may have been caught on its way home
}

void WigActivity::ShowNextStyle() {
    onStartPosition.Remove(this, &WigActivity::ShowNextStyle);
    wigController->PostEvent();
    ShowImages(*object, true);
}

} // namespace Location::RurerEdar
