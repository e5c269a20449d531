#include "online/service/ServiceAccount.h"

#include <sodium.h>

#include <array>
#include <stdexcept>

#include "engine/files/Preferences.h"
#include "foundation/names/Ids.h"
#include "foundation/texts/Texts.h"
#include "online/cloud/CloudAccount.h"
#include "online/cloud/store/CloudChecks.h"

namespace {

const std::string NAME = "GameServiceName", PASSWORD = "GameServicePassword";

// In the form of those that are made up.
std::string DerivePassword(const std::string& name, const std::string& typed) {
    std::array<unsigned char, crypto_pwhash_SALTBYTES> salt;
    const std::string seed = "game service of the town " + ToLower(name);
    crypto_generichash(salt.data(), salt.size(), reinterpret_cast<const unsigned char*>(seed.data()), seed.size(),
                       nullptr, 0);
    std::array<unsigned char, 16> key;
    if (crypto_pwhash(key.data(), key.size(), typed.data(), typed.size(), salt.data(),
                      crypto_pwhash_OPSLIMIT_INTERACTIVE, crypto_pwhash_MEMLIMIT_INTERACTIVE,
                      crypto_pwhash_ALG_ARGON2ID13) != 0) {
        throw std::runtime_error("no memory for a password");
    }
    std::string password;
    for (std::size_t i = 0; i < key.size(); ++i) {
        password += fmt::format("{}{:02x}", i == 4 || i == 6 || i == 8 || i == 10 ? "-" : "", key[i]);
    }
    return password;
}

Task<int> EnterOrCreate(std::shared_ptr<CloudAccount> cloud, std::string name, std::string password) {
    Task<CloudAnswer> entering = cloud->SignIn(name, password);
    CloudAnswer answer = co_await entering;
    if (answer.status == 404) {
        if (!CloudChecks::CanBeShown(name)) co_return 400;
        Task<CloudAnswer> creating = cloud->Create(name, password);
        answer = co_await creating;
    }
    co_return answer.status;
}

}  // namespace

std::optional<ServiceAccount> ServiceAccount::Load(const std::string& server) {
    if (!Preferences::Has(NAME + server)) return {};
    return ServiceAccount{Preferences::GetText(NAME + server), Preferences::GetText(PASSWORD + server)};
}

void ServiceAccount::Save(const std::string& server) const {
    Preferences::SetText(NAME + server, name);
    Preferences::SetText(PASSWORD + server, password);
    Preferences::Save();
}

void ServiceAccount::Forget(const std::string& server) {
    Preferences::Delete(NAME + server);
    Preferences::Delete(PASSWORD + server);
    Preferences::Save();
}

ServiceAccount ServiceAccount::MakeUp() {
    return {NewGuid(), NewGuid()};
}

Task<ServiceAccount> ServiceAccount::FromPlayer(std::string name, std::string typedPassword) {
    return InBackground([=] { return ServiceAccount{name, DerivePassword(name, typedPassword)}; });
}

// Nobody remembers how he wrote his name the first time.
Task<int> ServiceAccount::Enter(std::shared_ptr<CloudAccount> cloud) const {
    return EnterOrCreate(cloud, "service:" + ToLower(name), password);
}
