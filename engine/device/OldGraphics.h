#pragma once

namespace Quillmere {

/// Whether the graphics driver lacks OpenGL 3.0, without which Qt Quick 3D draws nothing. Call it when the application
/// object exists.
bool isGraphicsDriverTooOld();

/// Starts the program anew, and lets the processor draw. Returns when that is impossible or was done before.
void startAnewWithSoftwareRenderer(char** arguments);

}
