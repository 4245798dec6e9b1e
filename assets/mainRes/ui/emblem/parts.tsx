/*
 * Builds a centred, single-row list of functions, with a line of text for when there are none. The
 * caller hands in the slots of both, so filling the list and switching the text on is left to
 * whoever owns those slots. The text starts switched off.
 */
import { Caption, Empty, List, PathPicture, Picture, type Place } from '#kit';
import type { CFG_Function } from '#src/config/autoCFG/ConfigInterface';
import { prefab, slots } from '#src/engine/prefab/prefab';
import type { SlotsOf } from '#src/engine/prefab/tree';
import { HorizontalAlignment } from '#src/framework/game/VirtualList/VirtualListTypes';
import type { VirtualViewList } from '#src/framework/game/VirtualList/VirtualViewList';
import { UnlockFunBtn } from '#src/game/modules/emblem/view/UnlockFunBtn';

const fun = slots(UnlockFunBtn);

/**
 * A cell is 112 wide and the list puts 8 between cells, so three of them need 3 × 112 + 2 × 8 =
 * 352 of the caller's width.
 */
const functionCell = prefab(
  <node name="function" size={[112, 100]}>
    <UnlockFunBtn />
    <Picture frame="skill-face" size={[62, 62]} y={14} />
    <PathPicture name="icon" size={[44, 44]} y={14} slot={fun.icon} />
    <Picture frame="skill-ring" size={[68, 68]} y={14} />
    <Caption y={-36} slot={fun.nameLab} />
  </node>,
  UnlockFunBtn,
);

/** What comes with an emblem. More than three scroll. */
export const Functions = ({
  width,
  slot,
  noneSlot,
  ...place
}: Omit<Place, 'size' | 'nodeSlot'> & {
  readonly width: number;
  readonly slot: SlotsOf<VirtualViewList<CFG_Function>>;
  readonly noneSlot: Place['nodeSlot'];
}) => (
  <node {...place}>
    <List
      cell={functionCell}
      size={[width, 100]}
      gap={8}
      rows={1}
      settings={{ horizontalAlignment: HorizontalAlignment.CENTER }}
      slot={slot}
    />
    <Empty text="暂无解锁内容" active={false} nodeSlot={noneSlot} />
  </node>
);
