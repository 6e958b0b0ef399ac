#pragma once

#include "engine/ui/Image.h"
#include "location/core/scene/ModifiedCharactersFactory.h"

namespace Location {

class PersonageCloudController;

/// Knows the buttons and counters of a club, under which the cloud of a doll at the back would be hidden.
class CloudsInView : public Component {
public:
    /// By how many degrees that cloud must lean to be seen as a whole. 0 while its doll is out of view.
    float LeanOf(const PersonageCloudController& cloud) const;

protected:
    void OnStarted() override;

private:
    bool IsClearOfButtons(const Rect& puffs) const;
    bool IsClearOfHeads(const Rect& puffs) const;

    std::vector<Ref<Object>> buttons; ///< with all their pictures
    std::vector<Ref<Engine::Image>> pictures;
    Ref<ModifiedCharactersFactory> dolls;
    FIELDS(buttons)
};

} // namespace Location
