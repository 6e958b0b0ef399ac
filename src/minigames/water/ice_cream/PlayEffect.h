#pragma once

#include "framework/audio/AudioController.h"

namespace IceCream {

/// A sound that is not started again while it plays.
inline void PlayEffect(const char* name) {
    KOZ::AudioControllerBase::Play(name).Group(KOZ::StreamGroup::FX).AllowDuplicate(false).Start();
}

} // namespace IceCream
