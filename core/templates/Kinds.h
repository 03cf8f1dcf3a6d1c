#pragma once

#include "engine/container/Container.h"
#include "engine/data/Describe.h"
#include "engine/data/JsonReader.h"

#include <map>

namespace Quillmere {

struct NamedKind {
    QString Kind;
    DESCRIBE(Kind)
};

/// The subclasses of T that content can name as a "Kind". Such a class takes the services that it needs in its
/// constructor, and lists the members that content sets in `describe`.
template<class T>
class Kinds {
public:
    template<class... Each>
    Kinds& add() {
        ((_makers[typeName<Each>().section("::", -1)] = make<Each>), ...);
        return *this;
    }

    /// Throws a JsonError when there is no such kind, or when the text sets members that don't fit it.
    std::unique_ptr<T> make(const QString& kind, Container& services, const JsonReader& from) const {
        const auto maker = _makers.find(kind);
        if (maker == _makers.end())
            from.fail("there is no kind of " + typeName<T>().toLower() + " called \"" + kind + "\".");
        return maker->second(services, from);
    }
    /// Makes an object from a text that has a member "Kind".
    std::unique_ptr<T> make(Container& services, const JsonReader& from) const {
        NamedKind named;
        dataType<NamedKind>().read(&named, from);
        return make(named.Kind, services, from);
    }

private:
    using Maker = std::unique_ptr<T> (*)(Container&, const JsonReader&);

    template<class Each>
    static std::unique_ptr<T> make(Container& services, const JsonReader& from) {
        std::unique_ptr<Each> made = services.make<Each>();
        dataType<Each>().read(made.get(), from);
        return made;
    }

    std::map<QString, Maker> _makers;
};

}
