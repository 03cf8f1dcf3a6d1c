#pragma once

namespace Quillmere {

/// The common interface of views and view stacks.
template<class T>
class INavigation {
public:
    virtual ~INavigation() = default;
    virtual void Next(T kind) = 0; ///< opens a view on top of the present one
    virtual void This(T kind) = 0; ///< opens a view in place of the present one
    virtual void Back() = 0;
    virtual void Clear() = 0;
};

}
