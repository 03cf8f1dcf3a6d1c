#include "devtools/lists/AsyncScrollerItemLoader.h"

#include <QColor>
#include <QRandomGenerator>

namespace Quillmere {

Async<QVariantList> AsyncScrollerItemLoader::LoadItems(int startIndex, int number) {
    co_await seconds(_secondsToLoad);
    QRandomGenerator& random = *QRandomGenerator::global();
    if (random.generateDouble() >= _successChance) throw std::runtime_error("The page was lost.");
    QVariantList values;
    for (int index = startIndex; index < startIndex + number; ++index)
        values << QVariantMap{{"name", QStringLiteral("Number %1").arg(index)},
                              {"color", QColor::fromHsv(random.bounded(360), 70, 240)},
                              {"heightOffset", random.bounded(-20, 21)}};
    co_return values;
}

}
