#include "framework/services/CoroutineExtensions.h"

namespace KOZ {

Running CoroutineExtensions::OnComplete(Running target, Callback<> complete, bool bindOnScene) {
    Engine::Wait end{Engine::Wait::For::Machine, 0, {}, {}, std::move(target)};
    return CoroutineHandler::Start(std::move(end), std::move(complete), bindOnScene);
}

} // namespace KOZ
