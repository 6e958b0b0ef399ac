#pragma once

#include "foundation/widgets/PanelMover.h"
#include "minigames/drawing_art/find_the_doll/camera/UICamaraContent.h"
#include "minigames/drawing_art/find_the_doll/task/DollClickHandler.h"
#include "minigames/drawing_art/find_the_doll/task/UIHead.h"

namespace ArtClub::FindTheDoll {

/// Shows who is sought, and who has been found.
class TaskDollHeadPanel : public Component {
public:
    Event<> ActivateTimer; ///< all heads are shown
    Event<> Complete;      ///< all are found

    /// Adds empty portraits.
    void CreateHeads(int count);
    /// Slides in and fills them, one by one.
    void Init(std::vector<Looks> skins) { Start(ShowHeads(std::move(skins))); }
    /// If she is on the panel, she is found and her photo is taken.
    void OnClicked(DollClickHandler& doll);
    /// Slides out, without its portraits.
    void ResetState();
    int HeadCount() const { return int(heads.size()); }

private:
    Steps ShowHeads(std::vector<Looks> skins);

    Ref<PanelMover> panelMover;
    Ref<Object> parent;
    Ref<UIHead> head;
    Ref<UICamaraContent> content;
    Ref<FindTheDollSoundHandler> soundHandler;
    std::vector<Ref<UIHead>> heads;
    FIELDS(panelMover, parent, head, content, soundHandler)
};

} // namespace ArtClub::FindTheDoll
