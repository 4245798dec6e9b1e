/*
 * Lays out a layer of 1366 by 768 with a warning edge around it and a large number standing over
 * reddish rays. The component on the root is given the edge, the rays and the number's label
 * through the slots in $, while the caller's `slot` is handed to the component itself. `top` ends
 * up as a margin of the number's node, so the number and its rays shift together.
 */
import { FILL, Picture } from '#kit';
import { Label } from '#src/engine/components/Label';
import { Widget } from '#src/engine/components/Widget';
import { slots } from '#src/engine/prefab/prefab';
import type { SlotsOf } from '#src/engine/prefab/tree';
import { LastSeconds as LastSecondsCom } from '#src/game/modules/commonComp/fights/LastSeconds';

const $ = slots(LastSecondsCom);
/**
 * Runs from a pale cream through gold to a dull orange; the outline of the label keeps its light
 * end readable.
 */
const GOLD = { colors: [0xfff6d6, 0xffd98a, 0xe39a45], vertical: true } as const;

/** Fills the screen. The number stands so far below its upper edge, and beside the names over the hero. */
export const LastSeconds = ({ top, slot }: { readonly top: number; readonly slot: SlotsOf<LastSecondsCom> }) => (
  <node name="last" size={[1366, 768]}>
    <LastSecondsCom slot={slot} />
    <Widget margins={FILL} />
    <Picture name="edge" frame="edge-warning" size={[1366, 768]} nodeSlot={$.edge}>
      <Widget margins={FILL} />
    </Picture>
    <node name="number" size={[120, 110]}>
      <Widget margins={{ centerX: 125, top }} />
      <Picture name="final" frame="lamp-rays" size={[480, 480]} tint={0xff5a3c} nodeSlot={$.final} />
      <node name="seconds">
        <Label style={{ size: 104, face: 'title', outline: [4, 0x23110c], gradient: GOLD }} slot={$.lab} />
      </node>
    </node>
  </node>
);
