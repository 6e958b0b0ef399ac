#pragma once

#include "engine/draw/Renderer.h"

namespace Engine {

/// Everything that can be seen, from back to front. Picking walks it backwards. It needs no drawing and is
/// always up to date: asking after a change works the order out anew.
class DrawOrder {
public:
    /// All shown renderers; those of overlay canvases come last. Copy it when your calls may add or remove
    /// some.
    static const std::vector<Renderer*>& All();
    /// All shown sprite masks.
    static const std::vector<Renderer*>& Masks();
    /// The place of a renderer in it; -1 when it is not shown.
    static int PlaceOf(const Renderer& renderer);
    /// The place of an object's front-most renderer, its own or one below it; -1 when nothing of it can be
    /// seen.
    static int PlaceOf(const Object& object);

    struct InDepth {
        Renderer* renderer;
        float distance; ///< before the camera; of its sorting group, if it is in one
        bool hasDepth;  ///< it is on the layer "Default"
        int order, place;
    };
    /// As a perspective camera has it: on the layer "Default", of equal orders the farther one comes first.
    static const std::vector<InDepth>& SeenFrom(const Matrix& toEye);

private:
    friend class Sorted;
    friend class Drawing;
    static int GroupOf(const Renderer& renderer, const std::vector<char>& has);
    static int GroupCount();
    static void Add(Sorted& one);
    static void Remove(Sorted& one);
    static void Change() { isDirty = true; }
    static void Arrange();
    static void Refresh();
    static void Write(int group);
    static bool isDirty;
};

} // namespace Engine
