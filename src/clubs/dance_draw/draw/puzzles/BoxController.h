#pragma once

#include "engine/draw/SpriteRenderer.h"
#include "engine/draw/TextRenderer.h"

namespace Location::DrawClub::Pyatnashki {

/// A tile of the number puzzle, or its gap. Its cell is its local position.
class BoxController : public Component {
public:
    using SwapAction = std::function<void(int x, int y)>;

    /// `onPress` is told the tile's cell.
    void Initialize(int i, int j, int number, Color color, SwapAction onPress);
    /// Slides there from where it is seen now; the last call wins.
    void UpdatePos(int i, int j);

    int Index() const { return index; }
    bool IsEmpty() const;
    Vec2 LocalPos() const { return transform->LocalPosition(); }

protected:
    void OnFrame() override;
    void OnPointerPressed() override;

private:
    void Move();

    Ref<Engine::SpriteRenderer> spriteRenderer;
    Ref<Engine::TextRenderer> text;
    int index = 0; ///< its number
    int x = 0, y = 0;
    SwapAction swapAction;
    bool wasPressed = false; ///< in this frame

    bool isSliding = false;
    Vec2 slideFrom;
    float elapsed = 0; ///< s of the slide
    FIELDS(spriteRenderer, text)
};

} // namespace Location::DrawClub::Pyatnashki
