#include "minigames/drawing_art/numbers_painting/picture/Puzzle.h"

#include "minigames/drawing_art/numbers_painting/picture/PaintingWriter.h"

namespace Game::DrawClub::NumbersPainting {

COMPONENT(Puzzle, Component)

void Puzzle::OnCreated() {
    for (const auto& part : PuzzleParts) part->OnColoured.Add(this, &Puzzle::Tell);
}

void Puzzle::Tell(PuzzlePart& coloured) {
    const int number = coloured.ID();
    const bool isNumberDone = WhiteParts(number).empty();
    const bool isAllDone = IsAllColored();
    OnPuzzlePartColored.Raise(number);
    OnPuzzlePartColoredWithArgument.Raise(coloured);
    if (isNumberDone) OnNumberColored.Raise(number);
    if (isAllDone) OnCompleted.Raise();
}

int Puzzle::GetNumbersCount() const {
    std::unordered_set<int> numbers;
    for (const auto& part : PuzzleParts) numbers.insert(part->ID());
    return int(numbers.size());
}

int Puzzle::GetPuzzlePartsNumber(int number) const {
    return int(std::ranges::count(PuzzleParts, number, &PuzzlePart::ID));
}

int Puzzle::GetColoredPartsNumber(int number) const {
    return GetPuzzlePartsNumber(number) - int(WhiteParts(number).size());
}

std::vector<Color> Puzzle::GetColors(int number) const {
    std::vector<Color> colors;
    for (const auto& part : PuzzleParts) {
        if (part->ID() != number) continue;
        for (const auto& layer : part->sublayerParts)
            if (std::ranges::count(colors, layer->colorOfSublayer) == 0)
                colors.push_back(layer->colorOfSublayer);
    }
    return colors;
}

bool Puzzle::IsAllColored() const { return std::ranges::all_of(PuzzleParts, &PuzzlePart::isColoured); }

std::vector<Ref<PuzzlePart>> Puzzle::WhiteParts(int number) const {
    std::vector<Ref<PuzzlePart>> white;
    for (const auto& part : PuzzleParts)
        if (part->ID() == number && !part->isColoured) white.push_back(part);
    return white;
}

std::vector<Ref<Transform>> Puzzle::GetCurrentNumberLabels() const {
    std::vector<Ref<Transform>> labels;
    for (const auto& part : WhiteParts(currentColoringID)) labels.push_back(part->text->transform);
    return labels;
}

Ref<Transform> Puzzle::GetCurrentNumberLabel() const {
    const auto labels = GetCurrentNumberLabels();
    return labels.empty() ? nullptr : labels.front();
}

Vec2 Puzzle::GetCurrentNumberTextPosition() const {
    const auto label = GetCurrentNumberLabel();
    return (label ? label : transform)->Position();
}

void Puzzle::ChangeColouringPart(int number) {
    for (const auto& part : PuzzleParts) {
        if (part->ID() == number)
            part->SetOutlineMode(true);
        else if (part->ID() == currentColoringID)
            part->SetOutlineMode(false);
    }
    currentColoringID = number;
}

void Puzzle::ForceColorCurrentNumber() {
    for (const auto& part : WhiteParts(currentColoringID)) part->Paint();
}

} // namespace Game::DrawClub::NumbersPainting
