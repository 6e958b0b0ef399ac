#pragma once

#include "engine/draw/DrawList.h"
#include "engine/draw/Material.h"

namespace Engine {

/// A program that runs on the graphics chip: the plain one, the one for masks, and one for each material.
class GlProgram {
public:
    static GlProgram& For(const Material* material);
    static GlProgram& ForMasks();
    static void ForgetAll();

    void Use(const Matrix& view, const DrawList::Batch& batch);

private:
    explicit GlProgram(const std::string& shade, bool isMask = false);
    void SetValues(const MaterialValues& own, const MaterialValues& shared);

    struct Value {
        std::string name;
        int place;
        unsigned type;
    };
    unsigned program = 0;
    int viewPlace = -1, timePlace = -1;
    std::vector<Value> values; ///< that the material's program has
};

} // namespace Engine
