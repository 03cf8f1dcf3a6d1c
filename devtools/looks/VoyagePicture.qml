/// The same country, crossed by boat:
///
///     ./play --look devtools/looks/VoyagePicture.qml content/pictures/travel-boat.jpg
TravelPicture { afloat: true }
