#include "minigames/drawing_art/numbers_painting/gallery/WholePictures.h"

namespace Game::DrawClub::NumbersPainting {

COMPONENT(WholePictures, Component)

void WholePictures::OnFrame() {
    const float width = Get<Engine::Rectangle>()->Size().x;
    if (std::exchange(arrangedFor, width) == width) return;
    const float count = std::max(1.f, std::floor((width - leastGap) / (pictureWidth + leastGap)));
    const float gap = (width - count * pictureWidth) / (count + 1);
    row->padding.left = row->padding.right = row->spacing = gap;
    Get<Engine::ScrollView>()->stop = pictureWidth + gap;
}

} // namespace Game::DrawClub::NumbersPainting
