#pragma once

#include "engine/ui/ScrollView.h"
#include "foundation/spare/widgets/endless/ScrollContentA.h"
#include "foundation/spare/widgets/endless/TouchActivity.h"

namespace Additions::InfiniteScroll {

enum class VectorMove { Down, Top, Right, Left };

/// Makes the scroll view beside it endless: an item that leaves on one side comes back on the other. Left
/// alone, the list can drift by itself.
///
/// Bind the view's "onMoved" to `OnViewScroll`, and call `Init`, first the content's. Items have to be
/// narrower than the view, as only their corners are looked for. In a column, those that come back stand one
/// and a half heights less the spacing apart: it is even with a spacing of a quarter of their height.
class InfiniteScrollA : public Component,
                        public Engine::IBeginDrag,
                        public Engine::IDrag,
                        public Engine::IScroll,
                        public Utils::TouchActivity::Runner {
public:
    using Needs = Engine::Companions<Engine::ScrollView>;

    void Init();
    /// Brings one item round, if one has left.
    void OnViewScroll();
    /// True when none of its corners is in view.
    bool ReachedThreshold(const Engine::Rectangle& item) const;
    /// A push upwards, in world units.
    void ShakeContent(float force);

    void StartAutoMoving() { moving = true; }
    void StopAutoMoving() { moving = false; }
    void SetAutoMovingStep(float count) { step = count; }
    /// Counts from the next time that it is shown.
    void SetAutoMovingTime(float count) { timeForAutoMoving = count; }

    void OnBeginDrag(Engine::PointerEvent& event) override { lastDragPosition = event.position; }
    void OnDrag(Engine::PointerEvent& event) override;
    void OnScroll(Engine::PointerEvent& event) override;
    void OnPhysicsStep() override;
    Running RunCoroutine(Steps routine) override { return Start(std::move(routine)); }

    FIELDS(scrollContent, rectTransform, useAutoMoving, vectorMove, step, timeForAutoMoving)

protected:
    void OnShown() override;
    void OnHidden() override { touchActivity.reset(); }

private:
    int Axis() const { return scrollContent->Vertical(); }

    Ref<ScrollContentA> scrollContent;
    Ref<Engine::Rectangle> rectTransform; ///< what is in view; none: its own
    bool useAutoMoving = false;
    VectorMove vectorMove = VectorMove::Down;
    float step = 0;                     ///< world units of drift for each physics step
    float timeForAutoMoving = 0;        ///< s without a touch before it drifts
    Ref<Engine::ScrollView> scrollRect; ///< none before `Init`
    std::optional<Utils::TouchActivity> touchActivity;
    Vec2 lastDragPosition;
    bool positiveDrag = false; ///< it moved last to the right, or up
    bool moving = false;
};

} // namespace Additions::InfiniteScroll
