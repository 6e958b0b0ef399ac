#pragma once

#include "engine/draw/Particles.h"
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
    /// It has come to its own colour.
    void Sparkle() { sparks->Play(); }
    /// Over all that stands.
    void UpLayer() { group->SetLayer("OverDefault"); }
    void BackLayer() { group->SetLayer("Default"); }

protected:
    void OnStarted() override { HideHint(); }

private:
    int index = 0;
    Ref<Engine::SortingGroup> group; ///< of paint, glass and hint
    Ref<Engine::TextRenderer> textHint;
    Ref<Engine::Particles> sparks;
    FIELDS(index, group, textHint, sparks)
};

} // namespace ColorsInOrder
