#include "ui/texts/ConfigVersionLocalizable.h"

#include "core/configuration/Config.h"
#include "state/ConfigService.h"

namespace Quillmere {

void ConfigVersionLocalizable::started() {
    _text = _config->Config().configVersion.ToString();
    emit localized();
}

}
