#include "framework/scenes/ServiceFade.h"

#include "framework/debug/KOZDebug.h"
#include "framework/services/CoroutineHandler.h"

namespace KOZ {

constexpr float longestFirstStep = 0.05f; // s; no fade leaps over the loading of a scene
constexpr int longestChain = 16; // of fades that start each other; a ring of them must not hang the game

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
        Tell(&IFadeCallbackReceiver::OnScreenBeganToGetDark);
    else if (opacity < 0.1f)
        Tell(&IFadeCallbackReceiver::OnScreenBecameFullyVisible);
    then();
    return {};
}

Running ServiceFade::TakeOver(float opacity, float seconds, Color color) {
    if (Instance()) Instance()->BreakOff(false);
    return FadeScreen(opacity, seconds, {}, color);
}

void ServiceFade::SetAlpha(float opacity) {
    if (!CheckUIAgent("FadeScreen", true)) return;
    Instance()->BreakOff();
    Instance()->group->SetOpacity(opacity);
}

Running ServiceFade::Fade(float to, float seconds, Callback<> then, Color color) {
    BreakOff();
    const int mine = ++fadeCount;
    background->color = color.a > 0 ? color : defaultColor;
    if (to > 0.9f) {
        object->SetActive(true);
        Tell(&IFadeCallbackReceiver::OnScreenBeganToGetDark);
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
    // The first step counts the frame before the fade, the second the one in which it began: either may have
    // loaded a scene.
    for (int step = 0; group->opacity != to; ++step) {
        const float passed = step < 2 ? std::min(Time::RealDelta(), longestFirstStep) : Time::RealDelta();
        group->SetOpacity(Engine::MoveTowards(group->opacity, to, speed * passed));
        co_await NextFrame();
    }
    End(to);
}

void ServiceFade::End(float opacity) {
    job = nullptr;
    const Callback<> call = std::exchange(whenFaded, {});
    if (opacity < 0.01f) {
        object->SetActive(false);
        Tell(&IFadeCallbackReceiver::OnScreenBecameFullyVisible);
    }
    call();
}

void ServiceFade::FinishJob() {
    if (Instance()) Instance()->BreakOff();
}

/// The call of a fade that is broken off may start another one.
void ServiceFade::BreakOff(bool warns) {
    for (int finished = 0; job; ++finished) {
        if (warns)
            Debug::Warning(KOZDebug::SceneLoader,
                           "ServieFade ► The current dimming operation is interrupted to start a new one.");
        Engine::Stop(std::exchange(job, nullptr));
        const Callback<> call = std::exchange(whenFaded, {});
        try {
            if (finished < longestChain) call.CallOpenly();
        } catch (...) { Log::Exception(std::current_exception(), "Service Fade Callback"); }
    }
}

void ServiceFade::ShowChildren(bool show) {
    if (!Instance()) return;
    for (Object* child : std::vector<Object*>(Instance()->object->Children())) child->SetActive(show);
}

void ServiceFade::AddReceiver(Ref<IFadeCallbackReceiver> receiver) {
    std::erase(receivers, nullptr);
    if (receiver && std::count(receivers.begin(), receivers.end(), receiver) == 0)
        receivers.push_back(std::move(receiver));
}

void ServiceFade::Tell(void (IFadeCallbackReceiver::*news)()) {
    for (const Ref<IFadeCallbackReceiver>& receiver : std::vector(receivers)) {
        try {
            if (receiver) std::invoke(news, *receiver);
        } catch (...) { Log::Exception(std::current_exception(), "ServiceFade"); }
    }
}

} // namespace KOZ
