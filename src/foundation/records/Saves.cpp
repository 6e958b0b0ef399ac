/*
 * Edits lists of dolls, names and placed outfits in memory; nothing here writes to the device, so
 * a change lasts only once its record is saved. Dolls are matched by id and names by value. Placed
 * outfits are matched by pointer when added, but by skin when removed.
 */
#include "foundation/records/Saves.h"

namespace Game::Scripts::SaveModule {

static auto HasID(int id) {
    return [id](const std::shared_ptr<CharacterSkin>& skin) { return skin->ID() == id; };
}

// Later matches stay in the list. The check is needed because erasing `end()` is undefined.
template <class List, class Test> static void EraseFirst(List& list, Test test) {
    auto found = std::ranges::find_if(list, test);
    if (found != list.end()) list.erase(found);
}

std::shared_ptr<CharacterSkin> CharactersSkinsSave::GetSkinByID(int id) const {
    auto found = std::ranges::find_if(CharactersSkins, HasID(id));
    return found != CharactersSkins.end() ? *found : std::make_shared<CharacterSkin>(id, "");
}

void CharactersSkinsSave::ReplaceOrAddSkin(std::shared_ptr<CharacterSkin> skin) {
    auto found = std::ranges::find_if(CharactersSkins, HasID(skin->ID()));
    if (found != CharactersSkins.end())
        *found = std::move(skin);
    else
        CharactersSkins.push_back(std::move(skin));
}

void CharactersSkinsSave::RemoveSkinByID(int id) { EraseFirst(CharactersSkins, HasID(id)); }

// With the ids 0, 1 and 3 it tries 0 and 1 and returns 2; an empty list gives 0. The id of a
// removed doll is therefore handed out again.
int CharactersSkinsSave::GetFreeID() const {
    int id = 0;
    while (std::ranges::any_of(CharactersSkins, HasID(id))) ++id;
    return id;
}

void MastersSkinsSave::ReplaceOrAddSkin(const std::string& name) {
    if (std::ranges::find(Masters, name) == Masters.end()) Masters.push_back(name);
}

void MastersSkinsSave::RemoveSkin(const std::string& name) { std::erase(Masters, name); }

void ActivitiesSave::ReplaceOrAddData(std::shared_ptr<ActivityData> data) {
    if (std::ranges::find(ActivitiesData, data) == ActivitiesData.end())
        ActivitiesData.push_back(std::move(data));
}

void ActivitiesSave::RemoveBySkin(std::string_view skin) {
    EraseFirst(ActivitiesData, [skin](const auto& data) { return data->Skin() == skin; });
}

} // namespace Game::Scripts::SaveModule
