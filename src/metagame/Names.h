#pragma once

// What a game needs to begin, teach, speak, pay and end, without its namespaces. A class of the game that
// bears one of these names hides it in its own namespace.

#include "engine/tween/Tween.h"
#include "foundation/sounds/VoicePlayer.h"
#include "metagame/finger_hints/TapHint.h"
#include "metagame/minigame_frame/frame/Contestant.h"
#include "metagame/minigame_frame/frame/Reward.h"
#include "metagame/minigame_frame/frame/VoiceReaction.h"
#include "metagame/minigame_frame/match_start/CharactersPreview.h"
#include "metagame/minigame_frame/match_start/Countdown.h"
#include "metagame/minigame_frame/panels/WinPanelFactory.h"
#include "metagame/tutorials/IdleHint.h"
#include "metagame/tutorials/TutorialBase.h"

using Engine::Tween;
using Game::MiniGames::CharactersPreview;
using Game::MiniGames::Contestant;
using Game::MiniGames::Countdown;
using Game::MiniGames::PayReward;
using Game::MiniGames::VoiceReaction;
using Game::Scripts::GameScore::LeaderboardEntry;
using Game::Scripts::Services::VoicePlayer;
using Game::Tutorial::IdleHint;
using Game::Tutorial::TutorialBase;
using Game::WinPanelModule::Scripts::WinPanelFactory;
using KOZ::AudioController;
using KOZ::Scenes;
using KOZ_Tutorials::FingerTutorial;
using KOZ_Tutorials::KeepTapping;
