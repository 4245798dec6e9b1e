import { List, PathPicture, Picture, type Place, Rich, Text } from '#kit';
import type { CFG_Function } from '#src/config/autoCFG/ConfigInterface';
import { prefab, slots } from '#src/engine/prefab/prefab';
import type { SlotsOf } from '#src/engine/prefab/tree';
import { HorizontalAlignment } from '#src/framework/game/VirtualList/VirtualListTypes';
import type { VirtualViewList } from '#src/framework/game/VirtualList/VirtualViewList';
import { EmblemCom } from '#src/game/modules/emblem/view/EmblemCom';
import { UnlockFunBtn } from '#src/game/modules/emblem/view/UnlockFunBtn';

const badge = slots(EmblemCom);
const fun = slots(UnlockFunBtn);

/** An emblem between its wings. `size` is the height of the seat. */
export const Badge = ({
  size,
  slot,
  nodeSlot,
  ...place
}: Omit<Place, 'size'> & { readonly size: number; readonly slot?: SlotsOf<EmblemCom> | undefined }) => {
  const one = size / 173;
  return (
    <node {...place} slot={nodeSlot}>
      <EmblemCom slot={slot} />
      {[-1, 1].map((side, i) => (
        <node name="wing" x={side * 96 * one} y={14 * one} scaleX={-side}>
          <PathPicture size={[150 * one, 150 * one]} slot={badge.wings[i]} />
        </node>
      ))}
      <Picture name="ground" frame="cell-hex" size={[150 * one, size * 0.95]} />
      <PathPicture name="seat" size={[158 * one, size]} slot={badge.bg} />
      <PathPicture name="icon" size={[112 * one, 112 * one]} slot={badge.icon} />
    </node>
  );
};

const functionCell = prefab(
  <node name="function" size={[112, 100]}>
    <UnlockFunBtn />
    <Picture frame="skill-face" size={[62, 62]} y={14} />
    <PathPicture name="icon" size={[44, 44]} y={14} slot={fun.icon} />
    <Picture frame="skill-ring" size={[68, 68]} y={14} />
    <Rich look="fieldSmall" color="name" y={-36} align="center" slot={fun.nameLab} />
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
    <Text text="暂无解锁内容" color="note" active={false} nodeSlot={noneSlot} />
  </node>
);
