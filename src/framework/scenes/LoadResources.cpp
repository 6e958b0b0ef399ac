#include "framework/debug/KOZDebug.h"
#include "framework/localization/Languages.h"
#include "framework/panels/ServiceMessage.h"
#include "framework/scenes/SceneLoaderBase.h"

namespace KOZ::SceneManagement {

constexpr float fastestProgress = 1; // of the whole, in a second; so that it is seen to grow

namespace {

std::vector<std::shared_ptr<LoadableObject>> waiting;

std::shared_ptr<LoadableObject> NextWaiting() {
    auto next = std::find_if(waiting.begin(), waiting.end(), [](auto& one) { return !one->IsDone(); });
    return next == waiting.end() ? nullptr : *next;
}

/// What all that wait have done together, 0 to 1.
float WholeProgress(const LoadableObject& running) {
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

} // namespace

void SceneLoaderBase::AddLoadable(std::shared_ptr<LoadableObject> loadable) {
    if (loadable && !loadable->IsDone()) waiting.push_back(std::move(loadable));
}

void SceneLoaderBase::RemoveLoadable(const std::string& identifier) {
    if (identifier.empty()) return;
    std::erase_if(waiting, [&](const std::shared_ptr<LoadableObject>& one) {
        if (one->identifier != identifier) return false;
        one->Dispose();
        return true;
    });
}

bool SceneLoaderBase::IsResourcesAreWaiting() {
    if (NextWaiting()) return true;
    waiting.clear();
    return false;
}

Steps SceneLoaderBase::LoadResourcesAction() {
    float progress = 0;
    Ref<ServiceMessage> box;
    while (std::shared_ptr<LoadableObject> next = NextWaiting()) {
        Debug::Log(KOZDebug::SceneLoader, Text("Load resources for scene: ", next->identifier));
        next->LoadAsync();
        while (!next->IsDone()) {
            progress = Engine::MoveTowards(progress, WholeProgress(*next), fastestProgress * Time::Delta());
            OnLoadProgressChange.Raise(progress);
            ShowBytes(next->GetProgressBytesString(), box);
            co_await NextFrame();
        }
    }
    ShowBytes("", box);
    waiting.clear();
}

void SceneLoaderBase::ResetLoadables() { waiting.clear(); }

} // namespace KOZ::SceneManagement
