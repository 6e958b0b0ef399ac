#pragma once

#include "characters/looks/ChangeAvatarVisualComponent.h"
#include "engine/ui/Label.h"
#include "location/core/scene/ModifiedCharactersFactory.h"

namespace Game::BottomPanel {

/// Two arrows that lead the camera from doll to doll, and the head of the one who is chosen: the last who
/// came.
class ChangeDoll : public Component {
public:
    static inline Event<Location::PersonageController&> dollChanged;

    void LeftButton() { Step(-1); }
    void RightButton() { Step(1); }
    /// To the one who is chosen.
    void Focus() { Step(0); }

protected:
    void OnStarted() override;
    void OnFrame() override;

private:
    void Step(int by);
    /// None: the last in the list.
    void Choose(const Location::PersonageController* doll = nullptr);
    void Show();

    Ref<Location::ModifiedCharactersFactory> modifiedCharactersFactory;
    Ref<Engine::Label> visualText; ///< "2/5"
    Ref<Scripts::CharactersModule::ChangeAvatarVisualComponent> avatarVisual;
    Ref<Object> nobody; ///< in place of the head while the club is empty
    std::vector<Ref<Location::PersonageController>> dolls;
    int index = 0;
    std::shared_ptr<const Engine::Skin> drawn; ///< what she wore then
    FIELDS(modifiedCharactersFactory, visualText, avatarVisual, nobody)
};

} // namespace Game::BottomPanel
