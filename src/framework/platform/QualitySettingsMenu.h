#pragma once

#include "engine/ui/Label.h"

namespace KOZ {

/// Lets somebody choose how much the device has to do for the game's looks. The choice is remembered; it
/// counts in full once the menu is gone.
class QualitySettingsMenu : public Component {
public:
    void IncreaseLevel();
    void DecreseLevel();
    /// Shows and remembers it; held within the levels there are.
    void SetLevel(int level);
    virtual std::string GetLevelName(int level) const;
    /// When the game starts: the level that was chosen counts from the first picture on.
    static void Init();

    void OnCreated() override;
    void OnShown() override;
    void OnHidden() override;

    FIELDS(levelName, fillProgress)

private:
    Ref<Engine::Label> levelName;
    Ref<Engine::Rectangle> fillProgress;
    int targetLevel = 0;
};

} // namespace KOZ
