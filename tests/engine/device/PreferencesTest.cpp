#include "engine/device/Preferences.h"

#include "TemporaryFolder.h"
#include "engine/device/Log.h"

#include <climits>
#include <csignal>
#include <gtest/gtest.h>
#include <random>
#include <sqlite3.h>
#include <sys/resource.h>
#include <sys/wait.h>

using namespace Engine;

namespace {

struct PreferencesTest : testing::Test {
    TemporaryFolder folder;
    std::filesystem::path file = folder / "saves/store.db";

    PreferencesTest() { Log::ResetCounts(); }
    ~PreferencesTest() override { Preferences::Open(); }
};

/// What another program finds in the file, as "key=value;".
std::string InFile(const std::filesystem::path& file) {
    sqlite3* database = nullptr;
    std::string rows;
    sqlite3_open_v2(file.c_str(), &database, SQLITE_OPEN_READWRITE, nullptr);
    sqlite3_exec(
        database, "select key, value from preferences order by key",
        [](void* to, int, char** row, char**) {
            *static_cast<std::string*>(to) += std::string(row[0]) + "=" + row[1] + ";";
            return 0;
        },
        &rows, nullptr);
    sqlite3_close(database);
    return rows;
}

/// Another program that works on the file.
struct Stranger {
    sqlite3* database = nullptr;

    Stranger(const std::filesystem::path& file, const char* sql) {
        std::filesystem::create_directories(file.parent_path());
        sqlite3_open(file.c_str(), &database);
        EXPECT_EQ(sqlite3_exec(database, sql, nullptr, nullptr, nullptr), SQLITE_OK);
    }
    ~Stranger() { sqlite3_close(database); }
};

/// Runs `play` as another game, which ends as if it were killed; gives what it returns.
bool InAnotherGame(const std::function<bool()>& play) {
    const pid_t child = fork();
    if (child == 0) _exit(play() ? 0 : 1);
    int status = -1;
    waitpid(child, &status, 0);
    return status == 0;
}

/// A long text that can only belong to this number.
std::string Picture(int number) {
    std::string text;
    for (int i = 0; i < 1000 + number * 7919 % 50'000; ++i) text += std::to_string(number);
    return text;
}

/// Everything that belongs to one round, with flushes in the middle that must not tear it apart.
void SaveRound(int round) {
    Preferences::Group together;
    Preferences::SetInt("round", round);
    Preferences::Flush();
    Preferences::SetString("picture", Picture(round));
    {
        Preferences::Group inner;
        Preferences::Delete("odd");
        if (round % 2) Preferences::SetInt("odd", round);
        Preferences::Flush();
    }
    Preferences::SetFloat("last", float(round));
}

/// Saves round after round and tells each one that is flushed, until it is killed.
[[noreturn]] void SaveForever(const std::filesystem::path& file, int pipe) {
    Preferences::Open(file);
    for (int round = Preferences::GetInt("round") + 1;; ++round) {
        SaveRound(round);
        if (write(pipe, &round, sizeof round) != sizeof round) _exit(1);
    }
}

} // namespace

TEST_F(PreferencesTest, KeepsWhatWasFlushedWhenKilled) {
    int saved = 0, told = 0;
    for (int kill = 0; kill < 30; ++kill) {
        int pipe[2];
        ASSERT_EQ(::pipe(pipe), 0);
        const pid_t child = fork();
        if (child == 0) SaveForever(file, pipe[1]);
        close(pipe[1]);
        const auto hear = [&] { return read(pipe[0], &saved, sizeof saved) == sizeof saved; };
        if (kill % 4 != 0) told += hear(); // every fourth one dies early, perhaps while it opens the file
        usleep(useconds_t(kill * 7919 % 10'000));
        ::kill(child, SIGKILL);
        waitpid(child, nullptr, 0);
        while (hear()) ++told;
        close(pipe[0]);

        Preferences::Open(file);
        const int round = Preferences::GetInt("round");
        ASSERT_GE(round, saved);
        ASSERT_LE(round, saved + 1); // flushed, but killed before it could tell
        ASSERT_EQ(Preferences::GetInt("odd"), round % 2 ? round : 0);
        ASSERT_EQ(Preferences::GetFloat("last"), float(round));
        ASSERT_TRUE(round == 0 || Preferences::GetString("picture") == Picture(round));
        Preferences::Close();
        saved = round;
    }
    EXPECT_GE(told, 20);
    EXPECT_EQ(Log::Counted().errors, 0);
}

TEST_F(PreferencesTest, IsWrittenWhenTheGameGoesToTheBackground) {
    Preferences::Open(file);
    Preferences::SetInt("coins", 5);
    World::Pause(true);
    EXPECT_EQ(InFile(file), "coins=5;");
    Preferences::SetInt("coins", 6);
    World::Quit();
    EXPECT_EQ(InFile(file), "coins=6;");
}

TEST_F(PreferencesTest, IsATableThatOthersCanRead) {
    Preferences::Open(file);
    Preferences::SetInt("a", -7);
    Preferences::SetFloat("b", 0.25f);
    Preferences::SetString("c", "doll");
    Preferences::SetString("d", "gone");
    EXPECT_EQ(InFile(file), "");
    Preferences::Flush();
    Preferences::Delete("d");
    EXPECT_EQ(InFile(file), "a=-7;b=0.25;c=doll;d=gone;");
    Preferences::Flush();
    EXPECT_EQ(InFile(file), "a=-7;b=0.25;c=doll;");
    Preferences::DeleteAll();
    Preferences::SetString("e", "new");
    Preferences::Close();
    EXPECT_EQ(InFile(file), "e=new;");
}

TEST_F(PreferencesTest, ReadsATableThatOthersMade) {
    Stranger{
        file,
        "create table preferences(key, value); insert into preferences values('coins', '12'), ('big', 1e12);"
        "create trigger wipe after update on preferences begin delete from preferences; end"};

    Preferences::Open(file);
    EXPECT_EQ(Preferences::GetInt("coins"), 12);
    EXPECT_EQ(Preferences::GetInt("big"), INT_MAX);
    Preferences::SetInt("coins", 13);
    Preferences::Close();
    EXPECT_EQ(InFile(file), "big=1000000000000.0;coins=13;");
    EXPECT_EQ(Log::Counted().errors, 0);
}

TEST_F(PreferencesTest, ReadsBackEqualAlsoAsOtherKinds) {
    const std::string odd = std::string("with\0zero, \xD1\x8F and \"quotes\"", 27);
    Preferences::Open(file);
    for (const char* when : {"at once", "after a start"}) {
        SCOPED_TRACE(when);
        Preferences::SetInt("int", INT_MIN);
        Preferences::SetFloat("float", 0.1f);
        Preferences::SetFloat("seven", 7.9f);
        Preferences::SetString("text", odd);
        Preferences::SetString("number", "-2.5");
        EXPECT_EQ(Preferences::GetInt("int"), INT_MIN);
        EXPECT_EQ(Preferences::GetFloat("float"), 0.1f);
        EXPECT_EQ(Preferences::GetString("text"), odd);
        EXPECT_EQ(Preferences::GetFloat("int"), float(INT_MIN));
        EXPECT_EQ(Preferences::GetInt("seven"), 7);
        EXPECT_EQ(Preferences::GetString("float"), "0.1");
        EXPECT_EQ(Preferences::GetFloat("number"), -2.5f);
        EXPECT_EQ(Preferences::GetInt("text", 5), 5);
        EXPECT_EQ(Preferences::GetString("none", "default"), "default");
        EXPECT_FALSE(Preferences::Has("none"));
        Preferences::Open(file);
    }
}

TEST_F(PreferencesTest, CarriesWhatIsWholeOutOfADamagedFile) {
    // Its pages: the table's description, the rows, the index of keys, and the rest of the long text.
    constexpr std::size_t page = 4096;
    const std::string dolls = Picture(2).substr(0, 3 * page);
    const struct {
        const char* what;
        void (*damage)(std::string& bytes);
        std::size_t dollsLeft;
    } cases[] = {
        {"cut short", [](std::string& bytes) { bytes.resize(bytes.size() - page); }, 2 * page - 100},
        {"no first page", [](std::string& bytes) { bytes.replace(0, page, page, 0); }, 3 * page},
        {"no head of the rows", [](std::string& bytes) { bytes.replace(page, 64, 64, 'x'); }, 3 * page},
        {"too few rows", [](std::string& bytes) { bytes[page + 4] = 1; }, 3 * page},
        {"no index", [](std::string& bytes) { bytes.replace(2 * page, 64, 64, 'x'); }, 3 * page},
        {"a misspelt key", [](std::string& bytes) { bytes[bytes.find("coins")] = 'j'; }, 3 * page},
        {"marked as read-only", [](std::string& bytes) { bytes[18] = 9; }, 3 * page},
    };
    for (const auto& one : cases) {
        SCOPED_TRACE(one.what);
        std::filesystem::remove(file);
        Preferences::Open(file);
        Preferences::SetString("secret", "pink elephant");
        Preferences::SetInt("coins", -70'000);
        Preferences::SetInt("done", 1);
        Preferences::SetFloat("volume", 0.25f);
        Preferences::SetInt("deleted", 5);
        Preferences::Flush();
        Preferences::Delete("deleted");
        Preferences::SetString("dolls", dolls);
        Preferences::Close();
        std::string bytes = ReadAll(file);
        one.damage(bytes);
        WriteAll(file, bytes);

        std::string said;
        const int listener = Log::AddListener([&](const Log::Entry& entry) { said += entry.text; });
        Preferences::Open(file);
        Preferences::SetInt("new", 1);
        Preferences::Open(file);
        Log::RemoveListener(listener);
        EXPECT_NE(said.find("store.db.damaged"), std::string::npos);
        EXPECT_EQ(said.find("elephant"), std::string::npos);
        EXPECT_EQ(Preferences::GetString("secret"), "pink elephant");
        EXPECT_EQ(Preferences::GetInt("coins"), -70'000);
        EXPECT_EQ(Preferences::GetInt("done") + Preferences::GetInt("new"), 2);
        EXPECT_EQ(Preferences::GetFloat("volume"), 0.25f);
        EXPECT_FALSE(Preferences::Has("deleted"));
        EXPECT_TRUE(Preferences::GetString("dolls").starts_with(dolls.substr(0, one.dollsLeft)));
        Preferences::Close();
    }
    EXPECT_EQ(Log::Counted().errors, int(std::size(cases)));
    EXPECT_TRUE(exists(folder / "saves/store.db.damaged") && exists(folder / "saves/store.db.damaged7"));
}

TEST_F(PreferencesTest, GetsWhatDamageHasTakenFromItsCopy) {
    constexpr std::size_t page = 4096;
    const struct {
        const char* what;
        void (*damage)(std::string& bytes);
        const char* left;
    } cases[] = {
        {"nothing", [](std::string&) {}, "coins=20;dolls=Ana;won=1;"},
        // Whether a lost value was deleted since the copy can't be told.
        {"no beginning of a row",
         [](std::string& bytes) { bytes.replace(bytes.find("dollsAna") - 5, 9, 9, '\xff'); },
         "coins=20;dolls=Ana;given=1;won=1;"},
        {"no rows", [](std::string& bytes) { bytes.replace(page, page, page, 0); },
         "coins=500;dolls=Ana;given=1;"},
        {"other bytes", [](std::string& bytes) { bytes.assign(bytes.size(), 'x'); },
         "coins=500;dolls=Ana;given=1;"},
        {"emptied", [](std::string& bytes) { bytes.clear(); }, "coins=500;dolls=Ana;given=1;"},
    };
    for (const auto& one : cases) {
        SCOPED_TRACE(one.what);
        std::filesystem::remove_all(file.parent_path());
        Preferences::Open(file);
        Preferences::SetString("dolls", "Ana");
        Preferences::SetInt("coins", 500);
        Preferences::SetInt("given", 1);
        Preferences::Flush();
        Preferences::Copy();
        Preferences::Open(file);
        Preferences::SetInt("coins", 20);
        Preferences::SetInt("won", 1);
        Preferences::Delete("given");
        Preferences::Close();
        std::string bytes = ReadAll(file);
        one.damage(bytes);
        WriteAll(file, bytes);
        Preferences::Open(file);
        EXPECT_EQ(InFile(file), one.left);
        Preferences::Close();
    }
}

TEST_F(PreferencesTest, BeginsAnewInAnEmptyFileWhoseCopyIsEmptyToo) {
    create_directories(file.parent_path());
    for (const char* end : {"", ".copy"}) WriteAll(file.string() + end, "");
    Preferences::Open(file);
    Preferences::SetInt("coins", 3);
    Preferences::Flush();
    EXPECT_EQ(InFile(file), "coins=3;");
}

TEST_F(PreferencesTest, ABrokenLogCostsNothingFromBeforeItsGame) {
    for (const char* game : {"first", "second"})
        ASSERT_TRUE(InAnotherGame([&] {
            Preferences::Open(file);
            Preferences::SetInt(game, 1);
            Preferences::Flush();
            return true;
        }));
    WriteAll(file.string() + "-wal", std::string(9000, 'x'));
    Preferences::Open(file);
    EXPECT_EQ(InFile(file), "first=1;");
}

TEST_F(PreferencesTest, IsCopiedOnceADayWhileItIsSound) {
    const std::filesystem::path copy = file.string() + ".copy";
    const auto isDueAtStart = [&] { return Preferences::Open(file), Preferences::IsCopyDue(); };
    EXPECT_FALSE(isDueAtStart()) << "nothing is in it";
    Preferences::SetInt("coins", 3);
    EXPECT_TRUE(isDueAtStart());
    Preferences::Copy();
    EXPECT_FALSE(isDueAtStart()) << "it has one of today";
    for (const int days : {-1, 1}) { // the clock may have been wrong
        last_write_time(copy, std::filesystem::file_time_type::clock::now() + std::chrono::days(days));
        EXPECT_TRUE(isDueAtStart());
    }
    Preferences::Close();
    std::string bytes = ReadAll(file);
    WriteAll(file, bytes.replace(4096, 64, 64, 'x'));
    EXPECT_FALSE(isDueAtStart()) << "it is damaged";
    EXPECT_TRUE(isDueAtStart()) << "it is mended";
}

TEST_F(PreferencesTest, ReadsAStoreOnAReadOnlyDisk) {
    using std::filesystem::perms;
    for (const int coins : {3, 4}) {
        const bool wasKilled = coins == 4; // then the last flush stands in the log only
        ASSERT_TRUE(InAnotherGame([&] {
            Preferences::Open(file);
            Preferences::SetInt("coins", coins);
            wasKilled ? Preferences::Flush() : Preferences::Close();
            return true;
        }));
        std::filesystem::remove(file.string() + "-shm");
        permissions(std::filesystem::path(folder.path), perms(0755));
        permissions(file, perms(0444));
        permissions(file.parent_path(), perms(0555));
        EXPECT_TRUE(InAnotherGame([&] {
            constexpr uid_t nobody = 65534;
            if (getuid() == 0 && setuid(nobody) != 0) return false; // root may write anywhere
            Preferences::Open(file);
            return Preferences::GetInt("coins") == coins;
        })) << coins;
        permissions(file.parent_path(), perms(0755));
        permissions(file, perms(0644));
    }
}

TEST_F(PreferencesTest, LeavesAloneWhatWasNeverAStore) {
    folder.Write("letter.txt", "Dear Ana, " + std::string(9000, 'x'));
    std::string noise(2'000'000, 0);
    std::ranges::generate(noise, std::mt19937(1));
    folder.Write("photo.png", noise);
    Stranger{folder / "other.db", "create table pets(name, kind); insert into pets values('Tom', 'cat')"};
    for (const char* name : {"letter.txt", "photo.png", "other.db"}) {
        const std::string before = ReadAll(folder / name);
        Preferences::Open(folder / name);
        Preferences::SetInt("coins", 3);
        Preferences::Open(folder / name);
        EXPECT_EQ(Preferences::GetInt("coins"), 3) << name;
        Preferences::Close();
        EXPECT_TRUE(ReadAll(folder / name) == before) << name;
    }
}

TEST_F(PreferencesTest, ALockedStoreIsReadAtOnceAndWrittenLater) {
    Preferences::Open(file);
    Preferences::SetInt("coins", 500);
    Preferences::Close();
    {
        const Stranger backup(file, "pragma locking_mode=exclusive; begin exclusive");
        Preferences::Open(file);
        Preferences::SetInt("coins", Preferences::GetInt("coins") + 5);
        Preferences::Flush();
    }
    Preferences::Flush();
    EXPECT_EQ(InFile(file), "coins=505;");
    EXPECT_EQ(Log::Counted().errors, 1);
}

TEST_F(PreferencesTest, ANewGameIsNeverWrittenOverAStoreThatCameLate) {
    Preferences::Open(folder / "away/store.db");
    Preferences::SetInt("coins", 500);
    Preferences::SetString("dolls", "Ana");
    Preferences::SetString("posters", "sun");
    Preferences::Close();
    WriteAll(folder / "saves", "a file where the folder should be");

    Preferences::Open(file);
    Preferences::SetInt("coins", 100);
    Preferences::SetInt("lesson", 1);
    EXPECT_FALSE(Preferences::Has("posters"));
    Preferences::Flush();
    std::filesystem::remove(folder / "saves");
    std::filesystem::rename(folder / "away", folder / "saves");

    Preferences::SetString("dolls", Preferences::GetString("dolls") + ",Mia");
    Preferences::SetInt("coins", Preferences::GetInt("coins") + 5);
    Preferences::SetString("posters", "moon"); // by one who still thinks that there are none
    Preferences::Flush();
    EXPECT_EQ(InFile(file),
              "coins=500;coins.meanwhile=105;dolls=Ana,Mia;lesson=1;posters=sun;posters.meanwhile=moon;");
}

TEST_F(PreferencesTest, SavesAllAgainWhenTheFileBreaksWhileTheGameRuns) {
    Preferences::Open(file);
    Preferences::SetString("picture", Picture(8));
    Preferences::SetInt("old", 1);
    Preferences::Flush();
    Stranger{file, "drop table preferences"};
    Preferences::SetInt("new", 2);
    Preferences::Close();
    EXPECT_EQ(InFile(file), "new=2;old=1;picture=" + Picture(8) + ";");
    EXPECT_EQ(Log::Counted().errors, 1);
}

TEST_F(PreferencesTest, GoesOnInMemoryWithoutAFile) {
    WriteAll(folder / "saves", "a file where the folder should be");
    for (const auto& path : {std::filesystem::path(), file}) {
        Preferences::Open(path);
        Preferences::SetInt("coins", 3);
        Preferences::Flush();
        EXPECT_EQ(Preferences::GetInt("coins"), 3);
    }
    EXPECT_EQ(Log::Counted().errors, 1);
}

TEST_F(PreferencesTest, GoesOnInMemoryWhileTheDiskIsFull) {
    const std::string picture(300'000, 'p');
    Preferences::Open(file);
    Preferences::SetInt("coins", 3);
    Preferences::Flush();

    rlimit usual;
    getrlimit(RLIMIT_FSIZE, &usual);
    const rlimit full{2'000, usual.rlim_max};
    const auto signal = std::signal(SIGXFSZ, SIG_IGN);
    setrlimit(RLIMIT_FSIZE, &full);
    Preferences::SetString("picture", picture);
    Preferences::SetInt("coins", 4);
    for (int i = 0; i < 3; ++i) Preferences::Flush();
    EXPECT_EQ(Log::Counted().errors, 1); // said once, not in every frame
    EXPECT_EQ(Preferences::GetInt("coins"), 4);
    EXPECT_EQ(InFile(file), "coins=3;"); // all or nothing
    setrlimit(RLIMIT_FSIZE, &usual);
    Preferences::Flush(); // there is room again
    EXPECT_EQ(InFile(file), "coins=4;picture=" + picture + ";");

    Preferences::Copy();
    Preferences::Open(file);
    const std::string copy = ReadAll(file.string() + ".copy");
    setrlimit(RLIMIT_FSIZE, &full);
    Preferences::Open(file); // a start on a full disk finds what was saved
    EXPECT_EQ(Preferences::GetInt("coins"), 4);
    Preferences::Copy();
    Preferences::Close();
    EXPECT_TRUE(copy.size() > 300'000 && ReadAll(file.string() + ".copy") == copy);
    std::filesystem::resize_file(file, 4096); // nor does damage matter then
    Preferences::Open(file);
    EXPECT_EQ(Preferences::GetInt("coins"), 4);
    Preferences::Close();
    setrlimit(RLIMIT_FSIZE, &usual);
    std::signal(SIGXFSZ, signal);
}

TEST_F(PreferencesTest, ANumberThatCannotBeRightIsPutAside) {
    Preferences::Open(file);
    Preferences::SetString("Level", "5");
    EXPECT_EQ(Preferences::GetIntWithin("Level", 0, 5), 5);
    EXPECT_FALSE(Preferences::GetIntWithin("Other", 0, 5));
    EXPECT_EQ(Log::Counted().warnings, 0);

    for (const char* damaged : {"", "5x", "-1", "6", "nan", "1e30"}) {
        Preferences::DeleteAll();
        Preferences::SetString("Level", damaged);
        Preferences::SetString("Volume", damaged);
        Log::ResetCounts();
        EXPECT_FALSE(Preferences::GetIntWithin("Level", 0, 5));
        EXPECT_FALSE(Preferences::GetFloatWithin("Volume", 0, 1));
        EXPECT_EQ(InFile(file), std::string("Level.damaged=") + damaged + ";Volume.damaged=" + damaged + ";");
        EXPECT_EQ(Log::Counted().warnings, 2);
    }
}
