#pragma once

#include "engine/skeleton/UiSkeleton.h"
#include "engine/ui/Image.h"
#include "engine/ui/UiParticles.h"
#include "minigames/drawing_art/find_the_doll/crowd/DollSkinSetter.h"

namespace ArtClub::FindTheDoll {

/// The portrait of a doll who is sought. Her head fills the rectangle above its skeleton.
class UIHead : public Component {
public:
    void SetHead(const CharacterSkin& skin);
    void Finded();
    void ResetState() { ShowFound(false); }
    /// -1 while it is empty.
    int ID() const { return id; }
    bool IsFinded() const { return findedImage->IsEnabled(); }

protected:
    void OnCreated() override;
    void OnDestroyed() override { dresser.reset(); }

private:
    void ShowFound(bool isFound);

    Ref<Engine::UiSkeleton> skeletonGraphic;
    Ref<Engine::Image> findedImage;
    Ref<Engine::Image> fading; ///< lies over her once she is found: half clear herself, she would show her
                               ///< hair through her face
    Ref<Engine::UiParticles> showHeadParticle;
    std::optional<Dresser> dresser;
    int id = -1;
    Event<> onFinded;
    FIELDS(skeletonGraphic, findedImage, fading, showHeadParticle, onFinded)
};

} // namespace ArtClub::FindTheDoll
