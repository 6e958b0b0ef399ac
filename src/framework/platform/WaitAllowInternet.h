#pragma once

#include "engine/device/Device.h"
#include "framework/panels/WarningPanel.h"

namespace KOZ {

/// Waits until the internet may be used, and tells the player why it has to wait.
///
///     co_await NetworkReachabilityHandler::WaitAllowLoading();
class WaitAllowInternet : public Engine::Sequence {
public:
    using Question = std::function<bool()>;

    /// The first answers whether it should go on waiting, the second whether the player may be told; none:
    /// yes.
    explicit WaitAllowInternet(Question isStillWanted = {}, Question isDisplayDialog = {})
        : isStillWanted(std::move(isStillWanted)), isDisplayDialog(std::move(isDisplayDialog)) {}
    ~WaitAllowInternet() override { HidePanel(); }

    bool Advance() override;
    /// Whether the player has been told of the network as it is now; he may have closed the panel since.
    bool IsDialogVisible() const { return dialogVisible; }

    /// "Waiting for network connection", in the player's language.
    static std::string LangTextWaitNetworcConnection();

    /// The carrier's network, which may cost money, does not count then. Forgotten when the game ends.
    static inline bool isUseWiFiOnly = false;

private:
    void ShowPanel();
    void HidePanel();

    Question isStillWanted, isDisplayDialog;
    std::optional<Engine::Device::Reachability> current;
    Ref<WarningPanel> panel;
    bool dialogVisible = false;
};

class NetworkReachabilityHandler {
public:
    static inline bool& isUseWiFiOnly = WaitAllowInternet::isUseWiFiOnly;

    static std::string LangTextWaitNetworcConnection() {
        return WaitAllowInternet::LangTextWaitNetworcConnection();
    }
    static Steps WaitAllowLoading(WaitAllowInternet::Question isStillWanted = {},
                                  WaitAllowInternet::Question isDisplayDialog = {}) {
        return std::make_shared<WaitAllowInternet>(std::move(isStillWanted), std::move(isDisplayDialog));
    }
};

} // namespace KOZ
