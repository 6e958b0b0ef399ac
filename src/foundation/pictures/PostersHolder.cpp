#include "foundation/pictures/PostersHolder.h"

#include "foundation/pictures/ScreenshotUtils.h"
#include "foundation/records/SavedRecord.h"

namespace Poster::Game::Scripts::Game::Poster {

using ::Game::Scripts::Utils::ScreenshotUtils;

/// Posters are shredded by id, and the next id is one above the highest: if that can't work, all get new
/// ones.
static bool MendIds(PostersList& list) {
    std::unordered_set<int> ids;
    const auto isSound = [&](const PosterInfo& poster) {
        return poster.ID < INT_MAX && ids.insert(poster.ID).second;
    };
    if (std::ranges::all_of(list.Posters, isSound)) return false;
    for (int id = 0; PosterInfo & poster : list.Posters) poster.ID = id++;
    return true;
}

PostersList& PostersHolder::Posters() {
    if (!posters) posters = SavedRecord::Load<PostersList>(HOLDER_KEY, MendIds);
    return *posters;
}

void PostersHolder::AddPosterToHolder(const Engine::Texture& picture) {
    auto& all = Posters().Posters;
    const int id = all.empty() ? 0 : std::ranges::max_element(all, {}, &PosterInfo::ID)->ID + 1;
    all.push_back({id, ScreenshotUtils::Texture2DToStringBase64(picture)});
    SavePosters();
}

void PostersHolder::RemovePosterFromHolder(int posterID) {
    auto& all = Posters().Posters;
    if (const auto found = std::ranges::find(all, posterID, &PosterInfo::ID); found != all.end())
        all.erase(found);
    SavePosters();
}

void PostersHolder::SavePosters() { SavedRecord::Save(HOLDER_KEY, Posters()); }

} // namespace Poster::Game::Scripts::Game::Poster
