#pragma once

#include "foundation/widgets/SelectableButton.h"
#include "minigames/drawing_art/poster/elements/MultiTouchElementFactory.h"

namespace Game::Poster {

enum class PosterElementType { Background, Sticker, Doll, Decor, Text };

/// Something that the items panel offers.
class ContentButton : public Component {
public:
    PosterElementType posterElementType = PosterElementType::Background;
    Ref<MultiTouchElementFactory> multiTouchElementFactory; ///< none for backgrounds

    int TimesTaken() const { return multiTouchElementFactory ? multiTouchElementFactory->MadeCount() : 0; }

    FIELDS(posterElementType, multiTouchElementFactory)
};

/// Makes its picture the poster's background.
class BackgroundButton : public Scripts::Common::SelectableButton {
public:
    static inline Event<Ref<Engine::Sprite>> OnSelected;

protected:
    void OnClick() override { OnSelected.Raise(image->sprite); }

private:
    Ref<Engine::Image> image;
    FIELDS(image)
};

/// Gives the `ResourceBilling` beside it the price that all elements have.
class ScrapbookingElementPriceSetter : public Component {
protected:
    void OnCreated() override;
};

} // namespace Game::Poster
