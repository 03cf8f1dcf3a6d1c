#pragma once

namespace Quillmere {

class Frames;
class ProducerService;
class TownData;

/// Runs the production of the open town in every frame.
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
