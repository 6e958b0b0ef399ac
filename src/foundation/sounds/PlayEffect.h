#pragma once

#include "framework/audio/AudioController.h"

/// A sound that is not started again while it plays.
inline void PlayEffect(const char* name) {
    KOZ::AudioControllerBase::Play(name).AllowDuplicate(false).Start();
}
