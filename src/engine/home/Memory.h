#pragma once

/// Keeps the memory that the game takes from the system near to what it uses.
namespace Engine::Memory {

/// From now on freed blocks, such as pixels and sounds, go back to the system once there are many of them.
/// Some serve again: fresh memory costs a frame several times what is written into it.
void KeepLean();
/// Gives back what is free between the small blocks. Takes some milliseconds: for when the screen is dark.
void GiveBack();

/// While one lives, large blocks that are freed serve again, since fresh memory from the system costs more
/// time than the pixels that are written into it. At its end all is given back.
struct Reuse {
    Reuse();
    ~Reuse();
    Reuse(const Reuse&) = delete;
};

} // namespace Engine::Memory
