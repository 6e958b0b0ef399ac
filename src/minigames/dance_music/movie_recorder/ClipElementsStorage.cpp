/*
 * Looks up the object for a clip's id by scanning the entries from the front, so of two entries
 * with one id the first counts.
 */
#include "minigames/dance_music/movie_recorder/ClipElementsStorage.h"

namespace Game::MusicVideo::Runtime {

COMPONENT(ClipElementsStorage, Component)

Ref<Object> ClipElementsStorage::GetElementById(int id) const {
    const auto entry = std::ranges::find(elementEntries, id, &ElementEntry::Id);
    return entry == elementEntries.end() ? nullptr : entry->Element;
}

} // namespace Game::MusicVideo::Runtime
