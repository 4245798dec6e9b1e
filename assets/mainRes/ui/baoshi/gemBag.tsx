/*
 * Builds the bag that the gem window and the compose dialog share. The caller gives the height and
 * the room to keep free below, and the other heights are worked out from these. BaoshiBagCom
 * receives the tabs, the capacity, the filter and the list, plus the prefabs for filled, locked
 * and free cells.
 */
import { DropDown, List, Panel, type Place, Tab, Text } from '#kit';
import { slots } from '#src/engine/prefab/prefab';
import type { Children, SlotsOf } from '#src/engine/prefab/tree';
import { BaoshiBagCom } from '#src/game/modules/baoshi/view/BaoshiBagCom';
import { freeSlot, lockedSlot } from '../bag/cells';
import { gemSlot } from './gem';

const $ = slots(BaoshiBagCom);
const WIDTH = 486;
const TAB = 50;

/**
 * The width is fixed at WIDTH, so a place without size is taken.
 */
interface GemBagProperties extends Omit<Place, 'size'> {
  /** With the tabs. */
  readonly height: number;
  /** Room for buttons below the list. */
  readonly foot?: number;
  readonly slot: SlotsOf<BaoshiBagCom>;
  readonly children?: Children;
}

/** The gems and the chessboards that aren't worn, a tab each. */
export const GemBag = ({ height, foot = 0, slot, nodeSlot, children, ...place }: GemBagProperties) => {
  // The panel reaches 3 under the tabs so that no seam shows. At height 644 it is 597 high.
  const panel = height - TAB + 3;
  // Upper edge of the well, below the tabs and a strip of 60 for the filter: 322 - 50 - 60 = 212
  // at height 644.
  const top = height / 2 - TAB - 60;
  // The well ends 12 above the foot. Height 644 with foot 74 gives 212 + 322 - 74 - 12 = 448;
  // height 600 without a foot gives 478. A foot that is too large would turn this negative.
  const well = [458, top + height / 2 - foot - 12] as const;
  const y = top - well[1] / 2;
  // The used and the total capacity meet at one point, the first growing to the left and the
  // second to the right. The children come before the filter, so its opened rows lie over any
  // buttons of the caller.
  return (
    <node {...place} size={[WIDTH, height]} slot={nodeSlot}>
      <BaoshiBagCom bagItemPrefab={gemSlot} bagLockPrefab={lockedSlot} nullIcon={freeSlot} slot={slot} />
      <Panel kind="window" size={[WIDTH, panel]} y={(panel - height) / 2} />
      <node name="tabs" x={73 - WIDTH / 2} y={height / 2 - TAB / 2}>
        <Tab name="btnBaoshi" label="宝石" slot={$.tabs[0]} dotSlot={$.newRed[0]} />
        <Tab name="btnChess" label="棋盘" x={122} slot={$.tabs[1]} dotSlot={$.newRed[1]} />
      </node>
      <Text text="容量" look="small" x={WIDTH / 2 - 116} y={height / 2 - 26} anchor={[1, 0.5]} />
      <Text look="itemName" color="name" x={WIDTH / 2 - 66} y={height / 2 - 26} anchor={[1, 0.5]} slot={$.nowNum} />
      <Text look="itemName" x={WIDTH / 2 - 66} y={height / 2 - 26} anchor={[0, 0.5]} slot={$.maxNum} />
      <Panel kind="well" size={well} y={y} />
      <List size={[432, well[1] - 20]} x={-5} y={y} gap={7} columns={5} thumb slot={$.backpackList} />
      {children}
      <Text look="small" x={16 - WIDTH / 2} y={top + 28} anchor={[0, 0.5]} slot={$.filterTitleLab} />
      <DropDown width={150} rows={8} x={174 - WIDTH / 2} y={top + 28} slot={$.filter} />
    </node>
  );
};
