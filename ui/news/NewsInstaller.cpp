#include "ui/news/NewsInstaller.h"

#include "engine/container/Container.h"
#include "ui/news/NewsService.h"

namespace Quillmere {

void installNews(Container& game) { game.single<NewsService>(); }

}
