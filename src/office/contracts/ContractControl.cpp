#include "office/contracts/ContractControl.h"

#include <cmath>

#include "core/SaveS.h"
#include "engine/data/Define.h"
#include "foundation/Unbuilt.h"
#include "tasks/tutorial/TutorialControl.h"
#include "tasks/tutorial/TutorialSaveData.h"

DEFINE_COMPONENT(ContractControl)

namespace {
const DataFile<ContractsData> contractsData("office/contracts");
}

const ContractsData& ContractControl::Data() {
    return *contractsData;
}
bool ContractControl::ToimistoOstettu() {
    return SaveS::HasKey("ToimistoOstettu");
}
bool ContractControl::TutorialSuoritettu() {
    return TutorialControl::SaveData()->IsContractTutorialDone;
}
double ContractControl::ContractinXP(double alkukesto) {
    return std::pow(alkukesto, 0.45454543828964233);
}

Ref<ToimistoKerros> ContractControl::Floor(int) {
    UNBUILT;
    return {};
}
void ContractControl::Init() {
    UNBUILT;
}
void ContractControl::TallennaTiedot() {
    UNBUILT;
}
void ContractControl::TsekkaaPlaneettaGalaxyVaihto() {
    UNBUILT;
}
bool ContractControl::OnkoKerroksiaKaynnistamatta() const {
    UNBUILT;
    return false;
}
bool ContractControl::OnkoKerroksiaPalkintoLunastamatta() const {
    UNBUILT;
    return false;
}
bool ContractControl::NotificationPaalle() const {
    UNBUILT;
    return false;
}
void ContractControl::LevelUp() {
    UNBUILT;
}
int ContractControl::NaytettavaLvl() const {
    UNBUILT;
    return 1;
}
float ContractControl::NaytettavaLvlPr() const {
    UNBUILT;
    return 0;
}
std::string ContractControl::NaytettavaProgressteksti() const {
    UNBUILT;
    return "";
}
void ContractControl::ArvoUudetContractit() {
    UNBUILT;
}
Routine<> ContractControl::RefreshContractsOsto() {
    UNBUILT;
    co_return;
}
bool ContractControl::VoidaankoOstaaRekryslotti() const {
    UNBUILT;
    return false;
}
int ContractControl::SeuravaanRekryslotinHinta() const {
    UNBUILT;
    return 0;
}
void ContractControl::OnRekrySlotOstettu() {
    UNBUILT;
}
bool ContractControl::AloitaContractJosVaraa(std::shared_ptr<ArvottuContract>, Ref<ToimistoKerros>) {
    UNBUILT;
    return false;
}
void ContractControl::OnContractValmis(std::shared_ptr<Contract>) {
    UNBUILT;
}
void ContractControl::LunastaContract(std::shared_ptr<Contract>) {
    UNBUILT;
}
Routine<> ContractControl::SkipContract(std::shared_ptr<Contract>) {
    UNBUILT;
    co_return;
}
void ContractControl::OnSkipVideokatsottu() {
    UNBUILT;
}
void ContractControl::OnRekryVideoKatsottu() {
    UNBUILT;
}
void ContractControl::AvaaHuoneenIkkuna(Ref<ToimistoKerros>) {
    UNBUILT;
}
void ContractControl::AvaaYleisNakyma() {
    UNBUILT;
}
void ContractControl::AvaaUusiYleisNakyma() {
    UNBUILT;
}
Ref<ToimistoHahmo> ContractControl::OviHahmo() const {
    UNBUILT;
    return {};
}
void ContractControl::PuhuRekryhahmolla() {
    UNBUILT;
}
float ContractControl::EmployeeInterval() const {
    UNBUILT;
    return -1;
}
