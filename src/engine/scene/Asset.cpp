#include "engine/scene/Asset.h"

namespace Engine {

Template::Template(Object* root) : root(root), refsAtRest(InnerRefs()) {}

int Template::InnerRefs() const {
    int refs = 0;
    root->Each([&](Object& object) {
        refs += object.RefCount();
        for (Component* component : object.Components()) refs += component->RefCount();
    });
    return refs;
}

Template::~Template() { Object::Discard(*root); }

} // namespace Engine
