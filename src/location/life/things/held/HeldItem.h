#pragma once

#include "engine/draw/Renderer.h"
#include "location/core/ActivityTaker.h"
#include "location/core/MovableActivity.h"
#include "location/sounds/DistanceSoundVolumeController.h"
#include "location/sounds/LoopSound.h"

namespace Location {

/// One step of what a thing does when it comes to a place, or leaves it.
enum class ItemStep {
    Hang,        ///< the place is its own, and it sits on the place's point
    Lie,         ///< the same, but it stays where it was dropped, unturned
    KeepPlace,   ///< the place is its own; it doesn't move
    ForgetPlace, ///< it has no place; it doesn't move
    GoHome,      ///< it has no place and flies home
    LeaveAtOnce, ///< its `BreakAction` with this place
    Centre,      ///< its grip, not its pivot, is on the point
    Show,        ///< its sprites
    Hide,
    ColliderOn,
    ColliderOff,
    UseUp,       ///< it is neither seen nor dragged for the rest of the visit
    OrderZero,   ///< right over what it hangs on
    OverDefault, ///< the sorting layer of that name
    BackOrder,
    BackRotation,
    Mask, ///< it is seen only inside the mask of its furniture
    Unmask,
    SoundOnce,   ///< the sound of its kind
    LoopOn,      ///< the same on and on, quieter from afar
    LoopIfFaded, ///< the same, only if it has a `distanceSoundVolumeController`
    LoopOff,
};

/// All that one class of things does.
struct ItemRules {
    using Sequence = std::vector<ItemStep>;
    struct Row {
        std::vector<TakerType> places; ///< none: all that no row above names
        Sequence comes, leaves;
    };

    std::vector<Row> rows;    ///< at places without a row nothing happens
    Sequence leavesNoPlace{}; ///< for `BreakAction` without a place
    Sequence picked{};        ///< after a finger has taken it
    Sequence dropped{};       ///< before it looks for a place
    Sequence arrived{};       ///< at home, or in a slot
    ActionsTypes pickSound = ActionsTypes::START_DRAG_ITEM, dropSound = ActionsTypes::START_DRAG_ITEM;
};

/// A thing whose behaviour is a table by kind of place. What a table can't say, an heir adds by overriding
/// `Action` or `BreakAction`.
///
///     const ItemRules& PowderActivity::Rules() const {
///         using enum ItemStep;
///         static const ItemRules rules{.rows = {
///             {{TakerType::PERSONAGE}, {Hang, Hide, SoundOnce}, {GoHome, Show}},
///             {{},                     {Hang},                  {GoHome}}}};
///         return rules;
///     }
class HeldItem : public MovableActivity {
public:
    void Action(ActivityTaker* place) override;
    void BreakAction(ActivityTaker* place) override;
    void OnDragStart() override;
    void OnDragEnd() override;

    /// For the steps `Mask` and `Unmask`.
    virtual void SetMaskInteraction(Engine::MaskInteraction mode) {}

    FIELDS(distanceSoundVolumeController)

protected:
    virtual const ItemRules& Rules() const = 0;
    void Do(const ItemRules::Sequence& steps, ActivityTaker* place = nullptr);
    /// Does the steps for its arrival, unless it is used up.
    void Arrive();

    void OnCreated() override;
    void PlayStartDragSound() override;
    void PlayEndDragSound() override;

    Ref<DistanceSoundVolumeController> distanceSoundVolumeController; ///< may be none

private:
    const ItemRules::Row* RowOf(const ActivityTaker& place) const;
    void Do(ItemStep step, ActivityTaker* place);
    void LieOn(ActivityTaker& place);

    LoopSound loop;
    bool isUsedUp = false;
};

} // namespace Location
