#include "engine/scene/Builder.h"

#include "engine/device/Log.h"
#include "engine/objects/Layers.h"
#include "engine/scene/Resources.h"

namespace Engine {

namespace {

std::map<std::string, ObjectWords::Meaning, std::less<>>& Words() {
    static std::map<std::string, ObjectWords::Meaning, std::less<>> words;
    return words;
}

constexpr std::string_view plainWords[] = {"template", "active", "tag",   "objectLayer",
                                           "at",       "turn",   "scale", "children"};

// What calls may name on every object, and on every component.
const Operation setActive = OperationOf<&Object::SetActive>("SetActive");
const Operation setEnabled = OperationOf<&Component::SetEnabled>("SetEnabled");

bool IsShortWord(std::string_view word) {
    return !word.empty() && word[0] >= 'a' && word[0] <= 'z' &&
           std::find(std::begin(plainWords), std::end(plainWords), word) == std::end(plainWords);
}

/// False for words that only mean something beside another component.
bool AddsComponent(std::string_view word) {
    const ObjectWords::Meaning* meaning = ObjectWords::Find(word);
    const Class* type = meaning ? Class::Find(meaning->components.front()) : nullptr;
    return !type || type->make;
}

/// True for what an object, or one of its other components, can't do without.
bool IsNeeded(const Class& type, const Object& object) {
    if (&type == &object.transform->GetClass()) return true;
    for (const Component* component : object.Components())
        for (const Class* one = &component->GetClass(); one; one = one->base)
            for (auto need : one->needs)
                if (type.Is(*need()) && &component->GetClass() != &type) return true;
    return false;
}

} // namespace

void ObjectWords::Add(std::string word, std::vector<std::string> components, std::string field) {
    Meaning& meaning = Words()[std::move(word)];
    meaning.components.insert(meaning.components.end(), components.begin(), components.end());
    meaning.field = std::move(field);
}

const ObjectWords::Meaning* ObjectWords::Find(std::string_view word) {
    auto found = Words().find(word);
    return found == Words().end() ? nullptr : &found->second;
}

std::vector<std::string> ObjectWords::Names() {
    std::vector<std::string> names(std::begin(plainWords), std::end(plainWords));
    for (const auto& [word, meaning] : Words()) names.push_back(word);
    return names;
}

bool Builder::Check(std::string_view text) {
    try {
        Value objects = Value::Parse(text);
        for (Object* root : Build(objects)) Object::Discard(*root);
    } catch (const BadText& bad) { Problem(Value{.line = bad.line}, bad.problem); }
    return problems == 0;
}

void Builder::Problem(const Value& at, const std::string& what) {
    ++problems;
    Log::Warning(Text(source, ":", at.line, ": ", what));
}

std::vector<const Builder::Member*> Builder::ReadTop(const Value& file) {
    std::vector<const Member*> rest;
    for (const Member& member : file.members) {
        if (member.first != "namespace") {
            rest.push_back(&member);
            continue;
        }
        FieldTraits<std::vector<std::string>>::Read(namespaces, member.second, *this);
        for (const std::string& space : namespaces)
            if (!Class::IsNamespace(space))
                Problem(member.second, Text("no class stands in the namespace \"", space, "\""));
    }
    return rest;
}

std::vector<Object*> Builder::Build(const Value& objects) {
    if (!objects.Is(Value::Kind::Record)) {
        Problem(objects, Text("expected objects by name, found ", objects.KindName()));
        return {};
    }
    for (const Member* member : ReadTop(objects))
        if (Object* root = MakeObject(member->first, member->second)) roots.push_back(root);
    for (const Part& part : parts) {
        here = part.object;
        Component& component = *part.component;
        ReadFields(*part.fields, *this, [&](FieldVisitor& visitor) {
            visitor("enabled", component.enabled);
            component.GetClass().VisitFields(component, visitor);
        });
    }
    for (Object* root : roots)
        root->Each([](Object& object) {
            for (Component* component : object.components)
                Guarded(component, "OnFieldsSet", [&] { component->OnFieldsSet(); });
        });
    return roots;
}

Object* Builder::MakeObject(const std::string& name, const Value& text) {
    if (!text.Is(Value::Kind::Record)) {
        Problem(text, Text("\"", name, "\" should be a record, found ", text.KindName(), "; left out"));
        return nullptr;
    }
    Object* object = nullptr;
    if (const Value* from = text.Find("template")) {
        if (Ref<Object> original = Resources::Load<Object>(from->text)) {
            object = Object::CopyWithoutScene(*original);
            object->Each([&](Object& one) { inheritedChildren.insert(&one); });
        } else
            Problem(*from, Text("no template \"", from->text, "\"",
                                DidYouMean(from->text, Resources::Known(typeid(Template)))));
    }
    if (!object) object = Object::Make(name);
    object->name = name;
    Fill(*object, text);
    return object;
}

void Builder::Fill(Object& object, const Value& text) {
    for (const auto& [word, value] : text.members) {
        if (word == "template")
            continue;
        else if (word == "children")
            FillChildren(object, value);
        else if (word == "active")
            FieldTraits<bool>::Read(object.active, value, *this);
        else if (word == "tag")
            FieldTraits<std::string>::Read(object.tag, value, *this);
        else if (word == "objectLayer") {
            int layer = value.whole ? int(value.integer) : Layers::Find(value.text);
            if (layer >= 0 && layer < Layers::most)
                object.layer = layer;
            else
                Problem(value, Text("no object layer \"", value.text, "\"",
                                    DidYouMean(value.text, Layers::Names())));
        } else if (word == "at" || word == "turn" || word == "scale") {
            Value& only = *made.emplace_back(std::make_unique<Value>());
            only.kind = Value::Kind::Record;
            only.line = value.line;
            only.members.push_back({word, value});
            Value& number = only.members[0].second;
            if (word == "turn" && number.Is(Value::Kind::Number)) { // a turn in the picture's plane
                Value zero = number;
                zero.number = 0;
                number = Value{.kind = Value::Kind::List, .line = value.line, .items = {zero, zero, value}};
            }
            parts.push_back({&object, object.transform, &only});
        } else if (!IsShortWord(word))
            FillComponents(object, word, value);
    }
    // Once the components are there that they may be meant for; "order" after "picture", which brings a
    // sprite.
    for (bool adds : {true, false})
        for (const auto& [word, value] : text.members)
            if (IsShortWord(word) && AddsComponent(word) == adds) FillWord(object, word, value);
}

void Builder::FillChildren(Object& object, const Value& children) {
    for (const auto& [name, text] : children.members) {
        auto inherited = std::find_if(object.children.begin(), object.children.end(), [&](Object* child) {
            return child->name == name && inheritedChildren.contains(child);
        });
        bool isNew = inherited == object.children.end();
        if (text.Is(Value::Kind::None)) {
            if (isNew)
                Problem(text, Text("no child \"", name, "\" to remove"));
            else
                Object::Discard(**inherited);
        } else if (!isNew) {
            Object* child = *inherited;
            inheritedChildren.erase(child); // a second one of that name is a new child
            Fill(*child, text);
        } else if (Object* child = MakeObject(name, text)) {
            child->parent = &object;
            object.children.push_back(child);
        }
    }
}

void Builder::FillComponents(Object& object, const std::string& className, const Value& text) {
    const Class* type = Class::Find(className, namespaces);
    if (type && !type->Is(Class::Of<Component>())) type = nullptr;
    if (!type || !type->make) {
        Problem(text, Text(type ? "abstract component \"" : "no component \"", className, "\"",
                           DidYouMean(className, Class::Names()), "; left out"));
        return;
    }
    std::vector<Component*> there;
    for (Component* component : object.components)
        if (&component->GetClass() == type) there.push_back(component);
    if (text.Is(Value::Kind::None)) {
        if (IsNeeded(*type, object))
            return Problem(text, Text("\"", className, "\" is needed here and stays"));
        for (Component* component : there) {
            std::erase(object.components, component);
            std::erase_if(parts, [&](const Part& part) { return part.component == component; });
            delete component;
        }
        return;
    }
    auto fill = [&](const Value& fields, size_t index) {
        Component* component = index < there.size() ? there[index] : nullptr;
        if (!component)
            Guarded(&object, "adding a component", [&] { component = object.AddComponent(*type); });
        if (component) parts.push_back({&object, component, &fields});
    };
    if (!text.Is(Value::Kind::List)) return fill(text, 0);
    for (size_t i = 0; i < text.items.size(); ++i) fill(text.items[i], i);
}

void Builder::FillWord(Object& object, const std::string& word, const Value& text) {
    const ObjectWords::Meaning* meaning = ObjectWords::Find(word);
    if (!meaning)
        return Problem(text,
                       Text("no word \"", word, "\"", DidYouMean(word, ObjectWords::Names()), "; left out"));
    const Component* carrier = nullptr;
    for (const std::string& name : meaning->components)
        for (Component* component : object.components)
            if (const Class* type = Class::Find(name); !carrier && type && component->GetClass().Is(*type))
                carrier = component;
    if (!carrier) {
        const Class* type = Class::Find(meaning->components.front());
        if (!type || !type->make)
            return Problem(
                text, Text("\"", word, "\" needs the component ", meaning->components.front(), "; left out"));
        carrier = object.AddComponent(*type);
    }
    Value& only = *made.emplace_back(std::make_unique<Value>());
    only.kind = Value::Kind::Record;
    only.line = text.line;
    only.members.push_back({meaning->field, text});
    parts.push_back({&object, const_cast<Component*>(carrier), &only});
}

// ---- references ----

Object* Builder::FindObject(std::string_view path) {
    if (path.starts_with('@')) return Resources::Load<Object>(path.substr(1)).Get();
    if (!path.starts_with('/')) return here ? here->Find(path).Get() : nullptr;
    path.remove_prefix(1);
    size_t slash = path.find('/');
    for (Object* root : roots)
        if (root->name == path.substr(0, slash))
            if (Ref<Object> found = slash == path.npos ? root : root->Find(path.substr(slash + 1)))
                return found.Get();
    return nullptr;
}

Tracked* Builder::Find(const Value& name, bool (*fits)(Tracked*), const std::type_info& wanted,
                       bool isAsset) {
    if (name.Is(Value::Kind::None)) return nullptr;
    if (!name.Is(Value::Kind::Text)) {
        Problem(name, Text("expected a name, found ", name.KindName()));
        return nullptr;
    }
    if (isAsset) {
        Asset* asset = Resources::LoadAsset(wanted, name.text, source, name.line);
        if (asset && fits(asset)) return asset;
        Problem(name, Text(asset ? "of another kind than is wanted here: \"" : "no asset \"", name.text, "\"",
                           asset ? "" : DidYouMean(name.text, Resources::Known(wanted))));
        return nullptr;
    }
    Object* object = FindObject(name.text);
    if (!object && !here) {
        Problem(name, Text("no template \"", name.text, "\"; settings name one with \"@\" and its path"));
        return nullptr;
    }
    if (!object) {
        std::vector<std::string> near;
        for (Object* root : roots) root->Each([&](Object& one) { near.push_back(one.name); });
        Problem(name, Text("no object \"", name.text, "\" from ", here->Path(),
                           DidYouMean(name.text.substr(name.text.rfind('/') + 1), near)));
        return nullptr;
    }
    if (fits(object)) return object;
    for (Component* component : object->components)
        if (fits(component)) return component;
    Problem(name, Text("\"", name.text, "\" has no component that fits here"));
    return nullptr;
}

/// "Bell.Play": the component on "Bell" that has "Play"; "Bell.AudioSource.Play" says which. Without a path:
/// here.
Tracked* Builder::FindForCall(const Value& at, const Operation*& operation) {
    std::string_view text = at.text;
    size_t slash = text.rfind('/') == text.npos ? 0 : text.rfind('/') + 1, dot = text.rfind('.');
    if (dot == text.npos || dot < slash) dot = slash ? text.size() : text.npos;
    std::string_view name = dot == text.npos ? text : text.substr(std::min(dot + 1, text.size()));
    std::string_view path = dot == text.npos ? "." : text.substr(0, dot);
    const Class* type = nullptr;
    if (size_t before = path.rfind('.'); before != path.npos && before > slash)
        if ((type = Class::Find(path.substr(before + 1), namespaces))) path = path.substr(0, before);
    if (!type && path.find('/') == path.npos && !FindObject(path))
        if ((type = Class::Find(path, namespaces))) path = ".";

    Object* object = FindObject(path);
    if (!object) {
        Problem(at, Text("no object \"", path, "\" for the call \"", text, "\""));
        return nullptr;
    }
    if (name == setActive.name && !type) {
        operation = &setActive;
        return object;
    }
    if (name == setEnabled.name && !type) {
        Problem(at,
                Text("\"", text, "\" does not say which component, as \"Bell.SoundSource.SetEnabled\" does"));
        return nullptr;
    }
    std::vector<std::string> known;
    for (Component* component : object->components) {
        if (type && !component->GetClass().Is(*type)) continue;
        operation = name == setEnabled.name ? &setEnabled : component->GetClass().FindOperation(name);
        if (operation) return component;
        for (const Class* one = &component->GetClass(); one; one = one->base)
            for (const Operation& own : one->operations) known.emplace_back(own.name);
    }
    Problem(at, Text("no operation \"", name, "\" on \"", object->name, "\"", DidYouMean(name, known)));
    return nullptr;
}

// ---- settings ----

SettingsAsset* Builder::BuildSettings(const Value& text, const std::function<void(SettingsAsset&)>& onMade) {
    const std::vector<const Member*> records = ReadTop(text);
    if (records.size() != 1) {
        Problem(text, "expected one record under the name of its class");
        return nullptr;
    }
    const auto& [className, fields] = *records.front();
    const Class* type = Class::Find(className, namespaces);
    std::unique_ptr<Tracked> thing(type && type->make ? type->make() : nullptr);
    auto* settings = dynamic_cast<SettingsAsset*>(thing.get());
    if (!settings) {
        Problem(fields, Text("no settings class \"", className, "\"", DidYouMean(className, Class::Names())));
        return nullptr;
    }
    thing.release();
    settings->type = type;
    onMade(*settings);
    ReadFields(fields, *this, [&](FieldVisitor& visitor) { type->VisitFields(*settings, visitor); });
    Guarded(settings, "OnLoaded", [&] { settings->OnLoaded(); });
    return settings;
}

} // namespace Engine
