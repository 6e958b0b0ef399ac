#include "engine/draw/Atlas.h"
#include "engine/draw/Clips.h"
#include "engine/draw/Drawing.h"
#include "engine/draw/DrawnPlace.h"
#include "engine/draw/Material.h"
#include "engine/draw/Pictures.h"
#include "engine/scene/Builder.h"

namespace Engine {

COMPONENT_LIST(RegisterDrawn, Sorted, SortingGroup, Renderer, SpriteRenderer, SpriteMask, TextRenderer, Line,
               Imprint, Trail, Particles, Camera, CameraFilter, Animator, AuthoredSequence, MeshRenderer,
               SphereMesh, BoxMesh, LatheMesh, RibbonMesh, FloorShadow)

namespace {

Asset* MakeMaterial(const std::string& path) {
    std::optional<std::string> text = Content::Read(Text("materials/", path, ".glsl"));
    if (!text) return nullptr;
    auto* material = new Material;
    material->program = std::move(*text);
    return material;
}

bool isSceneNew = false;

void SceneLoaded(Ref<Scene>, Scene::Mode mode) {
    if (mode == Scene::Mode::Add) return;
    isSceneNew = true;
    Pictures::ForgetHidden();
}

/// Only by its first picture has a scene started, and have the pictures of the one before gone.
void SizeAtlas() {
    if (isSceneNew) Atlas::StartAnew(Pictures::LoadedPixels());
}

/// While the first picture is sent to the chip, and the screen still dark.
void LookFurther() {
    if (std::exchange(isSceneNew, false)) Pictures::PrepareHidden();
}

} // namespace

void RegisterDrawing() {
    RegisterDrawn();
    Resources::AddKind<Sprite>(
        {.make = Pictures::Make, .list = Pictures::Names, .standIn = Pictures::MakeStandIn});
    Resources::AddKind<Material>(
        {MakeMaterial, [](const std::string&) { return Content::List("materials", ".glsl"); }});
    Resources::AddKind<Clips>(
        {Clips::Make, [](const std::string&) { return Content::List("animations", ".json"); }});
    ObjectWords::Add("picture", {"SpriteRenderer", "MeshRenderer"}, "sprite");
    ObjectWords::Add("text", {"TextRenderer"}, "text");
    ObjectWords::Add("color", {"SpriteRenderer", "MeshRenderer"}, "color");
    ObjectWords::Add("layer", {"Sorted"}, "layer");
    ObjectWords::Add("order", {"Sorted"}, "order");
    SceneLoad::preloads.push_back(Pictures::Prepare);
    Scene::onLoaded.Add(Callback<Ref<Scene>, Scene::Mode>(SceneLoaded));
    World::onDraw.Add(Callback<>(Smoothing::Renew));
    World::onDraw.Add(Callback<>(SizeAtlas));
    World::onDraw.Add(Callback<>(Drawing::Build));
    World::onDraw.Add(Callback<>(LookFurther));
}

} // namespace Engine
