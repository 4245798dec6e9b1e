import { Land, TierRow } from '#kit';
import { prefab, slots } from '#src/engine/prefab/prefab';
import type { SlotsOf } from '#src/engine/prefab/tree';
import { UIButtonType } from '#src/game/component/buttons/UIButton';
import { BoxBagAwardBtn } from '#src/game/modules/boxBag/view/cell/BoxBagAwardBtn';
import { ChapterTab } from '#src/game/modules/boxBag/view/cell/ChapterTab';

const $ = slots(ChapterTab);
const SIZE = [264, 98] as const;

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
