#include "framework/services/CoroutineHandler.h"

namespace KOZ {

namespace {

/// Runs what ends with its scene.
class ForThisScene : public Component {};
Ref<ForThisScene> onScene;

Steps CallLater(Engine::Wait wait, Callback<> call, bool repeating) {
    do {
        co_await wait;
        try {
            call.CallOpenly();
        } catch (...) { Log::Exception(std::current_exception(), "CoroutineHandler"); }
    } while (repeating && call.IsWanted());
}

} // namespace

Running CoroutineHandler::Start(Steps steps, bool bindOnScene) {
    if (bindOnScene) {
        if (!onScene) onScene = Object::New<ForThisScene>("CoroutineOnScene");
        return onScene->Start(std::move(steps));
    }
    CheckAgent();
    return Instance()->Component::Start(std::move(steps));
}

Running CoroutineHandler::Start(Engine::Wait wait, Callback<> call, bool bindOnScene, bool repeating) {
    return Start(CallLater(std::move(wait), std::move(call), repeating), bindOnScene);
}

void CoroutineHandler::StopAllOnScene() {
    if (onScene) onScene->StopSteps();
}

} // namespace KOZ
