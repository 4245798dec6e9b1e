/*
 * Builds the rows for what gifts contain. Each gift is written as its number with a list of
 * rewards, which one flattening step turns into a row per reward, and weightIn supplies the weight
 * from the gift and the place of the reward in its list. Soul and guild chests take their contents
 * from the journey.
 */
import { partsOf } from '../journey';
import { list, table } from '../table';
import { boundDiamonds, coins, item } from '../words';
import { THING } from './things';
import { weaponId } from './weapons';

// What gifts hold.

/** No bag is empty. Of other gifts all is given, or what the player chooses: that is no matter of luck. */
const weightIn = (gift: number, place: number): number =>
  gift === THING.luckyBag && !place ? 10_000 : gift === THING.luckyBag || gift === THING.materialBag ? 2500 : 0;

/**
 * The index counts from 1, while weightIn gets the place from 0. The order inside the lucky bag
 * therefore matters: its cake, at place 0, weighs 10000 and the other three 2500 each.
 */
export const gifts = [
  table('CFG_Item_RedPacket', [{ id: THING.redPacket, reward: [boundDiamonds(60)], recharge_id: 1 }]),
  list(
    'CFG_Item_Gift',
    [
      [THING.starterGift, [item(THING.bread, 10), item(THING.redPotion, 10), coins(1000), item(weaponId(1, 2))]],
      [THING.levelGift, [item(THING.strengthenStone, 20), item(THING.skillPage, 1), coins(1000)]],
      [
        THING.materialBag,
        [item(THING.strengthenStone, 10), item(THING.carrot, 20), item(THING.starIron1, 5), item(THING.petFood, 20)],
      ],
      [THING.weaponChoice, [1, 2, 3, 7, 12].map((kind) => item(weaponId(kind, 6)))],
      [THING.guildChest, partsOf('guildChest')],
      [THING.soulChest, partsOf('soulChest')],
      [THING.luckyBag, [item(THING.cake, 2), boundDiamonds(20), item(THING.wishPaper), item(THING.goldDice)]],
    ].flatMap(([id, rewards]) =>
      (rewards as ReturnType<typeof item>[]).map((reward, i) => ({
        id: id as number,
        index: i + 1,
        weight: weightIn(id as number, i),
        reward,
        item_showtype: 0,
        item_show: 0,
        level: 0,
      })),
    ),
  ),
];
