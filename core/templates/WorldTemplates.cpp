/*
 * Loads world.json and the scenes of its layouts, and refuses content whose parts don't fit
 * together. ReferenceCheck walks the parsed tree for names that point nowhere, and only then are
 * the members read into a WorldFile. Next, checkSupply tests that the producers of each layout can
 * all start, and each town gets a copy of its layout. The scenes come last and are checked against
 * the same tree. The first fault ends the reading, and a JsonError leaves as a ContentError that
 * names the file.
 */
#include "core/templates/WorldTemplates.h"

#include "core/templates/ContentError.h"
#include "engine/data/GeneralForm.h"
#include "engine/data/JsonReader.h"

#include <algorithm>

namespace Quillmere {
namespace {

// The shape of world.json. The layouts stand beside the templates because they are needed only
// while reading: each town takes a copy, and the collection is dropped.
struct WorldFile {
    WorldTemplates templates;
    OrderedMap<TownContentSceneName, TownLayoutTemplate> layouts;

    void describe(Members& members) {
        members("regions", templates.regions.Templates);
        members("towns", templates.towns.Templates);
        members("layouts", layouts);
        members("producers", templates.producers.Templates);
        members("products", templates.products.Templates);
        members("bossTowns", templates.bossTowns.Templates);
        members("inventoryItems", templates.inventoryItems.archetypes);
        members("dailyBonusCard", templates.dailyBonusCard);
        members("tutorials", templates.tutorials.Templates);
    }
};

/// The name of a collection in the file, and the members, anywhere in the file, that refer to its entries.
struct Reference {
    const char* collection;
    std::vector<std::string_view> members;
};

// A member that is neither listed here nor lies below a listed one is not checked, so a new member
// that names an entry has to be added.
const Reference references[] = {
    {"regions", {"RegionTypeToUnlock", "_region"}},
    {"towns",
     {"FirstTownID", "TownLocationIDs", "LocationID", "PartnerIDs", "_townID", "_targetTownID", "_townLocationID",
      "onlyInTowns"}},
    {"layouts", {"LayoutTemplate"}},
    {"producers",
     {"ProducerTypes", "BluePrintType", "_producerType", "_producerToBuildID", "_producerID", "_otherProducerIDs"}},
    {"products", {"InputProducts", "OutputProduct"}},
    {"bossTowns", {"BossTownType", "BossTownOfPreviousRegion", "_bossTownType"}},
    {"tutorials", {"_tutorialToFinishTemplate"}},
    {"conditions",
     {"InvokeCondition", "SolveCondition", "InvokeConditionWithoutAds", "SolveConditionWithoutAds", "Set",
      "unlockConditions"}},
};

class ReferenceCheck {
public:
    explicit ReferenceCheck(const JsonReader& world) : _world(world) { check(world); }

    void check(const JsonReader& content) const { visit(content, nullptr); }

private:
    // A null reference means that texts at this place are free. For
    // towns.GrasSettingTown1.TradePartners.PartnerIDs[0], the member PartnerIDs sets the reference
    // to "towns" and the element of the list keeps it. Numbers and other plain values are passed
    // over.
    void visit(const JsonReader& place, const Reference* reference) const {
        const auto& value = place.json.value;
        if (const auto* text = std::get_if<std::string>(&value)) {
            if (reference && !resolves(*text, *reference))
                place.fail(QStringLiteral("there is no \"%1\" among the %2.")
                               .arg(QString::fromStdString(*text), reference->collection));
        } else if (const auto* list = std::get_if<Json::List>(&value)) {
            for (std::size_t i = 0; i < list->size(); ++i)
                visit(place.element((*list)[i], i), reference);
        } else if (const auto* object = std::get_if<Json::Object>(&value)) {
            for (const auto& [name, member] : *object)
                visit(place.member(name.c_str(), member), referenceBy(name, reference));
        }
    }

    // A listed name overrides what is inherited. ShopCondition is in no list, so under
    // unlockConditions it still refers to "conditions".
    static const Reference* referenceBy(std::string_view member, const Reference* inherited) {
        for (const Reference& reference : references)
            if (std::ranges::count(reference.members, member)) return &reference;
        return inherited;
    }

    bool resolves(const std::string& name, const Reference& reference) const {
        // These names stand for no entry. The enums spell theirs differently, so each spelling is
        // accepted for every collection.
        for (const char* none : {"", "Unset", "Undefined", "Undefinied"})
            if (name == none) return true;
        const Json* collection = _world.json.find(reference.collection);
        if (!collection) return false;
        const auto* list = std::get_if<Json::List>(&collection->value);
        // An object holds its entries by name. In a list the "Type" of an entry serves as its
        // name, and an entry without a textual "Type" matches nothing.
        if (!list) return collection->find(name);
        return std::ranges::any_of(*list, [&](const Json& entry) {
            const Json* type = entry.find("Type");
            const auto* text = type ? std::get_if<std::string>(&type->value) : nullptr;
            return text && *text == name;
        });
    }

    // Only referred to, so the reader of the world has to outlive the check.
    const JsonReader& _world;
};

/// Every producer of a town must get its products from producers that do not wait for it.
void checkSupply(const TownLayoutTemplate& layout, const ProducerTemplates& producers) {
    std::vector<ProductType> made;
    std::vector<ProducerType> waiting = layout.ProducerTypes;
    const auto works = [&](ProducerType type) {
        const ProducerTemplate& producer = producers.Templates.at(type);
        const bool supplied = std::ranges::all_of(producer.InputProducts,
                                                  [&](ProductType input) { return std::ranges::count(made, input); });
        if (supplied) made.push_back(producer.OutputProduct);
        return supplied;
    };
    // Each pass removes the producers that can work and adds their products, until a pass removes
    // none. If Mill needs the Wheat of Farm and stands before it, the first pass removes Farm, the
    // second Mill, and the third ends the loop.
    while (std::erase_if(waiting, works)) {
    }
    // What still waits can never start. The order of the layout is kept, so the first one stuck is
    // named.
    if (!waiting.empty())
        throw JsonError(QStringLiteral("layouts.%1.ProducerTypes: %2 lacks a supplier, or waits for itself.")
                            .arg(enumName(layout.Type), enumName(waiting.front()))
                            .toStdString());
}

void checkScene(TownContentSceneName layout, const ReferenceCheck& references, const Folder& folder) {
    const QString file = "towns/" + enumName(layout) + ".json";
    try {
        const Json scene = Json::parse(folder.read(file));
        references.check(JsonReader(scene));
    } catch (const JsonError& fault) {
        // The catch in `read` takes only JsonError, so this ContentError passes it and keeps the
        // name of the scene's file.
        throw ContentError(file, fault.what());
    }
}

}

WorldTemplates WorldTemplates::read(const Folder& folder) {
    const QString file = "world.json";
    const QByteArray text = folder.read(file);
    try {
        const Json json = Json::parse(text);
        const JsonReader reader(json);
        // Names are checked before the members are read, so an unknown one is reported with the
        // collection that lacks it.
        const ReferenceCheck references(reader);
        WorldFile world;
        dataType<WorldFile>().read(&world, reader);
        for (const auto& [name, layout] : world.layouts)
            checkSupply(layout, world.templates.producers);
        for (auto& [id, town] : world.templates.towns.Templates) {
            // A town that leaves its layout out, or names it "Undefinied", passes the reference
            // check, so a missing layout has to be caught here.
            const TownLayoutTemplate* layout = world.layouts.find(town.LayoutTemplate.Type);
            if (!layout)
                throw JsonError(QStringLiteral("towns.%1.LayoutTemplate: it is missing.").arg(id).toStdString());
            // Until now the town holds only the Type, as its `describe` reads no more. The copy
            // brings the producers.
            town.LayoutTemplate = *layout;
        }
        for (const auto& [name, layout] : world.layouts)
            checkScene(name, references, folder);
        // The move is written out because a member of a local variable is not moved by the return
        // itself.
        return std::move(world.templates);
    } catch (const JsonError& fault) {
        throw ContentError(file, fault.what());
    }
}

}
