#include "minigames/drawing_art/colours_in_order/bottles/BottlesLiningUpController.h"

#include "engine/physics/Physics.h"
#include "framework/Utils.h"
#include "metagame/Names.h"
#include "metagame/mainmenu/Toy.h"
#include "minigames/drawing_art/colours_in_order/bottles/BottleMovementController.h"

namespace ColorsInOrder {

COMPONENT(BottlesLiningUpController, Component)

constexpr int mistakesForHint = 3; // drops that leave the shelf out of order
constexpr float hopPause = 0.09f;  // s from one bottle to the next

void BottlesLiningUpController::OnStarted() {
    InitPosesList();
    InitBottlesList();
    SetBottlesOnPoses();
    EnableCollider(false);
    BottlesImagesOrdersSorter::SortList(listBottles);
}

void BottlesLiningUpController::InitPosesList() {
    for (Object* child : posesHolder->Children())
        child->Each([this](Object& slot) { listBottlesPoses.push_back(slot.transform); });
}

void BottlesLiningUpController::InitBottlesList() {
    for (Object* bottle : bottlesHolder->Children()) {
        listBottles.push_back(bottle->transform);
        if (const auto movement = bottle->Get<BottleMovementController>()) {
            movement->startDrag.Add(this, &BottlesLiningUpController::OnBottleStartDrag);
            movement->endDrag.Add(this, &BottlesLiningUpController::BOnBottleEndDrag);
        }
    }
    KOZ::Utils::ShuffleThis(listBottles);
}

void BottlesLiningUpController::SetBottlesOnPoses() {
    for (size_t i = 0; i < listBottles.size(); ++i)
        listBottles[i]->SetPosition(listBottlesPoses.at(i)->Position());
}

void BottlesLiningUpController::OnBottleStartDrag() {
    HideHints();
    EnableCollider(true);
}

void BottlesLiningUpController::OnFrame() {
    const Ref<BottleMovementController> bottle = BottleMovementController::BottleItem;
    const bool canDrop = bottle && IsItemFromThatHolder(*bottle->object) &&
                         std::ranges::count(Engine::Physics::At(bottle->transform->Position()), coll) > 0;
    mark->SetActive(canDrop);
    if (canDrop)
        mark->transform->SetPosition(listBottlesPoses[GetNearestPos(*bottle->transform)]->Position());
}

void BottlesLiningUpController::OnDrop(Engine::PointerEvent& event) {
    const Ref<BottleMovementController> bottle = BottleMovementController::BottleItem;
    if (!bottle || !bottle->IsHeldBy(event) || !IsItemFromThatHolder(*bottle->object)) return;

    const size_t slot = GetNearestPos(*bottle->transform);
    bottle->object->SetParent(object);
    bottle->MoveOnTargetPos(*listBottlesPoses[slot]);
    LiningUpBottles(slot, bottle->transform);
    BottlesImagesOrdersSorter::SortList(listBottles);
    if (BottlesOrderChecker::IsInItsPlace(listBottles, slot)) bottle->Get<BottleController>()->Sparkle();
    if (!BottlesOrderChecker::CheckList(listBottles)) return OnMistake();

    ordered.Raise();
    finalParticle->Play();
    OnOrdered();
}

bool BottlesLiningUpController::IsItemFromThatHolder(const Object& bottle) const {
    return std::ranges::any_of(listBottles,
                               [&](const Ref<Transform>& own) { return own->object == &bottle; });
}

size_t BottlesLiningUpController::GetNearestPos(const Transform& bottle) const {
    const auto distance = [&](const Ref<Transform>& slot) {
        return Vec2(slot->Position() - bottle.Position()).Length();
    };
    return size_t(std::ranges::min_element(listBottlesPoses, {}, distance) - listBottlesPoses.begin());
}

void BottlesLiningUpController::LiningUpBottles(size_t slot, Ref<Transform> bottle) {
    size_t gap = size_t(std::find(listBottles.begin(), listBottles.end(), bottle) - listBottles.begin());
    while (gap != slot) {
        const size_t neighbour = gap < slot ? gap + 1 : gap - 1;
        listBottles[neighbour]->Get<BottleMovementController>()->MoveOnTargetPos(*listBottlesPoses[gap]);
        std::swap(listBottles[gap], listBottles.at(neighbour));
        gap = neighbour;
    }
}

void BottlesLiningUpController::OnOrdered() {
    AudioController::PlaySound("SFX_line_done_in_puzzle", StreamGroup::FX);
    EnableCollider(false);
    HideHints();
    for (const Ref<Transform>& bottle : listBottles) {
        const auto movement = bottle->Get<BottleMovementController>();
        movement->EnableCollider(false);
        movement->SetFinish();
    }
    Start(HopInTurn());
}

/// In the order in which they stand.
Steps BottlesLiningUpController::HopInTurn() {
    for (const Ref<Transform>& bottle : listBottles) {
        bottle->Get<Game::MainMenu::Toy>()->Hop();
        co_await Seconds(hopPause);
    }
}

IdleHint::Move BottlesLiningUpController::NextMove() const {
    size_t slot = 0;
    while (slot < listBottles.size() && BottlesOrderChecker::IsInItsPlace(listBottles, slot)) ++slot;
    if (slot == listBottles.size()) return {listBottles.at(0), listBottlesPoses.at(1)};
    const auto missing = std::ranges::find_if(listBottles, [&](const Ref<Transform>& bottle) {
        return bottle->Get<BottleController>()->Index() == int(slot) + 1;
    });
    return {*missing, listBottlesPoses.at(slot)};
}

void BottlesLiningUpController::OnMistake() {
    if (++mistakesCounter < mistakesForHint) return;
    mistakesCounter = 0;
    ShowHints();
}

void BottlesLiningUpController::ShowHints() {
    for (const Ref<Transform>& bottle : listBottles) bottle->Get<BottleController>()->ShowHint();
}

void BottlesLiningUpController::HideHints() {
    for (const Ref<Transform>& bottle : listBottles) bottle->Get<BottleController>()->HideHint();
}

} // namespace ColorsInOrder
