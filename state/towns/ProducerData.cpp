/*
 * Keeps the state of one producer and tells its observers what has changed. The constructors
 * declare the options of the computed values; the setters then compare a new value with the kept
 * one, store it and notify. What counts as a change differs between the setters.
 */
#include "state/towns/ProducerData.h"

#include "core/time/TimeSyncService.h"
#include "engine/data/EnumNames.h"
#include "engine/device/DevDebug.h"

#include <cmath>

namespace Quillmere {

// These values are kept in plain Rate fields, not in Observable members, so their options are
// declared by hand, before a setter can notify about them.
ProducerData::ProducerData() {
    for (const QString& option : {ObservableOptions::ConstantLabourPerSecond, ObservableOptions::TotalLabourPerSecond,
                                  ObservableOptions::ConstantMoneyPerTick, ObservableOptions::TotalMoneyPerTick,
                                  ObservableOptions::ConstantGloryPerTick, ObservableOptions::TotalGloryPerTick,
                                  ObservableOptions::TotalProductOutput, ObservableOptions::TotalProductionEfficiency})
        AddObservableOption(option);
}

// A new producer counts as tapped just now. The time is not in describe(), so a record filled from
// storage doesn't get it back.
ProducerData::ProducerData(ProducerType type) : ProducerData() {
    ProducerTypeID = type;
    LastTimeTapped = TimeSyncService::Instance().Now();
}

qint64 ProducerData::RemoveWorkers() {
    // Copied first, since the next line clears it.
    const double workers = WorkersSpent;
    WorkersSpent = 0;
    WorkerLevel = 0;
    // A qint64 ends near 9.22e18, and converting a larger double is undefined. The clamp turns
    // 1e20 into 9.0e18, the cast cuts 12.7 to 12, and NaN, which no clamp can bring into range,
    // gives 0.
    constexpr double Most = 9.0e18;
    return std::isnan(workers) ? 0 : qint64(std::clamp(workers, -Most, Most));
}

void ProducerData::SetLabourPerSecond(double constant, double temporary) {
    setRate(_labour, {constant, temporary}, ObservableOptions::ConstantLabourPerSecond,
            ObservableOptions::TotalLabourPerSecond);
}

void ProducerData::SetMoneyPerTick(double constant, double temporary) {
    setRate(_money, {constant, temporary}, ObservableOptions::ConstantMoneyPerTick,
            ObservableOptions::TotalMoneyPerTick);
}

void ProducerData::SetGloryPerTick(double constant, double temporary) {
    setRate(_glory, {constant, temporary}, ObservableOptions::ConstantGloryPerTick,
            ObservableOptions::TotalGloryPerTick);
}

// The new value is stored before observers are called, so they read the new one. From {5, 0} to
// {5, 2} only the total is told; from {5, 2} to {6, 1} both are, though the total stays 7.
void ProducerData::setRate(Rate<double>& rate, Rate<double> value, const QString& constantOption,
                           const QString& totalOption) {
    if (rate == value) return;
    // Must be worked out before the assignment below overwrites the former value.
    const bool constantChanges = rate.constant != value.constant;
    rate = value;
    if (constantChanges) notifyObservers(constantOption);
    notifyObservers(totalOption);
}

// The parts are compared, not their sum: going from {3, 1} to {2, 2} notifies although the total
// stays 4.
void ProducerData::SetProductOutput(double constant, double temporary) {
    const Rate<double> output{constant, temporary};
    if (_output == output) return;
    _output = output;
    notifyObservers(ObservableOptions::TotalProductOutput);
}

// Here only the total counts: {1, 0.5} to {0.5, 1} is stored, but nobody is told.
void ProducerData::SetProductionEfficiency(float constant, float temporary) {
    const float former = _efficiency.total();
    _efficiency = {constant, temporary};
    if (_efficiency.total() != former) notifyObservers(ObservableOptions::TotalProductionEfficiency);
}

double ProducerData::GetRequestAmountOf(ProductType product) const {
    if (const double* amount = _requests.find(product)) return *amount;
    DevDebug::Log(QStringLiteral("%1 is not requested by producer with location id %2")
                      .arg(enumName(product), enumName(ProducerTypeID)));
    return 0;
}

// The first amount for a product is stored and told even when it is 0, as there is nothing to
// compare it with. From then on GetRequestAmountOf() finds it and logs nothing.
void ProducerData::SetRequestAmountOf(ProductType product, double amount) {
    const double* requested = _requests.find(product);
    if (requested && *requested == amount) return;
    _requests.set(product, amount);
    notifyObservers(ObservableOptions::InputRequestAmount + enumName(product));
}

void ProducerData::describe(Members& members) {
    members.number("ProducerTypeID", ProducerTypeID);
    members("MoneySpent", MoneySpent);
    members("WorkersSpent", WorkersSpent);
    members("CurrentLabour", CurrentLabour);
}

}
