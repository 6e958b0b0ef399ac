#pragma once

#include "engine/draw/DrawList.h"

namespace Engine {

/// Makes each frame's pictures out of what stands in the scenes: first lists, which need no OpenGL, then,
/// when somebody looks, the drawing itself.
class Drawing {
public:
    /// What one camera, or the canvases over all of them, add to the screen or to a texture.
    struct Pass {
        DrawList list;
        Matrix4 view; ///< from the world to -1..1
        Matrix toEye; ///< from the world to the camera's own space
        bool isPerspective = false;
        Rect pixels; ///< of the target, y up
        Color clearColor;
        bool clears = false;
        std::shared_ptr<Picture> target; ///< none: the screen
        /// Masks in the world, drawn before. Each page is a texture of the target's size: red cuts
        /// everything, the other channels one sorting group each, or several that don't touch.
        struct MaskPage {
            DrawList list;
            std::array<std::vector<Rect>, 3> taken; ///< by the groups of a channel
        };
        std::vector<std::unique_ptr<MaskPage>> pages;
        int pageCount = 0;
        /// With a `CameraFilter`: what was drawn is copied to `unfiltered`, which `filter` then draws in its
        /// place.
        std::shared_ptr<Picture> unfiltered;
        std::unique_ptr<Pass> filter;
    };

    /// Makes the lists of all cameras.
    static void Build();
    /// From back to front, as of the last `Build`.
    static std::span<const std::unique_ptr<Pass>> Passes() { return {passes.data(), size_t(passCount)}; }

    static void TakePicture(Camera& camera, Texture& into);

private:
    static void BuildPasses();
    static void BuildPass(Pass& pass, const Camera* camera);
    static void DrawOne(Pass& pass, Renderer& renderer);
    static void BuildInPerspective(Pass& pass, const Camera& camera);
    static void FindMaskedGroups(const std::vector<Renderer*>& order);
    static void ShareOutChannels(Pass& pass);
    static void BuildMasks(Pass& pass, const std::vector<Renderer*>& order);
    static void BuildFilter(Pass& pass, const Camera* camera);
    static Pass& NextPass();

    static std::vector<std::unique_ptr<Pass>> passes;
    static int passCount;
};

} // namespace Engine
