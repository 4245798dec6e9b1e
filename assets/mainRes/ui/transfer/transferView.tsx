/*
 * Draws a world map whose islands are buttons for travelling to a scene. Each entry of LANDS
 * becomes a TransferBtn with its scene number, a cover of clouds with a lock, a plain sign, a sign
 * with the player's head, two plates and a name. These parts are slotted into the button, while
 * the button itself goes to TransferView by index. The mask on the map node cuts off clouds that
 * reach past the picture.
 */
import { Dialog, FILL, kit, Panel, PathPicture, Picture, Text } from '#kit';
import { Mask } from '#src/engine/components/Mask';
import { Widget } from '#src/engine/components/Widget';
import { prefab, slots } from '#src/engine/prefab/prefab';
import { UIButton } from '#src/game/component/buttons/UIButton';
import { TransferBtn } from '#src/game/modules/map/view/TransferBtn';
import { TransferView } from '#src/game/modules/map/view/TransferView';

const $ = slots(TransferView);
/**
 * One set of slots serves the parts of all six islands; just the buttons themselves are told apart
 * by index.
 */
const land = slots(TransferBtn);

/**
 * The well behind the map is 1140 by 572, so it shows a rim of 6 all round.
 */
const WIDTH = 1128;
const HEIGHT = 560;

/** Scenes, where their islands lie on the picture, and how large these are. */
const LANDS = [
  [1, 138, 392, 106],
  [2, 322, 176, 116],
  [3, 512, 400, 112],
  [4, 694, 172, 116],
  [5, 878, 400, 110],
  [6, 1010, 160, 94],
] as const;

/**
 * Offset x and y from the island's centre, then size, for an island of radius 110; other radii
 * scale all three. The second cloud on scene 2, with radius 116, lies at 52 * 116 / 110 = 54.8 and
 * is 150 * 1.05 * 116 / 110 = 166.1 wide.
 */
const CLOUDS = [
  [-50, 30, 1],
  [52, 26, 1.05],
  [-4, -20, 1.15],
  [-62, -28, 0.8],
  [60, -34, 0.85],
  [4, 58, 0.95],
] as const;

/**
 * LANDS counts from the picture's upper left corner, nodes from its centre with y upwards. Scene 1
 * at 138, 392 thus goes to 138 - 564 = -426 and 280 - 392 = -112. Both plates and the name share
 * one height, and the name comes last to stay readable over either plate.
 */
export default prefab(
  <node name="transferView" size={[1366, 768]}>
    <TransferView />
    <Widget margins={FILL} />
    <Dialog title="传送面板" size={[1176, 664]} closes>
      <Panel kind="well" size={[1140, 572]} y={-24} />
      <node name="mapNode" size={[WIDTH, HEIGHT]} y={-24}>
        <Mask />
        <Picture frame="texture/ui/transfer/world" size={[WIDTH, HEIGHT]} />
        {LANDS.map(([scene, x, y, radius], i) => (
          <node name={`land_${scene}`} size={[2 * radius, 1.6 * radius]} x={x - WIDTH / 2} y={HEIGHT / 2 - y}>
            <TransferBtn scene={scene} slot={$.lands[i]} />
            <UIButton scaleMin={1} scaleMax={1} slot={land.btn} />
            <node name="clouds" slot={land.clouds}>
              {CLOUDS.map(([cx, cy, size]) => (
                <Picture
                  frame="mapThing/fog"
                  size={[(150 * size * radius) / 110, (103 * size * radius) / 110]}
                  x={(cx * radius) / 110}
                  y={(cy * radius) / 110}
                  opacity={245}
                />
              ))}
              <Picture frame={kit('mark-lock')} size={[40, 44]} y={12} />
            </node>
            <node name="spr" y={14} slot={land.spr}>
              <Picture frame="lamp-glow" size={[140, 140]} tint={0x7fdcff} />
              <Picture frame="button-round" size={[64, 64]} />
              <Picture frame="ui/worldMap/map/icon_dt_001" size={[44, 44]} />
            </node>
            <node name="mine" y={16} slot={land.mine}>
              <Picture frame="lamp-glow" size={[190, 190]} />
              <node size={[62, 62]}>
                <Mask kind="ellipse" />
                <PathPicture size={[68, 68]} slot={land.head} />
              </node>
              <Picture frame="ui/worldMap/map/btn_dt_001" size={[96, 96]} />
            </node>
            <Picture frame="badge-plate" size={[168, 36]} y={4 - radius * 0.84} nodeSlot={land.plate} />
            <Picture frame="chip-selected" size={[168, 36]} y={4 - radius * 0.84} nodeSlot={land.minePlate} />
            <Text look="heading" color="name" y={4 - radius * 0.84} maxWidth={156} slot={land.nameLab} />
          </node>
        ))}
      </node>
      <Text name="propName" text="点击属性可预览属性效果" look="field" color="name" y={-286} />
    </Dialog>
  </node>,
);
