import { Land, PathPicture, Rich, TierRow } from '#kit';
import { prefab, slots } from '#src/engine/prefab/prefab';
import type { SlotsOf } from '#src/engine/prefab/tree';
import { UIButtonType } from '#src/game/component/buttons/UIButton';
import { BoxBagAwardBtn } from '#src/game/modules/boxBag/view/cell/BoxBagAwardBtn';
import { ChapterTab } from '#src/game/modules/boxBag/view/cell/ChapterTab';
import { BoxBagDescNode } from '#src/game/modules/commonComp/BoxBagDescNode';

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
export const PassAwardRow = ({ y, slot }: { readonly y: number; readonly slot: SlotsOf<BoxBagAwardBtn> }) => (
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
