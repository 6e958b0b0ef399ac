#include "foundation/records/SaveSystem.h"

#include "foundation/records/SavedRecord.h"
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
    if (club) SavedRecord::Save(Key(prefix, *club), record);
}

template <class Record>
static Record Read(std::string_view prefix, Club club, bool (*mend)(Record&) = nullptr) {
    return club ? SavedRecord::Load(Key(prefix, *club), mend) : Record();
}

/// Far more than any has. A club reads the whole list for each of its dolls, and wouldn't open for minutes.
constexpr size_t longestName = 1000;

/// Her own, and those of what she wears. Tells whether there were any.
static bool DropEndlessNames(CharactersSkinsSave& dolls) {
    bool hadAny = false;
    const auto isEndless = [&](const std::string& name) {
        hadAny |= name.size() > longestName;
        return name.size() > longestName;
    };
    for (const auto& doll : dolls.CharactersSkins) {
        if (isEndless(doll->Name())) doll->SetName("");
        for (CharactersModule::SkinSlot& worn : doll->SkinSlots())
            if (isEndless(worn.SkinName)) worn.SkinName = "null";
    }
    return hadAny;
}

/// Dolls are changed and deleted by id, so the second one with an id gets a free one. What has no slots is
/// no doll.
static bool MendOwnDolls(CharactersSkinsSave& dolls) {
    bool isMended = DropEndlessNames(dolls);
    isMended |=
        std::erase_if(dolls.CharactersSkins, [](const auto& doll) { return doll->SkinSlots().empty(); }) > 0;
    std::unordered_set<int> ids, taken;
    for (const auto& doll : dolls.CharactersSkins) taken.insert(doll->ID());
    int free = 0;
    for (auto& doll : dolls.CharactersSkins) {
        if (ids.insert(doll->ID()).second) continue;
        while (!taken.insert(free).second) ++free;
        doll = std::make_shared<CharacterSkin>(free, doll->Name(), doll->SkinSlots());
        isMended = true;
    }
    return isMended;
}

/// Nobody brings so many into a club, where each has to find a place among the others. Who is left out stays
/// in the list of all dolls.
constexpr size_t mostPresent = 300;

/// Here an id only points at one of the club's dolls, and nobody stands in a club twice.
static bool MendPresentDolls(CharactersSkinsSave& dolls) {
    std::unordered_set<int> ids;
    const auto isTooMany = [&](const auto& doll) {
        return ids.size() == mostPresent || !ids.insert(doll->ID()).second;
    };
    const bool hadEndlessNames = DropEndlessNames(dolls);
    return std::erase_if(dolls.CharactersSkins, isTooMany) > 0 || hadEndlessNames;
}

static bool MendMasters(MastersSkinsSave& dolls) {
    std::unordered_set<std::string> names;
    return std::erase_if(dolls.Masters, [&](const auto& name) { return !names.insert(name).second; }) > 0;
}

/// Adds those dolls whom the list lacks, and tells whether there were any.
static bool Restore(CharactersSkinsSave& dolls, const CharactersSkinsSave& copies) {
    bool isRestored = false;
    for (const auto& copy : copies.CharactersSkins) {
        const auto isHer = [&](const auto& doll) { return doll->ID() == copy->ID(); };
        if (copy->SkinSlots().empty() || std::ranges::any_of(dolls.CharactersSkins, isHer)) continue;
        dolls.CharactersSkins.push_back(copy);
        isRestored = true;
    }
    return isRestored;
}

using Avatars = SaveSystem::LocationCharactersSkinsSaveSystem;
using Present = SaveSystem::LocationOnSceneCharactersSkinsSaveSystem;

Club SaveSystem::OpenClub() {
    KOZ::Scenes scene = KOZ::SceneLoader::GetCurrentScene();
    if (!ScenesGetter::IsHasLocationByScene(scene)) return std::nullopt;
    return ScenesGetter::GetLocationByScene(scene);
}

void SaveSystem::KeepSafe() {
    const bool wasDamaged = Preferences::WasDamaged();
    if (!wasDamaged && !Preferences::IsCopyDue()) return;
    for (int i = 0; i < int(LocationType::NONE); ++i) {
        const auto club = LocationType(i);
        CharactersSkinsSave dolls = Avatars::Load(club); // if it has to be mended, this takes the old copy
        // A list that came from the copy lacks those who were made since.
        if (wasDamaged && Restore(dolls, Present::LoadAvatars(club))) Avatars::Save(dolls, club);
    }
    if (!wasDamaged) Preferences::Copy();
}

void Avatars::Save(const CharactersSkinsSave& dolls, Club club) { Write(dolls, KEY_PREFIX, club); }

CharactersSkinsSave Avatars::Load(Club club) {
    if (!club) return {};
    const std::string key = Key(KEY_PREFIX, *club);
    return SavedRecord::Load(key, MendOwnDolls, [&](CharactersSkinsSave& dolls) {
        bool isRestored = Restore(dolls, Present::LoadAvatars(club)); // copies of those who stood there
        if (Preferences::Has(key)) // else none was made yet, or all was deleted on purpose
            isRestored |= Restore(dolls, SavedRecord::LoadCopied<CharactersSkinsSave>(key));
        return isRestored;
    });
}

void Avatars::RemoveBySkinID(int id) {
    CharactersSkinsSave dolls = Load();
    dolls.RemoveSkinByID(id);
    Save(dolls);
}

void Present::SaveAvatars(const CharactersSkinsSave& dolls, Club club) {
    Write(dolls, KEY_PREFIX_AVATARS, club);
}
CharactersSkinsSave Present::LoadAvatars(Club club) {
    return Read(KEY_PREFIX_AVATARS, club, MendPresentDolls);
}
void Present::SaveMasters(const MastersSkinsSave& dolls, Club club) {
    Write(dolls, KEY_PREFIX_MASTERS, club);
}
MastersSkinsSave Present::LoadMasters(Club club) { return Read(KEY_PREFIX_MASTERS, club, MendMasters); }

using Outfits = SaveSystem::ActivitiesDataSaveSystem;
void Outfits::SaveData(const ActivitiesSave& outfits, Club club) { Write(outfits, KEY_PREFIX, club); }
ActivitiesSave Outfits::LoadData(Club club) { return Read<ActivitiesSave>(KEY_PREFIX, club); }

using Floating = SaveSystem::FloatingOutfitsSaveSystem;
void Floating::Save(const FloatingOutfitsSave& outfits, Club club) { Write(outfits, KEY_PREFIX, club); }
FloatingOutfitsSave Floating::Load(Club club) { return Read<FloatingOutfitsSave>(KEY_PREFIX, club); }

} // namespace Game::Scripts::SaveModule
