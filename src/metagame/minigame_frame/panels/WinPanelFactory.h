#pragma once

#include "metagame/minigame_frame/panels/WinPanels.h"

namespace Game::WinPanelModule::Scripts {

/// Makes the panels of one class.
class IWinPanelFactory {
public:
    virtual ~IWinPanelFactory() = default;
    virtual const Engine::Class& WinPanelType() const = 0;
    virtual Ref<Object> CreateWinPanel() const = 0;
};

/// Copies a template into the current scene. Throws when there is none of that key.
class SimpleWinPanelFactory : public IWinPanelFactory {
public:
    SimpleWinPanelFactory(const Engine::Class& type, std::string key) : type(type), key(std::move(key)) {}
    const Engine::Class& WinPanelType() const override { return type; }
    Ref<Object> CreateWinPanel() const override;
    const std::string& Key() const { return key; }

private:
    const Engine::Class& type;
    std::string key;
};

/// How every game ends. It pays first, since the panel only shows what was paid; then:
///
///     WinPanelFactory::CreateWinPanel<SoccerWinPanel>(Scenes::SportClubLocation, 30);
///
/// or, with a leaderboard:
///
///     WinPanelFactory::CreateWinPanel<HoopsScoreWinPanel>(club, 20)->Initialize(entry);
///
/// The panel covers the game and stays until its button leads to `nextScene`. The reward may be 0.
class WinPanelFactory {
public:
    template <std::derived_from<WinPanelBase> T>
    static Ref<T> CreateWinPanel(KOZ::Scenes nextScene, int reward) {
        return CreateWinPanel(Engine::Class::Of<T>(), nextScene, reward)->template Get<T>();
    }
    /// Throws for a class that has no factory.
    static Ref<WinPanelBase> CreateWinPanel(const Engine::Class& type, KOZ::Scenes nextScene, int reward);

    using List = std::vector<std::shared_ptr<const IWinPanelFactory>>;
    static const List& Factories();
};

} // namespace Game::WinPanelModule::Scripts
