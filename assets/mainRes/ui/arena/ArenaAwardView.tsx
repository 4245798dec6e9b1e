/*
 * Lays out the arena's reward dialog: two tabs for weekly and daily rewards over a single list,
 * with the player's present rank beside them and a description below. Both tabs share that list,
 * so the view has to refill it when the tab changes.
 */
import { Dialog, ItemCells, List, PathPicture, Tab, Text } from '#kit';
import { prefab, slots } from '#src/engine/prefab/prefab';
import { ArenaAwardItem } from '#src/game/modules/arena/view/ArenaAwardItem';
import { ArenaAwardView } from '#src/game/modules/arena/view/ArenaAwardView';
import { Row } from './Row';

const $ = slots(ArenaAwardView);
/**
 * The medal and the rank number are both placed at x = -364, so a number shown together with a
 * medal is drawn over it.
 */
const cell = slots(ArenaAwardItem);
/**
 * As wide as the list, so a row fills it from edge to edge. The awards are 700 wide around x = 66
 * and run from -284 to 416, clear of the medal, which ends at -338.
 */
const ROW = [852, 82] as const;

const awardCell = prefab(
  <node name="ArenaAwardItem" size={ROW}>
    <ArenaAwardItem />
    <Row size={ROW} slot={cell.rankBg} />
    <PathPicture name="medal" size={[52, 56]} x={-364} slot={cell.rankIcon} />
    <Text look="itemName" color="name" x={-364} slot={cell.rankLab} />
    <ItemCells size={[700, 64]} gap={14} align={1} x={66} slot={cell.awards} />
  </node>,
  ArenaAwardItem,
);

/**
 * The list is 442 high around y = -24, so it reaches from 197 down to -245. The tabs above end at
 * 203 and the description stands at -282, so a taller list would soon run into them.
 */
export default prefab(
  <node name="ArenaAwardView" size={[1366, 768]}>
    <ArenaAwardView />
    <Dialog title="奖励" size={[900, 640]} y={12} closes>
      <Tab label="每周奖励" size={[140, 50]} x={-354} y={228} slot={$.weekBtn} />
      <Tab label="每日奖励" size={[140, 50]} x={-210} y={228} slot={$.dailyBtn} />
      <Text text="当前排名:" x={334} y={228} anchor={[1, 0.5]} />
      <Text look="amount" color="level" x={416} y={228} anchor={[1, 0.5]} slot={$.rankLab} />
      <List cell={awardCell} gap={8} size={[852, 442]} y={-24} thumb slot={$.scrollView} />
      <Text look="small" color="note" x={-414} y={-282} anchor={[0, 0.5]} maxWidth={640} slot={$.descLab} />
      <Text text="周日23点" look="small" color="level" x={416} y={-282} anchor={[1, 0.5]} />
    </Dialog>
  </node>,
);
