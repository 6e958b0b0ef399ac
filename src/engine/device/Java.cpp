/*
 * Passes calls between the game and whichever Java bridge is in use. FindClass asks the current
 * bridge for a handle and wraps it in an Object, whose calls then go to the bridge it came from.
 * In the other direction, Receive looks up a listener's method by name and runs it.
 */
#include "engine/device/Java.h"

#include "engine/data/Text.h"
#include "engine/device/Log.h"

#include <stdexcept>

namespace Engine::Java {
namespace {

std::shared_ptr<Bridge>& Current() {
    static std::shared_ptr<Bridge> bridge;
    return bridge;
}

} // namespace

// One handle and the bridge that gave it. It can't be copied, as each copy would release the
// handle again; Objects share it instead. Holding the bridge keeps it alive until the last handle
// is released, even after Use has put another in its place.
struct Object::Held {
    std::shared_ptr<Bridge> bridge;
    int handle;

    Held(std::shared_ptr<Bridge> bridge, int handle) : bridge(std::move(bridge)), handle(handle) {}
    Held(const Held&) = delete;
    Held& operator=(const Held&) = delete;
    ~Held() { bridge->Release(handle); }
};

Object::Object(int handle) {
    // Handle 0 leaves the Object empty, so nothing is released for it.
    if (handle != 0) held = std::make_shared<const Held>(Current(), handle);
}

int Object::Handle() const { return held ? held->handle : 0; }

Value Object::Call(const std::string& method, const Arguments& arguments) const {
    if (!held) throw std::runtime_error(Text("Java: no object to call ", method, " on"));
    return held->bridge->Call(held->handle, method, arguments);
}

Value Object::Field(const std::string& name) const {
    if (!held) throw std::runtime_error(Text("Java: no class to read ", name, " of"));
    return held->bridge->Field(held->handle, name);
}

Object FindClass(const std::string& name) {
    return Current() ? Object(Current()->FindClass(name)) : Object();
}

void Proxy::Receive(const std::string& method, const Arguments& arguments) const {
    const auto found = methods.find(method);
    if (found == methods.end()) {
        Log::Error(Text("Java: ", interfaceName, " has no ", method));
        return;
    }
    try {
        // Every exception is caught here, because the caller is Java code that can't handle a C++
        // one.
        found->second(arguments);
    } catch (...) { Log::Exception(std::current_exception(), Text("Java: ", interfaceName, ".", method)); }
}

void Use(std::shared_ptr<Bridge> bridge) { Current() = std::move(bridge); }

} // namespace Engine::Java
