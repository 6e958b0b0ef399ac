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
    if (waterTex) block.SetTexture("_WaterTex", waterTex->CopyTexture());
    if (distortionTex) block.SetTexture("_DistTex", distortionTex->CopyTexture());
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
}

void WaterMaterialSwitcher::OnContactExit(const Engine::Contact& contact) {
    if (contact.object.tag != waterTag) return;
    renderer->material = diffuseMaterial;
    renderer->values = defaulPropertyBlock;
}

} // namespace Location
