#include "foundation/spare/widgets/HiddenPanel.h"

#include "framework/KOZSettings.h"

COMPONENT(HiddenPanel, Component)

void HiddenPanel::OnCreated() { hiddenCanvas->SetEnabled(KOZ::KOZSettings::isUnlockedProgress); }
