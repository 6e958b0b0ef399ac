#pragma once

#include "location/core/doll/PersonageController.h"

namespace Location {

/// Talks with another doll in small pictures. Dolls without one talk to nobody.
class PersonageCommunicationController : public Component {
public:
    Ref<PersonageController> personageController;

    virtual void ConectPersonage(PersonageController& partner) = 0;
    virtual void StartDialogWithPersonage() = 0;
    /// Ends it; the partner walks on.
    virtual void BreakDialog() = 0;
};

} // namespace Location
