#pragma once

#include "engine/tween/Tween.h"
#include "engine/ui/Canvas.h"
#include "engine/ui/Control.h"
#include "engine/ui/Image.h"
#include "engine/ui/Label.h"

namespace RurerEdar::MusicVideo {

/// Asks before something is done that can't be undone. While it is seen, or just going, it takes no other
/// question.
///
///     panel->Ask("delete_card", {this, &Card::Delete});
class AskPanel : public Component {
public:
    /// Shows the text of that name, or else `fallback`, and says the voice line of that name to those who
    /// can't read. "No" only closes the panel.
    void Ask(const std::string& question, Callback<> confirm, const std::string& fallback = {});
    /// The answer is called once the panel has begun to close. Without `cancel` there is only one button.
    void Show(const std::string& title, Callback<> confirm, Callback<> cancel);
    /// "No" only closes the panel.
    void Show(const std::string& title, Callback<> confirm) {
        Show(title, std::move(confirm), {this, &AskPanel::Hide});
    }
    /// Just tells something.
    void Show(const std::string& title) { Show(title, {}, {}); }
    void Hide();

    bool Showing() const { return showing; }
    /// Some panel waits for an answer: nobody should ask a child for anything else.
    static bool IsAnyShowing() { return last && last->showing; }
    /// The same, and she has to choose: no hand may answer for her.
    static bool IsAnyAsking() { return IsAnyShowing() && last->isQuestion; }
    /// It would take a question now.
    bool IsFree() const { return !canvas->IsEnabled(); }

    FIELDS(canvas, confirmButton, cancelButton, panelImage, backgroundImage, titleText, xOffset)

protected:
    void OnStarted() override;

private:
    void Answer(Engine::Button& button, const Callback<>& answer, float x);
    void Animate(float scale, Engine::Ease scaleEase, float shade, Engine::Ease shadeEase);

    Ref<Engine::Canvas> canvas;
    Ref<Engine::Button> confirmButton, cancelButton;
    Ref<Engine::Image> panelImage, backgroundImage;
    Ref<Engine::Label> titleText;
    float xOffset = 100; ///< of two buttons from the middle
    Engine::Tween toggleTween, fadeTween;
    bool showing = false, isQuestion = false;
    static inline Ref<AskPanel> last;
};

} // namespace RurerEdar::MusicVideo
