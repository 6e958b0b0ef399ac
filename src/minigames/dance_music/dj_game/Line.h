#pragma once

#include "engine/Engine.h"

namespace RurerEdar::DJGame {

/// A note on its way.
class SoundItem : public Component {
public:
    /// It has been hit.
    bool Clicked() const { return activate; }
    void SetComplete() { activate = true; }

private:
    bool activate = false;
};

/// A lane. Its notes come ever faster and larger, as if from afar, and are gone at its end.
class Line : public Component {
public:
    /// Sends a note, at once whatever `time` says.
    void Init(float time);
    void SetOffsetTime(float time) { offsetTime = time; }

private:
    Ref<Transform> startPosition, endPosition;
    Ref<SoundItem> noteTemplate;
    float offsetTime = 0; ///< s from start to end
    FIELDS(startPosition, endPosition, noteTemplate, offsetTime)
};

} // namespace RurerEdar::DJGame
