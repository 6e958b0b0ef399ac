#include "engine/home/System.h"

#include "engine/data/Text.h"
#include "engine/device/Log.h"

#include <cstring>
#include <fstream>
#include <ifaddrs.h>
#include <malloc.h>
#include <net/if.h>
#include <spawn.h>
#include <sys/wait.h>
#include <thread>
#include <unistd.h>
#include <vector>

extern char** environ;

namespace Engine {

using Device::Reachability;

namespace {

constexpr Device::Platform platform =
#if defined(__ANDROID__)
    Device::Platform::Android;
#elif defined(__APPLE__)
    Device::Platform::MacOS;
#elif defined(_WIN32)
    Device::Platform::Windows;
#else
    Device::Platform::Linux;
#endif

/// What stands behind `key` and the divider in the first line that begins with the key.
std::string ReadLine(const char* file, std::string_view key, char divider) {
    std::ifstream lines(file);
    for (std::string line; std::getline(lines, line);) {
        if (!line.starts_with(key)) continue;
        const std::size_t begin = line.find_first_not_of(" \t\"", line.find(divider) + 1);
        const std::size_t end = line.find_last_not_of(" \t\"");
        return begin == std::string::npos ? "" : line.substr(begin, end + 1 - begin);
    }
    return {};
}

/// Modems carry names like wwan0, rmnet0 or ppp0.
bool IsCarrier(std::string_view name) {
    return name.starts_with("ww") || name.starts_with("rmnet") || name.starts_with("ppp") ||
           name.starts_with("ccmni");
}

} // namespace

Device::Facts System::ReadFacts() {
    Device::Facts facts{};
    facts.platform = platform;
#ifndef NDEBUG
    facts.developmentBuild = true;
#endif
    facts.system = ReadLine("/etc/os-release", "PRETTY_NAME", '=');
    facts.processor = ReadLine("/proc/cpuinfo", "model name", ':');
    facts.processorCount = int(std::thread::hardware_concurrency());
    facts.processorFrequency = std::atoi(ReadLine("/proc/cpuinfo", "cpu MHz", ':').c_str());
    facts.systemMemory = int(sysconf(_SC_PHYS_PAGES) / 1024 * sysconf(_SC_PAGESIZE) / 1024);
    return facts;
}

std::optional<std::int64_t> System::MemoryCounter(std::string_view name) {
    if (name == "System Used Memory") {
        std::int64_t all = 0, resident = 0;
        std::ifstream("/proc/self/statm") >> all >> resident;
        if (resident > 0) return resident * sysconf(_SC_PAGESIZE);
    }
    const auto heap = mallinfo2();
    if (name == "Total Used Memory") return std::int64_t(heap.uordblks + heap.hblkhd);
    if (name == "Total Reserved Memory") return std::int64_t(heap.arena + heap.hblkhd);
    return {};
}

Reachability System::Internet() {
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

bool System::OpenUrl(const std::string& url) {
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

std::filesystem::path System::ProgramFolder() {
    std::error_code problem;
    return std::filesystem::read_symlink("/proc/self/exe", problem).parent_path();
}

} // namespace Engine
