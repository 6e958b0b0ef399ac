#include "engine/objects/Class.h"

namespace Showroom {
COMPONENT_LIST(RegisterShowroom, HallView, GlitterDoll, Mannequin, DollList, BallDropper, HoppingBall,
               TouchBell, WanderingLens, ChalkBoard, ToyTelevision, EaseRunner, HungryDoll, Peekaboo,
               CurveLine, PhotoFrame, CarefulButton, ColorChoice, StickerSheet, Treasure, ShortLesson,
               PanelSheet, BalloonGame, ToyAlley, ToyPicker, Snapshot, BarKeys)
}

void RegisterGameShowroom() { Showroom::RegisterShowroom(); }
