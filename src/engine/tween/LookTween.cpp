/*
 * Builds tweens for colours, UI values and rectangles by handing `Tween::To` a target, a way to
 * read the value and a way to write it. Colours go through the `ColorOf` overloads, so one
 * template serves three kinds of component. Rectangles go through `OfRectangle`, which names the
 * transform as the target while the functions work on the rectangle. The others pass members of
 * the component directly.
 */
#include "engine/tween/LookTween.h"

#include "engine/draw/Camera.h"
#include "engine/draw/SpriteRenderer.h"
#include "engine/draw/TextRenderer.h"
#include "engine/ui/Image.h"
#include "engine/ui/ScrollView.h"
#include "engine/ui/Slider.h"
#include "engine/ui/Veil.h"

namespace Engine {

namespace {

// Gives a reference, since the templates below both read and write through it. A further kind of
// component needs just one more overload here to be tinted and faded.
Color& ColorOf(SpriteRenderer& what) { return what.color; }
Color& ColorOf(TextRenderer& what) { return what.style.color; }
Color& ColorOf(Graphic& what) { return what.color; }

template <class T> Tween TintOf(const Ref<T>& what, Color to, float seconds) {
    return Tween::To(
        what, [](T& it) { return ColorOf(it); }, [](T& it, Color color) { ColorOf(it) = color; }, to,
        seconds);
}
// Writes the alpha alone, so red, green and blue may change meanwhile. `TintOf` writes the alpha
// too: if both run on one thing, the one that shows its value later in the frame wins.
template <class T> Tween FadeOf(const Ref<T>& what, float alpha, float seconds) {
    return Tween::To(
        what, [](T& it) { return ColorOf(it).a; }, [](T& it, float a) { ColorOf(it).a = a; }, alpha, seconds);
}

/// On the transform, so that it counts as one of its moves.
template <class Get, class Set, class V>
Tween OfRectangle(const Ref<Rectangle>& what, Get get, Set set, V to, float seconds) {
    // The functions hold the rectangle themselves and take no transform; `Access` in Motion.h
    // allows for both forms. `what` may be null here, but the functions dereference it when they
    // are called.
    return Tween::To(
        what ? what->transform : nullptr, [what, get] { return get(*what); },
        [what, set](V value) { set(*what, value); }, to, seconds);
}

} // namespace

Tween LookTween::Tint(Ref<SpriteRenderer> what, Color to, float seconds) { return TintOf(what, to, seconds); }
Tween LookTween::Tint(Ref<TextRenderer> what, Color to, float seconds) { return TintOf(what, to, seconds); }
Tween LookTween::Tint(Ref<Graphic> what, Color to, float seconds) { return TintOf(what, to, seconds); }
Tween LookTween::Fade(Ref<SpriteRenderer> what, float alpha, float seconds) {
    return FadeOf(what, alpha, seconds);
}
Tween LookTween::Fade(Ref<TextRenderer> what, float alpha, float seconds) {
    return FadeOf(what, alpha, seconds);
}
Tween LookTween::Fade(Ref<Graphic> what, float alpha, float seconds) { return FadeOf(what, alpha, seconds); }
// A group is faded by its own opacity, not by a colour, so `FadeOf` does not fit.
Tween LookTween::Fade(Ref<Group> what, float alpha, float seconds) {
    return Tween::To(what, &Group::opacity, alpha, seconds);
}

Tween LookTween::Zoom(Ref<Camera> camera, float halfHeight, float seconds) {
    return Tween::To(camera, &Camera::halfHeight, halfHeight, seconds);
}

Tween LookTween::Fill(Ref<Image> what, float amount, float seconds) {
    return Tween::To(what, &Image::FillAmount, &Image::SetFillAmount, amount, seconds);
}
// Writes through `Set`, so whatever that does happens at each value on the way, not just at the
// last.
Tween LookTween::Slide(Ref<Slider> what, float value, float seconds) {
    return Tween::To(what, &Slider::Value, &Slider::Set, value, seconds);
}
Tween LookTween::Scroll(Ref<ScrollView> what, Vec2 to, float seconds) {
    return Tween::To(what, &ScrollView::Position, &ScrollView::SetPosition, to, seconds);
}
// Reads and writes one axis as a float, where `Scroll` handles both as a pair.
Tween LookTween::ScrollX(Ref<ScrollView> what, float to, float seconds) {
    return Tween::To(what, &ScrollView::HorizontalPosition, &ScrollView::SetHorizontalPosition, to, seconds);
}
Tween LookTween::ScrollY(Ref<ScrollView> what, float to, float seconds) {
    return Tween::To(what, &ScrollView::VerticalPosition, &ScrollView::SetVerticalPosition, to, seconds);
}

Tween LookTween::Resize(Ref<Rectangle> what, Vec2 size, float seconds) {
    return OfRectangle(
        what, [](Rectangle& it) { return it.Size(); }, [](Rectangle& it, Vec2 to) { it.SetSize(to); }, size,
        seconds);
}
Tween LookTween::MoveAnchored(Ref<Rectangle> what, Vec2 to, float seconds) {
    return OfRectangle(
        what, [](Rectangle& it) { return it.AnchoredPosition(); },
        [](Rectangle& it, Vec2 at) { it.SetAnchoredPosition(at); }, to, seconds);
}
// Y is read anew at each write instead of being kept from the start. So this can run beside
// `MoveAnchoredY` on the same rectangle, and neither undoes the other; `MoveAnchored` writes both
// and would.
Tween LookTween::MoveAnchoredX(Ref<Rectangle> what, float to, float seconds) {
    return OfRectangle(
        what, [](Rectangle& it) { return it.AnchoredPosition().x; },
        [](Rectangle& it, float x) { it.SetAnchoredPosition({x, it.AnchoredPosition().y}); }, to, seconds);
}
Tween LookTween::MoveAnchoredY(Ref<Rectangle> what, float to, float seconds) {
    return OfRectangle(
        what, [](Rectangle& it) { return it.AnchoredPosition().y; },
        [](Rectangle& it, float y) { it.SetAnchoredPosition({it.AnchoredPosition().x, y}); }, to, seconds);
}

} // namespace Engine
