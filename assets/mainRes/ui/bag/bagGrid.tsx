/*
 * Builds the bag that several screens share, from the size, the columns and the room that each of
 * them asks for. Tabs and the count of used places run along the top; the panel under them holds
 * an optional filter button, the well and the list. BagCom gets the prefabs for a filled, a locked
 * and a free place, and the parts are tied to it here, so a screen needs to hold just BagCom
 * itself.
 */
import { List, Panel, Picture, type Place, Tab, Text } from '#kit';
import { slots } from '#src/engine/prefab/prefab';
import type { Children, SlotsOf } from '#src/engine/prefab/tree';
import { UIButton } from '#src/game/component/buttons/UIButton';
import { BagCom } from '#src/game/modules/bag/view/BagCom';
import { freeSlot, itemSlot, lockedSlot } from './cells';

const $ = slots(BagCom);

const TAB_HEIGHT = 50;
/** At the right end, for how full the bag is. */
const COUNT = 120;
const GAP = 4;
/** Between the panel and the grid, on both sides. */
const EDGE = 32;
/** They stand out over the cells. */
const ROOM_FOR_DOTS = { paddingTop: 8, paddingBottom: 8 };
/**
 * The order is that of `tabs`, `newRed` and `fullRed` in BagCom, which are tied by index. The
 * first word names the node.
 */
const TABS = [
  ['btnEquip', '武器'],
  ['btnDefend', '防具'],
  ['btnRing', '遗物'],
  ['btnOther', '其他'],
] as const;

type BagGridProperties = Omit<Place, 'size'> & {
  /** With the tabs. */
  readonly size: readonly [width: number, height: number];
  /**
   * Cells do not shrink to fit. Seven of 80 with gaps of 7 take 602, and at a width of 672 the
   * list has 614.
   */
  readonly columns: number;
  /** Room below the grid, for buttons. */
  readonly foot?: number;
  /** With the button that narrows the list down. */
  readonly hasFilter?: boolean;
  readonly slot: SlotsOf<BagCom>;
  /**
   * Drawn last and placed from the middle of the whole bag, so `foot` has to be large enough for
   * what stands at the bottom.
   */
  readonly children?: Children;
};

/** The player's bags: tabs on the edge of a panel, and in it the places of the open one. */
export const BagGrid = ({
  size: [width, height],
  columns,
  foot = 0,
  hasFilter = false,
  slot,
  nodeSlot,
  children,
  ...place
}: BagGridProperties) => {
  // The tabs share what the count leaves, up to 118 each. A width of 672 would allow 134 and gives
  // 118; a width of 582 gives 111.5.
  const tab = [Math.min(118, (width - COUNT) / TABS.length - GAP), TAB_HEIGHT] as const;
  const step = tab[0] + GAP;
  // The panel's upper edge, 4 above the lower edge of the tabs, so that they overlap without a
  // seam.
  const top = height / 2 - TAB_HEIGHT + 4;
  const head = hasFilter ? 56 : 14;
  // At 672 by 644 with a filter and a foot of 76, `top` is 276 and the well is 640 by 276 + 322 -
  // 56 - 76 - 16 = 450.
  const well = [width - EDGE, top + height / 2 - head - foot - 16] as const;
  const y = top - head - well[1] / 2;
  return (
    <node {...place} size={[width, height]} slot={nodeSlot}>
      <BagCom bagItemPrefab={itemSlot} bagLockPrefab={lockedSlot} nullIcon={freeSlot} slot={slot} />
      <Panel kind="window" size={[width, top + height / 2]} y={(top - height / 2) / 2} />
      <node name="tabs" x={tab[0] / 2 + 14 - width / 2} y={height / 2 - TAB_HEIGHT / 2}>
        {TABS.map(([name, label], i) => (
          <Tab name={name} label={label} size={tab} x={i * step} slot={$.tabs[i]} dotSlot={$.newRed[i]} />
        ))}
        {TABS.map((_, i) => (
          <Picture frame="state-full" x={i * step + 44} y={20} active={false} zIndex={1} nodeSlot={$.fullRed[i]} />
        ))}
      </node>
      <node name="room" x={width / 2 - 24} y={height / 2 - 24}>
        <Text text="0" look="itemName" color="name" x={-50} anchor={[1, 0.5]} slot={$.nowNum} />
        <Text text="/0" look="itemName" x={-50} anchor={[0, 0.5]} maxWidth={60} slot={$.maxNum} />
      </node>
      {hasFilter ? (
        <node name="btnFilter" size={[220, 38]} x={126 - width / 2} y={top - 32}>
          <UIButton slot={$.btnFilter} />
          <Picture frame="chip" size={[220, 38]} />
          <Text text="筛选：" look="small" x={-94} anchor={[0, 0.5]} />
          <Text text="全部" look="small" color="name" x={-40} anchor={[0, 0.5]} maxWidth={110} slot={$.filterName} />
          <Picture frame="arrow-down" x={92} />
        </node>
      ) : null}
      <Panel kind="well" size={well} y={y} />
      <List
        size={[well[0] - 26, well[1]]}
        x={-5}
        y={y}
        gap={7}
        columns={columns}
        thumb
        settings={ROOM_FOR_DOTS}
        slot={$.backpackList}
      />
      {children}
    </node>
  );
};
