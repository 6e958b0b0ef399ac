#pragma once

#include "framework/audio/AudioGroupSettings.h"
#include "framework/localization/Languages.h"
#include "framework/scenes/PathInfo.h"

namespace KOZ {

/// How the screen gets dark between two scenes; `Default` is what the settings say.
enum class TransitionMethod { Default, Tween, None };

/// What the tables of texts are written in; `none`: there are no texts.
enum class TextFormat { none, JsonSingleRoot, XmlSingleRoot, Obsolete, JsonSeveralRoot, XmlSeveralRoot };

/// What the game is set up with; see content/settings/ProjectSettings.json.
class KOZSettingsData : public SettingsAsset {
public:
    using Language = Languages::Language;

    // ---- pages outside the game ----
    std::string android_policy_url, ios_policy_url, android_terms_url, ios_terms_url;
    /// Where the shops tell about games, as "https://host"; empty: they can't be asked.
    std::string android_store_host, ios_store_host, ios_lookup_host;

    // ---- sound ----
    std::string click_btn_sound = "Button - Click";
    bool audio_controller_debug = false;
    std::vector<Audio::AudioGroupSettings> audio_groups{
        {false, false, 0.8f}, {false, false, 1}, {true, true, 0.3f}};

    // ---- scenes ----
    bool scene_loader_debug = false;
    float transition_duration = 0.5f;          ///< s, to get dark and to get bright again
    std::string first_scene_name = "MainMenu"; ///< also in place of one that can't be loaded
    std::string video_player_scene_name = "VideoPlayer";
    std::string splash_video_path; ///< played first of all, unless empty
    TransitionMethod transition_method = TransitionMethod::Tween;

    // ---- languages ----
    std::vector<Language> available_languages{Language::English, Language::Russian};
    std::vector<Language>
        localized_local_storage; ///< whose texts come with the game though others are downloaded
    TextFormat locale_text_format = TextFormat::none;
    PathInfo localized_text_path{"LanguageText/Text", ""};

    // ---- content that is downloaded ----
    static constexpr std::uint32_t noVersion = 0xFFFFFFFF;
    bool asset_bundle_storage_enabled = false;
    std::string global_bundle_storage_path;
    std::uint32_t custom_global_assets_version = noVersion; ///< 0: the game's own version
    /// Of that content; 1 while it has none.
    std::uint32_t AssetsVersion() const;
    /// Where it lies below the storage; empty while it has no version.
    std::string AssetsVersionFolder() const;

    // ---- the start, and the developers ----
    bool static_awake_initialization = true; ///< false: scenes can be looked at without the game around them
    std::string developer_menu_code;         ///< digits that open the developer menu; empty: nothing does

    FIELDS(android_store_host, ios_store_host, ios_lookup_host, android_policy_url, ios_policy_url,
           android_terms_url, ios_terms_url, click_btn_sound, audio_controller_debug, audio_groups,
           scene_loader_debug, transition_duration, first_scene_name, video_player_scene_name,
           splash_video_path, transition_method, available_languages, localized_local_storage,
           locale_text_format, localized_text_path, asset_bundle_storage_enabled, global_bundle_storage_path,
           custom_global_assets_version, static_awake_initialization, developer_menu_code)
};

/// The game's settings, read at first use.
class KOZSettings {
public:
    static const KOZSettingsData& Settings();
    /// Reads them anew. The start-up switch follows them.
    static void Init();

    /// Whether content comes in bundles that are downloaded.
    static bool AllowedAssetBundles() { return Settings().asset_bundle_storage_enabled; }

    /// A developer's switch: nothing has to be earned first.
    static inline bool isUnlockedProgress = false;
};

} // namespace KOZ
