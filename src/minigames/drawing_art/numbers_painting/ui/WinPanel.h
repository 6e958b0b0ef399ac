#pragma once

#include "engine/Engine.h"

namespace Game::DrawClub::NumbersPainting {

/// What is shown beside a picture that was finished when it was opened.
class WinPanel : public Component {
public:
    void Initialize(int puzzleID) { this->puzzleID = puzzleID; }
    void Activate() { object->SetActive(true); }
    /// Forgets the picture's colouring and opens it blank.
    void OnReloadPress();

private:
    int puzzleID = 0;
};

} // namespace Game::DrawClub::NumbersPainting
