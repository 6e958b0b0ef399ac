#pragma once

#include "framework/panels/OrderedViewsManager.h"
#include "framework/panels/PointerClickBase.h"

namespace KOZ {

/// Opens a page outside the game.
class OpenURL : public PointerClickBase {
public:
    void Click() override;

    FIELDS(URL, overrideForIOS)

private:
    std::string URL = "https://fourclubs.example/";
    std::string overrideForIOS; ///< empty: the same
};

/// Opens what the settings name as the privacy policy, or the terms of use. Without an address its object is
/// not there.
class OpenPolicyURL : public PointerClickBase {
public:
    void Click() override;
    void OnStarted() override;

    FIELDS(openTermsOfUse)

private:
    const std::string& GetURL() const;
    bool openTermsOfUse = false;
};

/// Something on the screen that leads out of the game.
class IExternalLinkView {
public:
    virtual ~IExternalLinkView() = default;
    virtual bool IsStatic() const = 0;
    virtual void Show(bool visible) = 0;
};

/// Whatever leads out of the game makes room for panels: it takes turns with the other ordered views.
class ExternalLinkComponent : public Component, public IOrderedView, public IExternalLinkView {
public:
    bool is_static = false; ///< stays beneath all others; else it comes above them when it appears
    Event<> OnExternalLinkHide, OnExternalLinkShow;

    bool IsStatic() const override { return is_static; }
    void Show(bool visible) override { OnVisibilityChanged(visible); }
    void OnVisibilityChanged(bool visible) override;
    void OnShown() override;
    void OnHidden() override { OrderedViewsManager::RemoveView(this); }

    FIELDS(is_static, OnExternalLinkHide, OnExternalLinkShow)
};

} // namespace KOZ
