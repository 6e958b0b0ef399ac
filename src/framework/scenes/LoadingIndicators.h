#pragma once

#include "engine/ui/Image.h"
#include "engine/ui/Label.h"

namespace KOZ::SceneManagement {

/// Base of what shows how far the change of scenes has come. It starts from empty each time it is shown.
class LoadProgress : public Component {
protected:
    void OnShown() override;
    void OnHidden() override;
    /// 0 to 1.
    virtual void Show(float progress) = 0;
};

/// Fills the image on its object.
class LoadingIndicator : public LoadProgress {
protected:
    void Show(float progress) override { Get<Engine::Image>()->SetFillAmount(progress); }
};

/// Writes the per cent into the text on its object.
class LoadingPercent : public LoadProgress {
protected:
    void OnShown() override;
    void Show(float progress) override;
};

/// Stretches its rectangle to the right.
class LoadingProgressRect : public LoadProgress {
protected:
    void Show(float progress) override;
};

} // namespace KOZ::SceneManagement
