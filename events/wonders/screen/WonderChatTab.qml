import Fernhallow

WonderBeside {
    kind: ViewKind.ChatTab

    ChatTabLook {}
}
