#pragma once

#include "framework/localization/Languages.h"

namespace Engine::Device {
enum class Platform;
}

namespace KOZ {

/// Where a kind of resource lies: what stands before and after the part that changes, such as the language. A
/// prefix may be a folder of the game's resources, an address on the web, or "main" for the common storage of
/// the settings.
///
/// Some languages come with the game though the others are downloaded; `allowLocal` heeds that.
class PathInfo {
public:
    using Language = Languages::Language;

    std::string prefix, postfix;

    /// One without a prefix, or else one in the common storage.
    static PathInfo FromPostfix(std::string postfix, bool unique = true);
    /// False in the common storage.
    bool IsUnique() const;
    void SetUnique(bool unique);

    /// The prefix or the common storage; empty for a language that comes with the game.
    std::string GetRoot(Language language = Language::None, bool allowLocal = true) const;
    /// Whether it has to be downloaded.
    bool IsHttps(Language language = Language::None, bool allowLocal = true) const;
    bool IsLocal(Language language = Language::None, bool allowLocal = true) const {
        return !IsHttps(language, allowLocal);
    }

    // ---- single resources ----

    /// What comes with the game keeps only the last two parts of its root.
    std::string GetRootForResource(Language language, bool allowLocal = true, bool forceLocal = false) const;
    /// "LanguageText/Textrussian"
    std::string PathResource(Language language = Language::None, bool allowLocal = true,
                             bool forceLocal = false) const;

    // ---- bundles, which are made for each platform ----

    /// Root, "platform/version/", language and postfix; without a root "localRoot/platform/", language and
    /// postfix. What is empty is left out.
    std::string Path(Language language, const std::string& localRoot, const std::string& platform,
                     const std::string& version, bool allowLocal = true) const;
    /// Without a root: in the folder that came with the game.
    std::string Path(Language language, const std::string& platform, const std::string& version) const;
    /// For this device, in the version of the settings.
    std::string Path(Language language = Language::None) const;
    std::string ToString() const { return Path(Language::None, "", "", ""); }

    /// "AndroidBundles"
    static std::string GetPlatformFolderName(Engine::Device::Platform platform);
    static std::string GetPlatformFolderName();
    /// Downloaded bundles lie in the cache as "Bundles/NAME/VERSION". Deletes all of that bundle but one
    /// version.
    static void ClearOtherCachedVersions(const std::string& bundlePath, const std::string& versionHash);

    bool operator==(const PathInfo&) const = default;
    FIELDS(prefix, postfix)
};

} // namespace KOZ

template <> struct std::hash<KOZ::PathInfo> {
    size_t operator()(const KOZ::PathInfo& path) const {
        return std::hash<std::string>()(path.prefix + '\n' + path.postfix);
    }
};
