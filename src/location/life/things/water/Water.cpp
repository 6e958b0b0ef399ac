#include "location/life/things/water/Water.h"

#include "engine/physics/Contact.h"

namespace Location {

COMPONENT(WaterPropertyBlockSetter, Component)
COMPONENT(WaterArea, Component)
COMPONENT(WaterMaterialSwitcher, Component)

constexpr std::string_view waterTag = "Water";

void WaterPropertyBlockSetter::OnCreated() {
    Engine::MaterialValues& block = materialPropertyBlock;
    block.SetColor("_WaterColor", waterColor);
    block.SetColor("_BorderColor", borderColor);
    block.SetVector("_Tiling", Vec3(waterTile));
    block.SetVector("_DistTiling", Vec3(distortionTile));
    block.SetVector("_MoveDirection", {moveDirection.x, 0, moveDirection.y});
    // All waters with the same picture share one texture of it.
    auto setTexture = [&](const char* name, Ref<Engine::Sprite> WaterPropertyBlockSetter::* picture) {
        if (!(this->*picture)) return;
        for (const auto& other : Engine::World::FindAll<WaterPropertyBlockSetter>())
            if (const auto made = other->materialPropertyBlock.GetTexture(name);
                made && (*other).*picture == this->*picture)
                return block.SetTexture(name, made);
        block.SetTexture(name, (this->*picture)->CopyTexture());
    };
    setTexture("_WaterTex", &WaterPropertyBlockSetter::waterTex);
    setTexture("_DistTex", &WaterPropertyBlockSetter::distortionTex);
    block.SetFloat("_TextureVisibility", textureVisibility);
    block.SetFloat("_WaterHeight", waterHeight);
    block.SetFloat("_WaterDeep", waterDeep);
    block.SetFloat("_WaterDepth", waterDepthParam);
    block.SetFloat("_WaterMinAlpha", waterMinAlpha);
    block.SetFloat("_BorderWidth", borderWidth);
    for (const auto& renderer : waterRenderers)
        if (renderer) renderer->values = block;
}

void WaterMaterialSwitcher::OnContactEnter(const Engine::Contact& contact) {
    if (contact.object.tag != waterTag) return;
    const auto area = contact.object.Get<WaterArea>();
    if (!area) return Log::Warning(Text(contact.object.Describe(), " is water without a WaterArea"));
    renderer->material = waterMaterial;
    renderer->values = area->WaterPropertyBlock();
    isInWater = true;
}

void WaterMaterialSwitcher::OnFrame() {
    if (isInWater && waterline) renderer->values.SetFloat("_WaterHeight", waterline->Position().y);
}

void WaterMaterialSwitcher::OnContactExit(const Engine::Contact& contact) {
    if (contact.object.tag == waterTag) Dry();
}

void WaterMaterialSwitcher::Dry() {
    if (!std::exchange(isInWater, false) || !renderer) return;
    renderer->material = diffuseMaterial;
    renderer->values = defaulPropertyBlock;
}

} // namespace Location
