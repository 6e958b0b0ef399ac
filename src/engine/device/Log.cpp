#include "engine/device/Log.h"

#include "engine/data/Text.h"
#include "engine/device/ClassName.h"
#include "engine/device/MainThread.h"

#include <atomic>
#include <cstdio>
#include <cxxabi.h>

namespace Engine::Log {
namespace {

constexpr auto endOfTrace = "\n^^^";

std::atomic<bool> showMessages = false;
std::atomic<int> warnings = 0;
std::atomic<int> errors = 0;
std::atomic<int> exceptions = 0;

// Only the main thread touches these. They are never freed, since the last lines come while the program ends.
struct Listeners {
    std::map<int, Listener> all;
    int lastNumber = 0;
    bool telling = false;
};
Listeners& TheListeners() {
    static auto* listeners = new Listeners;
    return *listeners;
}

void Write(const Entry& entry) {
    static constexpr const char* prefixes[] = {"", "warning: ", "error: ", "exception: "};
    std::string line = Text(prefixes[int(entry.type)], entry.text, '\n');
    if (!entry.trace.empty()) line += entry.trace + '\n';
    std::fwrite(line.data(), 1, line.size(), stderr); // one call, so that lines of two threads do not mix
}

void Tell(const Entry& entry) {
    Listeners& listeners = TheListeners();
    if (listeners.telling || listeners.all.empty()) return;
    listeners.telling = true;
    const auto asTheyStood = listeners.all;
    for (const auto& [number, listener] : asTheyStood) {
        if (!listeners.all.contains(number)) continue;
        try {
            listener(entry);
        } catch (...) { Exception(std::current_exception(), "log listener"); }
    }
    listeners.telling = false;
}

void Add(Entry entry, bool isWritten = true) noexcept {
    if (isWritten) Write(entry);
    if (MainThread::IsCurrent()) {
        Tell(entry);
    } else {
        MainThread::Post([entry = std::move(entry)] { Tell(entry); });
    }
}

void AddException(std::string_view type, std::string_view what, std::string_view where,
                  std::string_view trace) {
    ++errors;
    ++exceptions;
    Add({Type::Exception, Text(where, where.empty() ? "" : " ", type, " - ", what),
         trace.empty() ? "" : Text(trace, endOfTrace)});
}

} // namespace

void Message(std::string_view text, bool isAskedFor) {
    Add({Type::Message, std::string(text), {}}, isAskedFor || showMessages);
}

void Warning(std::string_view text) {
    ++warnings;
    Add({Type::Warning, std::string(text), {}});
}

void Error(std::string_view text) {
    ++errors;
    Add({Type::Error, std::string(text), {}});
}

void Exception(const std::exception& exception, std::string_view where, std::string_view trace) {
    AddException(TypeName(exception), exception.what(), where, trace);
}

void Exception(std::exception_ptr exception, std::string_view where) {
    try {
        if (exception) std::rethrow_exception(exception);
    } catch (const std::exception& known) { Exception(known, where); } catch (...) {
        const std::type_info* type = abi::__cxa_current_exception_type();
        AddException(type ? FullClassName(*type) : "unknown", "no description", where, "");
    }
}

std::string TypeName(const std::exception& exception) { return FullClassName(typeid(exception)); }

void ShowMessages(bool show) { showMessages = show; }

int AddListener(Listener listener) {
    Listeners& listeners = TheListeners();
    listeners.all[++listeners.lastNumber] = std::move(listener);
    return listeners.lastNumber;
}

void RemoveListener(int number) { TheListeners().all.erase(number); }

Counts Counted() { return {warnings, errors, exceptions}; }

void ResetCounts() { warnings = errors = exceptions = 0; }

} // namespace Engine::Log
