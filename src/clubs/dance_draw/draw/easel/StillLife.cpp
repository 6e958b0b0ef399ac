#include "clubs/dance_draw/draw/easel/StillLife.h"

namespace Location::DrawClub {

COMPONENT(StilLifeItemController, AStartTakerInializator)
COMPONENT(StillLifeTaker, ActivityTaker)
COMPONENT(StillLifeItemActivity, AShelvedItem)

const ItemRules& StillLifeItemActivity::Rules() const {
    using enum ItemStep;
    using enum TakerType;
    static const ItemRules rules{.rows = {{{STILLIFE}, {Hang}, {}},
                                          {{ITEMS_ON_SHELF_HOLDER}, {ForgetPlace}, {ForgetPlace}},
                                          {{PERSONAGE}, {Hang, Centre}, {GoHome}}}};
    return rules;
}

void StillLifeItemActivity::OnStarted() {
    AShelvedItem::OnStarted();
    startObjectLayer = object->layer;
    if (controller) controller->SetOnTaker();
}

void StillLifeItemActivity::ChangeObjectLayer(const std::string& layer) {
    if (const int number = Engine::Layers::Find(layer); number >= 0) object->SetLayer(number);
}

void StillLifeItemActivity::Action(ActivityTaker* place) {
    AShelvedItem::Action(place);
    if (!place || place->takerType != TakerType::STILLIFE) return;
    ChangeObjectLayer("PaintingCanvas");
    isOnStillLife.Raise();
}

void StillLifeItemActivity::BreakAction(ActivityTaker* place) {
    if (!place || place->takerType != TakerType::STILLIFE) return AShelvedItem::BreakAction(place);
    BackObjectLayer();
    LeaveForShelf();
}

} // namespace Location::DrawClub
