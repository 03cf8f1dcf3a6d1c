#pragma once

#include <vector>

namespace Quillmere {

class ProducerData;

/// The levels that a manager would buy for a town. Nothing happens before the plan is applied.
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
