#include "engine/ui/InputField.h"

#include "engine/draw/Font.h"
#include "engine/input/Fingers.h"
#include "engine/ui/ScreenPlace.h"

namespace Engine {

COMPONENT(InputField, Control, SetText, SetTextSilently, Begin, End)

constexpr double blinkTime = 0.5;     // s on, and as long off
constexpr std::string_view dot = "•"; // what a PIN shows
constexpr float caretGap = 2;         // units behind the last letter

namespace {

Ref<InputField> edited;

/// How many bytes the first letter of a UTF-8 text has.
size_t LetterLength(std::string_view text) {
    size_t length = 1;
    while (length < text.size() && (uint8_t(text[length]) & 0xC0) == 0x80) ++length;
    return length;
}

int CountLetters(std::string_view text) {
    return int(
        std::count_if(text.begin(), text.end(), [](char byte) { return (uint8_t(byte) & 0xC0) != 0x80; }));
}

} // namespace

/// Behind `before`. What the font lacks may stand there already, and then stays when all is typed anew.
bool InputField::Takes(std::string_view letter, const std::string& before) const {
    if (longest > 0 && CountLetters(before) >= longest) return false;
    const char first = letter[0];
    if (first == '<' && label && label->style.tags) return false; // it would begin one
    if (kind == Kind::Any) return text.find(letter) != text.npos || Font::Has(TakeLetter(letter));
    return (first >= '0' && first <= '9') || (kind == Kind::Whole && first == '-' && before.empty());
}

void InputField::Change(const std::string& to, bool tells) {
    if (to == text) return;
    text = to;
    Show();
    if (tells) onChanged.Raise(text);
}

void InputField::Show() {
    if (label) {
        std::string shown = text;
        if (kind == Kind::Pin) {
            shown.clear();
            for (int i = CountLetters(text); i > 0; --i) shown += dot;
        }
        label->text = shown;
    }
    if (hint) hint->SetEnabled(text.empty() && !isEdited);
}

void InputField::Begin() {
    if (isEdited || !IsInteractable()) return;
    if (edited) edited->End();
    edited = this;
    isEdited = true;
    beganAt = Time::Real();
    Keys::WantText(true, ScreenPlaceOf(*object).value_or(Vec2()));
    Show();
}

void InputField::End() {
    if (!isEdited) return;
    isEdited = false;
    edited = nullptr;
    Keys::WantText(false);
    if (caret) caret->object->SetActive(false);
    Show();
    onEnded.Raise(text);
}

void InputField::OnPointerClick(PointerEvent& event) { Begin(); }

void InputField::OnLateFrame() {
    if (!isEdited) return;
    std::string next = text;
    bool ends = false;
    for (std::string_view rest = Keys::Typed(); !rest.empty();) {
        const std::string_view letter = rest.substr(0, LetterLength(rest));
        rest.remove_prefix(letter.size());
        if (letter == "\n")
            ends = true;
        else if (letter == "\r")
            next.clear();
        else if (letter == "\b") {
            while (!next.empty() && (uint8_t(next.back()) & 0xC0) == 0x80) next.pop_back();
            if (!next.empty()) next.pop_back();
        } else if (Takes(letter, next))
            next += letter;
    }
    Change(next, true);
    for (const Finger& finger : Fingers::All())
        if (finger.phase == Finger::Phase::Down && !Rectangle::Of(*object)->Contains(finger.position))
            ends = true;
    if (ends) return End();
    if (!caret || !label) return;
    caret->object->SetActive(std::fmod(Time::Real() - beganAt, 2 * blinkTime) < blinkTime);
    const Vec2 place = label->Layout().CaretAt(int(label->Layout().Letters().size()));
    const Vec3 world =
        label->transform->ToWorld({place.x + caretGap, place.y + label->Layout().CaretHeight() / 2});
    if (Distance(Vec2(caret->transform->Position()), Vec2(world)) > 0.001f)
        caret->transform->SetPosition(world);
}

void InputField::OnHidden() {
    if (isEdited) End();
    Control::OnHidden();
}

void InputField::OnFieldsSet() {
    Control::OnFieldsSet();
    if (caret) caret->object->SetActive(false);
    Show();
}

} // namespace Engine
