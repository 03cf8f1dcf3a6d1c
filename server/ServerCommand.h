#pragma once

namespace Quillmere {

/// Does what a command line that begins with `--server` says: runs the server without the game until the process is
/// ended, or changes its operators. Returns the exit code.
int runGameServer(int argc, char** argv, bool isForDevelopers = false);

}
