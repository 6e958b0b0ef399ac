#pragma once

#include "game/showroom/Mannequin.h"

namespace Showroom {

/// Fills its object with a button for each doll to start with. A tap dresses the mannequin like her.
class DollList : public Component {
public:
    Ref<Object> button; ///< a template with a Button, and a UiSkeleton somewhere below
    Ref<Mannequin> mannequin;

    FIELDS(button, mannequin)

protected:
    void OnStarted() override;
};

} // namespace Showroom
