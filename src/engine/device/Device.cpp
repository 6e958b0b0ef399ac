#include "engine/device/Device.h"

#include "engine/data/Text.h"
#include "engine/device/Log.h"

#include <cstring>
#include <ctime>
#include <ifaddrs.h>
#include <net/if.h>
#include <spawn.h>
#include <sys/wait.h>

extern char** environ;

namespace Engine::Device {
namespace {

bool quitRequested = false;
int sleepTimeout = neverSleep;

constexpr std::string_view openedSchemes[] = {"http:", "https:", "mailto:", "market:"};

bool MayOpen(const std::string& url) {
    const auto isOdd = [](char c) {
        return static_cast<unsigned char>(c) <= ' ' || c == 127 || strchr("\"<>\\`", c);
    };
    return std::any_of(std::begin(openedSchemes), std::end(openedSchemes),
                       [&](std::string_view scheme) { return url.starts_with(scheme); }) &&
           std::none_of(url.begin(), url.end(), isOdd);
}

bool OpenWithDesktop(const std::string& url) {
    static std::vector<pid_t> openers; // asked for their end at the next call, so that none is left over
    std::erase_if(openers, [](pid_t opener) { return waitpid(opener, nullptr, WNOHANG) != 0; });

    std::string program = "xdg-open", address = url;
    char* arguments[] = {program.data(), address.data(), nullptr};
    pid_t opener = 0;
    const int problem = posix_spawnp(&opener, program.c_str(), nullptr, nullptr, arguments, environ);
    if (problem == 0) openers.push_back(opener);
    if (problem != 0) Log::Warning(Text("Cannot open ", url, ": ", std::strerror(problem)));
    return problem == 0;
}

/// Modems carry names like wwan0, rmnet0 or ppp0.
bool IsCarrier(std::string_view name) {
    return name.starts_with("ww") || name.starts_with("rmnet") || name.starts_with("ppp") ||
           name.starts_with("ccmni");
}

Reachability ReadNetworks() {
    ifaddrs* networks = nullptr;
    if (getifaddrs(&networks) != 0) return Reachability::NotReachable;
    Reachability best = Reachability::NotReachable;
    for (const ifaddrs* network = networks; network; network = network->ifa_next) {
        const bool up = (network->ifa_flags & IFF_UP) && (network->ifa_flags & IFF_RUNNING);
        const int family = network->ifa_addr ? network->ifa_addr->sa_family : AF_UNSPEC;
        if (!up || (network->ifa_flags & IFF_LOOPBACK) || (family != AF_INET && family != AF_INET6)) continue;
        best = std::max(best, IsCarrier(network->ifa_name) ? Reachability::CarrierNetwork
                                                           : Reachability::LocalNetwork);
    }
    freeifaddrs(networks);
    return best;
}

} // namespace

Replacements& Replace() {
    static Replacements replacements;
    return replacements;
}

DateTime Now() {
    using namespace std::chrono;
    const auto now = Replace().now ? Replace().now() : system_clock::now();
    const auto seconds = floor<std::chrono::seconds>(now);
    const std::time_t time = system_clock::to_time_t(seconds);
    std::tm local{};
    localtime_r(&time, &local);
    return {.year = local.tm_year + 1900,
            .month = local.tm_mon + 1,
            .day = local.tm_mday,
            .hour = local.tm_hour,
            .minute = local.tm_min,
            .second = local.tm_sec,
            .millisecond = int(duration_cast<milliseconds>(now - seconds).count()),
            .weekday = local.tm_wday};
}

void Quit() { quitRequested = true; }
bool QuitRequested() { return quitRequested; }

void CopyText(const std::string& text) {
    if (Replace().copyText) Replace().copyText(text);
}

bool OpenUrl(const std::string& url) {
    if (!MayOpen(url)) {
        Log::Warning(Text("Not an address that the game opens: ", url));
        return false;
    }
    return Replace().openUrl ? Replace().openUrl(url) : OpenWithDesktop(url);
}

int SleepTimeout() { return sleepTimeout; }

void SetSleepTimeout(int seconds) {
    sleepTimeout = seconds;
    if (Replace().sleepTimeout) Replace().sleepTimeout(seconds);
}

Reachability Internet() { return Replace().internet ? Replace().internet() : ReadNetworks(); }

} // namespace Engine::Device
