#pragma once

namespace Quillmere {

/// The features that a build of the game can switch off.
struct ApplicationSettings {
    /// Without adverts their bonuses are sold for diamonds.
    bool UseAds = true;
};

}
