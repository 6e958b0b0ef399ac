#include "foundation/pictures/PostersHolder.h"

#include "foundation/pictures/ScreenshotUtils.h"
#include "foundation/records/SavedRecord.h"

namespace Poster::Game::Scripts::Game::Poster {

using ::Game::Scripts::Utils::ScreenshotUtils;

PostersList& PostersHolder::Posters() {
    if (!posters) posters = SavedRecord::Load<PostersList>(HOLDER_KEY);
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
