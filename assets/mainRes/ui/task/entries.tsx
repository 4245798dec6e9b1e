/*
 * Builds the four kinds of task entry on one common set of parts, entryParts. The main and emblem
 * tasks are plain elements that are placed straight into the tracker and tied to TaskCom by slots.
 * The limited and urgent tasks are prefabs, which the tracker hands to TaskCom to be made when
 * needed. The title and text belong to each kind's own component, while TaskEntry gets the node of
 * the text.
 */
import { FILL, Picture, Rich, Text } from '#kit';
import type { Label } from '#src/engine/components/Label';
import { Widget } from '#src/engine/components/Widget';
import { prefab, slots } from '#src/engine/prefab/prefab';
import type { Children, SlotsOf } from '#src/engine/prefab/tree';
import { UIButton } from '#src/game/component/buttons/UIButton';
import type { RichTextEx } from '#src/game/component/texts/RichTextEx';
import { CampaignTaskCom } from '#src/game/modules/task/view/CampaignTaskCom';
import { EmblemTaskCom } from '#src/game/modules/task/view/EmblemTaskCom';
import { LimitActTaskCom } from '#src/game/modules/task/view/LimitActTaskCom';
import { MainTaskCom } from '#src/game/modules/task/view/MainTaskCom';
import { TaskCom } from '#src/game/modules/task/view/TaskCom';
import { TaskEntry } from '#src/game/modules/task/view/TaskEntry';

export const WIDTH = 240;
/**
 * Left edge of the texts: 10 - 120 = -110, so 10 inside the entry.
 */
const LEFT = 10 - WIDTH / 2;
/**
 * Room for the kind in front of the title, which then starts at -110 + 42 = -68. With its largest
 * width of 148 the title ends at 80, just before the pin, whose left edge is at 98 - 15 = 83.
 */
const KIND = 42;
/** What lies at the right end. */
const SIGN = WIDTH / 2 - 22;
/**
 * The keys are at once the allowed kinds and the words shown on the entry, so renaming one changes
 * the text on the screen.
 */
const COLORS = { 限时: 0xfb5762, 主线: 0xeed757, 纹章: 0xca80ee, 紧急: 0xfe7d23 } as const;

const entry = slots(TaskEntry);
const tracker = slots(TaskCom);
const story = slots(MainTaskCom);
const emblem = slots(EmblemTaskCom);
const limited = slots(LimitActTaskCom);
const urgent = slots(CampaignTaskCom);

interface EntryProperties {
  readonly kind: keyof typeof COLORS;
  /** The title already says of what kind it is. */
  readonly says?: boolean;
  readonly title: SlotsOf<Label>;
  readonly text: SlotsOf<RichTextEx>;
  readonly children?: Children;
}

/** One task: its name, and what is to be done in as many lines as that takes. */
const entryParts = ({ kind, says, title, text, children }: EntryProperties): Children => [
  <TaskEntry />,
  <Picture name="line" frame="divider" size={[WIDTH - 18, 2]} opacity={150} active={false} />,
  says ? null : <Text text={kind} look="field" color={COLORS[kind]} x={LEFT} y={-17} anchor={[0, 0.5]} />,
  <Text
    look="field"
    color={says ? COLORS[kind] : 'name'}
    x={says ? LEFT : LEFT + KIND}
    y={-17}
    anchor={[0, 0.5]}
    maxWidth={WIDTH - 92}
    slot={title}
  />,
  <Rich look="fieldSmall" x={LEFT} y={-31} anchor={[0, 1]} maxWidth={WIDTH - 20} slot={text} nodeSlot={entry.text} />,
  children,
];

/**
 * The anchor at the upper edge makes y run from 0 at the top to -60 at the bottom, which is why
 * the parts have negative places.
 */
const TOP = { size: [WIDTH, 60], anchor: [0.5, 1] } as const;
/**
 * The given place is spread last, so it overrides the defaults, as the limited task does with its
 * y.
 */
const Pin = ({ ...place }: Parameters<typeof Picture>[0]) => (
  <Picture frame="func-location" size={[30, 30]} x={SIGN} y={-18} {...place} />
);

/**
 * The whole entry is a button, and the pin is a second one on top of it. The pin's stopPropagation
 * keeps a tap on it from also counting as a tap on the entry. The guide picture comes before the
 * texts so that it lies behind them, and its Widget stretches it with the entry.
 */
export const mainTask = (
  <node name="mainTaskCom" {...TOP}>
    <MainTaskCom slot={tracker.mainTaskCom} />
    <UIButton slot={story.btn} />
    <Picture name="guide" frame="row-selected" size={[WIDTH, 60]} active={false} nodeSlot={story.guideNode}>
      <Widget margins={FILL} />
    </Picture>
    {entryParts({ kind: '主线', title: story.titleLab, text: story.descLab })}
    <Pin name="btnDir">
      <UIButton stopPropagation slot={story.btnDir} />
    </Pin>
  </node>
);

/**
 * Starts inactive, unlike the main task. The award box takes the pin's end of the entry and
 * reaches from 74 to 114.
 */
export const emblemTask = (
  <node name="emblemTaskCom" {...TOP} active={false}>
    <EmblemTaskCom slot={tracker.emblemTaskCom} />
    <UIButton slot={emblem.btn} />
    {entryParts({ kind: '纹章', title: emblem.titleLab, text: emblem.descLab })}
    <Picture name="award" frame="box-ready" size={[40, 40]} x={SIGN - 4} y={-28} nodeSlot={emblem.awardNode} />
  </node>
);

/**
 * The button is on a child centred at y -30, which covers the entry from 0 to -60. The pin counts
 * its y from there: -30 + 12 = -18, the same height as in the main task.
 */
export const limitedTask = prefab(
  <node name="limitActTask" {...TOP}>
    <LimitActTaskCom />
    {entryParts({ kind: '限时', title: limited.titleLab, text: limited.descLab })}
    <node name="go" size={TOP.size} y={-30}>
      <UIButton slot={limited.btn} />
      <Pin y={12} />
    </node>
  </node>,
  LimitActTaskCom,
);

/**
 * With says set, the kind is left out, and the title moves to the left edge and takes the kind's
 * colour.
 */
export const urgentTask = prefab(
  <node name="campaignTask" {...TOP}>
    <CampaignTaskCom />
    <UIButton slot={urgent.btn} />
    {entryParts({ kind: '紧急', says: true, title: urgent.titleLab, text: urgent.descLab })}
  </node>,
  CampaignTaskCom,
);
