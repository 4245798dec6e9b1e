/*
 * Builds what is seen around fights: cards and rows for bosses, a clock, the panel of a running
 * fight, and the display of two players against each other. Each piece sets a component on its
 * node and ties texts, pictures and buttons to that component's fields by slots, so the component
 * can fill them at run time. Times are made of two parts on one node: a `CustomTimeLab`, held by
 * the outer component, and a rich text, held by the `CustomTimeLab`.
 */
import { Mask } from '#src/engine/components/Mask';
import { RichText } from '#src/engine/components/RichText';
import { slots } from '#src/engine/prefab/prefab';
import type { Children, NodeProperties, SlotsOf } from '#src/engine/prefab/tree';
import { UIButton } from '#src/game/component/buttons/UIButton';
import { CustomTimeLab, TimeFormat } from '#src/game/component/numbers/CustomTimeLab';
import type { RichTextEx } from '#src/game/component/texts/RichTextEx';
import { BossCard as BossCardCom } from '#src/game/modules/commonComp/fights/BossCard';
import { Duel as DuelCom } from '#src/game/modules/commonComp/fights/Duel';
import { MonsterFace } from '#src/game/modules/commonComp/fights/MonsterFace';
import { Bar } from './bars';
import { Picture, type Place, Text } from './basics';
import { Button, IconButton } from './buttons';
import { Head, Lair } from './heads';
import { PathPicture } from './items';
import { COLORS, type ColorName } from './looks';
import { Panel } from './panels';
import { Rich } from './texts';

const boss = slots(BossCardCom);
const face = slots(MonsterFace);
/**
 * Shared by all the clocks here. Each use puts the text and its `CustomTimeLab` on the same node,
 * or directly below it, and that pairing has to be kept.
 */
const time = slots(CustomTimeLab);
const duel = slots(DuelCom);

/**
 * `BossCard` and `BossRow` fill the same component, but not the same fields: only the card has a
 * plate and a dot, only the row has a text for a boss that is back.
 */
type BossProperties = Omit<Place, 'size'> & { readonly slot?: SlotsOf<BossCardCom> | undefined };

/** How long somebody is still gone. */
const Gone = (place: Omit<NodeProperties, 'slot'>) => (
  <node name="time" color={COLORS.loss} {...place}>
    <RichText size={22} outline={[1.5, 0x151517]} slot={time.lab} />
    <CustomTimeLab isUseHtml={false} slot={boss.time} />
  </node>
);

/** How long a run or a fight still lasts. */
export const Clock = ({
  slot,
  color = 'name',
  size = 23,
  anchor = [1, 0.5],
  ...place
}: Pick<Place, 'x' | 'y' | 'anchor'> & {
  readonly color?: ColorName;
  readonly size?: number;
  /**
   * Required, unlike most slots here: the clock does nothing by itself and needs an owner that
   * sets it. By default its text ends at `x` and grows to the left, because the anchor goes to the
   * text and not to the node.
   */
  readonly slot: SlotsOf<CustomTimeLab>;
}) => (
  <node name="time" {...place}>
    <CustomTimeLab isUseHtml={false} slot={slot} />
    <Rich size={size} outline="black" color={color} anchor={anchor} slot={time.lab} />
  </node>
);

/** A boss to choose: `this.boss.show({ monster, backIn })`. */
export const BossCard = ({ slot, nodeSlot, ...place }: BossProperties) => (
  <Picture frame="panel-card" size={[132, 120]} {...place} nodeSlot={nodeSlot} slot={boss.frame}>
    <BossCardCom slot={slot} />
    <UIButton />
    <node name="face" size={[122, 110]}>
      <Mask />
      <MonsterFace slot={boss.face} />
      <PathPicture name="icon" size={[118, 118]} slot={face.icon} />
    </node>
    <Picture name="level" frame="badge-plate" size={[52, 24]} x={-36} y={44}>
      <Text look="tiny" color="level" maxWidth={46} slot={boss.levelLab} />
    </Picture>
    <Picture name="name" size={[120, 28]} y={-40} slot={boss.plate}>
      <Text look="tiny" color="name" maxWidth={112} slot={boss.nameLab} />
    </Picture>
    <Picture name="gone" frame="badge-plate" size={[112, 32]} y={4} nodeSlot={boss.gone}>
      <Gone />
    </Picture>
    <Picture name="dot" frame="red-dot" x={62} y={56} nodeSlot={boss.dot} />
  </Picture>
);

/** The same in a list. */
export const BossRow = ({
  width = 300,
  timeColor = 'loss',
  slot,
  nodeSlot,
  ...place
}: BossProperties & {
  /**
   * Face and name are measured from the left edge, the time from the right one. At 300 the name
   * covers at most -88 to 62 and the time ends at 138, so a smaller width takes its room from
   * between them.
   */
  readonly width?: number;
  /** Of the time that he is still gone. */
  readonly timeColor?: ColorName;
}) => (
  <Picture frame="row" size={[width, 58]} {...place} nodeSlot={nodeSlot} slot={boss.frame}>
    <BossCardCom frameName="row" greysFace={false} slot={slot} />
    <UIButton />
    <Lair size={50} x={32 - width / 2} slot={boss.face} />
    <Text look="heading" color="name" x={62 - width / 2} y={11} anchor={[0, 0.5]} maxWidth={150} slot={boss.nameLab} />
    <Text look="fieldSmall" color="level" x={62 - width / 2} y={-13} anchor={[0, 0.5]} slot={boss.levelLab} />
    <node name="gone" slot={boss.gone}>
      <Gone x={width / 2 - 12} anchor={[1, 0.5]} color={COLORS[timeColor]} />
    </node>
    <Text text="已刷新" look="field" color="gain" x={width / 2 - 12} anchor={[1, 0.5]} nodeSlot={boss.alive} />
  </Picture>
);

/**
 * `anchor` can't be given because the children count on the upper edge as their zero.
 */
type FightPanelProperties = Omit<Place, 'size' | 'anchor'> & {
  /**
   * A larger height only moves the lower edge; the head row and the children stay where they are.
   */
  readonly height: number;
  /** What counts in this fight: "归属次数:2/3". */
  readonly textSlot?: SlotsOf<RichTextEx> | undefined;
  /**
   * Without it there is no help button at all.
   */
  readonly helpSlot?: SlotsOf<UIButton> | undefined;
  /**
   * The exit button is drawn even without it, but then nobody holds it.
   */
  readonly exitSlot?: SlotsOf<UIButton> | undefined;
  /** They begin 58 below the upper edge. */
  readonly children?: Children;
};

/** Stands in a fight where the tasks were. Its place is the middle of its upper edge. */
export const FightPanel = ({ height, textSlot, helpSlot, exitSlot, children, ...place }: FightPanelProperties) => (
  <Panel kind="hud" size={[324, height]} anchor={[0.5, 1]} {...place}>
    <Rich name="text" look="field" outline="black" color="name" x={-146} y={-28} anchor={[0, 0.5]} slot={textSlot} />
    {helpSlot ? <IconButton name="help" frame="button-help" size={[32, 32]} x={30} y={-28} slot={helpSlot} /> : null}
    <Button name="exit" label="退出" size={[92, 44]} x={106} y={-28} slot={exitSlot} />
    {children}
  </Panel>
);

/** The player's own side is 0, on the left. Both bars drain towards their own head. */
const Fighter = ({ side }: { readonly side: 0 | 1 }) => {
  // Points away from the clock: -1 for the left side, 1 for the right. Multiplying by it mirrors a
  // place, so the left head stands at -150 in its panel and the right one at 150.
  const outwards = side ? 1 : -1;
  // Names start beside the head and grow inwards, since `side` is also their anchor: the left one
  // covers -100 to 70, the right one -70 to 100. Icon and number of the power aren't mirrored, as
  // the number follows its icon on both sides, 16 further right; hence the separate values. The
  // bar is turned over by `scaleX`, which is -1 on the right.
  return (
    <Panel kind="hud" size={[400, 92]} x={276 * outwards}>
      <Head size={78} level x={150 * outwards} slot={duel.heads[side]} />
      <Text
        look="itemName"
        color="name"
        x={100 * outwards}
        y={24}
        anchor={[side, 0.5]}
        maxWidth={170}
        slot={duel.names[side]}
      />
      <Picture frame="func-power" size={[22, 22]} x={side ? -174 : 82} y={24} />
      <Text look="field" color="heading" x={side ? -158 : 98} y={24} anchor={[0, 0.5]} slot={duel.powers[side]} />
      <node name="health" x={-40 * outwards} y={-17} scaleX={-outwards}>
        <Bar color={side ? 'red' : 'green'} width={282} slot={duel.bars[side]} />
      </node>
    </Panel>
  );
};

/** Two players against each other: `this.duel.show([own, other])`. The clock between them is the largest number. */
export const Duel = ({
  title,
  slot,
  nodeSlot,
  ...place
}: Omit<Place, 'size'> & {
  /** Below the clock's upper edge: what the fight is about. */
  readonly title?: string;
  /**
   * Its fields `heads`, `names`, `powers` and `bars` are reached by side, so index 0 is the left
   * fighter in each. The fighters' panels end at 276 + 200 = 476 from the middle, which makes the
   * width of 952, and leave 152 between them for the ring of 112.
   */
  readonly slot?: SlotsOf<DuelCom> | undefined;
}) => (
  <node {...place} size={[952, 92]} slot={nodeSlot}>
    <DuelCom slot={slot} />
    <Fighter side={0} />
    <Fighter side={1} />
    <Picture frame="skill-face" size={[104, 104]} />
    <Picture frame="skill-ring" size={[112, 112]} />
    {title ? <Text text={title} look="fieldSmall" color="heading" y={28} /> : null}
    <node name="time" y={title ? -6 : 0} color={0xffd98a}>
      <RichText size={42} face="title" outline={[3, 0x23110c]} align="center" slot={time.lab} />
      <CustomTimeLab timeFormat={TimeFormat.Seconds} isUseHtml={false} slot={duel.time} />
    </node>
  </node>
);
