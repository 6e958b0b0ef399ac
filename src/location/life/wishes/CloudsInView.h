#pragma once

#include "engine/draw/SpriteRenderer.h"
#include "engine/ui/Image.h"
#include "location/core/scene/ModifiedCharactersFactory.h"

namespace Location {

class PersonageCloudController;

/// Knows what would hide a doll's cloud: the club's buttons and counters, which all hang at the top, and the
/// clouds of dolls before her.
class CloudsInView : public Component {
public:
    /// By how many degrees that cloud must lean to be seen as a whole. 0 while its doll is out of view.
    float LeanOf(const PersonageCloudController& cloud) const;
    /// How high something as wide as that can be in view, with no button before it.
    float CeilingOver(const Rect& thing) const;

protected:
    void OnStarted() override;

private:
    bool IsClearOfHeads(const Rect& puffs) const;
    bool IsClearOfSigns(const Rect& puffs) const;
    bool IsWhole(const Rect& puffs) const;
    /// The cloud of a doll before her that would cover what it shows; may be none.
    Ref<PersonageCloudController> Before(const PersonageCloudController& cloud, const Rect& puffs) const;
    float LeanFrom(const PersonageCloudController& before, const PersonageCloudController& cloud) const;

    std::vector<Ref<Object>> buttons; ///< with all their pictures
    std::vector<Ref<Engine::Image>> pictures;
    std::vector<Ref<Engine::SpriteRenderer>> signs; ///< what entrances lead to
    Ref<ModifiedCharactersFactory> dolls;
    FIELDS(buttons)
};

} // namespace Location
