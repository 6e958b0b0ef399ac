#pragma once

#include "location/life/talk/Dialog.h"

namespace Location {

/// Lets a doll talk with one whom she meets, in small pictures. That of the doll who began it runs the talk
/// for both. Dolls without one talk to nobody.
class PersonageCommunicationController : public Component {
public:
    Ref<PersonageController> personageController;

    void ConectPersonage(PersonageController& partner);
    /// One of the talks in `dialogsPath`, by chance.
    void StartDialogWithPersonage();
    /// Ends it; the partner walks on.
    void BreakDialog();

private:
    /// None without a partner, or when there is nothing to say.
    std::shared_ptr<ADialog> SetPersonageDialog() const;
    Steps DialogCoroutine(std::shared_ptr<ADialog> dialog);
    void OnConnectedPersonageDialogBreak() { personageController->BreakDialog(); }
    /// Gives who it was.
    Ref<PersonageController> ForgetPartner();

    std::string dialogsPath = "EmojiDialogues/AllDialogs";
    FIELDS(dialogsPath)

    Ref<PersonageController> connectedPersonage;
};

} // namespace Location
