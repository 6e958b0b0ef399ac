#include "minigames/dance_music/connect_pair/game/UI.h"

#include "engine/draw/Camera.h"
#include "engine/tween/LookTween.h"

namespace Game::RurerEdar::ConnectPair {

COMPONENT(MovesProgressBar, Component)
COMPONENT(UI, Component)

void MovesProgressBar::Initialize(int maxMoves) {
    maxMovesCount = maxMoves;
    text->SetText(Text(maxMoves));
    tween.Kill();
    filler->SetSizeDelta(fillerMaxSize);
}

void MovesProgressBar::UpdateProgressBar(int currentMoves) {
    text->SetText(Text(currentMoves));
    tween.Kill();
    const float left = float(currentMoves) / float(maxMovesCount);
    tween = Engine::LookTween::Resize(filler, UpdateFiller(left), fillerTweenDuration);
}

void UI::Initialize(const Ref<Engine::Camera>& camera) {
    for (const auto& canvas : canvases) canvas->SetCamera(camera);
}

} // namespace Game::RurerEdar::ConnectPair
