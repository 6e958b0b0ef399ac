#pragma once

// What a game needs to begin, teach, speak, pay and end, without its namespaces: for the files that lead it.
// A small one that only moves something or plays a sound includes just that, and compiles in half the time.
// A class of the game that bears one of these names hides it in its own namespace.

#include "engine/tween/LookTween.h"
#include "foundation/sounds/VoicePlayer.h"
#include "metagame/minigame_frame/frame/Contestant.h"
#include "metagame/minigame_frame/frame/Reward.h"
#include "metagame/minigame_frame/frame/VoiceReaction.h"
#include "metagame/minigame_frame/match_start/CharactersPreview.h"
#include "metagame/minigame_frame/match_start/Countdown.h"
#include "metagame/minigame_frame/panels/WinPanelFactory.h"
#include "metagame/tutorials/IdleHint.h"
#include "metagame/tutorials/TutorialBase.h"

using Engine::Ease;
using Engine::LookTween;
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
using KOZ::StreamGroup;
using KOZ_Tutorials::FingerTutorial;
using KOZ_Tutorials::KeepTapping;
