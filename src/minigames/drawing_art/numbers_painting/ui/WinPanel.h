#pragma once

#include "foundation/widgets/AskPanel.h"

namespace Game::DrawClub::NumbersPainting {

/// What is shown beside a picture that was finished when it was opened.
class WinPanel : public Component {
public:
    void Initialize(int puzzleID) { this->puzzleID = puzzleID; }
    void Activate() { object->SetActive(true); }
    /// One tap must not cost her the picture.
    void AskToReload();
    /// Forgets the picture's colouring and opens it blank.
    void OnReloadPress();

private:
    int puzzleID = 0;

    Ref<RurerEdar::MusicVideo::AskPanel> question;
    Ref<Engine::Image> picture; ///< on the question's card
    FIELDS(question, picture)
};

} // namespace Game::DrawClub::NumbersPainting
