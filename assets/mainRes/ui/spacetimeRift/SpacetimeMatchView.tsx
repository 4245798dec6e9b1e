/*
 * Shows the matchmaking dialog, with the floor, the elapsed or remaining time as
 * SpacetimeMatchView writes it, four seats and buttons to cancel or to enter at once. Each seat is
 * a Seeker with its own SpacetimeMatchItem.
 */
import { Button, Dialog, Divider, Head, Picture, type Place, Text } from '#kit';
import { prefab, slots } from '#src/engine/prefab/prefab';
import type { SlotsOf } from '#src/engine/prefab/tree';
import { SpacetimeMatchItem } from '#src/game/modules/spacetimeRift/view/SpacetimeMatchItem';
import { SpacetimeMatchView } from '#src/game/modules/spacetimeRift/view/SpacetimeMatchView';
import { Spinner } from './Spinner';

const $ = slots(SpacetimeMatchView);
const item = slots(SpacetimeMatchItem);
const CARD = [166, 208] as const;

/**
 * Both states of a seat are built in the same place: `somebody` with head, name and level,
 * `nobody` with a spinner. SpacetimeMatchItem holds both nodes and has to keep just one of them
 * visible.
 */
const Seeker = ({ slot, ...place }: Omit<Place, 'size'> & { readonly slot: SlotsOf<SpacetimeMatchItem> }) => (
  <Picture frame="panel-card" size={CARD} {...place}>
    <SpacetimeMatchItem slot={slot} />
    <node name="somebody" slot={item.somebody}>
      <Head size={108} level y={32} slot={item.head} />
      <Text look="toast" color="name" y={-52} maxWidth={150} slot={item.nameLab} />
      <Text look="field" color="level" y={-80} slot={item.levelLab} />
    </node>
    <node name="nobody" y={32} slot={item.nobody}>
      <Picture frame="skill-face" size={[100, 100]} />
      <Spinner size={54} />
    </node>
  </Picture>
);

/**
 * Subtracting 1.5 centres the four seats: they stand at x -273, -91, 91 and 273, with 16 between
 * cards 166 wide.
 */
export default prefab(
  <node name="SpacetimeMatchView" size={[1366, 768]}>
    <SpacetimeMatchView />
    <Dialog title="匹配中..." size={[814, 534]} y={-40}>
      <Text look="itemName" color="level" x={-358} y={160} anchor={[0, 0.5]} slot={$.floorLab} />
      <Text look="amount" color="name" y={158} scale={1.4} slot={$.timeLab} />
      <Text
        text="已激活多人通关额外奖励机会"
        look="small"
        color="gain"
        x={362}
        y={160}
        anchor={[1, 0.5]}
        nodeSlot={$.notice}
      />
      {[0, 1, 2, 3].map((i) => (
        <Seeker x={(i - 1.5) * 182} y={-12} slot={$.items[i]!} />
      ))}
      <Divider width={728} y={-146} />
      <Button label="取消匹配" x={-110} y={-210} slot={$.cancelBtn} />
      <Button label="直接进入" x={110} y={-210} slot={$.enterBtn} />
    </Dialog>
  </node>,
);
