#include "minigames/dance_music/instruments/piano/MelodySelect.h"

namespace Game::RurerEdar::Music_Instruments::Scripts::MelodySelect {

COMPONENT(NoteSheetSelectButton, KOZ::PointerClickBase, OnChangeState)
COMPONENT(ScrollMark, Component)

constexpr float rounding = 1e-4f; // of a page; a list that stands at its end may tell 0.99999

void NoteSheetSelectButton::Initialize(Ref<INoteSheetHolder> holder) {
    noteSheetHolder = std::move(holder);
    if (!noteSheet->picture) Log::Warning(Text(noteSheet->path, " has no \"picture\""));
    icon->SetSprite(noteSheet->picture);
    if (toggle->IsOn()) OnChangeState(true);
}

void NoteSheetSelectButton::OnChangeState(bool isOn) {
    if (isOn && noteSheetHolder) noteSheetHolder->noteSheet = noteSheet;
    image->SetSprite(isOn ? selectedImage : notSelectedImage);
}

void ScrollMark::OnStarted() {
    scrollRect->onMoved.Add(this, &ScrollMark::ShowPage);
    ShowPage(scrollRect->Position());
}

void ScrollMark::ShowPage(Vec2 position) {
    const int count = int(marks.size());
    const int lit = int(float(count - 1) * std::clamp(position.x, 0.f, 1.f) + rounding);
    for (int i = 0; i < count; ++i) marks[size_t(i)]->SetSprite(i == lit ? selected : notSelected);
}

} // namespace Game::RurerEdar::Music_Instruments::Scripts::MelodySelect
