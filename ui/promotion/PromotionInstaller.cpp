#include "ui/promotion/PromotionInstaller.h"

#include "engine/data/GeneralForm.h"
#include "ui/promotion/CrossPromotion2Module.h"
#include "ui/promotion/PromoHandler.h"
#include "ui/promotion/PromotedInstalls.h"
#include "ui/promotion/RatingHandler.h"

namespace Quillmere {

void installPromotion(Container& game) {
    game.value(fromJson<RatingSettings>(ShippedFolder().read("rating.json")));
    game.single<RatingHandler>().initialise(&RatingHandler::Initialize);
    game.value(fromJson<PromoSettings>(ShippedFolder().read("promotion.json")));
    game.single<PromoHandler>().initialise(&PromoHandler::Initialize);
    game.single<PromotedInstalls>();
    game.single<CrossPromotion2Module>().initialise(&CrossPromotion2Module::Initialize);
}

}
