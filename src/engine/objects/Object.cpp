#include "engine/objects/Object.h"

#include "engine/objects/Swell.h"
#include "engine/scene/World.h"

namespace Engine {

namespace {

void StandInWorld(Transform& transform, Vec3 at, const Quaternion& turn, Vec3 size) {
    const Transform* parent = transform.Parent();
    const Vec3 outer = parent ? Swell::WorldScaleAtRest(*parent) : Vec3{1, 1, 1}, own = transform.Scale();
    transform.SetPosition(at);
    transform.SetTurn(turn);
    transform.SetScale({outer.x ? size.x / outer.x : own.x, outer.y ? size.y / outer.y : own.y,
                        outer.z ? size.z / outer.z : own.z});
}

void StandOnParent(Transform& transform) {
    transform.SetLocalPosition({});
    transform.SetLocalAngles({});
}

} // namespace

// ---- components ----

Component* Object::MakeComponent(const Class& type) {
    if (!type.make) throw std::logic_error(Text(type.name, " is abstract and can't be added to ", Path()));
    auto* component = dynamic_cast<Component*>(type.make());
    if (!component) throw std::logic_error(Text(type.name, " is no component"));
    component->type = &type;
    component->object = this;
    component->transform = transform;
    components.push_back(component);
    component->OnAdded();
    return component;
}

Component* Object::AddComponent(const Class& type) {
    auto find = [&](const Class& wanted) -> Component* {
        for (Component* component : components)
            if (component->GetClass().Is(wanted)) return component;
        return nullptr;
    };
    if (type.onlyOne)
        if (Component* there = find(type)) return there;
    for (const Class* base = &type; base; base = base->base)
        for (auto need : base->needs)
            if (!find(*need())) AddComponent(*need());
    Component* component = MakeComponent(type);
    if (shown) Wake(*component);
    return component;
}

// ---- making and placing ----

Object* Object::Make(std::string name) {
    auto* object = new Object;
    object->name = std::move(name);
    object->transform = static_cast<Transform*>(object->MakeComponent(Class::Of<Transform>()));
    object->transform->transform = object->transform;
    return object;
}

Ref<Object> Object::New(std::string name, Object* parent) {
    Ref<Scene> scene = parent ? nullptr : Scene::Active();
    if (!parent && !scene) throw std::logic_error(Text("no scene is active that could hold \"", name, "\""));
    Object* object = Make(std::move(name));
    object->Attach(parent, parent ? parent->scene : scene.Get());
    object->Refresh();
    return object;
}

std::vector<Object*>& Object::Siblings() { return parent ? parent->children : scene->roots; }

void Object::Attach(Object* to, Scene* in) {
    parent = to;
    SetScene(in);
    if (parent || scene) Siblings().push_back(this);
    ++arrangement;
    transform->MarkStale();
}

void Object::Detach() {
    if (parent || scene) std::erase(Siblings(), this);
    ++arrangement;
    parent = nullptr;
    scene = nullptr;
}

void Object::SetScene(Scene* to) {
    scene = to;
    for (Object* child : children) child->SetScene(to);
}

void Object::SetParent(Object* to, Keep keep) {
    if (to == parent) {
        if (keep == Keep::Zero) StandOnParent(*transform);
        return;
    }
    if (to && (to == this || to->IsBelow(*this)))
        throw std::logic_error(Text(Path(), " can't go below itself"));
    Vec3 at = transform->Position(), size = Swell::WorldScaleAtRest(*transform);
    Quaternion turn = transform->Turn();
    Scene* in = to ? to->scene : scene;
    Detach();
    Attach(to, in);
    if (keep == Keep::World) {
        StandInWorld(*transform, at, turn, size);
    } else if (keep == Keep::Zero) {
        StandOnParent(*transform);
    }
    Refresh();
}

int Object::SiblingIndex() const {
    const auto& all = const_cast<Object*>(this)->Siblings();
    return int(std::find(all.begin(), all.end(), this) - all.begin());
}

void Object::SetSiblingIndex(int index) {
    auto& all = Siblings();
    std::erase(all, this);
    all.insert(all.begin() + std::clamp(index, 0, int(all.size())), this);
    ++arrangement;
}

int Object::Sequence() const {
    static unsigned numbered = 0;
    if (numbered == arrangement) return sequence;
    numbered = arrangement;
    int next = 0;
    auto number = [&](auto& self, const Object& object) -> void {
        object.sequence = next++;
        for (const Object* child : object.children) self(self, *child);
    };
    for (Scene* one : World::Scenes())
        for (const Object* root : one->Roots()) number(number, *root);
    return sequence;
}

void Object::SetLayer(int to) {
    Each([&](Object& object) { object.layer = to; });
}

// ---- finding ----

bool Object::IsBelow(const Object& other) const {
    for (const Object* above = parent; above; above = above->parent)
        if (above == &other) return true;
    return false;
}

Ref<Object> Object::FindBelow(std::string_view wanted) const {
    for (size_t i = children.size(); i-- > 0;) {
        if (Ref<Object> found = children[i]->FindBelow(wanted)) return found;
        if (children[i]->name == wanted) return children[i];
    }
    return nullptr;
}

Ref<Object> Object::Find(std::string_view path) const {
    const Object* at = this;
    while (at && !path.empty()) {
        size_t slash = path.find('/');
        std::string_view step = path.substr(0, slash);
        path = slash == path.npos ? "" : path.substr(slash + 1);
        if (step == ".." || step == "." || step.empty()) {
            if (step == "..") at = at->parent;
            continue;
        }
        auto child = std::find_if(at->children.begin(), at->children.end(),
                                  [&](Object* o) { return o->name == step; });
        at = child == at->children.end() ? nullptr : *child;
    }
    return const_cast<Object*>(at);
}

std::string Object::Path() const { return parent ? Text(parent->Path(), "/", name) : name; }

// ---- switches ----

void Object::SetActive(bool on) {
    if (active == on) return;
    active = on;
    Refresh();
}

void Object::Refresh() { Refresh({this}); }

/// First all flags, then all moments: whoever is told finds the others in their new state.
void Object::Refresh(const std::vector<Object*>& roots) {
    std::vector<Object*> changed;
    auto mark = [&](auto& self, Object& object, bool above) -> void {
        bool now = object.active && above;
        if (now == object.shown) return;
        object.shown = now;
        if (now) object.shownAt = Time::Seen();
        changed.push_back(&object);
        for (Object* child : object.children) self(self, *child, now);
    };
    for (Object* root : roots)
        mark(mark, *root, root->parent ? root->parent->shown : root->scene && root->scene->isLive);
    for (Object* object : changed)
        for (size_t i = 0; i < object->components.size(); ++i) {
            if (object->shown)
                Wake(*object->components[i]);
            else
                Sleep(*object->components[i]);
        }
}

void Object::Discard(Object& object) {
    if (object.parent) std::erase(object.parent->children, &object);
    for (Object* child : std::vector<Object*>(object.children)) Discard(*child);
    for (size_t i = object.components.size(); i-- > 0;)
        delete object.components[i]; // the transform last: others lean on it
    delete &object;
}

void Object::Wake(Component& component) {
    auto isWanted = [&] { return component.IsAlive() && component.object->shown; };
    if (!isWanted()) return;
    if (!component.created) {
        component.created = true;
        Guarded(&component, "OnCreated", [&] { component.OnCreated(); });
    }
    if (!isWanted() || !component.enabled || component.shown) return;
    component.shown = true;
    World::List(component);
    if (!component.started) World::AwaitStart(component);
    Guarded(&component, "OnShown", [&] { component.OnShown(); });
}

void Object::Sleep(Component& component) {
    if (component.hasMachines && !component.object->shown) Machines::StopOf(component);
    if (!component.shown) return;
    component.shown = false;
    Guarded(&component, "OnHidden", [&] { component.OnHidden(); });
}

// ---- copies ----

namespace {

class CopyMap : public Copying {
public:
    Tracked* CopyOf(Tracked* original) override {
        auto found = copies.find(original);
        return found == copies.end() ? original : found->second;
    }
    std::unordered_map<const Tracked*, Tracked*> copies;
};

} // namespace

/// Makes copies outside of any scene.
class Copier {
public:
    Object* Copy(const Object& original) {
        Object* copy = CopyTree(original);
        for (auto& [from, to] : components) {
            const Class& type = from->GetClass();
            CopyFields(
                [&](FieldVisitor& visitor) { type.VisitFields(*to, visitor); },
                [&](FieldVisitor& visitor) { type.VisitFields(*const_cast<Component*>(from), visitor); },
                map);
        }
        for (auto& [from, to] : components) Guarded(to, "OnFieldsSet", [to = to] { to->OnFieldsSet(); });
        return copy;
    }

private:
    Object* CopyTree(const Object& original) {
        Object* copy = Object::Make(original.name);
        copy->tag = original.tag;
        copy->layer = original.layer;
        copy->active = original.active;
        for (size_t i = 0; i < original.components.size(); ++i) {
            const Component* from = original.components[i];
            Component* to = i == 0 ? copy->transform : copy->MakeComponent(from->GetClass());
            to->enabled = from->enabled;
            components.emplace_back(from, to);
            map.copies[from] = to;
        }
        map.copies[&original] = copy;
        for (const Object* child : original.children) {
            Object* below = CopyTree(*child);
            below->parent = copy;
            copy->children.push_back(below);
        }
        return copy;
    }

    std::vector<std::pair<const Component*, Component*>> components;
    CopyMap map;
};

Object* Object::CopyWithoutScene(const Object& original) { return Copier().Copy(original); }

Ref<Object> Object::Place(Object* copy, Object* below, const std::function<void()>& place) {
    Ref<Scene> scene = below ? nullptr : Scene::Active();
    copy->Attach(below, below ? below->scene : scene.Get());
    place();
    copy->Refresh();
    return copy;
}

Ref<Object> Copy(const Object& original, Object* parent, Keep keep) {
    Object* copy = Object::CopyWithoutScene(original);
    return Object::Place(copy, parent, [&] {
        if (keep == Keep::World) {
            const Transform& from = *original.transform;
            StandInWorld(*copy->transform, from.Position(), from.Turn(), Swell::WorldScaleAtRest(from));
        } else if (keep == Keep::Zero) {
            StandOnParent(*copy->transform);
        }
    });
}

Ref<Object> CopyAt(const Object& original, Vec3 point, Object* parent) {
    Object* copy = Object::CopyWithoutScene(original);
    return Object::Place(copy, parent, [&] {
        copy->transform->SetPosition(point);
        copy->transform->SetTurn({});
    });
}

} // namespace Engine
