/*
 * Decides for each channel whether its ordinary messages are written, and puts the channel's tag
 * before all that passes. A switch set at run time wins; while it is at Default, the settings or a
 * development build can turn the channel on. Warnings, errors and exceptions skip this decision.
 */
#include "framework/debug/KOZDebug.h"

#include "engine/device/Device.h"
#include "framework/KOZSettings.h"

namespace KOZ::Utility {

namespace {

enum class Switch : char { Default, On, Off };
// Starts zeroed, which is Default. The index is the enum's value: SceneLoader is 6 and
// Localization 7, so eight slots are needed although slot 5 has no channel.
Switch switches[8]; // by channel

bool IsOnBySettings(KOZDebug channel) {
    const KOZSettingsData& settings = KOZSettings::Settings();
    return (channel == KOZDebug::Audio && settings.audio_controller_debug) ||
           (channel == KOZDebug::SceneLoader && settings.scene_loader_debug);
}

bool IsOnInDevelopment(KOZDebug channel) {
    // Without a default label, a compiler can point out a new channel that is not sorted in here.
    switch (channel) {
    case KOZDebug::Game:
    case KOZDebug::ADS:
    case KOZDebug::AssetBundles:
    case KOZDebug::Localization:
        return Engine::Device::About().developmentBuild;
    case KOZDebug::Audio:
    case KOZDebug::Analytics:
    case KOZDebug::SceneLoader:
        break;
    }
    return false;
}

} // namespace

std::string Debug::GetTag(KOZDebug channel) { return Text("KOZ ", Engine::EnumName(channel), " ► "); }

void Debug::Log(KOZDebug channel, std::string_view message) {
    if (IsEnabled(channel))
        ::Log::Message(GetTag(channel).append(message), IsSetOn(channel) || IsOnBySettings(channel));
}
void Debug::Warning(KOZDebug channel, std::string_view message) {
    ::Log::Warning(GetTag(channel).append(message));
}
void Debug::Error(KOZDebug channel, std::string_view message) {
    ::Log::Error(GetTag(channel).append(message));
}
void Debug::Exception(KOZDebug channel, std::string_view message, std::exception_ptr caught) {
    ::Log::Exception(caught, GetTag(channel).append(message));
}

bool Debug::IsEnabled(KOZDebug channel) {
    Switch now = switches[int(channel)];
    return now == Switch::Default ? IsOnBySettings(channel) || IsOnInDevelopment(channel) : now == Switch::On;
}
void Debug::SetEnabled(KOZDebug channel, bool on) { switches[int(channel)] = on ? Switch::On : Switch::Off; }
// Off restores Default rather than Off, so it also lifts an Off that SetEnabled had put on a
// single channel.
void Debug::SetAll(bool on) {
    std::fill(std::begin(switches), std::end(switches), on ? Switch::On : Switch::Default);
}
// Unlike IsEnabled, this is false for a channel that is on only by its default.
bool Debug::IsSetOn(KOZDebug channel) { return switches[int(channel)] == Switch::On; }

} // namespace KOZ::Utility
