/*
 * Makes a poster element from a template, dresses it in the button's picture and hands it to the
 * poster, which from then on also hears of its removal. `Initialize` has to come before `Create`.
 */
#include "minigames/drawing_art/poster/elements/MultiTouchElementFactory.h"

namespace Game::Poster {

COMPONENT(MultiTouchElementFactory, Component, Create)

void MultiTouchElementFactory::Initialize(Ref<Additions::Utils::MultiTouchController> controller,
                                          Ref<Poster> to) {
    multiTouchController = std::move(controller);
    poster = std::move(to);
}

void MultiTouchElementFactory::Create() {
    if (!wish.Take()) return;
    ++madeCount;
    const Ref<MultiTouchElement> element = Engine::Copy(*multiTouchElementTemplate);
    // The order matters: `FindPlace` measures the sprite, and `SetElement` makes the element
    // interactable, which already needs the controller.
    element->SetSprite(image->sprite);
    element->SetTarget(*poster->object, poster->Paper());
    poster->FindPlace(*element);
    element->Construct(multiTouchController);
    poster->SetElement(*element);
    element->OnRemoveElement.Add(poster.Get(), &Poster::RemoveElement);
}

} // namespace Game::Poster
