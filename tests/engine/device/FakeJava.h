#pragma once

#include "engine/device/Java.h"

#include <stdexcept>

/// A made-up Android device: it has the classes and answers that a test writes into it, and keeps what was
/// called.
class FakeJava : public Engine::Java::Bridge {
public:
    using Answer = std::function<Engine::Java::Value(const Engine::Java::Arguments&)>;

    /// By "class.method" or "class.field"; a class exists when something of it is listed.
    std::map<std::string, Answer> answers;
    std::vector<std::string> called;

    /// A Java object that answers to the names of this class.
    Engine::Java::Object Make(const std::string& className) {
        alive[++last] = className;
        return Engine::Java::Object(last);
    }
    std::size_t Alive() const { return alive.size(); }

    int FindClass(const std::string& name) override {
        const auto found = answers.lower_bound(name + ".");
        if (found == answers.end() || !found->first.starts_with(name + ".")) return 0;
        alive[++last] = name;
        return last;
    }
    Engine::Java::Value Call(int handle, const std::string& method,
                             const Engine::Java::Arguments& arguments) override {
        const std::string name = alive.at(handle) + "." + method;
        called.push_back(name);
        const auto found = answers.find(name);
        if (found == answers.end()) throw std::runtime_error("no such method: " + name);
        return found->second ? found->second(arguments) : Engine::Java::Value();
    }
    Engine::Java::Value Field(int handle, const std::string& name) override { return Call(handle, name, {}); }
    void Release(int handle) override { alive.erase(handle); }

private:
    std::map<int, std::string> alive;
    int last = 0;
};
