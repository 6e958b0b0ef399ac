#include "foundation/economy/Resource.h"

#include "engine/device/Preferences.h"
#include "foundation/records/SavedRecord.h"

#include <climits>

namespace GameResources {

namespace Preferences = Engine::Preferences;

constexpr int startCount = 100; // what a new player has

static bool IsGuid(std::string_view text) {
    if (text.size() != 36) return false;
    for (size_t i = 0; i < text.size(); ++i) {
        const bool isHyphen = i == 8 || i == 13 || i == 18 || i == 23;
        if (isHyphen ? text[i] != '-' : !std::isxdigit(static_cast<unsigned char>(text[i]))) return false;
    }
    return true;
}

static std::optional<int> SavedCount(const std::string& key) {
    const float number = Preferences::GetFloat(key, -1);
    if (number >= 0 && number <= float(INT_MAX)) return Preferences::GetInt(key);
    return std::nullopt;
}

Resource::Resource(int count, ResourceType type) : type(type), count(count) {
    LoadCountFromPrefs();
    SaveCountToPrefs();
}

std::string Resource::CountKey() const { return "ResourceCount-" + Engine::EnumName(type); }
std::string Resource::PrevCountKey() const { return "ResourcePrevCount-" + Engine::EnumName(type); }
std::string Resource::GuidKey() const { return "ResourceGUID-" + Engine::EnumName(type); }

void Resource::SetCount(int value) {
    prevCount = std::exchange(count, value);
    guid = Random::Uuid();
    SaveCountToPrefs();
    OnCountUpdate.Raise(prevCount, count);
}

void Resource::Add(int gain) {
    SetCount(int(std::clamp<std::int64_t>(std::int64_t(count) + gain, INT_MIN, INT_MAX)));
}

void Resource::LoadCountFromPrefs() {
    prevCount = SavedCount(PrevCountKey()).value_or(prevCount);
    if (const std::optional<int> saved = SavedCount(CountKey())) {
        count = *saved;
    } else if (Preferences::Has(CountKey())) {
        SavedRecord::KeepDamaged(CountKey());
        count = prevCount > 0 ? prevCount : std::max(count, 0);
        Preferences::SetInt(CountKey(), count);
    }
    std::string saved = Preferences::GetString(GuidKey());
    if (IsGuid(saved)) guid = std::move(saved);
}

void Resource::SaveCountToPrefs() const {
    Preferences::SetInt(CountKey(), count);
    Preferences::SetInt(PrevCountKey(), prevCount);
    Preferences::SetString(GuidKey(), guid);
    Preferences::Flush();
}

std::shared_ptr<Resource> ResourceSystem::GetResource(ResourceType type) {
    static const auto diamonds = std::make_shared<Resource>(startCount, ResourceType::Diamonds);
    return type == ResourceType::Diamonds ? diamonds : std::make_shared<Resource>(startCount, type);
}

void ResourceSystem::Reload() {
    const Resource saved(startCount, ResourceType::Diamonds); // writes what a new store lacks
    GetResource(ResourceType::Diamonds)->LoadCountFromPrefs();
}

} // namespace GameResources
