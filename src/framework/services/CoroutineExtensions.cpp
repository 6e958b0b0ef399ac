#include "framework/services/CoroutineExtensions.h"

#include "engine/steps/Ending.h"

namespace KOZ {

static Steps CallAtEnd(Running target, Callback<> complete) {
    if (target) {
        co_await target;
        if (!Engine::AwaitedRanToItsEnd()) co_return;
    } else {
        co_await NextFrame();
    }
    try {
        complete.CallOpenly();
    } catch (...) { Log::Exception(std::current_exception(), "CoroutineHandler"); }
}

Running CoroutineExtensions::OnComplete(Running target, Callback<> complete, bool bindOnScene) {
    return CoroutineHandler::Start(CallAtEnd(std::move(target), std::move(complete)), bindOnScene);
}

} // namespace KOZ
