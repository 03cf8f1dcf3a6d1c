#include "rewards/shop/CurrencyList.h"

#include "engine/data/Describe.h"
#include "engine/data/GeneralForm.h"
#include "engine/data/OrderedMap.h"
#include "engine/storage/Folder.h"

namespace Quillmere::CurrencyList {

namespace {

struct Tables {
    OrderedMap<QString, QString> Countries, Currencies;

    DESCRIBE(Countries, Currencies)
};

QString lookUp(OrderedMap<QString, QString> Tables::*table, const QString& code) {
    static const auto tables = fromJson<Tables>(ShippedFolder().read("currencies.json"));
    const QString* found = (tables.*table).find(code);
    return found ? *found : "missing";
}

}

QString GetSymbol(const QString& isoCode) { return lookUp(&Tables::Currencies, isoCode); }

QString GetCountryCode(const QString& code) { return lookUp(&Tables::Countries, code); }

}
