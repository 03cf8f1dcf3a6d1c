import Fernhallow

/// The notification of an offered event, with its building.
NotificationPanel {
    icon: product.icon
    text: announcement.text
    onClicked: offer.openPopup()

    ActionEventNotification { id: offer }
    ProducerProduct { id: product; producerType: offer.producerType }
    Localized { id: building; key: product.producerNameKey }
    Localized { id: announcement; key: "notifications.actionEvent"; parameters: [building.text] }
}
