#pragma once

namespace Quillmere {

/// What a build of the game offers.
struct ApplicationSettings {
    /// Without adverts their bonuses are sold for diamonds.
    bool UseAds = true;
};

}
