import { Heading, ItemCells, Land, List, LongTabs, PathPicture, Rich, Text, TierRow } from '#kit';
import { Label } from '#src/engine/components/Label';
import { Sprite } from '#src/engine/components/Sprite';
import { prefab, slots } from '#src/engine/prefab/prefab';
import type { Children, Slots, SlotsOf } from '#src/engine/prefab/tree';
import type { VirtualViewList } from '#src/framework/game/VirtualList/VirtualViewList';
import { UIButton, UIButtonType } from '#src/game/component/buttons/UIButton';
import type { BoxBagView } from '#src/game/modules/boxBag/view/BoxBagView';
import { BoxBagAwardBtn } from '#src/game/modules/boxBag/view/cell/BoxBagAwardBtn';
import { ChapterTab } from '#src/game/modules/boxBag/view/cell/ChapterTab';
import { MonsterCom } from '#src/game/modules/commonComp/heroes/MonsterCom';
import { BoxBagDescNode, type Rule as RuleData } from '#src/game/modules/commonComp/runs/BoxBagDescNode';

const $ = slots(ChapterTab);
const rule = slots(BoxBagDescNode);
const SIZE = [264, 98] as const;
const LEFT = [0, 0.5] as const;

/** A chapter of the abyss or a floor of the realm, for `LongTabs`. */
const chapterTab = prefab(
  <node name="chapter" size={SIZE}>
    <ChapterTab buttonType={UIButtonType.Radio} />
    <Land size={SIZE} words="left" slot={$.card} />
  </node>,
  ChapterTab,
);

/** What the first or a quick clear gives. */
const PassAwardRow = ({ y, slot }: { readonly y: number; readonly slot: SlotsOf<BoxBagAwardBtn> }) => (
  <TierRow size={[372, 76]} y={y} cells={1} cellSize={62} startsWithCells getKind="plain" buttonSize={[92, 46]}>
    <BoxBagAwardBtn slot={slot} />
  </TierRow>
);

const RULE = [500, 34] as const;
const ruleRow = prefab(
  <node name="rule" size={RULE}>
    <BoxBagDescNode />
    <PathPicture name="icon" size={[30, 30]} x={15 - RULE[0] / 2} slot={rule.icon} />
    <Rich name="desc" look="itemName" color="name" x={42 - RULE[0] / 2} anchor={LEFT} slot={rule.descLab} />
  </node>,
  BoxBagDescNode,
);
/** What holds there, from its upper left corner. There is room for two lines. */
export const Rules = ({ slot }: { readonly slot: SlotsOf<VirtualViewList<RuleData>> }) => (
  <node name="rules" x={-340} y={-238}>
    <Text text="副本说明" look="field" color="heading" anchor={LEFT} />
    <List size={[RULE[0], 2 * RULE[1]]} cell={ruleRow} gap={0} x={RULE[0] / 2} y={-18 - RULE[1]} slot={slot} />
    <Text text="整理战利品，最多携带7把 武器，嘎嘎乱搜" look="small" color="body" y={-32 - 2 * RULE[1]} anchor={LEFT} />
  </node>
);

type ChapterSlots = Pick<
  Slots<BoxBagView>,
  'bar' | 'land' | 'ruler' | 'awards' | 'passAwards' | 'enterFace' | 'enterBtn'
>;
/** All chapters, and the land of the chosen one with its ruler. */
export const chosenLand = ({ bar, land, ruler }: ChapterSlots): Children => [
  <LongTabs kind="side" tab={chapterTab} gap={10} size={[276, 648]} x={-527} y={-40} slot={bar} />,
  <Land size={[614, 648]} words="top" x={-64} y={-40} slot={land}>
    <node name="ruler" x={20} y={-160} scale={0.9}>
      <MonsterCom slot={ruler} />
    </node>
  </Land>,
];
/** What can be won there, for the top of the panel beside the land. */
export const prizes = ({ awards, passAwards }: ChapterSlots, title: string): Children => [
  <Heading text={title} width={372} x={-186} y={290} />,
  <ItemCells size={[372, 66]} gap={10} align={0} y={228} slot={awards} />,
  <Heading text="通关奖励" width={372} x={-186} y={162} />,
  <PassAwardRow y={98} slot={passAwards[0]!} />,
  <PassAwardRow y={16} slot={passAwards[1]!} />,
];
/** Gold as soon as the hero may go there. */
export const enterButton = ({ enterFace, enterBtn }: ChapterSlots): Children => (
  <node name="btnEnter" size={[372, 64]} y={-272}>
    <Sprite slot={enterFace} />
    <UIButton slot={enterBtn} />
    <node y={2} color={0xffffff}>
      <Label string="前往冒险" style={{ size: 26, outline: [2, 0x6b2c0b] }} />
    </node>
  </node>
);
