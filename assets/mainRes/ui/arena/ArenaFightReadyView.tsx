/*
 * Lays out the waiting screen before an arena duel: a backdrop, two mirrored fighters, and a
 * progress bar with a percentage. Fighter draws one side from its number alone, using it both to
 * choose positions and to index the component's heroes, names, scores and attacks, so entry 0 of
 * those belongs to the left and entry 1 to the right. The texts and the bar start without real
 * values; the view reaches them through its slots.
 */
import { FILL, LiveAttr, Picture, Text } from '#kit';
import { ProgressBar } from '#src/engine/components/ProgressBar';
import { TouchBlock } from '#src/engine/components/TouchBlock';
import { Widget } from '#src/engine/components/Widget';
import { prefab, slots } from '#src/engine/prefab/prefab';
import { FadeShade } from '#src/game/component/pictures/FadeShade';
import { ArenaFightReadyView } from '#src/game/modules/arena/view/ArenaFightReadyView';
import { HeroCom } from '#src/game/modules/commonComp/heroes/HeroCom';
import { FillWindow } from '#src/manager/views/FillWindow';
import { Score } from './Score';

const $ = slots(ArenaFightReadyView);
/**
 * Width of the track. The fill lies in a node 4 narrower, 494, and starts at 2 - 498 / 2 = -247,
 * which is that node's left edge; with its anchor on the left it extends to the right from there.
 */
const WIDTH = 498;
/**
 * The two edge lines sit at 56 and -56, half of this height, so they must move if the height
 * changes.
 */
const PLATE = [420, 112] as const;

/** The player's own side is 0, on the left. */
const Fighter = ({ side }: { readonly side: 0 | 1 }) => {
  // Sign of the direction away from the middle. Side 0 gives x = -345 and scaleX = 2.6; side 1
  // gives x = 345 and scaleX = -2.6, so the second hero is flipped to face the first. The name
  // follows the same rule: it is anchored at its outer end, -182 or 182, and a long one runs
  // towards the middle.
  const outwards = side ? 1 : -1;
  return (
    <node name={`node${side + 1}`} size={[1366, 768]}>
      <FillWindow />
      <node x={345 * outwards} y={-250}>
        <Picture frame="pedestal" size={[400, 120]} y={-4} />
        <node scaleX={-2.6 * outwards} scaleY={2.6}>
          <HeroCom slot={$.heroes[side]} />
        </node>
      </node>
      <node name="plate" size={PLATE}>
        <Widget margins={side ? { right: 0, top: 64 } : { left: 0, top: 64 }} />
        <node name="ink" size={PLATE} opacity={220}>
          <FadeShade darkSide={side ? 'right' : 'left'} />
        </node>
        {[56, -56].map((y) => (
          <node name="edge" size={[PLATE[0], 2]} y={y}>
            <FadeShade darkSide={side ? 'right' : 'left'} fillColor={side ? 0xff9a6a : 0x7fc0ff} />
          </node>
        ))}
        <Text
          name="nameLab"
          look="windowTitle"
          color={0xffffff}
          x={182 * outwards}
          y={24}
          anchor={[side, 0.5]}
          maxWidth={360}
          slot={$.names[side]}
        />
        <Score name="awCell" x={side ? 90 : -166} y={-26} slot={$.scores[side]} />
        <LiveAttr name="AttrComp" width={220} x={72 * outwards} y={-26} slot={$.attacks[side]} />
      </node>
    </node>
  );
};

export default prefab(
  <node name="ArenaFightReadyView" size={[1366, 768]}>
    <ArenaFightReadyView />
    <Widget margins={FILL} />
    <TouchBlock />
    <Picture frame="backdrop-versus" size={[1366, 768]}>
      <FillWindow scales />
    </Picture>
    <Fighter side={0} />
    <Fighter side={1} />
    <Picture frame="versus" size={[340, 264]} y={24} />
    <Text text="战斗准备中" look="heading" color="name" x={-24} y={-300} />
    <Text look="heading" color="name" x={50} y={-300} slot={$.percent} />
    <Picture frame="bar-track" size={[WIDTH, 18]} y={-330}>
      <node size={[WIDTH - 4, 14]}>
        <ProgressBar value={0} slot={$.bar} />
        <Picture name="bar" frame="bar-gold" size={[WIDTH - 4, 14]} x={2 - WIDTH / 2} anchor={[0, 0.5]} />
      </node>
    </Picture>
  </node>,
);
