#pragma once

#include "engine/draw/Particles.h"
#include "engine/input/Pointer.h"
#include "engine/physics/Collider.h"
#include "metagame/tutorials/IdleHint.h"
#include "minigames/drawing_art/colours_in_order/bottles/BottlesOrder.h"

namespace ColorsInOrder {

class IBottlesLiningUpAnnunciator {
public:
    virtual ~IBottlesLiningUpAnnunciator() = default;

    Event<> ordered;
};

/// A shelf of mixed bottles. One that is dropped on it takes the nearest slot, and the others make room.
class BottlesLiningUpController : public Component, public IBottlesLiningUpAnnunciator, public Engine::IDrop {
public:
    const Bottles& ListBottles() const { return listBottles; }
    /// The first bottle, from the left, that is missing in its slot, and this slot. A shelf that began in
    /// order still waits for a drop: there the first two change places.
    Game::Tutorial::IdleHint::Move NextMove() const;

    void OnDrop(Engine::PointerEvent& event) override;

protected:
    void OnStarted() override;
    void OnFrame() override;

private:
    void InitPosesList();
    void InitBottlesList();
    void SetBottlesOnPoses();

    bool IsItemFromThatHolder(const Object& bottle) const;
    /// The index of that slot.
    size_t GetNearestPos(const Transform& bottle) const;
    void LiningUpBottles(size_t slot, Ref<Transform> bottle);

    void OnBottleStartDrag();
    void BOnBottleEndDrag() { EnableCollider(false); }
    void EnableCollider(bool on) { coll->SetEnabled(on); }
    void OnOrdered();
    Steps HopInTurn();
    void OnMistake();
    void ShowHints();
    void HideHints();

    Ref<Object> bottlesHolder;  ///< its children are the bottles
    Ref<Object> posesHolder;    ///< all below it are the slots
    Ref<Engine::Collider> coll; ///< where bottles can be dropped; on only while one of its own is dragged
    Ref<Engine::Particles> finalParticle;
    Ref<Object> mark; ///< shows the slot that the dragged bottle would take
    FIELDS(bottlesHolder, posesHolder, coll, finalParticle, mark, ordered)

    std::vector<Ref<Transform>> listBottlesPoses;
    Bottles listBottles;
    int mistakesCounter = 0;
};

} // namespace ColorsInOrder
