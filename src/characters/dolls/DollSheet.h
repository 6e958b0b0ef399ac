#pragma once

#include "characters/looks/StandingPose.h"
#include "engine/input/Pointer.h"
#include "foundation/Kinds.h"

namespace Game::Scripts::CharactersModule {

/// All dolls of the game side by side, and some out of everything that can be chosen, for whoever draws them:
/// ./play --scene DollSheet. A tap shows the next page.
class DollSheet : public Component, public Engine::IPointerDown {
public:
    void OnPointerDown(Engine::PointerEvent& event) override;

protected:
    void OnStarted() override;

private:
    void ShowMasters(StandingPose pose);
    void ShowRandom(StandingPose pose);
    void ShowThings(LocationType club);
    void Put(std::shared_ptr<CharacterSkin> skin, const std::string& move);

    Ref<Object> doll;   ///< a template
    Ref<Object> things; ///< gets those of a club
    int page = 0;
    int columns = 12;
    std::vector<Ref<Object>> shown;
    FIELDS(doll, things)
};

} // namespace Game::Scripts::CharactersModule
