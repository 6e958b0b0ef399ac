#include "foundation/spare/economy/RewardedContent.h"

COMPONENT(RewardedContent, Component, OnRewardedComplete, OnRewardedFailed)
