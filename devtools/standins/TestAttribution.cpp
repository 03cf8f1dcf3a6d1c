/*
 * Turns sessions and events into single lines of text, each with a UTC time, a word and name=value
 * pairs, and appends them to one file in the data folder.
 */
#include "devtools/standins/TestAttribution.h"

#include "engine/storage/Folder.h"

#include <QDateTime>
#include <QFile>

namespace Quillmere {

void TestAttribution::track(const AttributionEvent& event) {
    AttributionParameters parameters = event.parameters;
    if (const auto& revenue = event.revenue) {
        parameters.emplace_back("revenue", QString::number(revenue->amount));
        parameters.emplace_back("currency", revenue->currency);
        parameters.emplace_back("transaction", revenue->transactionId);
    }
    append(event.token, parameters);
}

void TestAttribution::append(const QString& what, const AttributionParameters& parameters) const {
    QString line = QDateTime::currentDateTimeUtc().toString(Qt::ISODate) + " " + what;
    for (const auto& [name, value] : parameters)
        line += " " + name + "=" + value;
    QFile file(_folder.path(FileName));
    // The file is opened anew for each line and closed on return. If it can't be opened, the line
    // is dropped.
    if (file.open(QIODevice::Append)) file.write(line.toUtf8() + '\n');
}

}
