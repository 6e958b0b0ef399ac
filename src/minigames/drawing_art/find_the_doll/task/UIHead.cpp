#include "minigames/drawing_art/find_the_doll/task/UIHead.h"

#include "characters/looks/SkinIcon.h"

namespace ArtClub::FindTheDoll {

using namespace Game::Scripts::CharactersModule;

COMPONENT(UIHead, Component)

constexpr float chin = 3.3f; // units; only long braids are lower

void UIHead::OnCreated() { dresser.emplace(*skeletonGraphic->Get<SkeletonAnimationInitializer>()); }

void UIHead::SetHead(const CharacterSkin& skin) {
    id = skin.ID();
    dresser->Dress(skin);
    FillWith(*skeletonGraphic, 1, chin);
    showHeadParticle->Play();
}

void UIHead::Finded() {
    ShowFound(true);
    onFinded.Raise();
}

void UIHead::ShowFound(bool isFound) {
    findedImage->SetEnabled(isFound);
    fading->SetEnabled(isFound);
}

} // namespace ArtClub::FindTheDoll
