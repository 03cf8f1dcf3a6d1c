#pragma once

#include "app/Edition.h"

namespace Quillmere {

/// The developer's program: the same game with cheats, stand-ins for a platform's services, and the developer's pages.
class DevEdition : public Edition {
public:
    bool hasDevelopersServer() const override { return true; }
    void installProcess(Container& process) const override;
    void installBase(Container& game) const override;
};

}
