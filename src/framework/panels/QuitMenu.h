#pragma once

#include "framework/panels/WarningPanel.h"

namespace KOZ {

/// Asks before the game ends. The back key brings the question, and takes it away again.
class QuitMenu : public Component {
public:
    std::string localizationKey = "quit_dialogue";
    std::string defaultMessage = "Do you want to quit ?"; ///< while there is no text for that key
    std::string voice;                                    ///< a line that asks the same

    void ShowQuitDialogue();
    void HideDialogue();

    void OnShown() override;
    void OnHidden() override;

    FIELDS(localizationKey, defaultMessage, voice)

private:
    void OnKey(int key);

    Ref<WarningPanel> panel;
};

} // namespace KOZ
