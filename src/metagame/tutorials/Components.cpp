#include "engine/objects/Class.h"

namespace Game::Tutorial {

COMPONENT_LIST(RegisterTutorialParts, TutorialBase, TutorialSteps, NewDollLesson, FadeTutorial, Spotlight,
               InputTutorial, IdleHint, ShelfHint, WhatNext, DollHint, EntranceInvitation, FirstPurchase,
               DressingHint, ClickImage, TutorialStep, ActionByTime)

} // namespace Game::Tutorial

void RegisterTutorials() { Game::Tutorial::RegisterTutorialParts(); }
