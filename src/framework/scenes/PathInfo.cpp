/*
 * Puts together the path or address of a resource from a root, optional folders, the language's
 * name in small letters and the postfix. GetRoot makes the main choice, and the other methods
 * build on it: an empty root means that the resource comes with the game. Single resources and
 * bundles then treat such a local resource differently, the first by shortening the root, the
 * second by using a local folder. The last method deletes cached bundle versions that are no
 * longer wanted.
 */
#include "framework/scenes/PathInfo.h"

#include "engine/device/Device.h"
#include "engine/device/Files.h"
#include "framework/KOZSettings.h"

namespace KOZ {

using Engine::Device::Platform;

constexpr auto bundles = "Bundles";
constexpr auto commonStorage = "main"; // as a prefix: what the settings say

static std::string LastTwoParts(const std::string& path) {
    size_t last = path.rfind('/');
    size_t before = last == path.npos || last == 0 ? path.npos : path.rfind('/', last - 1);
    return before == path.npos ? path : path.substr(before + 1);
}

static std::string FileName(Languages::Language language, const std::string& postfix) {
    std::string name;
    if (language != Languages::Language::None)
        for (char letter : Engine::EnumName(language)) name += char(std::tolower(letter));
    return name + postfix;
}

// An empty part brings no slash of its own, so a missing platform or version doesn't leave "//" in
// the path.
static std::string Folder(const std::string& name) { return name.empty() ? name : name + '/'; }

PathInfo PathInfo::FromPostfix(std::string postfix, bool unique) {
    return {unique ? "" : commonStorage, std::move(postfix)};
}
bool PathInfo::IsUnique() const { return prefix != commonStorage; }
// Overwrites the prefix in both cases, so a prefix of one's own has to be set after this call, not
// before.
void PathInfo::SetUnique(bool unique) { prefix = unique ? "" : commonStorage; }

std::string PathInfo::GetRoot(Language language, bool allowLocal) const {
    // Comes before the prefix is looked at: for a local language even a prefix of its own is
    // passed over.
    if (allowLocal && Languages::IsLocalStorage(language)) return "";
    return IsUnique() ? prefix : KOZSettings::Settings().global_bundle_storage_path;
}

bool PathInfo::IsHttps(Language language, bool allowLocal) const {
    return GetRoot(language, allowLocal).starts_with("https://");
}

// ---- single resources ----

std::string PathInfo::GetRootForResource(Language language, bool allowLocal, bool forceLocal) const {
    // Asks with allowLocal off to get the full root for a local language too. Otherwise it would
    // be empty, and there would be no last two parts to keep.
    const std::string root = GetRoot(language, false);
    return forceLocal || (allowLocal && Languages::IsLocalStorage(language)) ? LastTwoParts(root) : root;
}

std::string PathInfo::PathResource(Language language, bool allowLocal, bool forceLocal) const {
    return GetRootForResource(language, allowLocal, forceLocal) + FileName(language, postfix);
}

// ---- bundles ----

std::string PathInfo::Path(Language language, const std::string& localRoot, const std::string& platform,
                           const std::string& version, bool allowLocal) const {
    const std::string root = GetRoot(language, allowLocal);
    const std::string folder =
        root.empty() ? Folder(localRoot) + Folder(platform) : root + Folder(platform) + Folder(version);
    return folder + FileName(language, postfix);
}

std::string PathInfo::Path(Language language, const std::string& platform, const std::string& version) const {
    return Path(language, Engine::Folders::Shipped().string(), platform, version);
}

std::string PathInfo::Path(Language language) const {
    return Path(language, GetPlatformFolderName(), KOZSettings::Settings().AssetsVersionFolder());
}

std::string PathInfo::GetPlatformFolderName(Platform platform) {
    static const std::map<Platform, std::string> ownNames{
        {Platform::MacOS, "StandaloneOSX"}, {Platform::Windows, "StandaloneWindows"}, {Platform::IOS, "iOS"}};
    const auto own = ownNames.find(platform);
    return (own == ownNames.end() ? Engine::EnumName(platform) : own->second) + bundles;
}

std::string PathInfo::GetPlatformFolderName() {
    return GetPlatformFolderName(Engine::Device::About().platform);
}

void PathInfo::ClearOtherCachedVersions(const std::string& bundlePath, const std::string& versionHash) {
    namespace fs = std::filesystem;
    const fs::path name = fs::path(bundlePath).filename();
    if (name.empty() || name == "." || name == "..") return; // these would lead to what is not its own
    std::error_code ignored;                                 // what can't be deleted only takes room
    // With the error code a missing folder gives an empty loop instead of an exception.
    for (const auto& version : fs::directory_iterator(Engine::Folders::Cache() / bundles / name, ignored))
        if (version.path().filename() != versionHash) fs::remove_all(version.path(), ignored);
}

} // namespace KOZ
