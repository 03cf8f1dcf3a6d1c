#pragma once

#include "core/conditions/Condition.h"
#include "engine/container/Container.h"
#include "engine/data/JsonReader.h"
#include "engine/data/Members.h"

#include <map>

namespace Quillmere {

/// The kinds of conditions that content can ask for, by the names of their classes.
/// A kind names the services that it needs in its constructor.
class ConditionKinds {
public:
    template<class... Kinds>
    ConditionKinds& add() {
        ((_makers[typeName<Kinds>().section("::", -1)] = make<Kinds>), ...);
        return *this;
    }

    /// Throws a JsonError when the text asks for no known kind, or for something that the kind doesn't have.
    std::unique_ptr<Condition> make(Container& services, const JsonReader& from) const;

private:
    using Maker = std::unique_ptr<Condition> (*)(Container&, const JsonReader&);

    template<class Kind>
    static std::unique_ptr<Condition> make(Container& services, const JsonReader& from) {
        std::unique_ptr<Kind> condition = services.make<Kind>();
        dataType<Kind>().read(condition.get(), from);
        return condition;
    }

    std::map<QString, Maker> _makers;
};

}
