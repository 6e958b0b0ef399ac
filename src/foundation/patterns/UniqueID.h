#pragma once

#include "engine/Engine.h"

namespace CustomComponents {

/// What a thing is called in the saved data. It stays the same for ever, or what was bought is lost.
class UniqueID : public Component {
public:
    const std::string& ID() const { return id; }
    /// For tools that make content.
    const std::string& GenerateUniqueID() { return id = Random::Uuid(); }

private:
    std::string id;
    FIELDS(id)
};

} // namespace CustomComponents
