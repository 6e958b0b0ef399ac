#include "foundation/economy/Resource.h"

#include "engine/device/Preferences.h"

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
    const Preferences::Group together; // a count that is put aside never leaves the store without one
    prevCount = Preferences::GetIntWithin(PrevCountKey(), 0).value_or(prevCount);
    const bool wasSaved = Preferences::Has(CountKey());
    if (const std::optional<int> saved = Preferences::GetIntWithin(CountKey(), 0)) {
        count = *saved;
    } else if (wasSaved) {
        count = prevCount > 0 ? prevCount : std::max(count, 0);
        Preferences::SetInt(CountKey(), count);
    }
    if (std::string saved = Preferences::GetString(GuidKey()); IsGuid(saved))
        guid = std::move(saved);
    else if (Preferences::Has(GuidKey()))
        Preferences::PutAside(GuidKey());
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
