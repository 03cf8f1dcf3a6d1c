#pragma once

#include "engine/data/DataType.h"

namespace Quillmere {

/// A type lists its members once, and can then be read and written in every form.
/// The names are those of the JSON text; inherited members come last.
///
///     struct TapConfig : ButtonConfig {
///         float baseIncrease = 0.2f;
///         OrderedMap<ProducerType, int> limits;
///         std::optional<QString> hint;
///
///         void describe(Members& members) {
///             members("baseIncrease", baseIncrease);
///             members("limits", limits);
///             members("hint", hint);
///             ButtonConfig::describe(members);
///         }
///     };
///
/// Members can be booleans, numbers, texts, Qt enumerations, other described types, lists (`std::vector`, `QList`),
/// `OrderedMap` and `std::optional`, in any nesting. Private ones are listed the same way. A type of somebody else is
/// described by a function beside it: `void describe(QPointF& point, Members& members)`.
///
/// A type that not every text can become has a `void validate() const`, which throws after such a text was read.
/// Plain structs are described in one line by `DESCRIBE` of `Describe.h`.
///
/// `GeneralForm.h` reads and writes configuration and content.
class Members {
public:
    template<class T>
    void operator()(const char* name, T& value) {
        member(name, &value, dataType<T>());
    }

protected:
    ~Members() = default;

private:
    virtual void member(const char* name, void* value, const DataType& type) = 0;
};

template<class T>
void ObjectOf<T>::describeMembers(void* object, Members& members) const {
    T& value = *static_cast<T*>(object);
    if constexpr (requires { value.describe(members); })
        value.describe(members);
    else
        describe(value, members);
}

}
