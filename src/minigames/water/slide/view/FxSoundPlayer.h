#pragma once

namespace Game::WaterSlide {

/// The race's ear: what happens further from it is softer.
class FxSoundPlayer : public Component {
public:
    static inline Ref<FxSoundPlayer> Instance;

    void PlaySound(std::string_view soundName, Vec3 positionCaller) const;
    float VolumeAt(Vec2 position) const;

    void OnCreated() override { Instance = this; }

private:
    float minDistance = 8;  ///< up to here at full volume
    float maxDistance = 20; ///< from here on silent
    FIELDS(minDistance, maxDistance)
};

} // namespace Game::WaterSlide
