#pragma once

#include "engine/ui/Control.h"
#include "engine/ui/Label.h"

namespace Engine {

/// A line of text that the player types. A tap begins, a tap elsewhere or the enter key ends it. Letters that
/// the font lacks are refused; those that code has put there stay.
class InputField : public Control, public IPointerClick {
public:
    enum class Kind {
        Any,
        Whole, ///< a whole number
        Pin,   ///< digits, shown as dots
    };

    InputField() {
        pressedScale = 1;
        pressedColor = {0.96f, 0.93f, 1, 1};
    }

    Kind kind = Kind::Any;
    int longest = 0; ///< letters; 0: no limit
    Ref<Label> label;
    Ref<Graphic> hint;    ///< is seen while there is no text
    Ref<Rectangle> caret; ///< blinks behind the text while it is edited
    Event<std::string> onChanged, onEnded;

    const std::string& GetText() const { return text; }
    void SetText(const std::string& to) { Change(to, true); }
    void SetTextSilently(const std::string& to) { Change(to, false); }
    bool IsEdited() const { return isEdited; }
    void Begin();
    void End();

    void OnPointerClick(PointerEvent& event) override;
    void OnLateFrame() override;

    FIELDS(kind, longest, label, hint, caret, text, onChanged, onEnded)

protected:
    void OnHidden() override;
    void OnFieldsSet() override;

private:
    bool Takes(std::string_view letter, const std::string& before) const;
    void Change(const std::string& to, bool tells);
    void Show();

    std::string text;
    bool isEdited = false;
    double beganAt = 0;
};

} // namespace Engine
