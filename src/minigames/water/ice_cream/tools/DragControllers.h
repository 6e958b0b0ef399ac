#pragma once

#include "foundation/widgets/drags/DragObjectController.h"
#include "minigames/water/ice_cream/steps/GamePartControllers.h"
#include "minigames/water/ice_cream/tools/AssemblyParts.h"

namespace IceCream {

/// Takes a cone, a ball or a sprinkle from its tray, which never runs out.
class TrayDragController : public DragObjectController {
public:
    FIELDS(partController, gamePartController, takeSound)

protected:
    void OnBeginDragAction() override;
    void OnBackAction() override;
    void CompleteMoveBack() override;

private:
    Ref<TrayAssemblyPart> partController;
    Ref<GeneralGamePartController> gamePartController;
    std::string takeSound;
};

/// Carries a bottle. It is not dropped on the stand: it pours as soon as it gets there.
class BottleDragController : public DragObjectController {
public:
    FIELDS(bottleController, gamePartController, bottleSprite, dragOrder)

protected:
    void OnCreated() override;
    void OnStarted() override { defaultOrder = bottleSprite->Order(); }
    void OnBeginDragAction() override;
    void OnDragAction() override { bottleController->ChekRotation(); }
    void OnBackAction() override;
    void CompleteMoveBack() override { bottleSprite->SetOrder(defaultOrder); }

private:
    void FlyBack();

    Ref<BottleAssemblyPart> bottleController;
    Ref<BottleGamePartController> gamePartController;
    Ref<Engine::SpriteRenderer> bottleSprite;
    int dragOrder = 0;

    int defaultOrder = 0;
};

/// Carries the finished ice cream.
class IceCreamDragController : public DragObjectController {
public:
    FIELDS(sortingGroup)

protected:
    void OnBeginDragAction() override { sortingGroup->SetLayer("OverDefault"); }

private:
    Ref<Engine::SortingGroup> sortingGroup;
};

} // namespace IceCream
