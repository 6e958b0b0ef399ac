#pragma once

/// Makes the components, settings and start-up steps of all modules in this program known, those that are
/// needed before those that need them. Calls after the first do nothing. The build writes it for each
/// program: see cmake/Modules.cmake.
void RegisterGame();
