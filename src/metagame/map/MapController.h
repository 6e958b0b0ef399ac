#pragma once

#include "engine/sound/SoundSource.h"
#include "engine/ui/Control.h"
#include "framework/scenes/Scenes.h"
#include "metagame/tutorials/IdleHint.h"
#include "metagame/tutorials/TutorialBase.h"

namespace Map {

/// The town in which a child chooses a club. Her first choice counts: the club's name is spoken, and then
/// she is there, unless she has left the map in another way meanwhile.
class MapController : public Component {
public:
    void SportClub() { Choose("variduv_2", KOZ::Scenes::SportClubLocation); }
    void RurerEdar() { Choose("variduv_3", KOZ::Scenes::RurerEdarLocation); }
    void ArtClub() { Choose("variduv_4", KOZ::Scenes::DrawClubLocation); }
    void WaterClub() { Choose("variduv_5", KOZ::Scenes::WaterClubLocation); }

protected:
    void OnShown() override;
    void OnStarted() override;
    void OnHidden() override;

private:
    void Choose(std::string_view voice, KOZ::Scenes club);
    Game::Tutorial::IdleHint::Move Suggest();
    Ref<Engine::Button> NextClub();

    Ref<Game::Tutorial::TutorialBase> tutorial;
    Ref<Game::Tutorial::IdleHint> hint;
    Ref<Engine::SoundClip> click;
    Ref<Engine::Button> firstClub;
    std::vector<Ref<Engine::Button>> clubButtons;
    /// The club that the hand shows next, also on later visits; the first one is drawn.
    static inline std::optional<size_t> suggested;
    bool goToClub = false;
    Running leaving;
    FIELDS(tutorial, hint, click, firstClub, clubButtons)
};

} // namespace Map
