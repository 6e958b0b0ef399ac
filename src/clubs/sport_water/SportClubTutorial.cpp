#include "clubs/sport_water/SportClubTutorial.h"

#include "foundation/records/SaveSystem.h"
#include "location/core/TouchChecker.h"

namespace Location {

using Engine::Button;
using OwnDolls = Game::Scripts::SaveModule::SaveSystem::LocationCharactersSkinsSaveSystem;
using Game::Tutorial::Step, Game::Tutorial::TutorialBase;

COMPONENT(SportClubTutorial, TutorialBase)

constexpr size_t opensCreator = 1; // the button after which there are dresses to point at

void SportClubTutorial::Begin(const Game::Characters_UI::Scripts::CharactersUI& panel) {
    CreatePersonController = panel.CreateDollHandler->create;
    std::ranges::copy(panel.Get<Game::Tutorial::TutorialSteps>()->steps, std::back_inserter(steps));
    if (IsTutorialActive() && !OwnDolls::Load().CharactersSkins.empty())
        Finish(); // the game ended while she was making her
    Init();
    if (IsTutorialActive()) panel.CreateDollHandler->OnMade.Add(&end, [this](auto&) { OnFinish(); });
}

void SportClubTutorial::Init() {
    TutorialBase::Init();
    if (!IsTutorialActive()) return;
    cameraFollow->StartFix();
    cameraMover->Stop();
    GetAbove<TouchChecker>()->Activate(false); // a thing that is picked up would close the panel
    shop.emplace();
    for (const Step& step : steps) {
        Ref<Object> thing;
        if (step.Point) thing = step.Point->object;
        if (buttonClicks.empty()) thing = thing->Parent(); // the first point lies on its button
        buttonClicks.push_back(thing ? thing->Get<Button>() : nullptr);
    }
    AwaitButton();
}

/// The fade alone is not enough: it is open between two steps, and its hole is wider than a button.
void SportClubTutorial::AwaitButton() {
    Button& button = *buttonClicks[currentButtonIndex];
    if (IsAllElseClosed()) {
        buttons.Lock(*GetAbove<TouchChecker>()->object);
        buttons.Unlock(*button.object);
    } else {
        buttons.UnlockAll();
    }
    button.onClick.Add(&awaited, [this] { ButtonClickNext(); });
}

void SportClubTutorial::ButtonClickNext() {
    NextStep();
    if (currentButtonIndex == opensCreator) PointAtFirstDress();
    awaited.Drop();
    if (++currentButtonIndex < buttonClicks.size()) AwaitButton();
}

void SportClubTutorial::PointAtFirstDress() {
    const auto open = std::ranges::find_if(steps, [](const Step& step) { return !step.Point; });
    if (open == steps.end()) return;
    open->Point = CreatePersonController->GetFreeItemFromList(ItemType::Dress);
    buttonClicks[size_t(open - steps.begin())] = open->Point->Get<Button>();
}

void SportClubTutorial::OnFinish() {
    end.Drop();
    awaited.Drop();
    buttons.UnlockAll();
    shop.reset();
    GetAbove<TouchChecker>()->Activate(true);
    cameraMover->Play();
    Finish();
    secondTutorial.Raise();
}

} // namespace Location
