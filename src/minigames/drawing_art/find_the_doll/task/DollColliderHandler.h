#pragma once

#include "engine/input/Fingers.h"
#include "engine/objects/Layers.h"
#include "engine/physics/Collider.h"
#include "minigames/drawing_art/find_the_doll/doll/DollController.h"

namespace ArtClub::FindTheDoll {

/// Finds the dolls that fingers tap, each for itself: when it leaves, whom it came down on. One that pulls
/// the crowd along taps none.
class DollColliderHandler : public Component {
public:
    /// Adds them to those that it knows.
    void SetDolls(const std::vector<Ref<DollController>>& dolls);
    void ForgetDolls() { dollClickHandlers.clear(); }
    /// The dolls with these heads are sought.
    void Init(const std::vector<Looks>& heads);
    /// Whether a child who taps her late, or a little beside her, still finds her, and nobody before her.
    bool Reaches(const DollController& doll) const;

protected:
    void OnFrame() override;

private:
    using Hits = std::vector<Ref<Engine::Collider>>;
    /// Touch areas are wider than dolls: whom one sees there, unless the one in front is sought.
    static Ref<Engine::Collider> ChooseAt(Vec2 point, const Hits& hits);
    void Follow(const Engine::Finger& finger);

    Engine::LayerMask tapped; ///< props stay out of it, or they would hide dolls from the finger
    std::vector<Ref<DollClickHandler>> dollClickHandlers;
    std::map<int, Ref<Engine::Collider>> pressed; ///< by finger: what it came down on, or none
    FIELDS(tapped)
};

} // namespace ArtClub::FindTheDoll
