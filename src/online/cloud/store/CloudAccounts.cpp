#include <sodium.h>

#include <algorithm>
#include <array>
#include <cctype>

#include "engine/data/Utf8.h"
#include "online/cloud/store/CloudChecks.h"
#include "online/cloud/store/CloudSecrets.h"
#include "online/cloud/store/CloudTopic.h"

// Who the players are. Neither their names nor their passwords can be read from the store, nor what they show instead
// of them for a while.
namespace {

using CloudSecrets::DrawHex, CloudSecrets::HashOf, CloudSecrets::IsSecret;

constexpr long long tokenLifetime = 7LL * 24 * 60 * 60 * 1000;
// Accounts from one address, and passwords that somebody tries for one name.
constexpr CloudRate entering{100, 60'000}, guessing{20, 600'000};

constexpr const char* accountTables[] = {
    "create table if not exists accounts (id varchar(32) not null primary key, name_hash varchar(64) not null unique,"
    " password_hash varchar(128) not null, made bigint not null)",
    "create table if not exists tokens (hash varchar(64) not null primary key, account varchar(32) not null,"
    " ends bigint not null)",
    "create index if not exists tokens_by_account on tokens (account)"};

// Games draw a password of 32 random digits. People think of one that others can think of, too.
bool IsDrawn(const std::string& password) {
    return password.size() == 36 && std::ranges::count(password, '-') == 4 &&
           std::ranges::all_of(password, [](unsigned char c) { return std::isxdigit(c) || c == '-'; });
}

std::string PasswordHash(const std::string& name, const std::string& password) {
    if (IsDrawn(password)) return HashOf(name + "\n" + password);
    std::array<char, crypto_pwhash_STRBYTES> hash;
    constexpr int rounds = 2, bytes = 19 << 20;
    if (crypto_pwhash_str(hash.data(), password.data(), password.size(), rounds, bytes) != 0) {
        throw CloudRefusal(503, "no memory for a password");
    }
    return hash.data();
}

bool IsPassword(const std::string& name, const std::string& password, const std::string& hash) {
    if (hash.starts_with('$')) return crypto_pwhash_str_verify(hash.c_str(), password.data(), password.size()) == 0;
    return IsSecret(name + "\n" + password, hash);
}

DataNode NewToken(CloudCall& call, const std::string& account) {
    const std::string token = DrawHex(32);
    call.Change("delete from tokens where account = :account and ends < :now", account, call.now);
    call.Change("insert into tokens values (:hash, :account, :ends)", HashOf(token), account, call.now + tokenLifetime);
    return DataNode::Members{{"user", account}, {"token", token}};
}

struct Credentials {
    explicit Credentials(const DataNode& question)
        : name(CloudChecks::Text(question, "name", 200)), password(CloudChecks::Text(question, "password", 200)) {}
    const std::string name, password;
};

DataNode MakeAccount(CloudCall& call) {
    if (!call.from.empty()) call.rates.Count(call, "enter " + call.from, entering);
    const Credentials given(call.question);
    if (Utf8::Length(given.password) < 8) throw CloudRefusal(400, "the password is too short");
    const std::string id = DrawHex(12), hash = PasswordHash(given.name, given.password);
    CloudTransaction transaction(call.sql, call.isFile);
    if (call.Change("insert into accounts values (:id, :name, :password, :now) on conflict do nothing", id,
                    HashOf(given.name), hash, call.now) == 0) {
        throw CloudRefusal(409, "the name is taken");
    }
    DataNode answer = NewToken(call, id);
    transaction.Commit();
    return answer;
}

DataNode SignIn(CloudCall& call) {
    if (!call.from.empty()) call.rates.Count(call, "enter " + call.from, entering);
    const Credentials given(call.question);
    const std::string name = HashOf(given.name);
    std::string id, hash;
    call.sql << "select id, password_hash from accounts where name_hash = :name", soci::into(id), soci::into(hash),
        soci::use(name);
    if (!call.sql.got_data()) throw CloudRefusal(404, "there is no such account");
    const bool canBeGuessed = !IsDrawn(given.password);
    if (canBeGuessed) call.rates.Count(call, "guess " + id, guessing);
    if (!IsPassword(given.name, given.password, hash)) throw CloudRefusal(403, "the password is wrong");
    CloudTransaction transaction(call.sql, call.isFile);
    if (canBeGuessed) call.rates.Forget(call, "guess " + id);
    DataNode answer = NewToken(call, id);
    transaction.Commit();
    return answer;
}

}  // namespace

std::string CloudUserOf(CloudCall& call) {
    const std::string hash = HashOf(CloudChecks::Text(call.question, "token", 64));
    std::string account;
    call.sql << "select account from tokens where hash = :hash and ends > :now", soci::into(account), soci::use(hash),
        soci::use(call.now);
    if (!call.sql.got_data()) throw CloudRefusal(401, "the token has ended");
    return account;
}

CloudTopic CloudAccounts() {
    if (sodium_init() < 0) throw std::runtime_error("this machine has no random numbers");
    return {{std::begin(accountTables), std::end(accountTables)},
            {{"account", {CloudSubject::ForAnybody, MakeAccount}}, {"signin", {CloudSubject::ForAnybody, SignIn}}}};
}
