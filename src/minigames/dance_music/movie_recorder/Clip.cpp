#include "minigames/dance_music/movie_recorder/Clip.h"

namespace Game::MusicVideo::Base {

FrameElement& Frame::AddElement(int id, const ElementAction& action) {
    const auto entry = std::ranges::find(ElementEntries, id, &FrameElement::Id);
    if (entry == ElementEntries.end()) return ElementEntries.emplace_back(id, action);
    entry->AddAction(action);
    return *entry;
}

float Clip::Duration() const {
    float sum = 0;
    for (const Frame& frame : frames) sum += frame.Duration;
    return sum;
}

} // namespace Game::MusicVideo::Base
