#pragma once

#include "metagame/finger_hints/FingerTutorial.h"

namespace IceCream {

/// The hand that shows the first drag, the finish button and the way to the client. Any drag stops it, when
/// it begins and when it ends.
class FingerHelper : public Component {
public:
    Ref<Transform> tapPoint, endPointCorn, startPointFinal, endPointFinal;
    Ref<Transform> startPointCorn; ///< the cone that is wished for

    static Ref<FingerHelper> Instance() { return instance; }

    /// Each does nothing when it was asked for since the last stop. `delay` is in seconds.
    void StartDragNDropFinger(Vec3 startPoint, Vec3 endPoint, float delay);
    void StartTapFinger(float delay);
    void StopFinger();
    /// Out of sight, while nothing can be done that it shows.
    void Wait(bool does);
    bool IsPointing() const { return fingerTutorial && fingerTutorial->IsPlaying(); }

    FIELDS(tapPoint, endPointCorn, startPointFinal, endPointFinal)

protected:
    void OnCreated() override;
    void OnShown() override;
    void OnHidden() override;

private:
    void ShowTap();
    void PlayOn(const std::string& sortingLayer);

    static inline Ref<FingerHelper> instance;

    std::optional<KOZ_Tutorials::FingerTutorial> fingerTutorial;
    bool tapPlayed = false, dragPlayed = false, isWaiting = false;
};

} // namespace IceCream
