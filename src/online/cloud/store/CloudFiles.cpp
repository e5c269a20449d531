#include <sodium.h>

#include <algorithm>

#include "engine/data/Parsing.h"
#include "online/cloud/store/CloudChecks.h"
#include "online/cloud/store/CloudMakers.h"
#include "online/cloud/store/CloudSecrets.h"
#include "online/cloud/store/CloudTopic.h"

// The file store in which developers share saves, by the calls that such stores have. Files lie in the database as
// letters, so no name leads anywhere; and nobody changes one that is there.
namespace {

constexpr long long mostBytesInAll = 4LL << 30, accessLifetime = 4 * 60 * 60;  // in seconds

constexpr const char* fileTables[] = {
    "create table if not exists shared_files (folder varchar(400) not null, name varchar(400) not null,"
    " size bigint not null, letters text not null, properties text not null, primary key (folder, name))"};

// -- who may use it --

// A token says itself until when it holds, and is signed.
std::string Sign(const std::string& ends, const std::string& hashOfKey) {
    return ends + "-" + CloudSecrets::HashOf(ends + hashOfKey);
}

DataNode GiveAccess(CloudCall& call) {
    const std::string hash = CloudMakers::HashOfKey(call.sql, CloudMakers::Key::FileStore);
    if (!CloudSecrets::IsSecret(CloudChecks::Text(call.question, "refresh_token", 64), hash)) {
        throw CloudRefusal(400, "the refresh token is wrong");
    }
    return DataNode::Members{{"access_token", Sign(std::to_string(call.now / 1000 + accessLifetime), hash)},
                             {"token_type", "bearer"},
                             {"expires_in", accessLifetime}};
}

void CheckAccess(CloudCall& call) {
    const std::string ends = call.key.substr(0, call.key.find('-'));
    const std::string hash = CloudMakers::HashOfKey(call.sql, CloudMakers::Key::FileStore);
    if (hash.empty() || ParseNumber<long long>(ends).value_or(0) < call.now / 1000 || call.key != Sign(ends, hash)) {
        throw CloudRefusal(401, "the access token has ended");
    }
}

// -- files --

// "/checkpoints/shared/Save1.zip"
struct FilePath {
    explicit FilePath(const DataNode& question) : whole(CloudChecks::Text(question, "path", 400)) {
        const std::vector<std::string_view> parts = Split(whole, '/');
        const auto isWrong = [](std::string_view part) {
            return part.empty() || part == "." || part == ".." ||
                   std::ranges::any_of(part, [](unsigned char c) { return c < ' ' || c == 127 || c == '\\'; });
        };
        if (!parts[0].empty() || parts.size() < 2 || std::any_of(parts.begin() + 1, parts.end(), isWrong)) {
            throw CloudRefusal(400, "nothing can have that path");
        }
        folder = whole.substr(0, whole.rfind('/'));
        name = parts.back();
    }
    std::string whole, folder, name;
};

CloudRefusal Missing(const FilePath& path) {
    return {409, "there is no " + path.whole};
}

DataNode Describe(const std::string& name, long long size) {
    return DataNode::Members{{".tag", "file"}, {"name", name}, {"size", size}};
}

DataNode Upload(CloudCall& call) {
    CheckAccess(call);
    const FilePath path(call.question);
    const long long size = static_cast<long long>(call.bytes.size());
    long long inAll = 0;
    call.sql << "select coalesce(sum(size), 0) from shared_files", soci::into(inAll);
    if (inAll + size > mostBytesInAll) throw CloudRefusal(507, "the file store is full");
    constexpr int variant = sodium_base64_VARIANT_ORIGINAL;
    std::string letters(sodium_base64_ENCODED_LEN(call.bytes.size(), variant), '\0');
    sodium_bin2base64(letters.data(), letters.size(), reinterpret_cast<const unsigned char*>(call.bytes.data()),
                      call.bytes.size(), variant);
    letters.pop_back();
    if (call.Change("insert into shared_files values (:folder, :name, :size, :letters, '[]') on conflict do nothing",
                    path.folder, path.name, size, letters) == 0) {
        throw CloudRefusal(409, "there is a " + path.whole + " already");
    }
    return Describe(path.name, size);
}

DataNode Download(CloudCall& call) {
    CheckAccess(call);
    const FilePath path(call.question);
    std::string letters;
    call.sql << "select letters from shared_files where folder = :folder and name = :name", soci::into(letters),
        soci::use(path.folder), soci::use(path.name);
    if (!call.sql.got_data()) throw Missing(path);
    std::string bytes(letters.size() / 4 * 3, '\0');
    std::size_t size = 0;
    sodium_base642bin(reinterpret_cast<unsigned char*>(bytes.data()), bytes.size(), letters.data(), letters.size(),
                      nullptr, &size, nullptr, sodium_base64_VARIANT_ORIGINAL);
    bytes.resize(size);
    return bytes;
}

DataNode Delete(CloudCall& call) {
    CheckAccess(call);
    const FilePath path(call.question);
    if (call.Change("delete from shared_files where folder = :folder and name = :name", path.folder, path.name) == 0) {
        throw Missing(path);
    }
    return DataNode::Members{};
}

DataNode ListFolder(CloudCall& call) {
    CheckAccess(call);
    const FilePath path(call.question);
    std::string name, properties;
    long long size = 0;
    soci::statement all =
        (call.sql.prepare << "select name, size, properties from shared_files where folder = :folder order by name",
         soci::use(path.whole), soci::into(name), soci::into(size), soci::into(properties));
    all.execute();
    DataNode entries{DataNode::List{}};
    while (all.fetch()) {
        DataNode entry = Describe(name, size);
        entry["property_groups"] = DataNode::Parse(properties);
        entries.Add(std::move(entry));
    }
    return DataNode::Members{{"entries", entries}, {"has_more", false}};
}

DataNode SetProperties(CloudCall& call) {
    CheckAccess(call);
    const FilePath path(call.question);
    const DataNode& groups = CloudChecks::Member(call.question, "property_groups");
    if (!groups.IsList()) throw CloudRefusal(400, "property_groups are no list");
    if (call.Change("update shared_files set properties = :properties where folder = :folder and name = :name",
                    groups.ToJson(), path.folder, path.name) == 0) {
        throw Missing(path);
    }
    return DataNode::Members{};
}

}  // namespace

CloudTopic CloudFiles() {
    using enum CloudSubject::Right;
    return {{std::begin(fileTables), std::end(fileTables)},
            {{"oauth2/token", {ForAnybody, GiveAccess}},
             {"2/files/upload", {ForAnybody, Upload}},
             {"2/files/download", {ForAnybody, Download}},
             {"2/files/delete_v2", {ForAnybody, Delete}},
             {"2/files/list_folder", {ForAnybody, ListFolder}},
             {"2/files/properties/overwrite", {ForAnybody, SetProperties}}}};
}
