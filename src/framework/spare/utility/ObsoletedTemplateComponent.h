#pragma once

#include "engine/Engine.h"

namespace KOZ::Utility {

/// Marks a template that should no longer be used: where it still is, it complains and switches itself off.
class ObsoletedTemplateComponent : public Component {
public:
    std::string comment; ///< what to take instead

    FIELDS(comment)

protected:
    void OnStarted() override;
};

} // namespace KOZ::Utility
