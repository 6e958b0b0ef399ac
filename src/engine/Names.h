#pragma once

// The engine's names that game code uses on every page, without their namespace. A class of the game that
// bears one of these names hides it in its own namespace; there, write Engine:: in front.

using Engine::Callback;
using Engine::Color;
using Engine::Component;
using Engine::Connections;
using Engine::Curve;
using Engine::Event;
using Engine::FrameEnd;
using Engine::Keep;
using Engine::NextFrame;
using Engine::Object;
using Engine::RealSeconds;
using Engine::Rect;
using Engine::Ref;
using Engine::Resources;
using Engine::Running;
using Engine::Seconds;
using Engine::SettingsAsset;
using Engine::Steps;
using Engine::Text;
using Engine::Transform;
using Engine::Until;
using Engine::Vec2;
using Engine::Vec3;
using Engine::World;

namespace Log = Engine::Log;
namespace Time = Engine::Time;
namespace Random = Engine::Random;
