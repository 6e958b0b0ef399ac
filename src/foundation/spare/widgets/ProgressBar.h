#pragma once

#include "engine/ui/Image.h"

namespace UI {

/// A bar that fills up. It slides in when it is needed.
class ProgressBar : public Component {
public:
    Event<> OnCompleteMission; ///< a fill that took time has come to its end

    /// `fast`: it is there at once, wherever it stands.
    void Show(bool fast);
    void Hide(bool fast);
    /// 0 to 1.
    void Fill(float amount, float duration);

    FIELDS(progressBarTransform, fillImage, showPositionTransform, hidePositionTransform, showInit,
           OnCompleteMission)

protected:
    void OnStarted() override;

private:
    Ref<Transform> progressBarTransform;
    Ref<Engine::Image> fillImage;
    Ref<Transform> showPositionTransform, hidePositionTransform; ///< where it goes; may be none
    bool showInit = false;
};

} // namespace UI
