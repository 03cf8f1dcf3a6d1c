#pragma once

#include <vector>

namespace Quillmere {

class ConfigService;
class Frames;
class MessagingService;
class ProducerData;

/// Makes the producers of the open town faster for a while when they are tapped. If the player leaves the town before
/// the effect has ended, a producer keeps its speed until it is tapped again.
class ProducerTapHandler {
public:
    ProducerTapHandler(const MessagingService& messages, const ConfigService& config, const Frames& frames)
        : _messages(messages), _config(config), _frames(frames) {}

    void HandleProducerTapped(ProducerData& producer);
    void Tick();

private:
    /// The increase of a tap factor in the next frame.
    struct Pending {
        ProducerData* producer;
        float change = 0;
    };

    float loss(const ProducerData& producer) const;

    const MessagingService& _messages;
    const ConfigService& _config;
    const Frames& _frames;
    std::vector<Pending> _tapped;
};

}
