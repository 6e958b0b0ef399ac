#include "game/showroom/DollList.h"

#include "engine/skeleton/UiSkeleton.h"
#include "engine/ui/Control.h"

namespace Showroom {

COMPONENT(DollList, Component)

void DollList::OnStarted() {
    for (int i = 0; i < int(Master::All().size()); ++i) {
        const Master& master = Master::All()[size_t(i)];
        Ref<Object> made = Copy(*button, object);
        made->name = master.name;
        Ref<UiSkeleton> doll = made->GetBelow<UiSkeleton>();
        doll->SetSkin(master.Dress(doll->GetRig()));
        made->Get<Button>()->onClick.Add(mannequin.Get(), [=, this] { mannequin->Wear(i); });
    }
}

} // namespace Showroom
