#include "location/life/talk/PersonageCommunicationController.h"

#include "foundation/patterns/EnumerableExtensions.h"

namespace Location {

using Communication = PersonageCommunicationController;

COMPONENT(PersonageCommunicationController, Component)

constexpr float breath = 0.2f; // s after each step

void Communication::ConectPersonage(PersonageController& partner) {
    ForgetPartner();
    connectedPersonage = &partner;
    partner.dialogBreak.Add(this, &Communication::OnConnectedPersonageDialogBreak);
}

Ref<PersonageController> Communication::ForgetPartner() {
    const auto partner = std::exchange(connectedPersonage, nullptr);
    if (partner) partner->dialogBreak.Remove(this, &Communication::OnConnectedPersonageDialogBreak);
    return partner;
}

std::shared_ptr<ADialog> Communication::SetPersonageDialog() const {
    if (!connectedPersonage) return nullptr;
    const auto drawn =
        EnumerableExtensions::GetRandomElement(Resources::LoadAll<EmojiDialogueData>(dialogsPath));
    if (!drawn) return nullptr;
    return std::make_shared<StartPersonagePersonageDialog>(*connectedPersonage, *personageController, *drawn);
}

void Communication::StartDialogWithPersonage() {
    const auto dialog = SetPersonageDialog();
    if (!dialog) {
        Log::Error("Dialog is NULL!!!");
        if (const auto partner = ForgetPartner()) partner->OnEndDialog(); // or neither would ever wish again
        return personageController->OnEndDialog();
    }
    Start(DialogCoroutine(dialog));
}

Steps Communication::DialogCoroutine(std::shared_ptr<ADialog> dialog) {
    for (;;) {
        const float pause = dialog->StartFinalDialog() + breath;
        if (dialog->IsAllPhrasesSad()) break; // both are free, and may be in another talk in a moment
        co_await Seconds(pause);
        if (!connectedPersonage) co_return personageController->BreakDialog();
    }
    dialog->ResetCountOfElements();
    ForgetPartner();
}

void Communication::BreakDialog() {
    StopSteps();
    if (const auto partner = ForgetPartner()) partner->OnBreakingDialog();
}

} // namespace Location
