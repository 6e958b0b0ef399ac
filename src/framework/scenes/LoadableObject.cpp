/*
 * Starts a piece of work at most once, as a coroutine that owns its object while it runs, and
 * marks it done even when the work fails. The scene loader learns of it in two ways: as a loadable
 * that the next change waits for, or as an offer that turns into a loadable only when a change
 * leads to one of its scenes. Starting and registering use shared_from_this, so the object must
 * already belong to a shared_ptr. The rest checks download addresses and writes progress as text.
 */
#include "framework/scenes/LoadableObject.h"

#include "framework/debug/KOZDebug.h"
#include "framework/scenes/SceneLoaderBase.h"
#include "framework/services/CoroutineHandler.h"
#include "framework/utility/TextUtils.h"

#include <regex>

namespace KOZ {

constexpr size_t longestHost = 260; // letters, with the port

// ---- the work ----

LoadableObject& LoadableObject::LoadAsync() {
    // The exchange sets the flag before the work is started, so a second call, even from inside
    // the work, starts nothing. An object disposed of before its start never begins.
    if (!isDone && !std::exchange(isStarted, true)) CoroutineHandler::Start(Work(shared_from_this()));
    return *this;
}

Steps LoadableObject::GetEnumerator() {
    LoadAsync();
    while (!IsDone()) co_await NextFrame();
}

/// Holds itself while it works. Whatever ends the work, a failure too, it is done: nobody may wait for ever.
Steps LoadableObject::Work(std::shared_ptr<LoadableObject> self) {
    // The destructor marks the end because it also runs when GetInstruction throws or the
    // suspended coroutine is destroyed. Locals go before parameters, so `self` still keeps the
    // object alive at that moment.
    struct End {
        LoadableObject& of;
        bool isReached = false;
        ~End() {
            if (!isReached)
                Debug::Warning(KOZDebug::SceneLoader, Text("Loadable ", of.identifier, " ended early"));
            of.isDone = true;
        }
    } end{*self};
    co_await GetInstruction();
    end.isReached = true;
}

// ---- who waits for it ----

static void ReportDone(const char* call) {
    Debug::Error(KOZDebug::SceneLoader,
                 Text("LoadableObject already loaded, but you try call ", call, "()."));
}

LoadableObject& LoadableObject::LoadForNextScene() {
    if (isDone) ReportDone("LoadForNextScene");
    SceneLoaderBase::AddLoadable(shared_from_this());
    return *this;
}

LoadableObject& LoadableObject::LoadOnZeroScene() {
    if (isDone)
        ReportDone("LoadOnZeroScene");
    else if (SceneLoaderBase::GetCurrentSceneName() != SceneLoaderBase::zeroScene)
        LoadAsync();
    SceneLoaderBase::AddLoadable(shared_from_this());
    return *this;
}

LoadableObject& LoadableObject::SetNecessaryFor(std::vector<std::string> scenes) {
    if (isDone) return *this;
    // Has to be read before the assignment, which makes has_value true. Otherwise a first call
    // would look like a repeated one, and the object would not become an offer.
    const bool isOffer = dependentScenes.has_value();
    dependentScenes = std::move(scenes);
    if (SceneLoaderBase::IsLoadingLevel() && IsNecessaryFor(SceneLoaderBase::GetTargetSceneName())) {
        SceneLoaderBase::AddLoadable(shared_from_this());
        if (isOffer) SceneLoaderBase::RemoveOffer(*this);
    } else if (!isOffer) {
        SceneLoaderBase::AddOffer(shared_from_this());
    }
    return *this;
}

LoadableObject& LoadableObject::ClearNecessaryAll() {
    if (isDone) return *this;
    SceneLoaderBase::RemoveOffer(*this);
    SceneLoaderBase::RemoveLoadable(identifier);
    dependentScenes.reset();
    return *this;
}

bool LoadableObject::IsNecessaryFor(const std::string& scene) const {
    if (!dependentScenes) return false; // withdrawn while a change asks all offers
    return dependentScenes->empty() ||
           std::find(dependentScenes->begin(), dependentScenes->end(), scene) != dependentScenes->end();
}

OfferReply LoadableObject::TryShow(const std::string& current, const std::string& target) {
    // Being asked is only the moment to join what the change waits for; the reply leaves the
    // change to the other offers. With the list {"Map"}, going from "Shop" to "Map" adds it, but
    // "Map" to "Map" does not.
    if (current != target && IsNecessaryFor(target)) SceneLoaderBase::AddLoadable(shared_from_this());
    return OfferReply::Skipped;
}

// ---- downloads ----

/// A host by name or number, perhaps with a port.
static bool IsHost(std::string_view host) {
    static const std::regex form(R"(([\w-]+(\.[\w-]+)*\.?|\[[0-9A-Fa-f:.]+\])(:\d{1,5})?)");
    return host.size() <= longestHost && std::regex_match(host.begin(), host.end(), form);
}

bool LoadableObject::IsValidURL() const {
    constexpr std::string_view scheme = "https://";
    const std::string_view address = identifier;
    // An address shorter than the scheme fails here, which keeps the later substr within range.
    if (!TextUtils::EqualIgnoringCase(address.substr(0, scheme.size()), scheme)) return false;
    const auto isForbidden = [](unsigned char letter) {
        return letter <= ' ' || std::string_view("\"<>\\^`{|}").find(char(letter)) != std::string_view::npos;
    };
    const std::string_view rest = address.substr(scheme.size());
    return std::ranges::none_of(rest, isForbidden) && IsHost(rest.substr(0, rest.find_first_of("/?#")));
}

std::string LoadableObject::GetProgressBytesString() const {
    if (contentLength == 0) return "";
    return BytesToString(std::int64_t(double(Progress()) * double(contentLength)), contentLength);
}

std::string LoadableObject::BytesToString(std::int64_t current, std::int64_t total) {
    static constexpr const char* units[] = {"b", "Kb", "Mb", "Gb"};
    int unit = 0;
    double size = 1;
    // The total alone picks the unit, so both numbers share it. For 1572864 of 3355443 the size
    // grows to 1048576, where 3.2 is below 1024, and the result is "1.5/3.2 Mb".
    for (; unit < 3 && double(total) / size >= 1024; ++unit) size *= 1024;
    const auto rounded = [size](std::int64_t bytes) {
        return std::nearbyint(double(bytes) / size * 100) / 100;
    };
    return Text(rounded(current), "/", rounded(total), " ", units[unit]);
}

} // namespace KOZ
