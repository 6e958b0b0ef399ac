#pragma once

#include "framework/scenes/TransitionHandler.h"

namespace KOZ::SceneManagement {

/// The usual change: the target takes the place of the current scene.
class TransitionHandlerMain : public TransitionHandler {
public:
    TransitionHandlerMain(std::string target, float fadeDuration)
        : TransitionHandler(std::move(target), fadeDuration) {}
    std::string Describe() const override { return "TransitionHandlerMain"; }

protected:
    Steps Run() override;
};

/// Removes the current scene before the target is loaded, so that the two are never in memory together.
class TransitionViaEmpty : public TransitionHandler {
public:
    explicit TransitionViaEmpty(std::string target) : TransitionHandler(std::move(target), -1) {}
    std::string Describe() const override { return "TransitionViaEmpty"; }

protected:
    Steps Run() override;

private:
    Steps Empty();
};

/// Darkens the screen and uncovers it; the scene stays.
class SimulationTransitionHandler : public TransitionHandler {
public:
    SimulationTransitionHandler(std::string target, Callback<> screenChanged, Callback<> showAds,
                                float fadeDuration);
    std::string Describe() const override { return "SimulationTransitionHandler"; }

protected:
    Steps Run() override;
    /// What is shown while the scene can't be seen.
    virtual Steps ShowBetween();
    /// The last thing behind the dark screen.
    virtual void BeforeUncovering() {}

private:
    Callback<> screenChanged, showAds;
};

/// The same, but offers are asked. One that wants to show its scene gets it over the current one.
class SimulationTransitionOffersHandler : public SimulationTransitionHandler {
public:
    SimulationTransitionOffersHandler(std::string name, Callback<> screenChanged, float fadeDuration);
    std::string Describe() const override { return "SimulationTransitionOffersHandler"; }

protected:
    Steps ShowBetween() override;
    void BeforeUncovering() override;
    void CompleteOffer() override { isOfferDone = true; }

private:
    Steps ShowOfferScene();

    std::string name; ///< of the place where the offers are asked
    bool isOfferDone = false;
};

} // namespace KOZ::SceneManagement
