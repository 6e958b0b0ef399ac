#include "SceneGame.h"

#include "engine/device/Device.h"
#include "framework/platform/WaitAllowInternet.h"

namespace KOZ {

using Engine::Device::Reachability;

namespace {

struct Internet : SceneGame {
    Internet() {
        Engine::Device::Replace().internet = [this] { return net; };
        WaitAllowInternet::isUseWiFiOnly = false;
    }
    ~Internet() override { Engine::Device::Replace() = {}; }

    Reachability net = Reachability::NotReachable;
};

} // namespace

TEST_F(Internet, IsWaitedForWithAWordToThePlayer) {
    const struct {
        Reachability net;
        bool onlyWiFi, waits;
    } cases[] = {{Reachability::LocalNetwork, true, false},
                 {Reachability::CarrierNetwork, false, false},
                 {Reachability::CarrierNetwork, true, true},
                 {Reachability::NotReachable, false, true}};
    Witness& player = *Object::New<Witness>("Player");
    for (const auto& one : cases) {
        net = one.net;
        WaitAllowInternet::isUseWiFiOnly = one.onlyWiFi;
        Running waiting = player.Start(NetworkReachabilityHandler::WaitAllowLoading());
        game.Run(0.1);
        EXPECT_EQ(bool(waiting), one.waits);
        EXPECT_EQ(WarningPanel::IsShown(), one.waits);
        net = Reachability::LocalNetwork;
        game.Run(0.1);
        EXPECT_FALSE(waiting);
        EXPECT_FALSE(WarningPanel::IsShown());
    }
}

TEST_F(Internet, IsNoLongerWaitedForWhenNobodyNeedsIt) {
    bool isNeeded = true, mayTell = false;
    Witness& player = *Object::New<Witness>("Player");
    Running waiting = player.Start(
        NetworkReachabilityHandler::WaitAllowLoading([&] { return isNeeded; }, [&] { return mayTell; }));
    game.Run(0.1);
    EXPECT_FALSE(WarningPanel::IsShown());
    mayTell = true;
    game.Run(0.1);
    EXPECT_TRUE(WarningPanel::IsShown());
    isNeeded = false;
    game.Run(0.1);
    EXPECT_FALSE(waiting);
    EXPECT_FALSE(WarningPanel::IsShown());
}

TEST_F(Internet, WhatNeedsItIsCoveredWithoutIt) {
    Engine::Scene::FromText("Shop", R"({
        "Shop": { "NoInternetPlug": { "plug": "Cover" }, "children": { "Cover": { "active": false } } },
        "Films": { "NoInternetPlug": { "plug": "Cover", "forAssetBundlesOnly": true }, "children": { "Cover": { "active": false } } } })");
    const Ref<Object> shop = game["Shop"].Find("Cover"), films = game["Films"].Find("Cover");
    EXPECT_TRUE(shop->IsActive());
    EXPECT_FALSE(films->IsActive()); // they come with the game
    net = Reachability::CarrierNetwork;
    game.Run(1.1);
    EXPECT_FALSE(shop->IsActive());
}

} // namespace KOZ
