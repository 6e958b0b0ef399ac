#pragma once

#include <string>

namespace Engine {

/// Operations that run once when the game starts, in the order of their registration. One that throws stops
/// no other.
class StartUp {
public:
    /// Before the first scene's objects are made.
    static void BeforeFirstScene(std::string name, void (*run)());
    /// After the first scene's objects have been created, before they are started.
    static void AfterFirstScene(std::string name, void (*run)());

private:
    friend class Scene;
    static void RunBeforeFirstScene();
    static void RunAfterFirstScene();
};

} // namespace Engine
