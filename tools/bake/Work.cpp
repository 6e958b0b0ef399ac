#include "Work.h"
#include "engine/data/Text.h"

#include <atomic>
#include <cstring>
#include <fcntl.h>
#include <fstream>
#include <iostream>
#include <mutex>
#include <spawn.h>
#include <sstream>
#include <stdexcept>
#include <sys/wait.h>
#include <thread>
#include <unistd.h>

using Engine::Text;

namespace Bake {

namespace {

std::mutex speaking;
int warnings = 0;
std::ofstream progress;

} // namespace

void TellProgressIn(const std::filesystem::path& file) { progress.open(file, std::ios::app); }

void InParallel(std::string_view task, size_t count, const std::function<void(size_t)>& work) {
    std::atomic<size_t> next = 0;
    size_t done = 0;
    const auto loop = [&] {
        for (size_t i; (i = next++) < count;) {
            work(i);
            const std::lock_guard lock(speaking);
            progress << task << " " << ++done << "/" << count << std::endl;
        }
    };
    std::vector<std::jthread> threads;
    for (size_t i = 1; i < std::min<size_t>(count, std::thread::hardware_concurrency()); ++i)
        threads.emplace_back(loop);
    loop();
}

void Warn(const std::filesystem::path& file, std::string_view problem) {
    const std::lock_guard lock(speaking);
    std::cerr << file.string() << ": " << problem << "\n";
    ++warnings;
}

void Warn(const std::filesystem::path& file, int line, std::string_view problem) {
    Warn(line ? Text(file.string(), ":", line) : file.string(), problem);
}

bool Try(const std::filesystem::path& file, int line, const std::function<void()>& work) {
    try {
        return work(), true;
    } catch (const Told&) {
    } catch (const Engine::BadText& fault) {
        Warn(file, fault.line, fault.problem);
    } catch (const std::exception& fault) { Warn(file, line, fault.what()); }
    return false;
}

int Warnings() {
    const std::lock_guard lock(speaking);
    return warnings;
}

void Note(const std::filesystem::path& file, std::string_view advice) {
    const std::lock_guard lock(speaking);
    std::cerr << "Note: " << file.string() << ": " << advice << "\n";
}

uint64_t Hash(std::string_view text, uint64_t start) {
    constexpr uint64_t prime = 0x9e3779b97f4a7c15;
    uint64_t hash = start ^ text.size() * prime;
    const auto mix = [&](uint64_t word) {
        hash = (hash ^ word) * prime;
        hash ^= hash >> 32;
    };
    for (; text.size() >= 8; text.remove_prefix(8)) {
        uint64_t word;
        std::copy_n(text.data(), 8, reinterpret_cast<char*>(&word));
        mix(word);
    }
    uint64_t rest = 0;
    std::copy(text.begin(), text.end(), reinterpret_cast<char*>(&rest));
    mix(rest);
    return hash;
}

int Spawn(const std::vector<std::string>& command, int file) {
    std::vector<char*> arguments;
    for (const std::string& word : command) arguments.push_back(const_cast<char*>(word.c_str()));
    arguments.push_back(nullptr);

    posix_spawn_file_actions_t files;
    posix_spawn_file_actions_init(&files);
    for (const int stream : {STDIN_FILENO, STDOUT_FILENO, STDERR_FILENO})
        posix_spawn_file_actions_adddup2(&files, file, stream);
    pid_t child;
    const int fault = posix_spawnp(&child, arguments[0], &files, nullptr, arguments.data(), environ);
    posix_spawn_file_actions_destroy(&files);
    return fault ? 0 : child;
}

void Run(const std::vector<std::string>& command) {
    char complaints[] = "/tmp/bake_XXXXXX";
    const int log = mkostemp(complaints, O_CLOEXEC);
    unlink(complaints);
    const int child = Spawn(command, log);
    int status = 0;
    if (child) waitpid(child, &status, 0);

    std::string said(600, '\0');
    const ssize_t length = pread(log, said.data(), said.size(), 0);
    said.resize(size_t(std::max<ssize_t>(length, 0)));
    close(log);
    if (!child) throw std::runtime_error(Text(command[0], " cannot be started; is it installed?"));
    if (status) throw std::runtime_error(Text(command[0], " failed: ", said));
}

std::string ReadFile(const std::filesystem::path& file) {
    std::ifstream in(file, std::ios::binary);
    std::stringstream text;
    if (!in || !(text << in.rdbuf())) throw std::runtime_error(Text(file.string(), " cannot be read"));
    return std::move(text).str();
}

Engine::Value ReadJson(const std::filesystem::path& file) {
    try {
        return Engine::Value::Parse(ReadFile(file));
    } catch (const Engine::BadText& bad) {
        Warn(file, bad.line, bad.problem);
        throw Told();
    }
}

void ReadMembers(const std::filesystem::path& folder,
                 const std::function<void(const std::filesystem::path& file, const std::string& name,
                                          const Engine::Value& value)>& read) {
    for (const std::filesystem::path& file : FilesIn(folder, ".json")) try {
            const Engine::Value whole = Engine::Value::Parse(ReadFile(file));
            for (const auto& [name, value] : whole.members) try {
                    read(file, name, value);
                } catch (const Engine::BadText& fault) {
                    Warn(file, fault.line, Text(name, ": ", fault.problem));
                }
        } catch (const Engine::BadText& fault) { Warn(file, fault.line, fault.problem); }
}

void WriteIfChanged(const std::filesystem::path& file, std::string_view text) {
    std::error_code missing;
    if (std::filesystem::file_size(file, missing) == text.size() && ReadFile(file) == text) return;
    std::filesystem::create_directories(file.parent_path());
    const std::string unfinished = file.string() + ".new";
    if (!(std::ofstream(unfinished, std::ios::binary) << text << std::flush))
        throw std::runtime_error(Text(unfinished, " cannot be written: ", std::strerror(errno)));
    std::filesystem::rename(unfinished, file);
}

std::vector<std::filesystem::path> FilesIn(const std::filesystem::path& folder, std::string_view extension) {
    std::vector<std::filesystem::path> files;
    if (!std::filesystem::is_directory(folder)) return files;
    for (const auto& item : std::filesystem::recursive_directory_iterator(folder))
        if (item.path().extension() == extension && item.is_regular_file()) files.push_back(item.path());
    std::sort(files.begin(), files.end());
    return files;
}

std::string NameIn(const std::filesystem::path& folder, const std::filesystem::path& file) {
    return file.lexically_relative(folder).replace_extension().generic_string();
}

} // namespace Bake
