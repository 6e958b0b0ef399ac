#pragma once

#include "foundation/widgets/PanelMover.h"
#include "minigames/dance_music/music_video/stage/DollAction.h"

namespace RurerEdar::MusicVideo {

class MusicVideoTutorial;

/// Offers one dance, which a small doll on it shows.
class AnimateButton : public Component {
public:
    Event<const std::string&> SelectAnimation;

    void Click() { SelectAnimation.Raise(animateName); }
    void SetAnimationName(std::string name) { animateName = std::move(name); }
    void ShowDanceOf(Character dancer);

private:
    Ref<Engine::Object> doll;
    FIELDS(doll)

    std::string animateName;
    Character shownDancer = Character::NONE;
};

/// The dances for the doll who was touched last.
class AnimatePanel : public Component {
public:
    void ShowPanel(DollAction& doll);
    void HidePanel();
    /// The button of one of the dances, while they are offered.
    Ref<Transform> ShownDance() const;
    /// She dances it once.
    void SetAnimationToDoll(const std::string& name);

    void OnShown() override;
    void OnHidden() override { links.Drop(); }
    void OnStarted() override;

private:
    Ref<PanelMover> panelMover;
    Ref<AnimateButton> button;
    Ref<Object> parent;
    Ref<MusicVideoTutorial> musicVideoTutorial;
    std::vector<std::string> animationsName;
    FIELDS(panelMover, button, parent, musicVideoTutorial, animationsName)

    Ref<DollAction> dollAnimator;
    bool isOpen = false;
    std::vector<Ref<AnimateButton>> animations;
    Connections links;
};

} // namespace RurerEdar::MusicVideo
