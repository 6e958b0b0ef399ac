/*
 * Turns the shown renderers into passes, one for each camera and a last one for what lies over all
 * cameras. BuildPass sets up the view, the filter and the masks before the renderers add
 * themselves to the list, as DrawOne looks up the page and channel that the masks were given.
 * `hasMasks` and `maskedGroups` are shared by the passes and hold just for the one being built.
 * TakePicture builds a pass of its own in the same way, draws it at once and reads the pixels
 * back.
 */
#include "engine/draw/Drawing.h"

#include "engine/device/Screen.h"
#include "engine/draw/Atlas.h"
#include "engine/draw/Camera.h"
#include "engine/draw/CameraFilter.h"
#include "engine/draw/DrawOrder.h"
#include "engine/draw/DrawnPlace.h"
#include "engine/draw/Gl.h"
#include "engine/draw/MeshRenderer.h"
#include "engine/draw/Pictures.h"

namespace Engine {

std::vector<std::unique_ptr<Drawing::Pass>> Drawing::passes;
int Drawing::passCount = 0;

namespace {

/// A sorting group with masks of its own.
struct MaskedGroup {
    Rect area;
    int page = 0, channel = 0;
};
std::vector<char> hasMasks; // for each group
std::vector<MaskedGroup> maskedGroups;

Rect Scaled(const Rect& part, float width, float height) {
    return {part.x * width, part.y * height, part.width * width, part.height * height};
}

/// `camera` none: what is drawn over all cameras.
bool Shows(const Camera* camera, const Renderer& renderer) {
    // Equal sides mean a mismatch: an overlay renderer asked for by a camera, or a renderer of the
    // world without one.
    if (renderer.IsOverlay() == bool(camera)) return false;
    return !camera || (camera->sees.Has(renderer.object->layer) && renderer.IsDrawnBy(*camera));
}

} // namespace

// Passes of former frames are used again. They sit behind pointers, so the reference stays good
// when a later call makes the vector grow.
Drawing::Pass& Drawing::NextPass() {
    if (passCount == int(passes.size())) passes.push_back(std::make_unique<Pass>());
    return *passes[size_t(passCount++)];
}

void Drawing::Build() {
    Pictures::ShowLate();
    Atlas::BeginFrame();
    BuildPasses();
    // True means that pictures have moved: the lists just built name their old places, so all are
    // built a second time.
    if (Atlas::MakeRoom()) BuildPasses();
}

void Drawing::BuildPasses() {
    const std::vector<Renderer*>& order = DrawOrder::All();
    for (Renderer* renderer : order) renderer->isVisible = false;
    passCount = 0;
    bool onScreen = false;
    for (const Camera* camera : Camera::All()) {
        Pass& pass = NextPass();
        BuildPass(pass, camera);
        // BuildPass has just set `clears` from the camera, so this must come after it. The first
        // pass on the screen clears in any case; without one, the overlay does.
        if (!pass.target)
            pass.clears |= !std::exchange(onScreen, true); // what was there before is another frame
    }
    Pass& overlay = NextPass();
    overlay.clears = !onScreen;
    BuildPass(overlay, nullptr);
    passes.resize(size_t(passCount)); // those of former cameras would hold on to their textures
}

/// `camera` none: what is drawn over all cameras, in pixels of the screen.
void Drawing::BuildPass(Pass& pass, const Camera* camera) {
    Rect seen(0, 0, float(Screen::width), float(Screen::height));
    pass.pixels = seen;
    pass.target = nullptr;
    pass.view = Matrix4::Flat({0, 0, -1}, {seen.width, seen.height, 1});
    pass.isPerspective = camera && camera->IsPerspective();
    pass.toEye = {};
    if (camera) {
        const Vec2 half = camera->Size() / 2;
        const Vec3 at = DrawnPlace(*camera->transform).at;
        // Moves the world back by the camera's drawn shift before the view is applied: standing at
        // x = 10 but drawn at 10.5, it shifts everything by -0.5.
        pass.toEye = camera->ViewMatrix() * Matrix{.at = camera->transform->Position() - at};
        pass.view = camera->Projection() * pass.toEye;
        Matrix turned = Matrix::Of(at, camera->transform->Turn(), {1, 1, 1});
        seen = BoundsOf({-half.x, -half.y, half.x * 2, half.y * 2}, turned);
        pass.clears = camera->clears;
        pass.clearColor = camera->clearColor;
        if (camera->target) pass.target = camera->target->GetPicture();
        pass.pixels = pass.target
                          ? Scaled(camera->viewport, float(pass.target->width), float(pass.target->height))
                          : Scaled(camera->viewport, pass.pixels.width, pass.pixels.height);
    }
    pass.list.Begin(camera, seen, pass.view, camera ? camera->PixelsPerUnit() : 1);
    pass.pageCount = 0;
    BuildFilter(pass, camera);

    const std::vector<Renderer*>& order = DrawOrder::All();
    if (!DrawOrder::Masks().empty()) BuildMasks(pass, order);
    if (pass.isPerspective) return BuildInPerspective(pass, *camera);
    for (size_t i = 0; i < order.size(); ++i)
        if (Shows(camera, *order[i])) DrawOne(pass, *order[i]);
}

void Drawing::BuildFilter(Pass& pass, const Camera* camera) {
    const Ref<CameraFilter> filter = camera ? camera->Get<CameraFilter>() : nullptr;
    if (!filter || !filter->IsShown() || !filter->material) {
        pass.filter.reset();
        pass.unfiltered.reset();
        return;
    }
    const int width = int(camera->PixelWidth()), height = int(camera->PixelHeight());
    if (!pass.unfiltered || pass.unfiltered->width != width || pass.unfiltered->height != height)
        pass.unfiltered = std::make_shared<TargetPicture>(width, height);
    if (!pass.filter) pass.filter = std::make_unique<Pass>();
    pass.filter->view = Matrix4::Flat({0, 0, -1}, {1, 1, 1});

    DrawList& list = pass.filter->list;
    list.Begin(nullptr, {0, 0, 1, 1}, pass.filter->view, 1);
    // The picture's pixels count from its top left corner while y goes up here, so the lower
    // corners take `bottom`.
    const float right = float(width), bottom = float(height);
    DrawList::Corner corners[]{
        {{0, 0}, {0, bottom}, {}}, {{1, 0}, {right, bottom}, {}}, {{1, 1}, {right, 0}, {}}, {{0, 1}, {}, {}}};
    list.Emit(pass.unfiltered.get(), corners, 4);
    list.batches[0].material = filter->material;
    list.batches[0].values = filter->values;
}

void Drawing::DrawOne(Pass& pass, Renderer& renderer) {
    int page = -1;
    auto mask = uint8_t(renderer.mask);
    // Without pages no masks were gathered for this pass, and the groups' entries may be left from
    // an earlier one, so they aren't read. The channel goes above the two bits of the interaction:
    // interaction 1 in channel 2 gives 1 | 8 = 9.
    if (mask && pass.pageCount) {
        const int group = DrawOrder::GroupOf(renderer, hasMasks);
        page = group ? maskedGroups[size_t(group)].page : 0;
        mask |= uint8_t((group ? maskedGroups[size_t(group)].channel : 0) << 2);
    }
    pass.list.Use(renderer, mask, page);
    Guarded(&renderer, "drawing", [&] { renderer.Draw(pass.list); });
}

/// The solid meshes first: the depth buffer then knows what they hide of all the rest.
void Drawing::BuildInPerspective(Pass& pass, const Camera& camera) {
    const std::vector<DrawOrder::InDepth>& order = DrawOrder::SeenFrom(pass.toEye);
    for (bool solids : {true, false})
        for (const DrawOrder::InDepth& one : order) {
            const auto* mesh = dynamic_cast<const MeshRenderer*>(one.renderer);
            if ((mesh && mesh->IsSolid() && one.hasDepth) != solids || !Shows(&camera, *one.renderer))
                continue;
            pass.list.hasDepth = one.hasDepth;
            // The scale at the renderer's own distance: 600 pixels of height and a half height of
            // 5 units give 300 / 5 = 60. Whatever is nearer than `nearest`, or behind the eye with
            // a negative distance, counts as `nearest`.
            pass.list.pixelsPerUnit =
                camera.PixelHeight() / 2 / camera.HalfHeightAt(std::max(one.distance, camera.nearest));
            DrawOne(pass, *one.renderer);
        }
}

/// Which groups have masks, and how far each reaches with all that its masks cut.
void Drawing::FindMaskedGroups(const std::vector<Renderer*>& order) {
    const size_t groups = size_t(DrawOrder::GroupCount());
    hasMasks.assign(groups, 0);
    maskedGroups.assign(groups, {});
    auto grow = [](MaskedGroup& group, const Rect& by) {
        // A width of 0 marks an area that has taken in nothing yet; joining with it would stretch
        // the area to 0,0.
        group.area = group.area.width > 0 ? group.area.With(by) : by;
    };
    // All masks must be noted before the renderers' loop, as GroupOf climbs past groups without
    // masks to the nearest one that has some.
    for (const Renderer* mask : DrawOrder::Masks()) {
        hasMasks[size_t(mask->group)] = 1;
        grow(maskedGroups[size_t(mask->group)], mask->Bounds());
    }
    for (const Renderer* renderer : order)
        if (renderer->mask != MaskInteraction::None)
            if (int group = DrawOrder::GroupOf(*renderer, hasMasks))
                grow(maskedGroups[size_t(group)], renderer->Bounds());
}

/// Gives each group with masks a channel in which no other group comes near.
void Drawing::ShareOutChannels(Pass& pass) {
    auto addPage = [&] {
        if (pass.pageCount == int(pass.pages.size()))
            pass.pages.push_back(std::make_unique<Pass::MaskPage>());
        Pass::MaskPage& page = *pass.pages[size_t(pass.pageCount++)];
        page.list.Begin(pass.list.GetCamera(), pass.list.View(), pass.view, pass.list.PixelsPerUnit());
        for (auto& taken : page.taken) taken.clear();
    };
    // Page 0 is there even when no group is in view: masks outside groups, and renderers that only
    // they cut, use it.
    addPage();
    for (size_t i = 1; i < maskedGroups.size(); ++i) {
        MaskedGroup& group = maskedGroups[i];
        if (!hasMasks[i] || !pass.list.Sees(group.area)) continue;
        // Tries one channel after the other through the pages: place 4 is page 1, channel 4 % 3 +
        // 1 = 2. A new page has no areas taken, so the search ends there at the latest. Channel 0
        // is left to masks outside groups and also marks a group that is out of view.
        for (int place = 0; !group.channel; ++place) {
            group.page = place / 3;
            if (group.page == pass.pageCount) addPage();
            std::vector<Rect>& taken = pass.pages[size_t(group.page)]->taken[size_t(place % 3)];
            if (std::any_of(taken.begin(), taken.end(),
                            [&](const Rect& other) { return other.Overlaps(group.area); }))
                continue;
            taken.push_back(group.area);
            group.channel = place % 3 + 1;
        }
    }
}

void Drawing::BuildMasks(Pass& pass, const std::vector<Renderer*>& order) {
    FindMaskedGroups(order);
    ShareOutChannels(pass);
    const Camera* camera = pass.list.GetCamera();
    for (Renderer* mask : DrawOrder::Masks()) {
        if (mask->IsOverlay() == bool(camera) || (camera && !camera->sees.Has(mask->object->layer))) continue;
        const MaskedGroup& group = maskedGroups[size_t(mask->group)];
        for (int page = 0; page < pass.pageCount; ++page) {
            // A mask outside groups is drawn into every page, since a renderer reads just one page
            // and must find it there. A group's mask goes into its group's page, or nowhere when
            // the group is out of view.
            if (mask->group && (page != group.page || !group.channel)) continue;
            DrawList& list = pass.pages[size_t(page)]->list;
            list.Use(*mask, uint8_t((mask->group ? group.channel : 0) << 2), -1);
            Guarded(mask, "drawing", [&] { mask->Draw(list); });
        }
    }
}

void Drawing::TakePicture(Camera& camera, Texture& into) {
    auto target = std::make_shared<TargetPicture>(into.Width(), into.Height());
    // The camera's own target is put aside while the list is built and then given back; the pass
    // is aimed at the whole new picture, whatever the viewport.
    const Ref<Texture> own = std::exchange(camera.target, nullptr);
    Pass pass;
    BuildPass(pass, &camera);
    const bool picturesMoved = Atlas::MakeRoom(true);
    if (picturesMoved) BuildPass(pass, &camera);
    camera.target = own;
    pass.target = target;
    pass.pixels = {0, 0, float(target->width), float(target->height)};
    Atlas::isDark = false; // what is kept can't wait for its parts
    const bool isDrawn = Gl::Draw(pass);
    if (picturesMoved) Build(); // the frame may not have been shown yet
    if (!isDrawn) return;
    into.Pixels() = Gl::ReadPixels(*target);
    into.Upload();
}

} // namespace Engine
