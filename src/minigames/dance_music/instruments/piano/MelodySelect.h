#pragma once

#include "engine/ui/Image.h"
#include "engine/ui/ScrollView.h"
#include "engine/ui/Toggle.h"
#include "framework/panels/PointerClickBase.h"
#include "minigames/dance_music/instruments/piano/NoteSheet.h"

namespace Game::RurerEdar::Music_Instruments::Scripts::MelodySelect {

/// One melody of the list. Each tap on it lets its beginning be heard.
class NoteSheetSelectButton : public KOZ::PointerClickBase {
public:
    /// If its toggle is on, the holder gets its melody at once.
    void Initialize(Ref<INoteSheetHolder> holder);
    /// Switched off, it leaves the holder what it has.
    void OnChangeState(bool isOn);
    const Ref<NoteSheet>& Melody() const { return noteSheet; }
    void Click() override { noteSheetHolder->PlayBeginning(noteSheet); }

private:
    Ref<Engine::Toggle> toggle;
    Ref<NoteSheet> noteSheet;
    Ref<Engine::Image> image, icon;
    Ref<Engine::Sprite> selectedImage, notSelectedImage;
    FIELDS(toggle, noteSheet, image, icon, selectedImage, notSelectedImage)

    Ref<INoteSheetHolder> noteSheetHolder;
};

/// The dots under the list, one for each page. The last one lights only at the very end.
class ScrollMark : public Component {
protected:
    void OnStarted() override;

private:
    void ShowPage(Vec2 position);

    Ref<Engine::ScrollView> scrollRect;
    Ref<Engine::Sprite> selected, notSelected;
    std::vector<Ref<Engine::Image>> marks;
    FIELDS(scrollRect, selected, notSelected, marks)
};

} // namespace Game::RurerEdar::Music_Instruments::Scripts::MelodySelect
