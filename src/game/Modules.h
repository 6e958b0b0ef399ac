#pragma once

/// Makes the components, settings and start-up steps of all the game's own modules known. Calls after the
/// first do nothing.
void RegisterGame();
