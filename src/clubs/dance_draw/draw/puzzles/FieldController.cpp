#include "clubs/dance_draw/draw/puzzles/FieldController.h"

#include "clubs/dance_draw/Prize.h"
#include "location/sounds/LocationSounds.h"

namespace Location::DrawClub::Pyatnashki {

COMPONENT(FieldController, Component, ShuffleAll)

constexpr int shufflePasses = 1000;
constexpr int tileSounds = 2;

void FieldController::OnStarted() {
    Initialize();
    ShuffleAll();
}

void FieldController::Initialize() {
    field.resize(size_t(elementsCount * elementsCount));
    int number = 1;
    for (int y = elementsCount - 1; y >= 0; --y)
        for (int x = 0; x < elementsCount; ++x, ++number) {
            const auto tile = Engine::Copy(*boxTemplate, boxesHolder.Get());
            tile->transform->SetLocalPosition({float(x), float(y)});
            tile->transform->SetScale(1);
            tile->Initialize(x, y, number, boxesColors.at(size_t(number - 1)),
                             [this](int column, int row) { ClickToSwap(column, row); });
            field[Cell(x, y)] = tile;
        }
    fieldToCompare = field;
}

// ---- playing ----

void FieldController::ClickToSwap(int x, int y) {
    LocationSounds::PlayActivitySound(ActivityType::PUZZLE_NUMBER_ITEM, Random::Int(0, tileSounds));
    Swap(x, y, GetDx(x, y), GetDy(x, y));
    if (IsFinished()) OnFinish();
}

void FieldController::Swap(int x, int y, int dx, int dy) {
    if (!canSwap) return;
    std::swap(field[Cell(x, y)], field[Cell(x + dx, y + dy)]);
    TileAt(x + dx, y + dy).UpdatePos(x + dx, y + dy);
    TileAt(x, y).UpdatePos(x, y);
}

void FieldController::OnFinish() {
    LocationSounds::PlayActionSound(ActionsTypes::DONE);
    PayPrize(transform->Position());
    Log::Message("Finish");
    finishParticle->Play();
    ShuffleAll();
}

// ---- shuffling ----

void FieldController::ShuffleAll() {
    for (int pass = 0; pass < shufflePasses; ++pass) Shuffle();
}

void FieldController::Shuffle() {
    for (int x = 0; x < elementsCount; ++x)
        for (int y = 0; y < elementsCount; ++y)
            if (IsGap(x, y)) {
                const Step move = GetValidMove(x, y);
                Swap(x, y, move.x, move.y);
            }
}

FieldController::Step FieldController::GetValidMove(int x, int y) {
    constexpr Step moves[] = {{-1, 0}, {1, 0}, {0, 1}, {0, -1}};
    while (true) {
        const Step move = moves[Random::Int(0, int(std::size(moves)))];
        if (IsValidRange(x + move.x) && IsValidRange(y + move.y) && !IsRepeatMove(move))
            return lastMove = move;
    }
}

} // namespace Location::DrawClub::Pyatnashki
