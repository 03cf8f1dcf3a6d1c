#pragma once

#include "core/configuration/Expression.h"
#include "core/kinds/ProducerType.h"
#include "engine/data/Describe.h"
#include "engine/data/EnumNames.h"
#include "engine/data/OrderedMap.h"

namespace Quillmere {

/// The formulas of one producer in one town. Their x is its output level, unless they say otherwise.
struct ProducerConfig {
    Expression inputA = "x";
    Expression inputB = "x";
    Expression gloryOutput = "x^2*0.25+5";
    Expression moneyOutput = "x^2*0.5+10";
    /// Money from output level x to the next.
    Expression moneyCost = "x^2*2 + 30";
    /// Workers from worker level x to the next.
    Expression workerCost = "x";
    /// The labour that one production tick takes.
    Expression labourNeeded = "x*10+200";
    /// Labour in a second at worker level x.
    Expression labourProduced = "x*10";
    Expression resourceOutput = "x";
    /// The output that x workers add.
    Expression resourceOutputPerWorker = "x";

    DESCRIBE(inputA, inputB, gloryOutput, moneyOutput, moneyCost, workerCost, labourNeeded, labourProduced,
             resourceOutput, resourceOutputPerWorker)
};

/// The costs of building a town, and its state at the start.
struct TemplateConfig {
    /// Building material.
    float buildCost = 10;
    /// Seconds.
    float buildTime = 60;
    float startMoney = 50;
    int startWorker = 0;
    bool buildOnStart = false;
    /// Despite its name, true locks the building space of the town.
    bool buildingUnlocked = false;
    int townHallUnlockLevel = 15;

    DESCRIBE(buildCost, buildTime, startMoney, startWorker, buildOnStart, buildingUnlocked, townHallUnlockLevel)
};

/// The formulas of a town's levels; their x is a level.
struct LayoutConfig {
    /// Glory from level x to the next.
    Expression gloryToLevel = "x^2*10+100";
    Expression workersGained = "x*0.5+1";
    Expression moneyGained = "x^2*100+100";
    Expression diamondsGained = "3";
    Expression diamondsRequiredForBonus = "x*0.25+1";
    Expression moneyGainedFromBonus = "x^2*100+100";
    Expression workersGainedFromBonus = "x*0.5+1";

    DESCRIBE(gloryToLevel, workersGained, moneyGained, diamondsGained, diamondsRequiredForBonus, moneyGainedFromBonus,
             workersGainedFromBonus)
};

/// An entry with the defaults for every kind of producer.
template<class Value>
OrderedMap<ProducerType, Value> forEveryProducer() {
    OrderedMap<ProducerType, Value> values;
    for (ProducerType type : enumValues<ProducerType>())
        if (type != ProducerType::Undefined) values.set(type, Value());
    return values;
}

struct TownConfig {
    OrderedMap<ProducerType, ProducerConfig> producers = forEveryProducer<ProducerConfig>();
    TemplateConfig building;
    LayoutConfig layout;

    void describe(Members& members) {
        members("producers", producers);
        members("template", building);
        members("layout", layout);
    }
};

struct RegionConfig {
    /// By location id.
    OrderedMap<QString, TownConfig> towns;

    DESCRIBE(towns)
};

struct KingdomConfig {
    /// By region id.
    OrderedMap<int, RegionConfig> regions = {{1, RegionConfig()}};

    DESCRIBE(regions)
};

}
