#pragma once

#include "engine/ui/Label.h"
#include "metagame/Names.h"
#include "minigames/drawing_art/water_colour_sort/GameFactory.h"
#include "minigames/drawing_art/water_colour_sort/Tutorial.h"
#include "minigames/drawing_art/water_colour_sort/levels/LevelGeneratorBase.h"

namespace Game::DrawClub::WaterColorSort {

/// The game: one tap lifts a flask, the next pours it into another, until each colour has a flask of its own.
/// A level that leads nowhere any more begins again.
class GameLogic : public Component {
public:
    Ref<LevelGeneratorBase> levelGenerator; ///< of the next level

    void OnStarted() override;
    void Begin() { CreateLevel(); }

private:
    void CreateLevel();
    void FillFlasks();
    void ShowRounds();
    void OnFlaskClick(Flask& flask);
    void OnFlaskDragged();
    void HandleSelection(Flask& flask);
    void ShowWhoTakesIt();
    void PourInto(Flask& target);
    void EndPour();
    void CheckGame();
    Filling Now() const;
    IdleHint::Move ChooseTap();
    Steps FinishLevel();
    Steps RestartLevel();

    Ref<ColorsData> colorsData;
    Ref<GameFactory> gameFactory;
    float distanceBetweenFlasks = 3;
    /// From the flask that is filled to one that pours from the right.
    Vec3 flaskPlacementDifference{3, 2.5f, 0};
    Ref<Tutorial> tutorial;
    Ref<IdleHint> hint; ///< taps the next good pour
    Ref<Engine::Label> roundsText;
    Ref<Object> roundsPlate; ///< on which that stands; hidden during the lesson
    int maxRounds = 5;
    Event<> onFilled, onSolved, onDeadEnd; ///< for the scene's sounds and sparks
    FIELDS(colorsData, gameFactory, distanceBetweenFlasks, flaskPlacementDifference, tutorial, hint,
           roundsText, roundsPlate, maxRounds, onFilled, onSolved, onDeadEnd)

    int roundsCounter = 0;
    Filling level; ///< as it began
    std::vector<Ref<Flask>> flasks;
    Ref<Flask> selected;
    Ref<Flask> hintedWith;  ///< what was lifted when the hint was chosen
    bool inProcess = false; ///< taps are ignored
};

} // namespace Game::DrawClub::WaterColorSort
