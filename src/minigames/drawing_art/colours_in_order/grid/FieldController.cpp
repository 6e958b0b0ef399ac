#include "minigames/drawing_art/colours_in_order/grid/FieldController.h"

#include "engine/device/Preferences.h"
#include "framework/Utils.h"
#include "metagame/Names.h"

namespace ColorsInOrder {

namespace Preferences = Engine::Preferences;

COMPONENT(FieldController, Component)

constexpr int difficultyStep = 2;    // so many more tiles are free after each win
constexpr float swapTime = 0.4f;     // s
constexpr float sweepPause = 0.3f;   // s from the sparks until the first tile vanishes
constexpr float vanishPause = 0.05f; // s from tile to tile
constexpr float rowTime = 0.1f;      // s that a row drops, and from row to row

// ---- the start ----

void FieldController::StartGame() {
    LoadLevelDifficulty();
    Initialize();
    SetStatic(listToSuffle);
}

void FieldController::LoadLevelDifficulty() {
    const std::optional<int> saved = Preferences::GetIntWithin(difficultyKey, INT_MIN);
    if (!saved) return;
    const int innerTiles = (elementsCount - 2) * (elementsCount - 2);
    int count = *saved;
    if (count >= minStaticElements + difficultyStep) count = std::max(count - difficultyStep, 0);

    const bool leavesAPairFree = count <= innerTiles - 2;
    if (leavesAPairFree)
        elementsStaticCount = count;
    else
        Preferences::PutAside(difficultyKey);
}

void FieldController::SaveLevelDifficulty() { Preferences::SetInt(difficultyKey, elementsStaticCount); }

void FieldController::Initialize() {
    xOffset = boxTemplate->transform->Scale().x;
    yOffset = boxTemplate->transform->Scale().y;
    field.assign(size_t(elementsCount), {});

    const int last = elementsCount - 1;
    for (int row = last; row >= 0; --row) {
        for (int column = 0; column <= last; ++column) {
            const Ref<Puzzle> tile = Engine::Copy(*boxTemplate, boxesHolder->object);
            tile->transform->SetLocalPosition({xOffset * float(column), yOffset * float(row), 0});
            tile->SetStatic(row == 0 || row == last || column == 0 || column == last);
            tile->Initialize(int(listToSuffle.size()) + 1, row, boxesColors.at(listToSuffle.size()));
            tile->tapOn.Add(this, &FieldController::OnPuzzleElementTap);
            tile->letGoElsewhere.Add(this, &FieldController::PutBack);
            field[row].push_back(tile);
            listToSuffle.push_back(tile);
        }
    }
    downLineList = field.front();
}

void FieldController::SetStatic(const Tiles& items) {
    int left = elementsStaticCount;
    for (const Ref<Puzzle>& tile : KOZ::Utils::Shuffle(items)) {
        if (left <= 0) return;
        if (tile->IsStatic()) continue;
        tile->SetStatic(true);
        --left;
    }
}

void FieldController::Shuffle() {
    for (const Tiles& row : field) {
        for (const Ref<Puzzle>& tile : row) {
            if (tile->IsStatic() || tile->inMovement) continue;
            if (const Ref<Puzzle> partner = GetValidItem(listToSuffle, tile)) Swap(tile, partner, false);
        }
    }
}

Ref<Puzzle> FieldController::GetValidItem(const Tiles& items, Ref<Puzzle> target) {
    for (const Ref<Puzzle>& tile : KOZ::Utils::Shuffle(items))
        if (!tile->IsStatic() && !tile->inMovement && tile != target) return tile;
    return nullptr;
}

void FieldController::ActivateAll() {
    for (const Ref<Puzzle>& tile : listToSuffle) tile->canMove = !tile->IsStatic();
}

void FieldController::RecoloringLastLine(int deletedLineIndex) {
    const int below = deletedLineIndex - 1;
    if (below < 0 || below >= Rows() || field[below] != downLineList) return;
    int color = (elementsCount - 1 - deletedLineIndex) * elementsCount;
    for (const Ref<Puzzle>& tile : downLineList) tile->Recoloring(boxesColors.at(color++));
}

// ---- swaps ----

void FieldController::OnPuzzleElementTap(Puzzle& tile) {
    picked.push_back(&tile);
    SwapPicked();
}

void FieldController::SwapPicked() {
    if (!canSwap || picked.size() < 2) return;
    canSwap = false;
    const Ref<Puzzle> first = picked[0], second = picked[1];
    picked.erase(picked.begin(), picked.begin() + 2);
    for (const Ref<Puzzle>& tile : {first, second}) tile->ShowShine(false);
    AudioController::PlaySound("SFX_swap_color_in_puzzle", StreamGroup::FX);
    Swap(first, second, true);
    swapBegins.Raise();
}

void FieldController::PutBack(Puzzle& tile) {
    std::erase(picked, &tile);
    tile.ShowShine(false);
}

Ref<Puzzle> FieldController::InPlaceOf(const Puzzle& tile) const {
    const auto row =
        std::ranges::find(field, tile.Line(), [](const Tiles& one) { return one.front()->Line(); });
    return row->at(size_t((tile.Index() - 1) % elementsCount));
}

IdleHint::Move FieldController::NextMove() const {
    if (!canSwap) return {};
    if (!picked.empty() && InPlaceOf(*picked[0]) != picked[0]) return {InPlaceOf(*picked[0])->transform};
    for (const Tiles& row : field)
        for (const Ref<Puzzle>& tile : row)
            if (InPlaceOf(*tile) != tile) return {tile->transform};
    return {};
}

void FieldController::Swap(Ref<Puzzle> a, Ref<Puzzle> b, bool finalChecking) {
    for (const Ref<Puzzle>& tile : {a, b}) {
        tile->inMovement = true;
        tile->EnableCollider(false); // or it would take the taps of those that it flies over
        tile->UpOrder();
    }
    // b's move is made first, so it has arrived when a's ends.
    Tween::MoveLocal(b->transform, a->transform->LocalPosition(), swapTime);
    Tween::MoveLocal(a->transform, b->transform->LocalPosition(), swapTime)
        .Then(this, [this, a, b, finalChecking] { EndSwap(a, b, finalChecking); });
}

void FieldController::EndSwap(Ref<Puzzle> a, Ref<Puzzle> b, bool finalChecking) {
    for (const Ref<Puzzle>& tile : {a, b}) {
        tile->inMovement = false;
        tile->EnableCollider(true);
        tile->BackOrder();
    }
    SwapInArray(a, b);
    for (const Ref<Puzzle>& tile : {a, b}) {
        const bool isHome = InPlaceOf(*tile) == tile;
        tile->SetHome(isHome);
        if (isHome && finalChecking) tile->Rejoice();
    }
    if (!finalChecking) return;

    secondElementMemoried = b;
    needToReposition = a->Line() != b->Line();
    CheckElementOnPosition(a, true);
}

void FieldController::SwapInArray(Ref<Puzzle> a, Ref<Puzzle> b) {
    Tiles& rowOfA = field[GetLineIndex(a)];
    Tiles& rowOfB = field[GetLineIndex(b)];
    std::iter_swap(std::find(rowOfA.begin(), rowOfA.end(), a), std::find(rowOfB.begin(), rowOfB.end(), b));
}

void FieldController::Retire(const Tiles& row) {
    for (const Ref<Puzzle>& tile : row) {
        PutBack(*tile);
        tile->EnableCollider(false);
    }
}

// ---- finished rows ----

void FieldController::CheckElementOnPosition(Ref<Puzzle> tile, bool needReposition) {
    const int row = GetLineIndex(tile);
    if (!needReposition || !IsFinishedLine(row)) return OnElementInPosition();
    Log::Message("Finish");
    Start(LineDestroyerAndReposition(row));
}

void FieldController::OnElementInPosition() {
    if (const Ref<Puzzle> second = std::exchange(secondElementMemoried, nullptr))
        return CheckElementOnPosition(second, needToReposition);
    canSwap = true;
    SwapPicked();
}

int FieldController::GetLineIndex(Ref<Puzzle> tile) const {
    for (int row = 0; row < Rows(); ++row)
        if (std::count(field[row].begin(), field[row].end(), tile) > 0) return row;
    return -1;
}

bool FieldController::IsFinishedLine(int row) const {
    if (row < 0 || row >= Rows()) return false;
    int expected = field[row].front()->Index();
    for (const Ref<Puzzle>& tile : field[row])
        if (tile->Index() != expected++) return false;
    return true;
}

bool FieldController::IsFinished() const {
    for (int row = 0; row < Rows(); ++row)
        if (!IsFinishedLine(row)) return false;
    return true;
}

Steps FieldController::LineDestroyerAndReposition(int lineIndex) {
    co_await LineDestroyer(lineIndex);
    co_await NextFrame();
    co_await RepositionAllLines(lineIndex);
    co_await NextFrame();
    if (IsFinished()) {
        SaveLevelDifficulty();
        fieldSolved.Raise();
        co_await FieldDestroyer();
    } else {
        OnElementInPosition();
    }
}

Steps FieldController::LineDestroyer(int lineIndex) {
    Retire(field[lineIndex]);
    finishParticle.at(lineIndex)->PlayEffect();
    co_await Seconds(sweepPause);
    for (const Ref<Puzzle>& tile : field[lineIndex]) {
        tile->object->SetActive(false);
        co_await Seconds(vanishPause);
    }
    field.erase(field.begin() + lineIndex);
}

Steps FieldController::RepositionAllLines(int lineIndex) {
    for (int row = 0; row < Rows(); ++row) {
        if (row >= lineIndex)
            for (const Ref<Puzzle>& tile : field[row])
                Tween::MoveLocalY(tile->transform, yOffset * float(row), rowTime);
        co_await Seconds(rowTime);
    }
}

Steps FieldController::FieldDestroyer() {
    for (const Tiles& row : field) Retire(row);
    for (int row = Rows() - 1; row >= 0; --row) {
        co_await LineDestroyer(row);
        co_await Seconds(rowTime);
    }
    fieldComplete.Raise();
}

} // namespace ColorsInOrder
