#include <filesystem>
#include <gtest/gtest.h>

/// Editors start tests in any folder. They run in the project's, two above the program, where content and
/// sources are found.
int main(int count, char** arguments) {
    namespace fs = std::filesystem;
    testing::InitGoogleTest(&count, arguments);
    if (!fs::exists("build/content"))
        fs::current_path(fs::read_symlink("/proc/self/exe").parent_path() / "../..");
    return RUN_ALL_TESTS();
}
