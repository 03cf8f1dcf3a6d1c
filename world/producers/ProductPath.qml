import QtQuick
import QtQuick3D
import Fernhallow

/// Goods that fly from one building to another. While one of the two is selected, dots show the whole path in a colour
/// for the quality of the supply.
Node {
    id: way

    required property var modelData
    property alias startPosition: path.startPosition
    property alias targetPosition: path.targetPosition

    readonly property color tint: path.working ? [Theme.warning, Theme.money, Theme.deepYes][path.quality] : Theme.idle

    component Marks: Copies {
        material: PrincipledMaterial { baseColor: way.tint; lighting: PrincipledMaterial.NoLighting }
        opacity: path.presence
    }

    ProductPathViewModel {
        id: path

        input: way.modelData.input
        output: way.modelData.output
        dots: dots
        arrows: arrows
        goods: goods
    }
    Marks {
        visible: path.unlocked && path.chosen
        instancing: Procession { id: dots }
        parts: Ball { size: "0.7,0.7,0.7"; sides: 6 }
    }
    Marks {
        visible: path.unlocked && path.chosen && !path.working
        instancing: Procession { id: arrows }
        parts: Drum { at: "0,0,-0.8"; tilt: "90,0,0"; radius: 1; top: 0; height: 1.8; sides: 8 }
    }
    Copies {
        visible: path.unlocked
        instancing: Procession { id: goods }
        parts: Good { product: way.modelData.input; scale: 1.3 }
        opacity: path.presence
        // Without it a faded barrel would show the iron inside
        material: DefaultMaterial { specularAmount: 0; depthDrawMode: Material.AlwaysDepthDraw }
    }
}
