import Fernhallow

/// The content of the view of the open town.
TownContent {
    locationID: town.locationID
    level: town.level
    settled: town.settled

    OpenTown { id: town }
}
