// The local server by itself: it stays when the games that play on it end.

#include <csignal>

#include "base/log.h"
#include "base/setting.h"
#include "data/static_data_loader.h"
#include "server/local_server.h"

int main(int argc, char** argv) {
    sigset_t end;  // before the server's thread begins, which then leaves these signals to this one
    sigemptyset(&end);
    sigaddset(&end, SIGINT);
    sigaddset(&end, SIGTERM);
    pthread_sigmask(SIG_BLOCK, &end, nullptr);

    ZQ::LoadSettings(argc, argv);
    ZQ::NoteStrangeArguments(argc, argv);
    ZQ::StaticDataLoader::LoadAllJson();
    const int port = ZQ::LocalServer::ConfiguredPort();
    if (!port) {
        ZQ::EngineLog("games started here play on another machine");
        return 1;
    }
    const ZQ::LocalServer server(port);
    if (!server.port()) return 1;
    ZQ::EngineLog("playing on port ", server.port(), "; Ctrl+C ends it");
    int signal;
    sigwait(&end, &signal);
}
