#include "foundation/records/SaveSystem.h"

#include "engine/device/Preferences.h"
#include "foundation/records/ScenesGetter.h"
#include "framework/scenes/SceneLoader.h"

namespace Game::Scripts::SaveModule {

using Infrastructure::ScenesGetter;
namespace Preferences = Engine::Preferences;

using Club = SaveSystem::Club;

static std::string Key(std::string_view prefix, LocationType club) {
    return Text(prefix, Engine::EnumName(club));
}

template <class Record> static void Write(const Record& record, std::string_view prefix, Club club) {
    if (!club) return;
    Preferences::SetString(Key(prefix, *club), Engine::ToJson(record));
    Preferences::Flush();
}

/// Empty also when what was saved can't be read.
template <class Record> static Record Read(std::string_view prefix, Club club) {
    Record record;
    if (club && Preferences::Has(Key(prefix, *club)))
        Engine::FromJson(Preferences::GetString(Key(prefix, *club)), record);
    return record;
}

Club SaveSystem::OpenClub() {
    KOZ::Scenes scene = KOZ::SceneLoader::GetCurrentScene();
    if (!ScenesGetter::IsHasLocationByScene(scene)) return std::nullopt;
    return ScenesGetter::GetLocationByScene(scene);
}

using Avatars = SaveSystem::LocationCharactersSkinsSaveSystem;
void Avatars::Save(const CharactersSkinsSave& dolls, Club club) { Write(dolls, KEY_PREFIX, club); }
CharactersSkinsSave Avatars::Load(Club club) { return Read<CharactersSkinsSave>(KEY_PREFIX, club); }

void Avatars::RemoveBySkinID(int id) {
    CharactersSkinsSave dolls = Load();
    dolls.RemoveSkinByID(id);
    Save(dolls);
}

using Present = SaveSystem::LocationOnSceneCharactersSkinsSaveSystem;
void Present::SaveAvatars(const CharactersSkinsSave& dolls, Club club) {
    Write(dolls, KEY_PREFIX_AVATARS, club);
}
CharactersSkinsSave Present::LoadAvatars(Club club) {
    return Read<CharactersSkinsSave>(KEY_PREFIX_AVATARS, club);
}
void Present::SaveMasters(const MastersSkinsSave& dolls, Club club) {
    Write(dolls, KEY_PREFIX_MASTERS, club);
}
MastersSkinsSave Present::LoadMasters(Club club) { return Read<MastersSkinsSave>(KEY_PREFIX_MASTERS, club); }

using Outfits = SaveSystem::ActivitiesDataSaveSystem;
void Outfits::SaveData(const ActivitiesSave& outfits, Club club) { Write(outfits, KEY_PREFIX, club); }
ActivitiesSave Outfits::LoadData(Club club) { return Read<ActivitiesSave>(KEY_PREFIX, club); }

} // namespace Game::Scripts::SaveModule
