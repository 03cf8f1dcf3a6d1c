#pragma once

#include <QString>

namespace Quillmere {

/// The name and the picture's address of the social network's profile that signed in last in this run.
/// They stay after a sign-out.
struct SocialProfile {
    QString Name, ImageURL;
};

}
