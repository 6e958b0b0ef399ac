#pragma once

#include "engine/ui/Label.h"

namespace Game::Bowling {

/// The large display of the last ball.
class MainTable : public Component {
public:
    void WritePoint(int value) { WritePoint(std::to_string(value)); }
    void WritePoint(const std::string& text) { pointText->text = text; }

private:
    Ref<Engine::Label> pointText;
    FIELDS(pointText)
};

} // namespace Game::Bowling
