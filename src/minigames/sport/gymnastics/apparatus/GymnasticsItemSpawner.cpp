/*
 * Leads each apparatus from the panel to the doll. Initialize makes one hidden copy for each item
 * and must run before SetItemToDoll, which shows the matching one. The copy's drag events then
 * switch the glow, and its drop leads to SetItemToDollAnimation, which hides it and passes the
 * type on.
 */
#include "minigames/sport/gymnastics/apparatus/GymnasticsItemSpawner.h"

#include "foundation/sounds/VoicePlayer.h"

namespace SportClub::Gymnastics {

COMPONENT(GymnasticsItemSpawner, Component)

static void Announce(std::string_view voice) {
    KOZ::AudioController::PlaySound("SFX_panel_1_whoosh");
    Game::Scripts::Services::VoicePlayer::PlayVoiceAsSolo(voice);
}

void GymnasticsItemSpawner::Initialize(const std::vector<GymnasticItem>& gymnasticItems) {
    for (const GymnasticItem& item : gymnasticItems) {
        const Ref<MovableItem> made = Engine::Copy(*prefab, parent.Get());
        made->SetItem(item, GUIcamera);
        made->object->SetActive(false);
        made->InEndPosition.Add(&links, [this](GymnasticType type) { SetItemToDollAnimation(type); });
        made->InDrag.Add(&links, [this] { StopParticle(); });
        made->InStartPosition.Add(&links, [this] { PlayParticle(); });
        items.push_back(made);
    }
}

void GymnasticsItemSpawner::SetItemToDoll(GymnasticType type) {
    // Raised while currentItem is still the old one; the first apparatus replaces nothing, so no
    // event comes.
    if (currentItem) FinishTraining.Raise(currentItem->Item().type);
    PlayParticle();
    const auto found = std::ranges::find(items, type, [](const auto& item) { return item->Item().type; });
    if (found == items.end()) throw std::logic_error("that apparatus is not in the routine");
    currentItem = *found;
    currentItem->object->SetActive(true);
    currentItem->Animate();
    panel->ShowPanel();
    Announce("variduv_38");
}

// Works on currentItem, so an apparatus must have been offered before.
void GymnasticsItemSpawner::SetItemToDollAnimation(GymnasticType type) {
    ItemInDollPosition.Raise(type);
    currentItem->object->SetActive(false);
    panel->HidePanel();
    Announce("variduv_39");
}

} // namespace SportClub::Gymnastics
