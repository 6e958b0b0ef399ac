#pragma once

#include "engine/input/Pointer.h"
#include "engine/ui/Label.h"
#include "engine/ui/ScrollView.h"
#include "engine/ui/Slider.h"
#include "engine/ui/Toggle.h"
#include "framework/services/AgentObject.h"

namespace KOZ {

/// What testers see above every scene: how fast it runs, how long it has, and all errors. They can also
/// change the speed of time. Its button can be dragged anywhere.
class TestHelper : public AgentObject<TestHelper>, public Engine::IBeginDrag, public Engine::IDrag {
public:
    void OnCreated() override;
    void OnShown() override;
    void OnHidden() override;
    void OnFrame() override;

    void OnBeginDrag(Engine::PointerEvent& event) override { event.mayClick = false; }
    void OnDrag(Engine::PointerEvent& event) override;

    void OpenErrors();
    void CloseErrors();
    void CopyErrors();

    FIELDS(mainButton, mainLabel, information, opened, timeScale, timeLabel, errorsButton, errorsLabel,
           errorsView, errorsText)

private:
    void HandleLog(const Log::Entry& entry);
    void CountAd(bool visible) { interShownCount += visible; }
    void SetOpen(bool open);
    void SetTimeScale(float steps);
    void UpdateInformation();

    Ref<Engine::Toggle> mainButton; ///< on while the helper is open
    Ref<Engine::Label> mainLabel, information;
    Ref<Engine::Rectangle> opened; ///< what is seen only then
    Ref<Engine::Slider> timeScale;
    Ref<Engine::Label> timeLabel;
    Ref<Engine::Rectangle> errorsButton; ///< with the one that copies
    Ref<Engine::Label> errorsLabel;
    Ref<Engine::ScrollView> errorsView;
    Ref<Engine::Label> errorsText;

    int errorsCount = 0, interShownCount = 0;
    std::string errorsList;
    int lastFPS = 0;
    double nextUpdateTime = 0;
    int logListener = 0;
};

} // namespace KOZ
