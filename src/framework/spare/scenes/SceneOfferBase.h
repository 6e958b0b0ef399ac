#pragma once

#include "framework/scenes/SceneOffer.h"

namespace KOZ::SceneManagement {

/// Base of offers that lead a change of scenes to a scene of their own, now and then. When that scene has
/// done its work it calls `OnComplete`, and the player comes to where he wanted to go.
class SceneOfferBase : public ISceneOffer {
public:
    /// After what scenes it may be shown.
    const std::vector<std::string>& ScenesList() const override = 0;

    bool IsEmpty() const override;
    OfferReply TryShow(const std::string& current, const std::string& target) override;
    virtual void OnComplete();

    /// Whether it was shown long enough ago.
    bool IsDelayShowPassed(const std::string& current) const;
    /// Where the running change leads.
    static std::string TargetScene();
    /// True for the empty scene, and for one that the game does not have.
    static bool IsInvalidOfferScene(const std::string& scene);
    static bool IsInvalidScenesList(const std::vector<std::string>& scenes) { return scenes.empty(); }

protected:
    /// Whether it also shows when a scene is opened anew.
    bool allowOnSameScene = false;

    /// Only with the internet at hand, unless an heir says otherwise.
    virtual bool CanBeShown(const std::string& current) const;
    /// At least so much game time lies between two shows, in seconds.
    virtual float Interval(const std::string& current) const { return 65; }
    virtual OfferReply OnShow(const std::string& current) { return OfferReply::ShownNoAds; }
    /// After the way on has been taken.
    virtual void OnClose() {}

private:
    double lastShowTime = -1e9;
};

} // namespace KOZ::SceneManagement
