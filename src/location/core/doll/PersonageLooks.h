#pragma once

#include "engine/draw/SpriteRenderer.h"
#include "engine/tween/Tween.h"
#include "location/core/doll/PersonageController.h"

namespace Location {

class CloudsInView;
class CompleteFillIndicator;

/// The glow under a doll who is free: who glows can be taken.
class PersonageShine : public Component {
public:
    void Initialize(bool isMaster);
    void Show(bool show);

private:
    float alpha = 1;
    std::vector<Ref<Engine::SpriteRenderer>> images;
    std::vector<Color> colors; ///< for those that the player made, and for masters
    FIELDS(images, colors)
};

/// The shadow of a doll who hangs from a finger: it lies on the ground, where she would land.
class PersonageShadowController : public Component {
public:
    void Show(bool show) { Get<Engine::SpriteRenderer>()->SetEnabled(show); }

protected:
    void OnCreated() override { Show(false); }
    void OnLateFrame() override;
};

/// The bar over a doll that fills while she enjoys what she wished for. It rises when her head does.
class PersonageCompleteIndicatorEffect : public Component {
public:
    Event<> finish; ///< it was full; it is empty and hidden again

    void Show(bool show) { object->SetActive(show); }
    /// From empty.
    void StartFill(float seconds);
    void StopFill();

protected:
    void OnCreated() override { home = transform->LocalPosition(); }
    void OnStarted() override;
    void OnHidden() override { transform->SetLocalPosition(home); }
    void OnLateFrame() override;

private:
    float HighestAt(float x) const;

    Ref<Transform> crown; ///< the top of her head, a child of her body; may be none
    Vec3 home;
    Ref<CompleteFillIndicator> fillIndicator;
    Engine::Tween doValueTween;
    FIELDS(fillIndicator, crown)

    Ref<CloudsInView> clearSky; ///< none in a room without buttons
};

} // namespace Location
