/*
 * Keeps a region's layers and label in step with whether it is coloured. `Paint` dyes the layers,
 * hides the label and then tells the listeners; from then on highlighting and zooming leave the
 * region alone.
 */
#include "minigames/drawing_art/numbers_painting/picture/PuzzlePart.h"

namespace Game::DrawClub::NumbersPainting {

COMPONENT(PuzzlePart, Component)

constexpr float wholeViewMargin = 0.1f; // a view this close to the largest counts as the whole picture

void PuzzlePart::OnCreated() {
    if (text) m_SizeOfText = text->style.size;
}

void PuzzlePart::OnStarted() {
    if (text) text->SetText(Text(id + 1));
}

Rect PuzzlePart::Area() const {
    // Starts unset, so that an empty rectangle does not join the union.
    std::optional<Rect> area;
    for (const auto& layer : sublayerParts) {
        const Rect bounds = layer->spriteRenderer->Bounds();
        area = area ? area->With(bounds) : bounds;
    }
    return area.value_or(Rect());
}

void PuzzlePart::Paint() {
    if (isColoured) return;
    PaintWithoutNotify();
    // Raised last, so that a listener finds `isColoured` already true.
    OnColoured.Raise(*this);
}

void PuzzlePart::PaintWithoutNotify() {
    PaintPart(false);
    if (text) text->object->SetActive(false);
    isColoured = true;
}

void PuzzlePart::PaintPart(bool isInDefault) {
    for (const auto& layer : sublayerParts) layer->Paint(!isInDefault);
}

// Sets the mark without dyeing the layers or hiding the label.
void PuzzlePart::SetColored(bool withCallback) {
    isColoured = true;
    if (withCallback) OnColoured.Raise(*this);
}

void PuzzlePart::SetOutlineMode(bool enable) {
    if (isColoured) return;
    for (const auto& layer : sublayerParts) layer->SetOutlineMode(enable);
}

void PuzzlePart::OnZoom(float cameraSize) {
    if (isColoured || !text) return;
    const bool isTooSmall = text->object->IsActive() && m_SizeOfText < cameraSize;
    // Above a half height of 5 - 0.1 = 4.9 the label is hidden whatever its size.
    text->object->SetActive(!isTooSmall && cameraSize <= m_MaxOrt - wholeViewMargin);
}

} // namespace Game::DrawClub::NumbersPainting
