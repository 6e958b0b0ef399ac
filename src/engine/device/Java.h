#pragma once

#include <cstdint>
#include <functional>
#include <map>
#include <memory>
#include <string>
#include <variant>
#include <vector>

/// The way to the Java classes of an Android device: the vibrator, the shop, the device's language. On other
/// devices there are none. A test puts a made-up device in its place with `Use`.
namespace Engine::Java {

class Object;
class Proxy;

/// What a method takes and gives: nothing, a long, an array of longs, a text, an object, or a listener.
using Value = std::variant<std::monostate, std::int64_t, std::vector<std::int64_t>, std::string, Object,
                           std::shared_ptr<Proxy>>;
using Arguments = std::vector<Value>;

/// A class or an object on the Java side. Copies share it; it is released with the last one.
class Object {
public:
    Object() = default;
    /// For the bridge in use, which will be told to release this handle.
    explicit Object(int handle);

    /// False for a class that the device does not have, and for null.
    explicit operator bool() const { return bool(held); }

    /// Calls a static method of a class, or a method of an object. Throws when that fails on the Java side.
    Value Call(const std::string& method, const Arguments& arguments = {}) const;
    /// A static field of a class.
    Value Field(const std::string& name) const;

    void Release() { held = nullptr; }
    /// The bridge's own number for it; 0 = none.
    int Handle() const;

private:
    struct Held;
    std::shared_ptr<const Held> held;
};

/// Looks up a class by its full name, such as "java/util/Locale".
Object FindClass(const std::string& name);

/// An object of ours that Java code calls as if it were a Java listener. Java may call from any thread, also
/// after the game has lost interest: pass on with `MainThread::Post`, and ask a `Ref` there.
class Proxy {
public:
    explicit Proxy(std::string interfaceName) : interfaceName(std::move(interfaceName)) {}

    /// Fill this before Java gets to know the proxy.
    std::map<std::string, std::function<void(const Arguments&)>> methods;

    const std::string& InterfaceName() const { return interfaceName; }
    /// For the bridge. An unknown method and an exception are logged; nothing is thrown into Java.
    void Receive(const std::string& method, const Arguments& arguments) const;

private:
    std::string interfaceName;
};

/// What a device offers. Handles are numbers from 1 on; failures are thrown.
class Bridge {
public:
    virtual ~Bridge() = default;
    /// 0 when there is no such class.
    virtual int FindClass(const std::string& name) = 0;
    virtual Value Call(int handle, const std::string& method, const Arguments& arguments) = 0;
    virtual Value Field(int handle, const std::string& name) = 0;
    virtual void Release(int handle) = 0;
};

/// None = a device without Java. Objects of the bridge before stay with it.
void Use(std::shared_ptr<Bridge> bridge);

} // namespace Engine::Java
