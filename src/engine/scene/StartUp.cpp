#include "engine/scene/StartUp.h"

#include "engine/device/Log.h"

namespace Engine {

namespace {

using List = std::vector<std::pair<std::string, void (*)()>>;
List& Before() {
    static List list;
    return list;
}
List& After() {
    static List list;
    return list;
}

void Run(const List& list) {
    for (const auto& [name, run] : list) {
        try {
            run();
        } catch (...) { Log::Exception(std::current_exception(), "start-up of " + name); }
    }
}

} // namespace

void StartUp::BeforeFirstScene(std::string name, void (*run)()) {
    Before().emplace_back(std::move(name), run);
}
void StartUp::AfterFirstScene(std::string name, void (*run)()) { After().emplace_back(std::move(name), run); }
void StartUp::RunBeforeFirstScene() { Run(Before()); }
void StartUp::RunAfterFirstScene() { Run(After()); }

} // namespace Engine
