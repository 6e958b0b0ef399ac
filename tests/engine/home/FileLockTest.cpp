#include "engine/home/FileLock.h"

#include "TemporaryFolder.h"

#include <gtest/gtest.h>

using Engine::FileLock;

TEST(FileLock, RefusesOthersOnlyWhileItLives) {
    const TemporaryFolder folder;
    folder.Write("store.db", "");
    folder.Write("store.db.lock", ""); // left by a killed game
    std::filesystem::create_symlink(folder / "store.db", folder / "link.db");
    {
        const FileLock first(folder / "store.db");
        EXPECT_FALSE(first.IsRefused());
        EXPECT_TRUE(FileLock(folder / "store.db").IsRefused());
        EXPECT_TRUE(FileLock(folder / "link.db").IsRefused());
        EXPECT_FALSE(FileLock(folder / "other.db").IsRefused());
    }
    EXPECT_FALSE(FileLock(folder / "store.db").IsRefused());
    EXPECT_EQ(folder.Count(), 2u);
}
