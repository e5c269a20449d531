#include "engine/files/ZipArchive.h"

#include <gmock/gmock.h>
#include <unistd.h>
#include <zip.h>

#include "tests/ExpectError.h"
#include "tests/engine/files/TempFolder.h"

using testing::ElementsAre;
using testing::Optional;

TEST(ZipArchive, GivesBackTheFolder) {
    TempFolder folder;
    std::string large(200'000, 'x');
    Files::Write(folder / "save/data.json", large);
    Files::Write(folder / "save/inner/ä", "text");
    Files::MakeFolder(folder / "save/empty");
    ASSERT_EQ(symlink("/etc/passwd", (folder / "save/link").c_str()), 0);

    ASSERT_TRUE(ZipArchive::Create(folder / "save.zip", folder / "save"));
    Files::Write(folder / "out/data.json", "old");
    ASSERT_TRUE(ZipArchive::Extract(folder / "save.zip", folder / "out"));
    EXPECT_THAT(Files::List(folder / "out"), ElementsAre("data.json", "empty", "inner"));
    EXPECT_THAT(Files::Read(folder / "out/data.json"), Optional(large));
    EXPECT_THAT(Files::Read(folder / "out/inner/ä"), Optional(std::string("text")));

    ExpectError("too large");
    EXPECT_FALSE(ZipArchive::Extract(folder / "save.zip", folder / "bounded", 200'000));
    EXPECT_FALSE(Files::Exists(folder / "bounded"));
    ExpectError("it is no folder");
    EXPECT_FALSE(ZipArchive::Create(folder / "none.zip", folder / "none"));
    ExpectError("Can't open");
    EXPECT_FALSE(ZipArchive::Extract(folder / "none.zip", folder / "out"));
}

TEST(ZipArchive, RefusesWhatLeavesTheFolder) {
    struct Case {
        std::string name;
        bool link = false;
    };
    for (const Case& bad :
         {Case{"../evil"}, {"a/../../evil"}, {"/tmp/evil"}, {"..\\evil"}, {"C:evil"}, {"link", true}}) {
        TempFolder folder;
        zip_t* archive = zip_open((folder / "bad.zip").c_str(), ZIP_CREATE, nullptr);
        for (const std::string& name : {std::string("good"), bad.name})
            zip_file_add(archive, name.c_str(), zip_source_buffer(archive, "/etc", 4, 0), 0);
        if (bad.link) zip_file_set_external_attributes(archive, 1, 0, ZIP_OPSYS_UNIX, 0120777u << 16);
        ASSERT_EQ(zip_close(archive), 0);

        ExpectError("is refused");
        EXPECT_FALSE(ZipArchive::Extract(folder / "bad.zip", folder / "out")) << bad.name;
        EXPECT_THAT(Files::List(folder), ElementsAre("bad.zip")) << bad.name;
    }
}
