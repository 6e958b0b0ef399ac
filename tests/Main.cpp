#include <filesystem>
#include <gtest/gtest.h>

/// Editors start tests in any folder. They run in the project's, two above the program, where content and
/// sources are found.
int main(int count, char** arguments) {
    namespace fs = std::filesystem;
    if (!fs::exists("build/content"))
        fs::current_path(fs::read_symlink("/proc/self/exe").parent_path() / "../..");
    testing::InitGoogleTest(&count, arguments); // asks tests for their values, which some find in the content
    return RUN_ALL_TESTS();
}
