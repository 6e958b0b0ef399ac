#include "framework/services/CoroutineHandler.h"

namespace KOZ {

namespace {

/// Runs what ends with its scene.
class ForThisScene : public Component {};
Ref<ForThisScene> onScene;

struct Started {
    std::weak_ptr<Engine::Sequence> steps;
    Running running;
};
std::vector<Started> allStarted;

Component& Runner(bool bindOnScene) {
    if (!bindOnScene) {
        CoroutineHandler::CheckAgent();
        return *CoroutineHandler::Instance();
    }
    if (!onScene) onScene = Object::New<ForThisScene>("CoroutineOnScene");
    return *onScene;
}

} // namespace

Running CoroutineHandler::Start(Steps steps, bool bindOnScene) {
    const Running running = Runner(bindOnScene).Start(steps);
    std::erase_if(allStarted, [](const Started& one) { return !one.running; });
    allStarted.push_back({steps.Get(), running});
    return running;
}

Running CoroutineHandler::Start(Engine::Wait wait, Callback<> call, bool bindOnScene, bool repeating) {
    return Start(InstructionCallback(std::move(wait), std::move(call), repeating), bindOnScene);
}

Steps CoroutineHandler::InstructionCallback(Engine::Wait wait, Callback<> call, bool repeating) {
    do {
        co_await wait;
        try {
            call.CallOpenly();
        } catch (...) { Log::Exception(std::current_exception(), "CoroutineHandler"); }
    } while (repeating && call.IsWanted());
}

void CoroutineHandler::Stop(const Steps& steps) {
    const auto found =
        std::ranges::find(allStarted, steps.Get(), [](const Started& one) { return one.steps.lock(); });
    if (steps && found != allStarted.end()) Stop(Running(found->running));
}

void CoroutineHandler::StopAllOnScene() {
    if (onScene) onScene->StopSteps();
}

} // namespace KOZ
