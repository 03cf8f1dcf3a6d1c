#pragma once

#include "core/templates/ProducerTemplates.h"
#include "core/templates/TownTemplates.h"
#include "core/templates/TutorialTemplates.h"

namespace Quillmere {

/// Finds the templates of producers. It stores nothing.
class ProducerTemplateRepository {
public:
    explicit ProducerTemplateRepository(const ProducerTemplates& templates) : _templates(templates) {}
    /// None when there is no such template; developers read of it in the log.
    const ProducerTemplate* GetTemplateOfLocation(ProducerType producerType) const;

private:
    const ProducerTemplates& _templates;
};

/// Finds the templates of regions. It stores nothing.
class RegionTemplateRepository {
public:
    explicit RegionTemplateRepository(const RegionTemplates& templates) : _templates(templates) {}
    /// None when there is no such template; developers read of it in the log.
    const RegionTemplate* GetTemplateOfType(RegionName regionContent) const;

private:
    const RegionTemplates& _templates;
};

/// Finds the templates of towns. It stores nothing.
class TownTemplateRepository {
public:
    explicit TownTemplateRepository(const TownTemplates& templates) : _templates(templates) {}
    /// None when there is no such template; developers read of it in the log.
    const TownTemplate* GetTemplateOfLocation(const QString& locationID) const;

private:
    const TownTemplates& _templates;
};

/// Finds the steps of the tutorial. Their conditions can be changed for the rest of the run.
class TutorialTemplateRepository {
public:
    explicit TutorialTemplateRepository(TutorialTemplates& templates) : Templates(templates) {}
    /// Throws when there is no such template.
    TutorialTemplate& GetTemplateWithID(const QString& templateID) const;

    TutorialTemplates& Templates;
};

}
