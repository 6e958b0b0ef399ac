#pragma once

#include "engine/tween/Tween.h"

namespace Engine {

class Camera;
class Graphic;
class Group;
class Image;
class Rectangle;
class ScrollView;
class Slider;
class SpriteRenderer;
class TextRenderer;

/// Tweens of what is seen: colours, pictures, the UI. They are like all others:
///
///     LookTween::Fade(shine, 0.25f, 1).BackAndForth();
///
/// `KillAll` finds them by the component, those of rectangles by the transform.
class LookTween {
public:
    /// The whole colour, alpha included.
    static Tween Tint(Ref<SpriteRenderer> what, Color to, float seconds);
    static Tween Tint(Ref<TextRenderer> what, Color to, float seconds);
    static Tween Tint(Ref<Graphic> what, Color to, float seconds);

    /// Only the alpha.
    static Tween Fade(Ref<SpriteRenderer> what, float alpha, float seconds);
    static Tween Fade(Ref<TextRenderer> what, float alpha, float seconds);
    static Tween Fade(Ref<Graphic> what, float alpha, float seconds);
    /// With all that is below it.
    static Tween Fade(Ref<Group> what, float alpha, float seconds);

    /// Half the height that it shows.
    static Tween Zoom(Ref<Camera> camera, float halfHeight, float seconds);

    /// How much of it is seen, 0 to 1.
    static Tween Fill(Ref<Image> what, float amount, float seconds);
    static Tween Slide(Ref<Slider> what, float value, float seconds);
    /// 0 is the left or lower end, 1 the right or upper one.
    static Tween Scroll(Ref<ScrollView> what, Vec2 to, float seconds);
    static Tween ScrollX(Ref<ScrollView> what, float to, float seconds);
    static Tween ScrollY(Ref<ScrollView> what, float to, float seconds);

    static Tween Resize(Ref<Rectangle> what, Vec2 size, float seconds);
    /// Counted from its anchors.
    static Tween MoveAnchored(Ref<Rectangle> what, Vec2 to, float seconds);
    static Tween MoveAnchoredX(Ref<Rectangle> what, float to, float seconds);
    static Tween MoveAnchoredY(Ref<Rectangle> what, float to, float seconds);
};

} // namespace Engine
