/*
 * Builds the emblem board for both the window and the page: a row of levels on top, the emblem and
 * its functions at the lower left, the tasks at the lower right. EmblemBoard sits on the root and
 * holds the slots of the lists, the bar and the labels. The cells for steps, tasks and stars are
 * prefabs with their own components, and the widths from the caller decide the size of the panels,
 * the bar and the task rows.
 */
import {
  Badge,
  Bar,
  Button,
  Divider,
  Heading,
  ItemCell,
  List,
  LongTabs,
  Panel,
  Picture,
  Rich,
  Struck,
  Text,
  TierRow,
} from '#kit';
import { Mask } from '#src/engine/components/Mask';
import { Sprite } from '#src/engine/components/Sprite';
import type { Node } from '#src/engine/node/Node';
import { prefab, slots } from '#src/engine/prefab/prefab';
import type { SlotsOf } from '#src/engine/prefab/tree';
import { UIButton, UIButtonType } from '#src/game/component/buttons/UIButton';
import { ResMask } from '#src/game/component/pictures/ResMask';
import { ResSprite, ResSpriteSize } from '#src/game/component/pictures/ResSprite';
import { EmblemAwardItem } from '#src/game/modules/emblem/view/EmblemAwardItem';
import { EmblemAwardNode } from '#src/game/modules/emblem/view/EmblemAwardNode';
import { EmblemBoard } from '#src/game/modules/emblem/view/EmblemBoard';
import { EmblemItem } from '#src/game/modules/emblem/view/EmblemItem';
import { EmblemStar } from '#src/game/modules/emblem/view/EmblemStar';
import { Functions } from './parts';

const $ = slots(EmblemBoard);
const step = slots(EmblemItem);
/**
 * The chosen node of a step is bound through UIButton, while its glow and rim belong to
 * EmblemItem.
 */
const button = slots(UIButton);
const prize = slots(EmblemAwardNode);
const task = slots(EmblemAwardItem);

/** Of what the player looks at. */
const LIGHT = 0xff8a4a;
/**
 * Width of one step. The tabs have no gap, so steps touch, and the default board shows exactly
 * ten: (1316 - 16) / 130.
 */
const STEP = 130;
const SEAT = 62;
/**
 * Comes to 13. A half way is 19 wide and centred 55.5 from the middle, so it ends at 65, the edge
 * of the step, and meets the half of its neighbour there. A gap between the tabs would break that
 * line.
 */
const GAP = (STEP - 104) / 2;

/** Half of the way to the step before or after it. */
const Way = ({ side, way, light }: { readonly side: -1 | 1 } & Record<'way' | 'light', SlotsOf<Node>>) => (
  <Picture frame="bar-exp-track" size={[GAP + 6, 8]} x={(side * (STEP - GAP - 6)) / 2} y={8} nodeSlot={way}>
    <Picture name="lit" frame="bar-exp" size={[GAP + 6, 8]} active={false} nodeSlot={light} />
  </Picture>
);

/**
 * The chosen, passed, lock and date nodes all start inactive. The veil is a black, half
 * transparent copy of the badge's outline, laid over it inside Struck, and it starts inactive too.
 */
const emblemStep = prefab(
  <node name="emblemItem" size={[STEP, 120]}>
    <EmblemItem buttonType={UIButtonType.Radio} />
    <Way side={-1} way={step.b1} light={step.c1} />
    <Way side={1} way={step.b2} light={step.c2} />
    <node name="chosen" y={8} active={false} slot={button.selectedNode}>
      <Picture name="glow" frame="lamp-glow" size={[190, 150]} tint={LIGHT} nodeSlot={step.glow} />
      <Picture name="rim" frame="ui/emblem/emblem/bg_wz_005" size={[124, 60]} nodeSlot={step.rim} />
    </node>
    <Struck size={SEAT} y={10} slot={step.flash}>
      <Badge size={SEAT} slot={step.badge} />
      <node name="veil" size={[SEAT * 0.91, SEAT]} color={0x000000} opacity={130} active={false}>
        <Sprite />
        <ResSprite sizeType={ResSpriteSize.FIT} slot={step.veil} />
      </node>
    </Struck>
    <Picture name="passed" frame="mark-check" size={[22, 18]} x={26} y={-24} active={false} nodeSlot={step.passed} />
    <Picture name="lock" frame="mark-lock" size={[20, 23]} y={-26} active={false} nodeSlot={step.lock} />
    <Picture name="date" frame="panel-card" size={[108, 44]} y={8} active={false} nodeSlot={step.closed}>
      <Text look="tiny" color="level" slot={step.dateLab} />
    </Picture>
  </node>,
  EmblemItem,
);

/**
 * Three rows fit the task list without scrolling: 3 * 98 + 2 * 12 = 318 of 340.
 */
const TASK_HEIGHT = 98;
/**
 * Shared by the row's own button and the one to view the task, so the two look alike when one
 * takes the place of the other.
 */
const BUTTON = [120, 50] as const;

/**
 * A function, not a constant, because the row must match the task panel, whose width the caller
 * picks. The follow node covers the first 76 from the left edge at any width.
 */
const taskRow = (width: number) => {
  // Centre of the button column. For a row of 826 it is 339, so a button of 120 ends at 399, 14
  // before the edge. The view button and the closed notice both stand here.
  const x = width / 2 - 74;
  return prefab(
    <TierRow
      name="emblemTask"
      size={[width, TASK_HEIGHT]}
      wordsAt={77}
      wordsWidth={270}
      countsAbove
      getLabel="领奖"
      buttonSize={BUTTON}
    >
      <EmblemAwardItem />
      <node name="follow" size={[76, TASK_HEIGHT]} x={38 - width / 2}>
        <UIButton slot={task.btnFollow} />
        <node name="face" size={[46, 46]}>
          <Sprite picture="ui/emblem/emblem/btn_wz_005" slot={task.pin} />
        </node>
        <Picture frame="func-location" size={[30, 30]} />
      </node>
      <Button label="查看" size={BUTTON} x={x} slot={task.btnView} />
      <Text text="未开启" color="note" x={x} nodeSlot={task.notOpen} />
    </TierRow>,
    EmblemAwardItem,
  );
};

/**
 * Handed to EmblemBoard as a prefab instead of being placed, since the layout leaves the stars
 * node empty. The lit star is slightly larger and covers the dark one.
 */
const star = prefab(
  <Picture name="star" frame="star-off" size={[40, 38]}>
    <EmblemStar />
    <Picture name="lit" frame="star-on" size={[44, 42]} nodeSlot={slots(EmblemStar).lit} />
  </Picture>,
);

/**
 * The bar is shifted left to make room for the prize. With 870 for the tasks it is 704 wide and
 * ends at 288, and the prize begins at 302. The space of 14 stays the same for other widths,
 * because both positions follow half of the panel.
 */
const bar = (width: number) => (
  <node x={-64} y={250}>
    <Bar color="gold" width={width} slot={$.bar} />
    <node name="stars" slot={$.stars} />
  </node>
);

/**
 * The prize at the end of the bar. The tap node comes after the item and is larger, 100 against
 * 88. The words for taken and the hint lie in the same place to the left, so they would overlap if
 * both were active; they start inactive, like the glow and the dot.
 */
const end = (x: number) => (
  <node name="prize" size={[100, 100]} x={x} y={250}>
    <EmblemAwardNode slot={$.prize} />
    <Picture name="due" frame="lamp-glow" size={[170, 170]} active={false} nodeSlot={prize.due} />
    <node name="seat" size={[108, 108]}>
      <Sprite slot={prize.seat} />
    </node>
    <ItemCell size={88} slot={prize.item} />
    <node name="tap" size={[100, 100]}>
      <UIButton slot={prize.btn} />
    </node>
    <Picture name="taken" frame="mark-check" size={[44, 36]} active={false} nodeSlot={prize.taken}>
      <Text text="已领取" look="fieldSmall" color="gain" x={-88} y={34} />
    </Picture>
    <Picture name="hint" frame="badge-plate" size={[104, 32]} x={-112} y={34} active={false} nodeSlot={prize.hint}>
      <Text text="点击领取" look="fieldSmall" color="level" />
    </Picture>
    <Picture name="dot" frame="red-dot" x={44} y={44} active={false} nodeSlot={prize.dot} />
  </node>
);

/**
 * Height of both lower panels, which keeps their edges level. The masked light is 12 smaller, so
 * it stays 6 inside the frame.
 */
const HEIGHT = 506;

interface BoardProperties {
  /**
   * Shift of the whole board, 0 in the window and 83 in the page.
   */
  readonly x?: number;
  /** Of the emblem, and of its tasks. */
  readonly widths?: readonly [emblem: number, tasks: number];
}

/** The whole content below the title bar, for the window and for the page of another. */
export const Board = ({ x = 0, widths: [emblem, tasks] = [428, 870] }: BoardProperties) => {
  // The 18 is the space between the two panels. By default 428 + 870 + 18 = 1316, the emblem panel
  // is centred at -444 and the tasks at 223, so they run from -658 to -230 and from -212 to 658.
  // Both outer edges then match the well above them. The page gets 372 + 758 + 18 = 1148.
  const width = emblem + tasks + 18;
  return (
    <node name="board" x={x}>
      <EmblemBoard star={star} />
      <Panel kind="well" size={[width, 126]} y={223} />
      <LongTabs tab={emblemStep} size={[width - 16, 120]} y={223} gap={0} slot={$.levels} />
      <Panel kind="window" size={[emblem, HEIGHT]} x={(emblem - width) / 2} y={-109}>
        <node name="light" size={[emblem - 12, HEIGHT - 12]}>
          <Mask />
          <Picture frame="lamp-rays" size={[760, 760]} y={130} opacity={90} tint={LIGHT} />
          <Picture frame="lamp-glow" size={[480, 480]} y={110} opacity={130} tint={LIGHT} />
        </node>
        <Picture frame="pedestal" size={[250, 75]} y={18} />
        <Badge size={190} y={130} slot={$.badge} />
        <node name="shine" size={[158, 182]} y={130}>
          <ResMask slot={$.shine} />
          <node name="streak" x={-170} angle={-20} slot={$.streak}>
            <Picture frame="bar-white" size={[36, 300]} opacity={90} />
            <Picture frame="bar-white" size={[10, 300]} x={32} opacity={90} />
          </node>
        </node>
        <Text look="windowTitle" y={-46} slot={$.titleLab} />
        <Heading text="当前等级解锁玩法" width={320} x={12 - emblem / 2} y={-96} />
        <Functions width={emblem - 24} y={-174} slot={$.functions} noneSlot={$.noFunctions} />
      </Panel>
      <Panel kind="window" size={[tasks, HEIGHT]} x={(width - tasks) / 2} y={-109}>
        <node name="upper" y={-70}>
          <node name="barArea" slot={$.barArea}>
            {bar(tasks - 166)}
            {end(tasks / 2 - 83)}
          </node>
          <node name="closed" y={250} active={false} slot={$.closed}>
            <Picture frame="mark-lock" size={[30, 33]} x={-180} />
            <Rich look="tab" outline="black" color="name" x={-150} anchor={[0, 0.5]} slot={$.closedLab} />
          </node>
        </node>
        <Divider width={tasks - 54} y={118} />
        <List cell={taskRow(tasks - 44)} size={[tasks - 44, 340]} y={-62} gap={12} slot={$.tasks} />
      </Panel>
    </node>
  );
};
