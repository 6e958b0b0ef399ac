/*
 * Makes RewardedContent known to the engine as a Component, with two named methods.
 */
#include "foundation/economy/RewardedContent.h"

COMPONENT(RewardedContent, Component, OnRewardedComplete, OnRewardedFailed)
