#pragma once

#include "minigames/dance_music/music_video/stage/DollAction.h"

namespace RurerEdar::MusicVideo {

/// The light of a lamp that is on. It looks for the doll who is nearest below it, follows her, and makes a
/// pool on the floor at her feet.
class Spotlight : public Component {
public:
    void OnShown() override;
    void OnLateFrame() override;

private:
    Ref<DollAction> ChooseDoll() const;
    /// Lamps that were asked before this one, and have chosen her.
    int OthersOn(const DollAction& doll) const;
    void ShineAt(Vec2 floor);

    Ref<Transform> ray;   ///< hangs down from the lens; 1 unit long
    Ref<Transform> pool;  ///< lies flat
    Ref<Transform> shine; ///< around the doll
    Ref<Transform> body;  ///< turns a little towards the light
    FIELDS(ray, pool, shine, body)

    Ref<DollAction> doll; ///< whom it lights
    Vec2 lit;             ///< point of the floor
};

} // namespace RurerEdar::MusicVideo
