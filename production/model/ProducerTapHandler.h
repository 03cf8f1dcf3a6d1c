#pragma once

#include <vector>

namespace Quillmere {

class ConfigService;
class Frames;
class MessagingService;
class ProducerData;

/// Taps make the producers of the open town faster for a while. One that the player leaves while it is still fast
/// stays so until it is tapped again.
class ProducerTapHandler {
public:
    ProducerTapHandler(const MessagingService& messager, const ConfigService& config, const Frames& frames)
        : _messager(messager), _config(config), _frames(frames) {}

    void HandleProducerTapped(ProducerData& producer);
    void Tick();

private:
    /// What the next frame adds to the tap factor.
    struct Pending {
        ProducerData* producer;
        float change = 0;
    };

    float loss(const ProducerData& producer) const;

    const MessagingService& _messager;
    const ConfigService& _config;
    const Frames& _frames;
    std::vector<Pending> _tapped;
};

}
