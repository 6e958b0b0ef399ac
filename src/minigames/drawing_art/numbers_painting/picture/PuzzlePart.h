#pragma once

#include "engine/draw/TextRenderer.h"
#include "minigames/drawing_art/numbers_painting/picture/SublayerPart.h"

namespace Game::DrawClub::NumbersPainting {

/// A numbered region of a picture. It is coloured once and for all; saved progress knows it by its object's
/// name.
class PuzzlePart : public Component {
public:
    int id = 0;                     ///< its number
    Ref<Engine::TextRenderer> text; ///< the label, on an object of its own
    std::vector<Ref<SublayerPart>> sublayerParts;
    bool isColoured = false;

    Event<PuzzlePart&> OnColoured;

    int ID() const { return id; }
    Rect Area() const;

    /// Both do nothing once it is coloured.
    void Paint();
    void PaintPart() { Paint(); }
    void PaintWithoutNotify();
    /// For the replay: looks white or coloured, and stays what it is.
    void PaintPart(bool isInDefault);
    void SetColored(bool withCallback);
    /// A coloured region is never highlighted.
    void SetOutlineMode(bool enable);
    /// Hides a label that is too small for a view of that half height.
    void OnZoom(float cameraSize);

    void OnCreated() override;
    void OnStarted() override;

    FIELDS(id, text, sublayerParts)

private:
    float m_SizeOfText = 0;
    float m_MaxOrt = 5;
};

} // namespace Game::DrawClub::NumbersPainting
