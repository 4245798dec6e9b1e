/*
 * Stacks a ball from back to front: dark back, liquid, surface line, glass frame and number.
 * BallBarCom gets the moving parts by slot and sets the level. The liquid's node is mirrored top
 * to bottom, so a fill that runs downwards inside it rises on the screen.
 */
import { Sprite } from '#src/engine/components/Sprite';
import { TouchBlock } from '#src/engine/components/TouchBlock';
import { slots } from '#src/engine/prefab/prefab';
import type { SlotsOf } from '#src/engine/prefab/tree';
import { BallBarCom } from '#src/game/component/pictures/BallBarCom';
import { Picture, type Place, Text } from './basics';
import { kit } from './looks';

const $ = slots(BallBarCom);

/**
 * Drawn size of the ball inside its frame. The line's parent stretches by 92 / 74 to turn the
 * gauge's heights into drawn ones: a line at 37 lands at -41 + 46 = 5.
 */
const SIZE = 92;
/** The gauge counts the height of a full ball as this. */
const FULL = 74;

/** Hit points or mana as the liquid in a ball of glass. */
export const Ball = ({
  color,
  slot,
  nodeSlot,
  ...place
}: Omit<Place, 'size'> & { readonly color: 'hp' | 'mp'; readonly slot?: SlotsOf<BallBarCom> | undefined }) => (
  <node {...place} size={[112, 112]} slot={nodeSlot}>
    <BallBarCom slot={slot} />
    <TouchBlock />
    <Picture frame="ball-back" size={[SIZE, SIZE]} />
    <node size={[SIZE, FULL]} slot={$.mask2}>
      <node size={[SIZE, SIZE]} scaleY={-1}>
        <Sprite picture={kit(`ball-${color}`)} fillsDown slot={$.liquid} />
      </node>
    </node>
    <node size={[SIZE, SIZE]} slot={$.lineMask}>
      <node y={-SIZE / 2 + 5} scaleY={SIZE / FULL}>
        <Picture frame="divider" size={[SIZE, 2]} opacity={150} nodeSlot={$.lineNode} />
      </node>
    </node>
    <Picture frame="ball-frame" size={[112, 112]} />
    <Text look="field" color="name" slot={$.proLab} />
  </node>
);
