/// The same country, crossed by boat:
///
///     ./play --look VoyagePicture content/pictures/travel-boat.jpg
TravelPicture { afloat: true }
