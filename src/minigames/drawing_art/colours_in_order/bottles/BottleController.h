#pragma once

#include "engine/draw/TextRenderer.h"

namespace ColorsInOrder {

/// A bottle's look, and its number in the order of its shelf.
class BottleController : public Component {
public:
    int Index() const { return index; }
    int SotringOrder() const { return group->Order(); }
    void SetSotringOrder(int order) { group->SetOrder(order); }

    /// Its number blinks three times.
    void ShowHint();
    void HideHint();
    /// Over all that stands.
    void UpLayer() { group->SetLayer("OverDefault"); }
    void BackLayer() { group->SetLayer("Default"); }

protected:
    void OnStarted() override { HideHint(); }

private:
    int index = 0;
    Ref<Engine::SortingGroup> group; ///< of paint, glass and hint
    Ref<Engine::TextRenderer> textHint;
    FIELDS(index, group, textHint)
};

} // namespace ColorsInOrder
