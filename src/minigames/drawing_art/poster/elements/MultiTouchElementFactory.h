#pragma once

#include "engine/ui/Image.h"
#include "foundation/widgets/OneWish.h"
#include "foundation/widgets/drags/DragListener.h"
#include "foundation/widgets/drags/PullOut.h"
#include "minigames/drawing_art/poster/elements/Poster.h"

namespace Game::Poster {

/// With each tap on its button it puts the button's picture on the poster. A finger that drags the button out
/// of its shelf has the picture under it at once.
class MultiTouchElementFactory : public Component {
public:
    void Initialize(Ref<Additions::Utils::MultiTouchController> controller, Ref<Poster> to);
    void Create();

protected:
    void OnCreated() override { dragListener->OnBeginDrag.Add(this, &MultiTouchElementFactory::Create); }

private:
    void FollowFinger(const Ref<MultiTouchElement>& element, int finger);

    Ref<Engine::Image> image;
    Ref<Scripts::DragDropUIElementsInScroll::DragListener> dragListener;
    Ref<Scripts::Components::PullOut> pullOut;
    Scripts::Components::OneWish wish;
    Ref<MultiTouchElement> multiTouchElementTemplate;
    Ref<Additions::Utils::MultiTouchController> multiTouchController;
    Ref<Poster> poster;
    FIELDS(image, dragListener, pullOut, multiTouchElementTemplate)
};

} // namespace Game::Poster
