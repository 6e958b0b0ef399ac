#include "minigames/dance_music/connect_pair/game/Tutorial.h"

#include "engine/device/Preferences.h"
#include "metagame/Names.h"
#include "metagame/tutorials/RememberLesson.h"

namespace Game::RurerEdar::ConnectPair {

namespace Preferences = Engine::Preferences;

COMPONENT(Tutorial, Component)

constexpr const char* tutorialKey = "ConnectPair_Tutorial";
constexpr Vec3 fingerScale{0.5f, 0.5f, 0};
constexpr Vec3 fromAbove{0, 0, 180}; // below the buttons the screen ends
constexpr float patience = 8;        // s at one button; each pause after that is twice as long

bool Tutorial::IsTutorialCompleted() const { return Preferences::Has(tutorialKey); }

void Tutorial::Initialize(InputButtons buttons) {
    inputButtons = std::move(buttons);
    for (const auto& button : inputButtons) button->OnClicked.Add(this, &Tutorial::InputButton_OnClicked);
}

void Tutorial::Handle(ButtonAndPairMapping mapping) {
    std::ranges::stable_sort(mapping, {},
                             [](const ButtonAndPair& entry) { return entry.pairObject->Identifier(); });
    buttonsOrder.clear();
    for (const ButtonAndPair& entry : mapping) buttonsOrder.push_back(entry.buttonId);
    for (const auto& button : inputButtons) button->notActiveState->Enter();
    HandleStep();
}

void Tutorial::HandleStep() {
    if (buttonsOrder.empty()) return MarkAsCompletedTutorial();
    const int id = buttonsOrder.front();
    buttonsOrder.pop_front();
    const auto found = std::ranges::find(inputButtons, id, &InputButton::ID);
    if (found == inputButtons.end()) throw std::logic_error(Text("there is no button ", id));
    current = *found;
    current->notActiveState->Exit();

    const Ref<Transform> button = current->transform;
    KOZ_Tutorials::Finger& finger = KeepTapping(hint, button);
    finger.SetSortingOrder(1);
    finger.SetSortingLayer("UI");
    finger.SetScale(fingerScale);
    finger.SetEulerAngle(fromAbove);
    Start(reminding, Remind());
}

Steps Tutorial::Remind() {
    for (float pause = patience;; pause *= 2) {
        co_await Seconds(pause);
        VoicePlayer::PlayVoiceIfSoundsNotPlaying("variduv_52");
    }
}

void Tutorial::InputButton_OnClicked(InputButton& button) {
    if (&button != current.Get()) return;
    hint.reset();
    HandleStep();
}

void Tutorial::MarkAsCompletedTutorial() {
    Engine::Stop(reminding);
    for (const auto& button : inputButtons) button->OnClicked.Remove(this, &Tutorial::InputButton_OnClicked);
    ::Game::Tutorial::RememberLesson(tutorialKey);
}

} // namespace Game::RurerEdar::ConnectPair
