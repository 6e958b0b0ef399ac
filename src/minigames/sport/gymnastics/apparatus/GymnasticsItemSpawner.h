#pragma once

#include "engine/draw/Particles.h"
#include "foundation/widgets/PanelMover.h"
#include "minigames/sport/gymnastics/apparatus/MovableItem.h"

namespace SportClub::Gymnastics {

/// Brings each step's apparatus in on a panel, and tells when the doll has got it.
class GymnasticsItemSpawner : public Component {
public:
    Event<GymnasticType> ItemInDollPosition;
    Event<GymnasticType> FinishTraining; ///< this one is being replaced

    void Initialize(const std::vector<GymnasticItem>& gymnasticItems);
    /// Offers it.
    void SetItemToDoll(GymnasticType type);
    MovableItem& Offered() const { return *currentItem; }
    /// It has reached her.
    void SetItemToDollAnimation(GymnasticType type);
    void StopParticle() { particleSystem->Stop(); }
    void PlayParticle() { particleSystem->Play(); }

protected:
    void OnHidden() override { links.Drop(); }

private:
    Ref<PanelMover> panel;
    Ref<MovableItem> prefab;
    Ref<Object> parent;
    Ref<Engine::Particles> particleSystem; ///< the glow round what is offered
    Ref<Engine::Camera> GUIcamera;
    std::vector<Ref<MovableItem>> items;
    Ref<MovableItem> currentItem;
    Connections links;
    FIELDS(panel, prefab, parent, particleSystem, GUIcamera)
};

} // namespace SportClub::Gymnastics
