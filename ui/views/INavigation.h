#pragma once

namespace Quillmere {

/// What views and the stacks that hold them have in common.
template<class T>
class INavigation {
public:
    virtual ~INavigation() = default;
    virtual void Next(T kind) = 0; ///< on top of what is shown
    virtual void This(T kind) = 0; ///< in its place
    virtual void Back() = 0;
    virtual void Clear() = 0;
};

}
