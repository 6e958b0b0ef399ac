#pragma once

#include <exception>
#include <functional>
#include <string>
#include <string_view>

/// Where the game says what happens. Everything may be called from any thread; nothing here throws.
namespace Engine::Log {

enum class Type { Message, Warning, Error, Exception };

struct Entry {
    Type type;
    std::string text;
    std::string trace; ///< often empty
};

/// Ordinary messages reach the listeners always, the error output only after `ShowMessages(true)` or when
/// somebody has asked for just these.
void Message(std::string_view text, bool isAskedFor = false);
void Warning(std::string_view text);
void Error(std::string_view text);

/// Logs "where TypeName - what".
void Exception(const std::exception& exception, std::string_view where = "", std::string_view trace = "");
/// The same for what a `catch (...)` holds, also when it is no std::exception.
void Exception(std::exception_ptr exception, std::string_view where = "");

/// The class of an exception as a person writes it: "std::runtime_error".
std::string TypeName(const std::exception& exception);

void ShowMessages(bool show);

using Listener = std::function<void(const Entry&)>;

/// The listener is called on the main thread: at once for what the main thread logs, in the next frame for
/// the rest. What a listener itself logs is written, but told to nobody. Returns the number that removes it.
int AddListener(Listener listener);
void RemoveListener(int number);

struct Counts {
    int warnings = 0;
    int errors = 0; ///< exceptions included
    int exceptions = 0;
};
/// What was logged since the start, or since `ResetCounts`.
Counts Counted();
void ResetCounts();

} // namespace Engine::Log
