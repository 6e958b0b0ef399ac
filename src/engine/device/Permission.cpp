#include "engine/device/Permission.h"

#include "engine/device/MainThread.h"

namespace Engine::Permission {

static Asker phone;

void Use(Asker asker) { phone = std::move(asker); }

void Request(const std::string& name, Listener answered) {
    const auto tell = [answered = std::move(answered)](Answer answer) {
        if (answered) MainThread::Post([answered, answer] { answered(answer); });
    };
    phone ? phone(name, tell) : tell(Answer::Granted);
}

} // namespace Engine::Permission
