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
/// Members can be booleans, numbers, texts, moments, Qt enumerations, other described types, lists (`std::vector`,
/// `QList`), `OrderedMap`, `std::optional` and `std::shared_ptr`, in any nesting. Private ones are listed the same way.
/// A type from a library is described by a free function: `void describe(QPointF& point, Members& members)`.
///
/// A type that does not accept every text has a `void validate() const`, which is called after reading and throws.
/// Plain structs are described in one line by `DESCRIBE` of `Describe.h`.
///
/// `GeneralForm.h` reads and writes configuration and content, `StringSerializationAPI.h` saved records. Those have a
/// layout, so that a record of an older game can be read for ever. A member that the text lacks keeps its value, so a
/// new one is just listed, and the number stays. It rises when a member changes its meaning or goes:
///
///     static constexpr RecordLayout Layout{"MillData", 3};
///
///     void describe(Members& members) {
///         members("grain", grain);
///         members("sails", sails);                         // newer than the first mills, which have four
///         if (members.layout < 2) grain *= 1000;           // was in tons
///         if (members.layout < 3) members("flour", flour); // since then it is counted by the town
///     }
class Members {
public:
    template<class T>
    void operator()(const char* name, T& value) {
        if constexpr (requires { value.unobserved(); })
            (*this)(name, value.unobserved());
        else
            member(name, &value, dataType<T>());
    }

    /// Lists an enumeration that records store by number, not by name.
    template<class Enumeration>
    void number(const char* name, Enumeration& value) {
        int number = int(value);
        (*this)(name, number);
        value = Enumeration(number);
    }

    /// The number of the layout: the stored text's while reading, the record's newest while writing.
    const int layout;

protected:
    explicit Members(int layout) : layout(layout) {}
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
