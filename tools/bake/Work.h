#pragma once

#include "engine/Engine.h"
#include "engine/data/Fields.h"
#include <filesystem>

namespace Bake {

/// Calls work(0) to work(count - 1), on all cores. What each call throws is its own affair: it must not.
/// `task` is what the progress file calls it.
void InParallel(std::string_view task, size_t count, const std::function<void(size_t)>& work);

/// From now on each piece of work adds a line to this file: "Drawing pictures 12/300".
void TellProgressIn(const std::filesystem::path& file);

/// Says what is wrong with one piece of content; the bake goes on with the rest. From any thread. The line is
/// 0 where none is known.
void Warn(const std::filesystem::path& file, std::string_view problem);
void Warn(const std::filesystem::path& file, int line, std::string_view problem);
int Warnings();

/// Thrown for what can't be made because of a fault that has been named already.
struct Told {};

/// Does one piece of work. What is wrong with it is named, at this line if it tells none itself; false then.
bool Try(const std::filesystem::path& file, int line, const std::function<void()>& work);

/// Says what can be done better. Unlike a warning it doesn't fail the build, and `tools/build` shows it all
/// the same.
void Note(const std::filesystem::path& file, std::string_view advice);

/// A number that changes with each part of the text.
uint64_t Hash(std::string_view text, uint64_t start = 0);

/// Starts a program, without a shell, that reads from and writes to this open file. Returns its process, or
/// 0.
int Spawn(const std::vector<std::string>& command, int file);

/// Runs a program, without a shell, and waits for its end. Throws std::runtime_error with what it complained
/// of.
void Run(const std::vector<std::string>& command);

/// A whole file. Throws std::runtime_error naming it.
std::string ReadFile(const std::filesystem::path& file);
/// What a file says. Throws Told when it is no JSON.
Engine::Value ReadJson(const std::filesystem::path& file);

/// Fills the fields that `from` names. Throws Engine::BadText at the first that isn't as it must be.
template <class T> void Fill(T& record, const Engine::Value& from) {
    struct Strict : Engine::Reading {
        explicit Strict(const Engine::Value& record) : record(record) {}
        void Problem(const Engine::Value& at, const std::string& what) override {
            for (const auto& [word, value] : record.members)
                if (&value == &at && what.starts_with("expected"))
                    throw Engine::BadText{at.line, Engine::Text("\"", word, "\": ", what)};
            throw Engine::BadText{at.line, what};
        }
        const Engine::Value& record;
    } strict(from);
    Engine::FieldTraits<T>::Read(record, from, strict);
}

/// Calls `read` for each member of each JSON file in `folder`. A fault is told with its line, and costs one
/// member.
void ReadMembers(const std::filesystem::path& folder,
                 const std::function<void(const std::filesystem::path& file, const std::string& name,
                                          const Engine::Value& value)>& read);

/// Makes the file hold this text, and its folder if need be. One that already does is left alone; else
/// the new one takes its place when it is complete, so that a running game never meets half a file.
void WriteIfChanged(const std::filesystem::path& file, std::string_view text);

/// Files below `folder` with this extension (".svg"), sorted; none when there is no such folder.
std::vector<std::filesystem::path> FilesIn(const std::filesystem::path& folder, std::string_view extension);

/// Path below `folder`, without extension, with forward slashes: "ui/star".
std::string NameIn(const std::filesystem::path& folder, const std::filesystem::path& file);

} // namespace Bake

/// A field that is kept as it is written.
template <> struct Engine::FieldTraits<Engine::Value> {
    static void Read(Value& field, const Value& from, Reading&) { field = from; }
    static void Write(const Value&, std::string&) {}
};
