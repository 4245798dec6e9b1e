import { Heading, ItemCell, Land, LongTabs, PathPicture, Rich, TierRow } from '#kit';
import { Label } from '#src/engine/components/Label';
import { Sprite } from '#src/engine/components/Sprite';
import { prefab, slots } from '#src/engine/prefab/prefab';
import type { Children, Slots, SlotsOf } from '#src/engine/prefab/tree';
import { UIButton, UIButtonType } from '#src/game/component/buttons/UIButton';
import type { BoxBagView } from '#src/game/modules/boxBag/view/BoxBagView';
import { BoxBagAwardBtn } from '#src/game/modules/boxBag/view/cell/BoxBagAwardBtn';
import { ChapterTab } from '#src/game/modules/boxBag/view/cell/ChapterTab';
import { BoxBagDescNode } from '#src/game/modules/commonComp/BoxBagDescNode';
import { MonsterCom } from '#src/game/modules/commonComp/MonsterCom';

const $ = slots(ChapterTab);
const rule = slots(BoxBagDescNode);
const SIZE = [264, 98] as const;
const LEFT = [0, 0.5] as const;

/** A chapter of the abyss or a floor of the realm, for `LongTabs`. */
export const chapterTab = prefab(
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

/** What holds there. */
export const Rule = ({ y, slot }: { readonly y: number; readonly slot: SlotsOf<BoxBagDescNode> }) => (
  <node name="rule" y={y}>
    <BoxBagDescNode slot={slot} />
    <PathPicture name="icon" size={[30, 30]} x={15} slot={rule.icon} />
    <Rich name="desc" look="itemName" color="name" x={42} anchor={LEFT} slot={rule.descLab} />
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
  [0, 1, 2, 3, 4].map((i) => <ItemCell size={66} x={-152 + i * 76} y={228} slot={awards[i]} />),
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
      <Label string="前往冒险" style={{ size: 26, outline: [4, 0x6b2c0b] }} />
    </node>
  </node>
);
