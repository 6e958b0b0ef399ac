#pragma once

#include "engine/tween/LookTween.h"
#include "engine/ui/ScrollView.h"

namespace Game::Scripts::Extensions {

/// Hints that a list holds more: it scrolls to a place and back again, both ways within `duration`.
class ScrollRectExtensions {
public:
    using ScrollView = Engine::ScrollView;

    /// The place counts from 0 to 1, as `ScrollView::Position` does.
    static Engine::Tween ShowContentNormalized(ScrollView& list, Vec2 place, float duration,
                                               Engine::Ease ease) {
        return Engine::Tween::To(&list, &ScrollView::Position, &ScrollView::SetPosition, place, duration / 2)
            .BackAndForth(2)
            .Ease(ease);
    }
    /// The place is that of its content, from the anchors.
    static Engine::Tween ShowContentAnchored(ScrollView& list, Vec2 place, float duration,
                                             Engine::Ease ease) {
        return Engine::LookTween::MoveAnchored(list.content, place, duration / 2).BackAndForth(2).Ease(ease);
    }
};

} // namespace Game::Scripts::Extensions
