#pragma once

#include "engine/sound/SoundSource.h"
#include "engine/ui/Control.h"
#include "foundation/Kinds.h"
#include "metagame/tutorials/IdleHint.h"
#include "metagame/tutorials/TutorialBase.h"

namespace Map {

/// The town in which a child chooses a club. Her first choice counts: the club's name is spoken, and then
/// she is there, unless she has left the map in another way meanwhile.
class MapController : public Component {
public:
    void SportClub() { Choose("variduv_2", LocationType::SPORT_CLUB); }
    void RurerEdar() { Choose("variduv_3", LocationType::DANCE_CLUB); }
    void ArtClub() { Choose("variduv_4", LocationType::DRAW_CLUB); }
    void WaterClub() { Choose("variduv_5", LocationType::WATER_CLUB); }

protected:
    void OnShown() override;
    void OnStarted() override;
    void OnHidden() override;

private:
    void Choose(std::string_view voice, LocationType club);
    Game::Tutorial::IdleHint::Move Suggest() const;
    Ref<Engine::Button> NextClub() const;

    Ref<Game::Tutorial::TutorialBase> tutorial;
    Ref<Game::Tutorial::IdleHint> hint;
    Ref<Engine::SoundClip> click;
    Ref<Engine::Button> firstClub;
    std::vector<Ref<Engine::Button>> clubButtons; ///< by their `LocationType`
    bool goToClub = false;
    Running leaving;
    FIELDS(tutorial, hint, click, firstClub, clubButtons)
};

} // namespace Map
