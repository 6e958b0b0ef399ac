#include "minigames/drawing_art/numbers_painting/picture/PaintingWriter.h"

#include "engine/device/Preferences.h"
#include "minigames/drawing_art/numbers_painting/picture/PictureDataService.h"

namespace Game::DrawClub::NumbersPainting {

COMPONENT(PaintingWriter, Component)

void PaintingWriter::OnCreated() {
    puzzle = Get<Puzzle>();
    puzzle->OnPuzzlePartColoredWithArgument.Add(this, [this](PuzzlePart& part) {
        coloredLayers.push_back(part.object->name);
        hasNewColours = true;
    });
}

void PaintingWriter::OnLateFrame() {
    if (hasNewColours && IsKept()) SaveColours(); // once for all the regions of a bucket
}

void PaintingWriter::Construct(int puzzleId, Ref<SnapshotCreator> snapshotCreator) {
    this->puzzleId = puzzleId;
    this->snapshotCreator = std::move(snapshotCreator);
}

void PaintingWriter::SaveColours() {
    PictureDataService::SavePaintedLayers(puzzleId, coloredLayers);
    Engine::Preferences::Flush();
    hasNewColours = false;
}

void PaintingWriter::SaveProgress(bool isCompleted) {
    if (!IsKept()) return;
    if (const auto snapshot = SnapshotWithoutHighlight()) {
        PictureDataService::SaveImage(puzzleId, *snapshot);
        snapshot->Release();
    }
    PictureDataService::SaveCompletedState(puzzleId, isCompleted);
    SaveColours();
}

Ref<Engine::Texture> PaintingWriter::SnapshotWithoutHighlight() {
    std::vector<Ref<SublayerPart>> highlighted;
    for (const auto& part : puzzle->PuzzleParts)
        for (const auto& layer : part->sublayerParts)
            if (layer->IsOutlineModeEnabled()) highlighted.push_back(layer);

    for (const auto& layer : highlighted) layer->SetOutlineMode(false);
    const auto snapshot = snapshotCreator->CreateSnapshot();
    for (const auto& layer : highlighted) layer->SetOutlineMode(true);
    return snapshot;
}

void PaintingWriter::LoadProgress() {
    if (!PictureDataService::IsContainData(puzzleId)) return;
    bool isDamaged = false;
    coloredLayers.clear();
    for (const auto& name : PictureDataService::GetPaintedLayers(puzzleId)) {
        if (const auto part = FindPart(name)) {
            part->PaintWithoutNotify();
            coloredLayers.push_back(name);
        } else if (!name.empty()) {
            isDamaged = true;
        }
    }
    if (isDamaged) PictureDataService::KeepDamagedLayers(puzzleId);

    // With nothing left to colour, a picture whose mark was lost could never be finished or begun anew.
    if (PictureDataService::GetCompletedState(puzzleId) || puzzle->IsAllColored())
        OnCompletedPictureLoaded.Raise();
}

Ref<PuzzlePart> PaintingWriter::FindPart(const std::string& name) const {
    for (const auto& part : puzzle->PuzzleParts)
        if (part->object->name == name) return part;
    return nullptr;
}

void PaintingWriter::PlayVideo(float duration, float delay) {
    Start(Replay(duration / float(puzzle->PuzzleParts.size()), delay));
}

Steps PaintingWriter::Replay(float interval, float delay) {
    if (delay > 0) co_await Seconds(delay);
    for (const auto& part : puzzle->PuzzleParts) part->PaintPart(true);
    // By the clock: a wait for each region would round up to whole frames, and a rich picture would be late.
    float ahead = 0;
    for (const auto& name : std::vector(coloredLayers)) {
        for (ahead += interval; ahead > 0; ahead -= Time::Delta()) co_await NextFrame();
        FindPart(name)->PaintPart(false);
    }
}

} // namespace Game::DrawClub::NumbersPainting
