#include "clubs/dance_draw/draw/printer/ShelfItems.h"

namespace Location::DrawClub {

using enum ItemStep;
using enum TakerType;

COMPONENT(CoilController, AStartTakerInializator)
COMPONENT(CoilActivity, AShelvedItem)
COMPONENT(DollToyActivity, ShelfItem)
COMPONENT(PrinterFigureController, AStartTakerInializator)
COMPONENT(PrinterFigureActivity, ShelfItem)

// clang-format off
static const ItemRules::Row inHand   = {{PERSONAGE},             {Hang, Centre}, {GoHome}};
static const ItemRules::Row inBasket = {{BACKET_HOLDER},         {Lie},          {GoHome}};
static const ItemRules::Row onShelf  = {{ITEMS_ON_SHELF_HOLDER}, {ForgetPlace},  {ForgetPlace}};

static const ItemRules coil = {
    .rows = {inHand, inBasket, onShelf, {{PRINTER_MACHINE}, {Hang}, {}}},
    .pickSound = ActionsTypes::PLASTICK_ITEM_START_DRAG, .dropSound = ActionsTypes::PLASTIC_ITEM_PUT_ON};

static const ItemRules dollToy = {
    .rows = {inHand, onShelf, {{FREE_TABLE}, {Lie, OverDefault, OrderZero}, {GoHome, BackOrder}}}};

static const ItemRules printedFigure = {
    .rows = {inHand, inBasket, {{CUPBOARD}, {Lie}, {}}, {{ITEMS_ON_SHELF_HOLDER}, {}, onShelf.leaves}},
    .pickSound = ActionsTypes::PRINTER_COLORED_FIGURE_START_DRAG,
    .dropSound = ActionsTypes::PRINTER_COLORED_FIGURE_PUT_ON};
// clang-format on

const ItemRules& CoilActivity::Rules() const { return coil; }
const ItemRules& DollToyActivity::Rules() const { return dollToy; }
const ItemRules& PrinterFigureActivity::Rules() const { return printedFigure; }

// ---- a coil ----

void CoilActivity::OnStarted() {
    AShelvedItem::OnStarted();
    controller->SetOnTaker();
}

void CoilActivity::BackOnStart() {
    if (shelfItemsHolderController)
        AShelvedItem::BackOnStart();
    else
        object->SetParent(startParent.Get());
}

void CoilActivity::BreakAction(ActivityTaker* place) {
    AShelvedItem::BreakAction(place);
    if (place && place->takerType == PRINTER_MACHINE) LeaveForShelf();
}

// ---- a printed figure ----

void PrinterFigureActivity::OnStarted() {
    ShelfItem::OnStarted();
    controller->SetOnTaker();
}

void PrinterFigureActivity::Action(ActivityTaker* place) {
    ShelfItem::Action(place);
    if (place && (place->takerType == CUPBOARD || place->takerType == BACKET_HOLDER)) MoveHouse(*place);
}

void PrinterFigureActivity::BreakAction(ActivityTaker* place) {
    // The basket has moved it inside since it was dropped.
    if (place && place->takerType == BACKET_HOLDER) startPosition = transform->Position();
    ShelfItem::BreakAction(place);
}

void PrinterFigureActivity::MoveHouse(ActivityTaker& place) {
    if (startTaker && startTaker.Get() != &place)
        if (const auto cupboard = startTaker->Get<SlotHolder>()) cupboard->FreePosition(*object);
    startTaker = &place;
    startParent = object->Parent();
    if (place.takerType == BACKET_HOLDER) startPosition = transform->Position();
    controller->OnReposition();
}

} // namespace Location::DrawClub
