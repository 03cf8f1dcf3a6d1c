#pragma once

#include "engine/platform/AttributionService.h"

namespace Quillmere {

class DataFolder;

/// Stands in for the attribution service: each session and each event is one line of a file in the data folder.
class TestAttribution : public AttributionService {
public:
    static constexpr auto FileName = "tracking.log";

    explicit TestAttribution(const DataFolder& folder) : _folder(folder) {}

    void start(const Configuration& configuration) override { append("session", configuration.sessionParameters); }
    void track(const AttributionEvent& event) override;

private:
    void append(const QString& what, const AttributionParameters& parameters) const;

    const DataFolder& _folder;
};

}
