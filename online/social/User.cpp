/*
 * Provides a fixed sample profile, the log text of a profile and the name of an error's kind.
 */
#include "online/social/User.h"

#include "engine/data/EnumNames.h"

namespace Quillmere {

// Fills only the id, the names and the picture; the PIN stays unset and the other texts, the token
// among them, stay empty.
User User::CreateDummy() {
    User user;
    user.userId = "1";
    user.firstName = "Tilda";
    user.lastName = "Tester";
    user.pictureURL = "https://pictures.tallowby.example/tilda.png";
    return user;
}

QString User::ToString() const {
    return "userId:" + userId + " socialContext:" + socialContext + "  socialProfileId:" + socialProfileId +
           " name:" + userName + " firstName:" + firstName + " lastName:" + lastName + " email:" + email +
           " profileLink:" + profileLink + " pictureURL:" + pictureURL + " gender:" + gender + " locale:" + locale;
}

QString LoginError::KindName() const { return Type ? enumName(*Type) : QString(); }

}
