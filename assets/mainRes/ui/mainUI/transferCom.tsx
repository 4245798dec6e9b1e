/*
 * Puts a caption over a progress bar, both inside a body that starts inactive and is handed to
 * TransferCom with them. The fill is anchored at its left edge and sits at -87, half of its 174,
 * so it starts flush left.
 */
import { Picture, Text } from '#kit';
import { ProgressBar } from '#src/engine/components/ProgressBar';
import { prefab, slots } from '#src/engine/prefab/prefab';
import { TransferCom } from '#src/game/modules/map/view/TransferCom';

const $ = slots(TransferCom);

/** At the hero's feet, while he waits for a teleport. */
export default prefab(
  <node name="transferCom">
    <TransferCom />
    <node name="body" active={false} slot={$.body}>
      <Text text="传送中..." look="field" color="player" y={20} slot={$.txtLab} />
      <Picture frame="bar-track" size={[180, 16]}>
        <node size={[174, 10]}>
          <ProgressBar slot={$.proBar} />
          <Picture name="bar" frame="bar-blue" size={[174, 10]} x={-87} anchor={[0, 0.5]} />
        </node>
      </Picture>
    </node>
  </node>,
);
