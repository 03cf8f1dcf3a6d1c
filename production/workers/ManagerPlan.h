#pragma once

#include <vector>

namespace Quillmere {

class ProducerData;

/// The levels that a manager would buy for a town. They are bought only when the plan is applied.
struct ManagerPlan {
    struct Purchase {
        ProducerData* producer;
        int levels;
        double price;
    };

    std::vector<Purchase> purchases;
    double costs = 0;
};

}
