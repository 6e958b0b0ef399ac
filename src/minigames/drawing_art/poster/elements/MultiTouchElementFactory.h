/*
 * Joins a button in the list to the poster: the button's drag listener calls `Create`, which
 * copies the template and places the copy. The controller and the poster come through
 * `Initialize`, as they aren't among the `FIELDS`.
 */
#pragma once

#include "engine/ui/Image.h"
#include "foundation/widgets/OneWish.h"
#include "foundation/widgets/drags/DragListener.h"
#include "minigames/drawing_art/poster/elements/Poster.h"

namespace Game::Poster {

/// With each tap on its button it puts the button's picture on the poster.
class MultiTouchElementFactory : public Component {
public:
    void Initialize(Ref<Additions::Utils::MultiTouchController> controller, Ref<Poster> to);
    void Create();
    // Counts what was made, not what is still there: it doesn't fall when an element is removed,
    // and a call that `wish` turns down isn't counted.
    int MadeCount() const { return madeCount; }

protected:
    void OnCreated() override { dragListener->OnBeginDrag.Add(this, &MultiTouchElementFactory::Create); }

private:
    Ref<Engine::Image> image;
    Ref<Scripts::DragDropUIElementsInScroll::DragListener> dragListener;
    Scripts::Components::OneWish wish;
    Ref<MultiTouchElement> multiTouchElementTemplate;
    Ref<Additions::Utils::MultiTouchController> multiTouchController;
    Ref<Poster> poster;
    int madeCount = 0;
    FIELDS(image, dragListener, multiTouchElementTemplate)
};

} // namespace Game::Poster
