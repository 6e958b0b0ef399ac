#pragma once

#include "engine/data/Enums.h"
#include "engine/data/Macros.h"
#include "engine/data/Text.h"
#include "engine/data/Value.h"

#include <functional>
#include <limits>
#include <map>
#include <type_traits>
#include <typeinfo>
#include <utility>

/// Names a class's fields once. The list fills them from scene files, templates and settings, copies them,
/// and writes and reads saved records, in this order. Private fields may stand in it. Give a field another
/// name in texts with `As(field, "name")`; put the fields of a record's base first with
/// `FieldsOf<Base>(this)` (components and settings get their base's fields by themselves).
///
///     class Bike : public StationaryActivity {
///         float topSpeed = 3; // units/s
///         Ref<Transform> saddle;
///         FIELDS(topSpeed, saddle)
#define FIELDS(...)                                                                                          \
    friend struct ::Engine::FieldAccess;                                                                     \
    template <class Visitor> void VisitOwnFields([[maybe_unused]] Visitor& visit) {                          \
        ENGINE_EACH(ENGINE_FIELD, __VA_ARGS__)                                                               \
    }
#define ENGINE_FIELD(field) visit(#field, field);

namespace Engine {

class Tracked;
struct FieldType;
struct Operation;

/// What a field's reader may ask of the text it is read from.
class Reading {
public:
    virtual ~Reading() = default;
    /// Says what is wrong; the field then keeps what it had.
    virtual void Problem(const Value& at, const std::string& what) = 0;
    /// Saved records hold enumerations as numbers, and unknown ones are kept.
    virtual bool IsSave() const { return false; }
    /// Who needs the values no longer may hand their texts over.
    virtual std::string TextOf(const Value& from) { return from.text; }
    /// The thing that a reference names. `fits` tells whether a candidate is of the wanted class; `isAsset`
    /// is set for classes that are loaded by path.
    virtual Tracked* Find(const Value& name, bool (*fits)(Tracked*), const std::type_info& wanted,
                          bool isAsset) {
        Problem(name, "references have no meaning here");
        return nullptr;
    }
    /// The component that a call such as "Bell.Play" names, and its operation.
    virtual Tracked* FindForCall(const Value& at, const Operation*& operation) {
        Problem(at, "calls have no meaning here");
        return nullptr;
    }
};

/// How a copy's references are turned: from the original's parts to the copy's.
class Copying {
public:
    virtual ~Copying() = default;
    virtual Tracked* CopyOf(Tracked* original) { return original; }
};

/// How values of one C++ type are read from text, written to it and copied.
struct FieldType {
    void (*read)(void* field, const Value& from, Reading& reading);
    void (*write)(const void* field, std::string& to);
    void (*copy)(void* to, const void* from, Copying& copying);
};

/// Specialise this to teach the engine a new type of field: static Read, Write and Copy.
template <class T> struct FieldTraits;

template <class T> const FieldType& FieldTypeOf() {
    static constexpr FieldType type{
        [](void* field, const Value& from, Reading& reading) {
            FieldTraits<T>::Read(*static_cast<T*>(field), from, reading);
        },
        [](const void* field, std::string& to) { FieldTraits<T>::Write(*static_cast<const T*>(field), to); },
        [](void* to, const void* from, Copying& copying) {
            if constexpr (requires(T& t, const T& f) { FieldTraits<T>::Copy(t, f, copying); })
                FieldTraits<T>::Copy(*static_cast<T*>(to), *static_cast<const T*>(from), copying);
            else
                *static_cast<T*>(to) = *static_cast<const T*>(from);
        }};
    return type;
}

template <class T> struct NamedField {
    T& field;
    const char* name;
};
template <class T> NamedField<T> As(T& field, const char* name) { return {field, name}; }

template <class Base> struct BaseFields {
    Base* base;
};
template <class Base> BaseFields<Base> FieldsOf(Base* base) { return {base}; }

/// Is shown each field of a thing, in the order of its list.
class FieldVisitor {
public:
    virtual ~FieldVisitor() = default;
    virtual void Visit(const char* name, void* field, const FieldType& type) = 0;

    template <class T> void operator()(const char* name, T& field) { Visit(name, &field, FieldTypeOf<T>()); }
    template <class T> void operator()(const char*, NamedField<T> field) {
        Visit(field.name, &field.field, FieldTypeOf<T>());
    }
    template <class Base> void operator()(const char*, BaseFields<Base> base);
};

struct FieldAccess {
    /// True when T itself, not only a base of it, states its fields.
    template <class T>
    static constexpr bool hasOwn = [] {
        if constexpr (requires { &T::template VisitOwnFields<FieldVisitor>; })
            return std::is_same_v<decltype(&T::template VisitOwnFields<FieldVisitor>),
                                  void (T::*)(FieldVisitor&)>;
        else
            return false;
    }();
    template <class T> static void Visit(T& thing, FieldVisitor& visitor) {
        if constexpr (hasOwn<T>) thing.VisitOwnFields(visitor);
    }
};

template <class T>
concept Record = std::is_class_v<T> && FieldAccess::hasOwn<T>;

template <class Base> void FieldVisitor::operator()(const char*, BaseFields<Base> base) {
    FieldAccess::Visit(*base.base, *this);
}

/// Fills the fields that the record `from` names; all others keep what they had.
void ReadFields(const Value& from, Reading& reading, const std::function<void(FieldVisitor&)>& visit);
void WriteFields(std::string& to, const std::function<void(FieldVisitor&)>& visit);
void CopyFields(const std::function<void(FieldVisitor&)>& visitTo,
                const std::function<void(FieldVisitor&)>& visitFrom, Copying& copying);

// ---- the types that fields can have ----

void WriteNumber(std::string& to, double number);
void WriteNumber(std::string& to, float number);

template <> struct FieldTraits<bool> {
    static void Read(bool& field, const Value& from, Reading& reading);
    static void Write(bool field, std::string& to) { to += field ? "true" : "false"; }
};

template <std::integral T> struct FieldTraits<T> {
    static void Read(T& field, const Value& from, Reading& reading) {
        if (from.whole && std::in_range<T>(from.integer))
            field = T(from.integer);
        else
            reading.Problem(from, Text("expected a whole number from ", +std::numeric_limits<T>::min(),
                                       " to ", +std::numeric_limits<T>::max(), ", found ", from.KindName()));
    }
    static void Write(T field, std::string& to) { to += Text(+field); }
};

template <std::floating_point T> struct FieldTraits<T> {
    static void Read(T& field, const Value& from, Reading& reading) {
        if (from.Is(Value::Kind::Number))
            field = T(from.number);
        else
            reading.Problem(from, Text("expected a number, found ", from.KindName()));
    }
    static void Write(T field, std::string& to) { WriteNumber(to, field); }
};

template <> struct FieldTraits<std::string> {
    static void Read(std::string& field, const Value& from, Reading& reading);
    static void Write(const std::string& field, std::string& to) { WriteText(to, field); }
};

template <class T>
    requires std::is_enum_v<T>
struct FieldTraits<T> {
    static void Read(T& field, const Value& from, Reading& reading) {
        std::int64_t value = std::int64_t(field);
        if (ReadEnum(value, EnumNamesOf<T>(), from, reading)) field = T(value);
    }
    static void Write(T field, std::string& to) { to += Text(std::int64_t(field)); }
};

template <class T> struct FieldTraits<std::vector<T>> {
    /// One value alone is a list of one.
    static void Read(std::vector<T>& field, const Value& from, Reading& reading) {
        field.clear();
        if (from.Is(Value::Kind::None)) return;
        auto add = [&](const Value& item) {
            T value{};
            FieldTraits<T>::Read(value, item, reading);
            field.push_back(std::move(value));
        };
        if (!from.Is(Value::Kind::List)) return add(from);
        field.reserve(from.items.size());
        for (const Value& item : from.items) add(item);
    }
    static void Write(const std::vector<T>& field, std::string& to) {
        to += '[';
        for (size_t i = 0; i < field.size(); ++i) {
            if (i) to += ',';
            FieldTraits<T>::Write(field[i], to);
        }
        to += ']';
    }
    static void Copy(std::vector<T>& to, const std::vector<T>& from, Copying& copying) {
        to.resize(from.size());
        for (size_t i = 0; i < from.size(); ++i) {
            T value{};
            FieldTypeOf<T>().copy(&value, &from[i], copying);
            to[i] = std::move(value);
        }
    }
};

template <class T> struct FieldTraits<std::map<std::string, T>> {
    static void Read(std::map<std::string, T>& field, const Value& from, Reading& reading) {
        if (!from.Is(Value::Kind::Record))
            return reading.Problem(from, Text("expected a record, found ", from.KindName()));
        for (const auto& [name, value] : from.members) FieldTraits<T>::Read(field[name], value, reading);
    }
    static void Write(const std::map<std::string, T>& field, std::string& to) {
        to += '{';
        for (bool first = true; const auto& [name, value] : field) {
            if (!std::exchange(first, false)) to += ',';
            WriteText(to, name);
            to += ':';
            FieldTraits<T>::Write(value, to);
        }
        to += '}';
    }
    static void Copy(std::map<std::string, T>& to, const std::map<std::string, T>& from, Copying& copying) {
        to.clear();
        for (const auto& [name, value] : from) FieldTypeOf<T>().copy(&to[name], &value, copying);
    }
};

/// A record inside a record: any class with FIELDS.
template <Record T> struct FieldTraits<T> {
    static void Read(T& field, const Value& from, Reading& reading) {
        ReadFields(from, reading, [&](FieldVisitor& visitor) { FieldAccess::Visit(field, visitor); });
    }
    static void Write(const T& field, std::string& to) {
        WriteFields(to, [&](FieldVisitor& visitor) { FieldAccess::Visit(const_cast<T&>(field), visitor); });
    }
    static void Copy(T& to, const T& from, Copying& copying) {
        CopyFields([&](FieldVisitor& visitor) { FieldAccess::Visit(to, visitor); },
                   [&](FieldVisitor& visitor) { FieldAccess::Visit(const_cast<T&>(from), visitor); },
                   copying);
    }
};

// ---- saved records ----

/// The record as one line of JSON: declared order, no white space, enumerations as numbers.
template <class T> std::string ToJson(const T& record) {
    std::string text;
    FieldTraits<T>::Write(record, text);
    return text;
}

/// Reads a saved record over `record`. Missing members keep their values, unknown ones are ignored. False,
/// with a warning in the log, when the text is no JSON; the record is then untouched.
template <class T> bool FromJson(std::string_view text, T& record);

/// The reader behind `FromJson`.
bool ReadSaved(std::string_view text, const std::function<void(const Value&, Reading&)>& read);

template <class T> bool FromJson(std::string_view text, T& record) {
    return ReadSaved(
        text, [&](const Value& value, Reading& reading) { FieldTraits<T>::Read(record, value, reading); });
}

} // namespace Engine
