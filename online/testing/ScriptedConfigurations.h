/*
 * Answers the configuration backend's requests from fields that a test can change between
 * requests. Versions added with offer appear in the list and in the single records, and every
 * version has the same document.
 */
#pragma once

#include "engine/data/GeneralForm.h"
#include "engine/storage/Folder.h"
#include "online/configuration/ConfigLoadService.h"
#include "online/configuration/TallowbyBackend.h"

namespace Quillmere {

/// A configuration service whose answers the test sets.
struct ScriptedConfigurations : TallowbyBackend {
    using TallowbyBackend::TallowbyBackend;

    // The frame comes first, so an answer never arrives inside the call, and setting broken still
    // hits a request that is waiting. An address that ends in "/7/meta" gives the record of
    // version "7"; what matches neither form counts as a download and is noted by its last part.
    Async<QByteArray> getRequest(QString url) const override {
        co_await nextFrame();
        if (broken) throw Failure(Error::NetworkError, "The line is cut.");
        if (url.contains("/versions$")) co_return "[" + records.join(',') + "]";
        const QStringList parts = url.split('/');
        if (url.endsWith("/meta")) co_return recordOf(parts[parts.size() - 2]);
        downloads.push_back(parts.last().toStdString());
        co_return document;
    }
    void offer(const char* version, bool active = true) {
        TallowbyMetaInfo info;
        info.Version = version;
        info.Active = active;
        records.append(toJson(info));
    }
    // An unknown version gives the JSON null, so the answer can still be parsed.
    QByteArray recordOf(const QString& version) const {
        for (const QByteArray& record : records)
            if (fromJson<TallowbyMetaInfo>(record).Version == version) return record;
        return "null";
    }

    QByteArrayList records;
    QByteArray document = ShippedFolder().read("config.json");
    bool broken = false;
    mutable std::vector<std::string> downloads;
};

}
