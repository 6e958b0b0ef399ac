#pragma once

#include "engine/draw/Renderer.h"
#include "engine/draw/Sprite.h"

namespace Location {

/// The look of one water: values for the material "Water", which its renderers get when it is created.
class WaterPropertyBlockSetter : public Component {
public:
    const Engine::MaterialValues& MaterialPropertyBlock() const { return materialPropertyBlock; }

protected:
    void OnCreated() override;

private:
    std::vector<Ref<Engine::Renderer>> waterRenderers;
    Color waterColor{0.22f, 0.78f, 0.87f, 0.6f}; ///< its alpha says how much it tints
    Ref<Engine::Sprite> waterTex;                ///< the net of light; may be none
    Vec2 waterTile{0.25f, 0.5f};                 ///< copies of it in a unit
    float textureVisibility = 0;
    Ref<Engine::Sprite> distortionTex; ///< bends that net; may be none
    Vec2 distortionTile{0.1f, 0.1f};
    float waterHeight = 0;      ///< of the surface, in the world
    float waterDeep = 2;        ///< units below it, from where things fade no further
    float waterDepthParam = 1;  ///< higher: they fade later
    float waterMinAlpha = 0.4f; ///< down there
    Color borderColor;          ///< of the foam at the surface
    float borderWidth = 0.08f;
    Vec2 moveDirection{0.03f, 0.01f}; ///< copies of the net in a second
    FIELDS(waterRenderers, waterColor, waterTex, waterTile, textureVisibility, distortionTex, distortionTile,
           waterHeight, waterDeep, waterDepthParam, waterMinAlpha, borderColor, borderWidth, moveDirection)

    Engine::MaterialValues materialPropertyBlock;
};

/// Stands beside a collider that is tagged "Water".
class WaterArea : public Component {
public:
    const Engine::MaterialValues& WaterPropertyBlock() const {
        return waterProperties->MaterialPropertyBlock();
    }

private:
    Ref<WaterPropertyBlockSetter> waterProperties;
    FIELDS(waterProperties)
};

/// Lets its renderer look wet below the surface, while its trigger touches a water. It is dry once this is
/// hidden.
class WaterMaterialSwitcher : public Component {
protected:
    void OnCreated() override { defaulPropertyBlock = renderer->values; }
    void OnContactEnter(const Engine::Contact& contact) override;
    void OnContactExit(const Engine::Contact& contact) override;
    void OnFrame() override;
    void OnHidden() override { Dry(); }

private:
    void Dry();

    Ref<Engine::Renderer> renderer;
    Ref<Engine::Material> waterMaterial, diffuseMaterial; ///< the second may be none: plain pictures
    /// How high the surface stands against it, in a water that is seen from above. None: as the water says.
    Ref<Transform> waterline;
    FIELDS(renderer, waterMaterial, diffuseMaterial, waterline)

    Engine::MaterialValues defaulPropertyBlock;
    bool isInWater = false;
};

} // namespace Location
