#include "metagame/minigame_frame/panels/WinPanelFactory.h"

#include "metagame/minigame_frame/panels/LeaderboardWinPanel.h"

namespace Game::WinPanelModule::Scripts {

Ref<WinPanelBase> WinPanelFactory::CreateWinPanel(std::string_view key, KOZ::Scenes nextScene, int reward) {
    const Ref<Object> original = Resources::Load<Object>(key);
    if (!original) throw std::runtime_error(Text("no template \"", key, "\""));
    const Ref<WinPanelBase> panel = Copy(*original)->Get<WinPanelBase>();
    panel->SetSceneSwitchToContinueButton(nextScene);
    panel->SetReward(reward);
    return panel;
}

Ref<WinPanelBase> WinPanelFactory::CreateWinPanel(std::string_view key, KOZ::Scenes nextScene, int reward,
                                                  const LeaderboardEntry& entry) {
    const Ref<WinPanelBase> panel = CreateWinPanel(key, nextScene, reward);
    panel->Get<LeaderboardWinPanel>()->Initialize(entry.list, entry.score);
    return panel;
}

std::vector<std::string> WinPanelFactory::Keys() {
    std::vector<std::string> keys = Engine::Content::List("templates", ".json");
    std::erase_if(keys, [](const std::string& key) { return key.find("/WIN PANEL-") == key.npos; });
    return keys;
}

} // namespace Game::WinPanelModule::Scripts
