#pragma once

#include <functional>
#include <string>

/// What a phone lets the game use only when its owner agrees, such as the microphone.
namespace Engine::Permission {

enum class Answer { Granted, Denied, DeniedForGood };
using Listener = std::function<void(Answer)>;

/// Asks for one by the phone's name for it. The answer comes in a later frame, on the main thread: ask a
/// `Ref` there.
void Request(const std::string& name, Listener answered = {});

/// Shows the phone's question; it may answer from any thread.
using Asker = std::function<void(const std::string& name, Listener answer)>;
/// None = a machine that does not ask, as desktops are: all is granted.
void Use(Asker asker);

} // namespace Engine::Permission
