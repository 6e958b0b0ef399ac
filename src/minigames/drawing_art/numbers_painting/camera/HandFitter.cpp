#include "minigames/drawing_art/numbers_painting/camera/HandFitter.h"

#include "metagame/finger_hints/FingerManager.h"

namespace Game::DrawClub::NumbersPainting {

COMPONENT(HandFitter, Component)

void HandFitter::OnLateFrame() { KOZ_Tutorials::FingerManager::Fit(Get<CameraTouchZoom>()->VisiblePart()); }

} // namespace Game::DrawClub::NumbersPainting
