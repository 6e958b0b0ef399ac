#include "framework/debug/KOZDebug.h"
#include "framework/localization/Languages.h"
#include "framework/panels/ServiceMessage.h"
#include "framework/scenes/SceneLoaderBase.h"
#include "framework/services/CoroutineHandler.h"

namespace KOZ::SceneManagement {

constexpr float fastestProgress = 1; // of the whole, in a second; so that it is seen to grow

namespace {

std::vector<std::shared_ptr<ILoadable>> waiting;
/// The one whose turn it is. Its steps go on when the change is stopped, and the next one finds them running.
Ref<ILoadable> begun;
Running itsSteps;
bool hasSteps = false;

std::shared_ptr<ILoadable> NextWaiting() {
    auto next = std::find_if(waiting.begin(), waiting.end(), [](auto& one) { return !one->IsDone(); });
    return next == waiting.end() ? nullptr : *next;
}

/// What all that wait have done together, 0 to 1.
float WholeProgress(const ILoadable& running) {
    const auto done = std::count_if(waiting.begin(), waiting.end(), [](auto& one) { return one->IsDone(); });
    return (float(done) + running.Progress()) / float(std::max<size_t>(waiting.size(), 1));
}

/// Tells the player how much has been downloaded, while there is something to tell.
void ShowBytes(const std::string& bytes, Ref<ServiceMessage>& box) {
    if (bytes.empty()) {
        if (box) ServiceMessage::Hide();
        box = nullptr;
        return;
    }
    const char* text = Languages::Choose(" Please wait, the update is downloading.",
                                         " Пожалуйста, подождите, скачивается обновление.");
    if (!box) {
        box = ServiceMessage::Show(text);
        box->SetPosition(Engine::TextAlign::Bottom).SetAlligment(Engine::TextAlign::TopRight);
    }
    box->SetMessage(bytes + text);
}

void Begin(ILoadable& loadable) {
    if (begun == &loadable && itsSteps) return;
    begun = &loadable;
    hasSteps = true; // also when it fails to give them
    try {
        const Steps steps = loadable.GetEnumerator();
        hasSteps = bool(steps);
        itsSteps = steps ? CoroutineHandler::Start(steps) : nullptr;
    } catch (...) {
        itsSteps = nullptr;
        Debug::Exception(KOZDebug::SceneLoader, "Loadable");
    }
}

bool IsAtWork(const std::shared_ptr<ILoadable>& loadable) {
    return !loadable->IsDone() && (itsSteps || !hasSteps) && std::ranges::count(waiting, loadable) > 0;
}

/// It leaves the list first, whatever it does then.
void GiveUp(const std::shared_ptr<ILoadable>& loadable) {
    if (std::erase(waiting, loadable) == 0) return;
    try {
        loadable->Dispose();
    } catch (...) { Debug::Exception(KOZDebug::SceneLoader, "Loadable"); }
}

} // namespace

void SceneLoaderBase::AddLoadable(std::shared_ptr<ILoadable> loadable) {
    if (loadable && !loadable->IsDone()) waiting.push_back(std::move(loadable));
}

void SceneLoaderBase::RemoveLoadable(const std::string& identifier) {
    if (identifier.empty()) return;
    for (const auto& loadable : std::vector(waiting))
        if (loadable->identifier == identifier) GiveUp(loadable);
}

void SceneLoaderBase::RemoveLoadable(const ILoadable& loadable) {
    if (!loadable.IsDone()) RemoveLoadable(loadable.identifier);
}

const std::vector<std::shared_ptr<ILoadable>>& SceneLoaderBase::AllLoadables() { return waiting; }

bool SceneLoaderBase::IsResourcesAreWaiting() {
    if (NextWaiting()) return true;
    waiting.clear();
    return false;
}

Steps SceneLoaderBase::LoadResourcesAction() {
    if (!IsResourcesAreWaiting()) {
        Debug::Log(KOZDebug::SceneLoader, "Not found waiting respurces for target scene");
        co_return;
    }
    Debug::Log(KOZDebug::SceneLoader, Text("Load resources for scene count: ", waiting.size()));
    float progress = 0;
    Ref<ServiceMessage> box;
    while (std::shared_ptr<ILoadable> next = NextWaiting()) {
        Debug::Log(KOZDebug::SceneLoader, Text("Load resources for scene: ", next->identifier));
        Begin(*next);
        while (IsAtWork(next)) {
            progress = Engine::MoveTowards(progress, WholeProgress(*next), fastestProgress * Time::Delta());
            OnLoadProgressChange.Raise(progress);
            ShowBytes(next->GetProgressBytesString(), box);
            co_await NextFrame();
        }
        if (!next->IsDone()) GiveUp(next);
    }
    ShowBytes("", box);
    waiting.clear();
    Debug::Log(KOZDebug::SceneLoader, "Load resources for scene done!");
}

void SceneLoaderBase::ResetLoadables() { waiting.clear(); }

} // namespace KOZ::SceneManagement
