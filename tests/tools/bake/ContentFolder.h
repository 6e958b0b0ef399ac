#pragma once

#include "bake/Sounds.h"
#include "bake/Work.h"
#include "engine/data/Text.h"

#include <fstream>
#include <gtest/gtest.h>

namespace Bake {

/// A content folder of its own for each test, with the palettes and the kit that drawings need.
class ContentFolder : public testing::Test {
protected:
    ContentFolder() {
        Write("dolls/palettes.json",
              R"({ "cloth": { "leaf": ["#C0FFC0", "#00FF00", "#008000", "#004000"] } })");
        Write("art/kit.svg",
              R"(<svg xmlns="http://www.w3.org/2000/svg"><rect id="box" width="20" height="10"/></svg>)");
    }

    void Write(const std::string& name, std::string_view text) const {
        std::filesystem::create_directories((content / name).parent_path());
        std::ofstream(content / name) << text;
    }

    WorkFolder work;
    const std::filesystem::path content = work.path / "content", out = work.path / "out";
};

} // namespace Bake
