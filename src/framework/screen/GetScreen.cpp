#include "framework/screen/GetScreen.h"

namespace KOZ {

Ref<Engine::Camera> GetScreen::FindCamera() {
    Ref<Engine::Camera> main = Engine::Camera::Main();
    if (main && main->object->tag == "MainCamera") return main;
    if (Ref<Engine::Camera> named = Engine::Camera::Find("Main Camera")) return named;
    return main;
}

} // namespace KOZ
