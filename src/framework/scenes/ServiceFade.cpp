#include "framework/scenes/ServiceFade.h"

#include "framework/debug/KOZDebug.h"
#include "framework/services/CoroutineHandler.h"

namespace KOZ {

constexpr float longestStep = 0.05f; // s; after a frame that took long the fade goes on instead of leaping
constexpr int longestChain = 16;     // of fades that start each other; a ring of them must not hang the game

COMPONENT(ServiceFade, Component)

void ServiceFade::OnCreated() {
    AgentObject::OnCreated();
    if (!IsAgent()) return;
    group = Get<Engine::Group>();
    background = Get<Engine::Graphic>();
    defaultColor = background->color;
    ShowChildren(false);
    object->SetActive(false);
}

Running ServiceFade::FadeScreen(float opacity, float seconds, Callback<> then, Color color) {
    if (CheckUIAgent("FadeScreen", true)) return Instance()->Fade(opacity, seconds, std::move(then), color);
    if (opacity > 0.99f)
        OnScreenBeganToGetDark.Raise();
    else if (opacity < 0.1f)
        OnScreenBecameFullyVisible.Raise();
    then();
    return {};
}

void ServiceFade::SetAlpha(float opacity) {
    if (!CheckUIAgent("FadeScreen", true)) return;
    Instance()->FinishJob();
    Instance()->group->SetOpacity(opacity);
}

Running ServiceFade::Fade(float to, float seconds, Callback<> then, Color color) {
    FinishJob();
    const int mine = ++fadeCount;
    background->color = color.a > 0 ? color : defaultColor;
    if (to > 0.9f) {
        object->SetActive(true);
        OnScreenBeganToGetDark.Raise();
        if (mine != fadeCount) { // somebody who heard that wants something else
            then();
            return {};
        }
    }
    group->SetBlocksRays(to > 0.5f); // a scene that comes to light can be touched at once
    whenFaded = std::move(then);
    if (seconds <= 0) {
        group->SetOpacity(to);
        End(to);
        return {};
    }
    const Running started = CoroutineHandler::Start(FadeSteps(std::clamp(to, 0.f, 1.f), seconds));
    if (mine == fadeCount)
        job = started; // its first step may have been the last, and others may have followed
    return started;
}

Steps ServiceFade::FadeSteps(float to, float seconds) {
    const float speed = std::abs(to - group->opacity) / seconds;
    while (group->opacity != to) {
        const float step = speed * std::min(Time::RealDelta(), longestStep);
        group->SetOpacity(Engine::MoveTowards(group->opacity, to, step));
        co_await NextFrame();
    }
    End(to);
}

void ServiceFade::End(float opacity) {
    job = nullptr;
    const Callback<> call = std::exchange(whenFaded, {});
    if (opacity < 0.01f) {
        object->SetActive(false);
        OnScreenBecameFullyVisible.Raise();
    }
    call();
}

/// The call of a fade that is broken off may start another one.
void ServiceFade::FinishJob() {
    for (int finished = 0; job; ++finished) {
        Debug::Warning(KOZDebug::SceneLoader,
                       "ServieFade ► The current dimming operation is interrupted to start a new one.");
        Engine::Stop(std::exchange(job, nullptr));
        const Callback<> call = std::exchange(whenFaded, {});
        if (finished < longestChain) call();
    }
}

void ServiceFade::ShowChildren(bool show) {
    if (!Instance()) return;
    for (Object* child : std::vector<Object*>(Instance()->object->Children())) child->SetActive(show);
}

} // namespace KOZ
