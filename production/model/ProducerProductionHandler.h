#pragma once

namespace Quillmere {

class Frames;
class ProducerService;
class TownData;

/// The work of the open town.
class ProducerProductionHandler {
public:
    ProducerProductionHandler(TownData& town, const ProducerService& producers, const Frames& frames)
        : _town(town), _producers(producers), _frames(frames) {}

    void Tick();

private:
    TownData& _town;
    const ProducerService& _producers;
    const Frames& _frames;
};

}
