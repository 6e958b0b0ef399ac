#pragma once

#include "engine/events/BoundCall.h"
#include "engine/objects/Component.h"

/// Stands in a component's source file: the class, its base, and the operations that scene files may name.
///
///     COMPONENT(Bike, StationaryActivity, Ring, Stop)
///
/// The class also needs its place in its module's COMPONENT_LIST.
#define COMPONENT(type, base, ...)                                                                           \
    void Register##type() {                                                                                  \
        ::Engine::Class::Register<type, base>({ENGINE_EACH_OF(ENGINE_OPERATION, type, __VA_ARGS__)});        \
    }
#define ENGINE_OPERATION(type, operation) ::Engine::OperationOf<&type::operation>(#operation),

/// The same for settings assets.
#define SETTINGS(type, base, ...) COMPONENT(type, base, __VA_ARGS__)

/// A module's one list of its classes, in a source file of its own. `function` then makes them known.
///
///     COMPONENT_LIST(RegisterSportClub, Bike, Bench, BallMachine)
#define COMPONENT_LIST(function, ...)                                                                        \
    ENGINE_EACH(ENGINE_DECLARE_REGISTER, __VA_ARGS__)                                                        \
    void function() { ENGINE_EACH(ENGINE_CALL_REGISTER, __VA_ARGS__) }
#define ENGINE_DECLARE_REGISTER(type) void Register##type();
#define ENGINE_CALL_REGISTER(type) Register##type();

namespace Engine {

/// `using Needs = Companions<Body, Collider>;` in a component: they are added with it unless they are there.
template <class... T> struct Companions {};

/// What the engine knows of a component or settings class.
///
/// A component may say `static constexpr bool onlyOne = true;` when an object must not have two of it.
class Class {
public:
    enum Moment : unsigned { Frame = 1, LateFrame = 2, PhysicsStep = 4, PointerPressed = 8 };

    std::string name;      ///< "Game.SportClub.Bike"
    std::string shortName; ///< "Bike"
    const Class* base = nullptr;
    Tracked* (*make)() = nullptr; ///< none for abstract classes
    void (*visitOwn)(Tracked& thing, FieldVisitor& visitor) = nullptr;
    const std::type_info* type = nullptr;
    unsigned moments = 0; ///< those that it overrides
    bool onlyOne = false;
    std::vector<const Class* (*)()> needs;
    std::vector<Operation> operations;

    /// All fields, the base's first.
    void VisitFields(Tracked& thing, FieldVisitor& visitor) const;
    /// Its own operations, then its bases'; none when there is none of that name.
    const Operation* FindOperation(std::string_view operation) const;
    bool Is(const Class& other) const;

    template <class T> static const Class& Of();
    /// What `name` means in a text that speaks in `namespaces`: a class in or below the first of these that
    /// has one, else the shared class of that short name, else the class of that full name. None also when
    /// two below one namespace fit equally well.
    static const Class* Find(std::string_view name, const std::vector<std::string>& namespaces = {});
    /// The full names of all registered classes, and the short ones of those that are shared.
    static std::vector<std::string> Names();
    /// Whether a class stands in or below it.
    static bool IsNamespace(std::string_view name);
    /// Full names of shared classes whose short name another one had first.
    static std::vector<std::string> Shadowed();

    /// Runs the list of a game or a club. Its classes are not shared: their short names serve only in texts
    /// that speak in their namespace, so they may be called anything.
    static void RegisterApart(void (*list)());
    template <class T, class Base> static void Register(std::vector<Operation> operations);

private:
    template <class T> static Class& Slot() {
        static Class slot;
        return slot;
    }
    template <class T> static void Fill(Class& slot);
    template <class T> static constexpr unsigned MomentsOf();
    static void SetName(Class& slot, std::string_view typeName);
    static void Enter(Class& slot);
};

template <class T> constexpr unsigned Class::MomentsOf() {
    // A moment that is declared in a private part can't be named here, so it is an override as well.
    constexpr bool frame = requires { requires std::same_as<decltype(&T::OnFrame), void (Component::*)()>; };
    constexpr bool late =
        requires { requires std::same_as<decltype(&T::OnLateFrame), void (Component::*)()>; };
    constexpr bool step =
        requires { requires std::same_as<decltype(&T::OnPhysicsStep), void (Component::*)()>; };
    constexpr bool pressed =
        requires { requires std::same_as<decltype(&T::OnPointerPressed), void (Component::*)()>; };
    return (frame ? 0 : Frame) | (late ? 0 : LateFrame) | (step ? 0 : PhysicsStep) |
           (pressed ? 0 : PointerPressed);
}

template <class T> void Class::Fill(Class& slot) {
    SetName(slot, TypeName<T>());
    slot.type = &typeid(T);
    if constexpr (!std::is_abstract_v<T>) slot.make = []() -> Tracked* { return new T; };
    slot.visitOwn = [](Tracked& thing, FieldVisitor& visitor) {
        FieldAccess::Visit(static_cast<T&>(thing), visitor);
    };
    if constexpr (std::derived_from<T, Component>) slot.moments = MomentsOf<T>();
    if constexpr (requires { T::onlyOne; }) slot.onlyOne = T::onlyOne;
    if constexpr (requires { typename T::Needs; })
        slot.needs = []<class... N>(Companions<N...>) {
            return std::vector<const Class* (*)()>{+[]() -> const Class* { return &Of<N>(); }...};
        }(typename T::Needs());
}

/// A class that nobody registered still works in code, as a direct heir of Component.
template <class T> const Class& Class::Of() {
    Class& slot = Slot<T>();
    if (!slot.type) {
        Fill<T>(slot);
        if constexpr (std::derived_from<T, Component> && !std::same_as<T, Component>)
            slot.base = &Of<Component>();
    }
    return slot;
}

template <class T, class Base> void Class::Register(std::vector<Operation> operations) {
    static_assert(std::derived_from<T, Base>);
    Class& slot = Slot<T>();
    Fill<T>(slot);
    slot.base = &Of<Base>(); // a base need not stand in any list
    slot.operations = std::move(operations);
    Enter(slot);
}

} // namespace Engine
