/*
 * Lists the active bonds of the soul cards in a small dialog. The view and its row class come from
 * one module, and each has its own slots: the dialog fills the view, the `bond` prefab fills the
 * row.
 */
import { Dialog, List, PathPicture, Picture, Rich } from '#kit';
import { prefab, slots } from '#src/engine/prefab/prefab';
import { SoulCardSuitItem, SoulCardSuitView } from '#src/game/modules/equipment/soulCard/SoulCardSuitView';

const $ = slots(SoulCardSuitView);
const row = slots(SoulCardSuitItem);
/**
 * The list is 280 high, so three full rows of 84 fit (252) and further ones need scrolling.
 */
const SIZE = [500, 84] as const;

const bond = prefab(
  <node name="bond" size={SIZE}>
    <SoulCardSuitItem />
    <Picture frame="row" size={SIZE} />
    <PathPicture size={[48, 48]} x={-212} slot={row.icon} />
    <Rich color="name" x={-172} y={18} anchor={[0, 0.5]} slot={row.nameLab} />
    <Rich look="small" x={-172} y={-16} anchor={[0, 0.5]} maxWidth={400} slot={row.descLab} />
  </node>,
  SoulCardSuitItem,
);

export default prefab(
  <node name="soulcardSuitView" size={[1366, 768]}>
    <SoulCardSuitView />
    <Dialog size={[560, 380]} title="已激活羁绊">
      <List size={[500, 280]} y={-28} cell={bond} slot={$.list} />
    </Dialog>
  </node>,
);
