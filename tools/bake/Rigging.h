#pragma once

#include "Pictures.h"
#include "engine/data/Value.h"
#include "engine/skeleton/Rig.h"

// What the dolls and all other skeletons are made with.

namespace Bake {

/// How the game shows a skeleton. Dolls are drawn looking right and stand looking left.
enum class Facing { AsDrawn, Mirrored };

/// A shift in a drawing (y down) in world units, and a clockwise angle there as the game counts it.
Engine::Vec2 InWorld(Engine::Vec2 drawn, Facing facing);
float TurnInWorld(float drawn, Facing facing);

/// The bones and slots of a "skeleton.json", with the usual drawing order of each view. With one view, bones
/// stand `at` their place and the slots are one list; with more, both go by the view's name.
/// Throws std::runtime_error when nothing can be made of it.
Engine::Rig ReadBones(const std::filesystem::path& file, const std::vector<std::string>& views,
                      Facing facing);

/// The slot that a group of a drawing fills: "eyes" and "eyes.closed" both fill "eyes". -1 when none.
int SlotOf(const Engine::Rig& rig, const std::string& group);

/// The ids of a drawing's outermost groups. Fails at one that fills no slot.
std::vector<std::string> GroupsOf(const Engine::Rig& rig, std::string_view svg);

/// One group of a drawing, with its pivot on the joint at 0,0.
DrawnPicture DrawPart(const Drawing& drawing, const std::string& group, float scale, Facing facing);

} // namespace Bake
