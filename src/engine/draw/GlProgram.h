#pragma once

#include "engine/draw/DrawList.h"
#include "engine/draw/Material.h"

namespace Engine {

/// A program that runs on the graphics chip: the one for masks, and for pictures and meshes the plain one and
/// one for each material.
class GlProgram {
public:
    enum class Kind { Pictures, Masks, Meshes };
    /// `material` may be none.
    static GlProgram& For(Kind kind, const Material* material);
    /// OpenGL's name for the program of these two texts; 0, with a message, when one is wrong.
    static unsigned Link(const std::string& vertex, const std::string& fragment);
    static void ForgetAll();

    /// What places in the texture array have to be multiplied with, since they count as if it had its full
    /// size.
    static inline float layerScale = 1;
    void Use(const Matrix4& view, const DrawList::Batch& batch);
    unsigned Name() const { return program; }

private:
    GlProgram(Kind kind, const std::string& shade);
    void SetValues(const MaterialValues& own, const MaterialValues& shared);

    struct Value {
        std::string name;
        int place;
        unsigned type;
    };
    unsigned program = 0;
    int viewPlace = -1, timePlace = -1, scalePlace = -1;
    std::vector<Value> values; ///< that the material's program has
};

} // namespace Engine
