import Fernhallow

/// What stands in the view of the open town.
TownContent {
    locationID: town.locationID
    level: town.level

    OpenTown { id: town }
}
