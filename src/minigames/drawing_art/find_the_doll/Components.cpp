#include "engine/objects/Class.h"

namespace ArtClub::FindTheDoll {
COMPONENT_LIST(RegisterFindTheDoll, FindTheDollController, SearchTimer, DollSkinData, DollSkinSetter,
               GameBorders, DollSkinSetterInspector, StayPoints, DollFlipper, DollMoving, DollAnimationBase,
               DollAnimation, DollController, TriggerObject, DollClickHandler, DollColliderHandler, UIHead,
               TaskDollHeadPanel, CameraMoving, CameraScaler, FindTheDollSoundHandler, UICamaraContent)
}

void RegisterMinigamesDrawingArtFindTheDoll() { ArtClub::FindTheDoll::RegisterFindTheDoll(); }
