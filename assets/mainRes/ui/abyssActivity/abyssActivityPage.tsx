/*
 * Lays out the abyss progress page: a hero to look at on the left, and a ladder of floors with one
 * free and two paid lanes on the right. The lanes are still pictures behind a list that runs
 * sideways, whose cells put a reward into each lane. The grand prize stands apart at the right
 * end, built from the same `Step` as the cells. One opening clip moves the named nodes when the
 * page appears.
 */
import { Button, CornerTag, Divider, IconButton, List, Panel, Picture, Rich, ShareCell, Stage, Text } from '#kit';
import { Animation, type AnimationClip } from '#src/engine/components/Animation';
import { prefab, slots } from '#src/engine/prefab/prefab';
import type { Children } from '#src/engine/prefab/tree';
import { HeroCom } from '#src/game/modules/commonComp/heroes/HeroCom';
import { abyssActivityPage as AbyssActivityPage } from '#src/game/modules/secretRealm/view/abyssActivityPage';
import { abyssCell as AbyssCell } from '#src/game/modules/secretRealm/view/abyssCell';
import { falls, flares, rises } from '../Activity/openings';

/**
 * The hero's parts are centred on x = -281: the arrows at -467 and -95, and the four points at
 * -317, -293, -269 and -245. A different number of points needs a new start to stay centred.
 */
const $ = slots(AbyssActivityPage);
/**
 * Filled by `Step` for the list's cells and for the grand prize alike, so both must carry an
 * `AbyssCell`.
 */
const step = slots(AbyssCell);
/**
 * The list has no gap, so this is also the distance between two lamps. The way runs from 0 to 80,
 * and the next lamp, 24 wide at 90, begins at 78, so the line passes just under its edge.
 */
const STEP = 90;
/** It ends at the next lamp. */
const WAY = 80;
/**
 * The cells and the list share this height and the list stands at y = 82, which ties `LANES` to
 * the lane pictures: 82 + 61 = 143, 82 - 61 = 21 and 82 - 183 = -101. Moving the list or a lane
 * means changing the other too.
 */
const HEIGHT = 460;
/** Of the lanes, from the middle of a step. */
const LANES = [61, -61, -183];
/**
 * The height of the lamps and of the way between them. The grand prize uses it for its tag, which
 * takes the place of the lamp hidden there.
 */
const LAMP = 160;

/** A floor: its name, its lamp on the way, and a thing in each lane. */
const Step = ({ hasWay = true }: { readonly hasWay?: boolean }) => [
  <Text look="field" y={200} maxWidth={84} slot={step.lab} />,
  <node name="way" x={WAY / 2} y={LAMP} opacity={hasWay ? 255 : 0} slot={step.lineNode}>
    <Picture frame="bar-exp-track" size={[WAY, 8]} />
    <Picture frame="bar-exp" size={[WAY, 8]} nodeSlot={step.litLine} />
  </node>,
  <node name="lamp" y={LAMP} opacity={hasWay ? 255 : 0}>
    <Picture frame="radio-on" size={[24, 24]} nodeSlot={step.lamp} />
    <Picture frame="mark-lock" size={[24, 26]} nodeSlot={step.lockNode} />
  </node>,
  ...LANES.map((y, i) => <ShareCell size={72} y={y} slot={step.cells[i]!} />),
];

/**
 * `Step` is called as a function because it returns an array of children without a node around
 * them. Without a way, the line and the lamp become transparent but remain in the tree, so the
 * slots of `AbyssCell` are filled in both cases.
 */
const cell = prefab(
  <node name="abyssCell" size={[STEP, HEIGHT]}>
    <AbyssCell />
    {Step({})}
  </node>,
  AbyssCell,
);

/** Free, and the two that are paid. */
const Lane = ({
  y,
  isFree = false,
  children,
}: {
  readonly y: number;
  /**
   * Tints the row green. The paid lanes get white, which leaves the picture's own colours as they
   * are.
   */
  readonly isFree?: boolean;
  readonly children: Children;
}) => (
  <Picture frame="row" size={[562, 100]} x={-56} y={y} tint={isFree ? 0x7fd8b0 : 0xffffff}>
    {children}
  </Picture>
);

/** First who can be had, then the ladder and its buttons, with a flash over them. */
const OPENING: AnimationClip = {
  name: 'abyssActivityPage',
  seconds: 1,
  tracks: { model: falls(0), steps: rises(0.08, -40), flare: flares(0.18) },
};

/**
 * The clip's tracks are called `model`, `steps` and `flare`, the same as three nodes here, so
 * renaming a node must be matched in `OPENING`. The flare is the last child, to lie over the rest,
 * and starts at opacity 0.
 */
export default prefab(
  <node name="abyssActivityPage">
    <AbyssActivityPage />
    <Animation clips={[OPENING]} />
    <Stage name="model" width={320} x={-281} y={-158}>
      <node name="hero">
        <HeroCom slot={$.heroCom} />
      </node>
    </Stage>
    <Text look="windowTitle" color={0xffffff} x={-281} y={252} slot={$.nameLab} />
    <Picture frame="toast" size={[320, 42]} x={-281} y={-250}>
      <Rich look="itemName" color="name" align="center" slot={$.lab} />
    </Picture>
    <IconButton frame="button-prev" x={-467} y={-250} slot={$.btn_l} />
    <IconButton frame="button-next" x={-95} y={-250} slot={$.btn_r} />
    {[0, 1, 2, 3].map((i) => (
      <node x={-317 + i * 24} y={-296}>
        <Picture frame="radio" size={[18, 18]} />
        <Picture frame="radio-on" size={[18, 18]} nodeSlot={$.points[i]!} />
      </node>
    ))}
    <Panel name="steps" kind="window" size={[712, 644]} x={301} y={-40}>
      <Text text="深渊进度" look="itemName" color="name" x={-292} y={284} />
      <Lane y={143} isFree>
        <Text text="免费" look="itemName" color="gain" x={-236} />
      </Lane>
      <Lane y={21}>
        <Picture frame="currency-ticket-gold" size={[46, 46]} x={-236} />
        <Picture frame="mark-lock" size={[22, 24]} x={-216} y={18} nodeSlot={$.lock1} />
      </Lane>
      <Lane y={-101}>
        <Picture frame="currency-ticket" size={[46, 46]} x={-236} />
        <Picture frame="mark-lock" size={[22, 24]} x={-216} y={18} nodeSlot={$.lock2} />
      </Lane>
      <List size={[460, HEIGHT]} cell={cell} rows={1} gap={0} x={-12} y={82} slot={$.list} />
      <Picture name="prize" frame="panel-card-selected" size={[106, HEIGHT + 6]} x={289} y={82} nodeSlot={$.itemNode}>
        <node name="step" size={[STEP, HEIGHT]}>
          <AbyssCell slot={$.prize} />
          {Step({ hasWay: false })}
        </node>
        <CornerTag text="大奖" x={30} y={LAMP} />
      </Picture>
      <Divider width={650} y={-206} />
      <Button label="基金升级" size={[286, 58]} x={-178} y={-268} slot={$.upBtn} />
      <Button kind="gold" label="一键领取" size={[286, 58]} x={178} y={-268} slot={$.btn} />
    </Panel>
    <Picture name="flare" frame="lamp-glow" size={[420, 420]} x={-281} y={-20} opacity={0} />
  </node>,
);
