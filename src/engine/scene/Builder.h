#pragma once

#include "engine/scene/Asset.h"

#include <unordered_set>

namespace Engine {

/// Short ways to say something of an object in a scene file: a word in lower case that stands for a field of
/// a component.
///
///     ObjectWords::Add("picture", {"SpriteRenderer"}, "sprite");
///
/// The word goes to the first of these components that the object has; when it has none, the first one is
/// added. Other modules may add components to a word that is there.
class ObjectWords {
public:
    struct Meaning {
        std::vector<std::string> components;
        std::string field;
    };
    static void Add(std::string word, std::vector<std::string> components, std::string field);
    static const Meaning* Find(std::string_view word);
    static std::vector<std::string> Names();
};

/// Turns a text in the form of a scene file into objects. What is wrong in it is logged with file and line,
/// and costs just that one thing.
class Builder : public Reading {
public:
    explicit Builder(std::string source) : source(std::move(source)) {}

    /// Makes the objects, with all fields filled, in no scene and with no moment called.
    std::vector<Object*> Build(const Value& objects);
    /// Fills a settings record from `{ "ClassName": { fields } }`. None when the class is not known.
    /// `onMade` gets the record before it is filled, so that the settings that it names can name it in turn.
    SettingsAsset* BuildSettings(const Value& text, const std::function<void(SettingsAsset&)>& onMade);

    /// Builds the objects of a scene's text and throws them away; false when there was a problem.
    bool Check(std::string_view text);

private:
    using Member = decltype(Value::members)::value_type;
    struct Part {
        Object* object;
        Component* component;
        const Value* fields;
    };

    void Problem(const Value& at, const std::string& what) override;
    Tracked* Find(const Value& name, bool (*fits)(Tracked*), const std::type_info& wanted,
                  bool isAsset) override;
    Tracked* FindForCall(const Value& at, const Operation*& operation) override;

    /// Notes the file's "namespace", and gives all else that stands at its top.
    std::vector<const Member*> ReadTop(const Value& file);
    Object* MakeObject(const std::string& name, const Value& text);
    void Fill(Object& object, const Value& text);
    void FillChildren(Object& object, const Value& children);
    void FillComponents(Object& object, const std::string& className, const Value& text);
    void FillWord(Object& object, const std::string& word, const Value& text);
    Object* FindObject(std::string_view path);

    std::string source;
    std::vector<std::string> namespaces; ///< in which the file speaks
    int problems = 0;
    std::vector<Object*> roots;
    std::vector<Part> parts;                       ///< fields to fill once all objects are there
    Object* here = nullptr;                        ///< whose fields are being filled
    std::unordered_set<Object*> inheritedChildren; ///< from templates; texts change these by name
    std::vector<std::unique_ptr<Value>> made;
};

} // namespace Engine
