#include "framework/services/ServiceContainer.h"

#include "engine/draw/Camera.h"
#include "engine/ui/Canvas.h"

namespace KOZ {

constexpr int aboveAllCanvases = 32766;

static Ref<Object> container;
static Ref<Engine::Canvas> canvas;

Object& ServiceContainer::Container() {
    if (!container) {
        container = Object::New("ServiceContainer");
        container->KeepAcrossScenes();
    }
    return *container;
}

Engine::Rectangle& ServiceContainer::Canvas() {
    if (!canvas) {
        canvas = Object::New<Engine::Canvas>("ServiceCanvas", &Container());
        canvas->SetLayer("OverCanvas");
        canvas->SetOrder(aboveAllCanvases);
    }
    return *canvas->Get<Engine::Rectangle>();
}

Ref<Object> ServiceContainer::Instantiate(const Object& original) { return Copy(original, &Container()); }

Ref<Object> ServiceContainer::InstantiateUI(const Object& original, bool putFirst) {
    Ref<Object> made = Copy(original, Canvas().object);
    if (made && putFirst) made->SetSiblingIndex(0);
    return made;
}

void ServiceContainer::Destroy(Object* object, float seconds) {
    if (object && container == object) return Log::Error("It is impossible to destroy a service container!");
    Engine::Destroy(object, seconds);
}

} // namespace KOZ
