#pragma once

#include "engine/ui/Rectangle.h"

namespace Engine {

/// Changes how its object, and all below it, is seen and touched.
class Veil : public Component {
public:
    /// Is multiplied with the colours.
    virtual Color Shade() const { return {}; }
    /// How much larger all is drawn, about the middle of the object; touches don't notice.
    virtual float Swelling() const { return 1; }
    virtual bool LetsRaysThrough() const { return false; }
    virtual bool AllowsUse() const { return true; }

protected:
    void OnCreated() override { Rectangle::Relink(); }
    void OnDestroyed() override { Rectangle::Relink(); }

private:
    friend class Rectangle;
    friend class Veils;
    Veil* outer = nullptr;
};

/// Fades an object with all below it, and makes it deaf.
class Group : public Veil {
public:
    using Needs = Companions<Rectangle>;
    static constexpr bool onlyOne = true;

    float opacity = 1;
    bool blocksRays = true;   ///< false: fingers reach what lies behind
    bool interactable = true; ///< false: the controls below it do nothing

    void SetOpacity(float to) { opacity = std::clamp(to, 0.f, 1.f); }
    void SetInteractable(bool to) { interactable = to; }
    void SetBlocksRays(bool to) { blocksRays = to; }

    Color Shade() const override { return {1, 1, 1, std::clamp(opacity, 0.f, 1.f)}; }
    bool LetsRaysThrough() const override { return !blocksRays; }
    bool AllowsUse() const override { return interactable; }

    FIELDS(opacity, blocksRays, interactable)
};

/// What the veils around an object add up to.
class Veils {
public:
    explicit Veils(const Rectangle& of) : first(of.GetLinks().veil) {}
    bool LetRaysThrough() const;
    bool AllowUse() const;
    /// Changes `place` and `color` to what is to be drawn.
    void Apply(Matrix& place, Color& color) const;

private:
    const Veil* first;
};

} // namespace Engine
