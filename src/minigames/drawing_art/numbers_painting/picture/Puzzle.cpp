#include "minigames/drawing_art/numbers_painting/picture/Puzzle.h"

#include "engine/draw/Camera.h"
#include "engine/ui/HitTest.h"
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

Ref<Transform> Puzzle::GetCurrentNumberLabel() const {
    const auto white = WhiteParts(currentColoringID);
    return white.empty() ? nullptr : white.front()->text->transform;
}

Vec2 Puzzle::GetCurrentNumberTextPosition() const {
    const auto label = GetCurrentNumberLabel();
    return (label ? label : transform)->Position();
}

Rect Puzzle::GetCurrentNumberArea() const {
    const auto white = WhiteParts(currentColoringID);
    return white.empty() ? Rect() : white.front()->Area();
}

static bool IsInReach(const Transform& label) {
    const auto camera = Engine::Camera::Main();
    const Vec2 screen = camera->WorldToScreen(label.Position());
    return camera->Covers(screen) && !Engine::HitTest(screen);
}

Ref<Transform> Puzzle::GetLabelInReach() const {
    for (const auto& part : PuzzleParts) {
        const bool isNext = currentColoringID == noNumber || part->ID() == currentColoringID;
        if (isNext && !part->isColoured && IsInReach(*part->text->transform)) return part->text->transform;
    }
    return nullptr;
}

static float DistanceToSide(Vec2 point, Vec2 from, Vec2 to) {
    const Vec2 side = to - from;
    const float part = Dot(point - from, side) / std::max(Dot(side, side), 1e-9f);
    return Distance(point, from + side * std::clamp(part, 0.f, 1.f));
}

float Puzzle::DistanceToLine(Vec2 point) const {
    float least = std::numeric_limits<float>::max();
    for (const auto& shape : object->GetAllBelow<Engine::PolygonCollider>())
        for (const auto& outline : shape->Outlines()) {
            Vec2 last = shape->transform->ToWorld(outline.back());
            for (const Vec2 corner : outline) {
                const Vec2 next = shape->transform->ToWorld(corner);
                least = std::min(least, DistanceToSide(point, last, next));
                last = next;
            }
        }
    return least;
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
