/*
 * One server's card: its state picture and name above the divider, the player's head and level
 * below it, and up to two ribbons on the right. SelectServerItem is given each of these through $,
 * the head also by the node around it.
 */
import { CornerTag, Divider, Head, PathPicture, Picture, Text } from '#kit';
import { prefab, slots } from '#src/engine/prefab/prefab';
import { SelectServerItem } from '#src/game/modules/login/view/SelectServerItem';

const $ = slots(SelectServerItem);
/**
 * Two cards and the gap of 8 fill the 502 of the server list exactly.
 */
const SIZE = [247, 114] as const;

/**
 * At 24 high, ribbons at -6 and -34 stay 4 apart, so both can show at once.
 */
const Ribbon = ({ text, y, slot }: { readonly text: string; readonly y: number; readonly slot: typeof $.new }) => (
  <CornerTag text={text} size={[54, 24]} x={91} y={y} nodeSlot={slot} />
);

export default prefab(
  <node name="serverItem" size={SIZE}>
    <SelectServerItem />
    <Picture frame="panel-card" size={SIZE} />
    <PathPicture size={[26, 26]} x={-99} y={32} slot={$.serverImFlag} />
    <Text look="body" color="name" x={-78} y={32} anchor={[0, 0.5]} maxWidth={190} slot={$.serverName} />
    <Divider width={220} y={9} />
    <node name="player" slot={$.playerNode}>
      <Head level x={-86} y={-24} slot={$.head} />
    </node>
    <Ribbon text="新" y={-6} slot={$.new} />
    <Ribbon text="最近" y={-34} slot={$.recent} />
  </node>,
  SelectServerItem,
);
