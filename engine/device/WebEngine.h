#pragma once

namespace Quillmere {

/// Lets Qt WebEngine be loaded later, when the first page opens. Call it before the application object is made.
void prepareWebEngine();

/// Whether Qt WebEngine may be loaded. It ends the whole program when it is unprepared or its sandbox cannot start.
bool canStartWebEngine();

}
