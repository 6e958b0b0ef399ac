#pragma once

#include "Play.h"

#include "engine/physics/Contact.h"

namespace Engine {

/// Notes what its object hears of contacts: "+Floor" for the beginning, "-Floor" for the end; stays are
/// counted.
class Witness : public Component {
public:
    std::string heard;
    int stays = 0;
    Vec2 normal; ///< of the first contact point, when it began
    int points = 0;
    bool wasTrigger = false;
    std::function<void(const Contact&)> onEnter, onExit;

    /// What was heard since the last question.
    std::string Heard() { return std::exchange(heard, ""); }

    void OnContactEnter(const Contact& contact) override {
        heard += "+" + contact.object.name;
        points = int(contact.points.size());
        if (points) normal = contact.points[0].normal;
        wasTrigger = contact.isTrigger;
        if (onEnter) onEnter(contact);
    }
    void OnContactStay(const Contact&) override { ++stays; }
    void OnContactExit(const Contact& contact) override {
        heard += "-" + contact.object.name;
        if (onExit) onExit(contact);
    }
};

} // namespace Engine
