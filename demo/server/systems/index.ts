/*
 * A new part of the game is a file here and a line in the list below, before `default0`:
 *
 *     const storeOf = keep('store', () => ({ bought: 0 }));  // saved with the hero; older saves get what they lack
 *     export function buy(actor: Actor, count: number): void {
 *       if (pay(actor, PRICE, count)) gain(actor, WARES, count);
 *     }
 *     export const store4 = system(4, FuncId.Shop, {  // closed until this function opens to him, or `ALWAYS` open
 *       c_buy_store_item_1: ({ actor }, { count }) => buy(actor, count),
 *     }, {
 *       check: isAlive,  // before each of these answers, which still have to doubt every number they are given
 *       routine: ['c_shop_1'],  // pages ask for it by themselves: nobody hears that it's closed
 *       enter: (player) => …,  arrive: (player) => …,  leave: (player) => …,  // login, each scene, farewell
 *       hour: (player) => …,  // a new one begins while he plays
 *       goods: { [Prop.Skill]: … },  // what `pay` and `gain` shall know besides things and the hero's numbers
 *       things: { [ItemType.itFuWen]: … },  // kinds of things that lie in no bag
 *       habit: (town, now) => …,  // once a second: what the residents do here by themselves
 *     });
 *
 * What a request does is a function of heroes, so that it works alike for those whom nobody plays now: `pay`, `gain`,
 * `change`, `setRow`, `count`. Only `tell` needs somebody who is there. What changes others than the one who asks ends with
 * `save(buyer, seller)`. What only few heroes keep, and others look for, is an `heirloom`. Nobody waits until all heroes were
 * looked through: there may be many thousands. What would need that is a `register`.
 *
 * A request that serves several functions is declared as `ALWAYS` open, and asks `mayUse` itself.
 *
 * A request that sends nothing to whoever asked counts as refused, and his page learns it: a check that fails just returns.
 *
 * What the story and the emblems ask for is told with `count` or `reach` (deeds.ts). What makes a hero stronger is a line in
 * strength.ts.
 */

import { abyss100 } from './Abyss100';
import { abyssFund15 } from './AbyssFund15';
import { achieve6 } from './Achieve6';
import { arena101 } from './Arena101';
import { artifacts21 } from './Artifacts21';
import { auction4 } from './Auction4';
import { bag10 } from './Bag10';
import { benefits15 } from './Benefits15';
import { bosses15 } from './Bosses15';
import { lists2 } from './belongings';
import { chat7 } from './Chat7';
import { collections15 } from './Collections15';
import { default0 } from './Default0';
import { depot10 } from './Depot10';
import { dressUp15 } from './DressUp15';
import { dailyGifts4, dailyRecharge15 } from './dailyOffers';
import { elements9 } from './Elements9';
import { emblems15 } from './Emblems15';
import { equip9 } from './Equip9';
import { expeditions103, petGuards103 } from './Expeditions103';
import { feasts102 } from './Feasts102';
import { forge9, refining9, weaponStars9 } from './Forge9';
import { friends14 } from './Friends14';
import { gather5 } from './Gather5';
import { gems10 } from './Gems10';
import { giftCodes15 } from './GiftCodes15';
import { godGear23 } from './GodGear23';
import { guild11 } from './Guild11';
import { guildBoss11 } from './GuildBoss11';
import { guildGift11 } from './GuildGift11';
import { guildStudies11 } from './GuildStudies11';
import { heroes17 } from './Heroes17';
import { idle15 } from './Idle15';
import { invasion105 } from './Invasion105';
import { launchRing22 } from './LaunchRing22';
import { level2 } from './Level2';
import { login255 } from './Login255';
import { loot12 } from './Loot12';
import { lottery15 } from './Lottery15';
import { mail13 } from './Mail13';
import { merging15 } from './Merging15';
import { misc15 } from './Misc15';
import { monthCards15, soulPrivileges15 } from './MonthCards15';
import { mounts15 } from './Mounts15';
import { movement1 } from './Movement1';
import { mystery4 } from './Mystery4';
import { names15 } from './Names15';
import { needles102 } from './Needles102';
import { firstRecharge15, growthFunds15, launchSale15, privileges15 } from './Offers15';
import { openServerBoss22 } from './OpenServerBoss22';
import { party20 } from './Party20';
import { pets19 } from './Pets19';
import { pk18 } from './Pk18';
import { property2 } from './Property2';
import { realm100 } from './Realm100';
import { recycling10 } from './Recycling10';
import { relics9 } from './Relics9';
import { revival2 } from './Revival2';
import { rift20 } from './Rift20';
import { runes9 } from './Runes9';
import { sideRuns100 } from './SideRuns100';
import { skill5 } from './Skill5';
import { skillDraw5 } from './SkillDraw5';
import { skillGrowth5 } from './SkillGrowth5';
import { slots5 } from './Slots5';
import { soulCards9 } from './SoulCards9';
import { soulCelebration102 } from './SoulCelebration102';
import { spark104 } from './Spark104';
import { store4 } from './Store4';
import type { GameSystem } from './system';
import { talents15 } from './Talents15';
import { task8 } from './Task8';
import { mountTrainings15, trainings15 } from './Trainings15';
import { travel15 } from './Travel15';
import { using10 } from './Using10';
import { warBoxes15 } from './WarBoxes15';

/** All parts of the game, in the order in which they tell a hero who enters what he has. The last one lets him in. */
export const systems: readonly GameSystem[] = [
  login255,
  property2,
  revival2,
  misc15,
  names15,
  giftCodes15,
  lists2,
  equip9,
  forge9,
  weaponStars9,
  refining9,
  relics9,
  runes9,
  soulCards9,
  elements9,
  merging15,
  talents15,
  collections15,
  artifacts21,
  heroes17,
  dressUp15,
  emblems15,
  mounts15,
  mountTrainings15,
  trainings15,
  godGear23,
  pets19,
  expeditions103,
  petGuards103,
  store4,
  mystery4,
  dailyGifts4,
  dailyRecharge15,
  monthCards15,
  soulPrivileges15,
  skill5,
  skillGrowth5,
  skillDraw5,
  lottery15,
  slots5,
  gather5,
  achieve6,
  level2,
  task8,
  bag10,
  depot10,
  recycling10,
  gems10,
  using10,
  movement1,
  loot12,
  travel15,
  pk18,
  arena101,
  spark104,
  warBoxes15,
  openServerBoss22,
  firstRecharge15,
  launchSale15,
  growthFunds15,
  privileges15,
  benefits15,
  auction4,
  feasts102,
  needles102,
  soulCelebration102,
  launchRing22,
  abyss100,
  sideRuns100,
  realm100,
  idle15,
  abyssFund15,
  bosses15,
  invasion105,
  guild11,
  guildBoss11,
  guildStudies11,
  guildGift11,
  friends14,
  party20,
  rift20,
  mail13,
  chat7,
  default0,
];

/** The part of the game that answers such a request, if there is any. */
export const whoAnswers = (name: string): GameSystem | undefined => systems.find(({ answers }) => answers[name]);

const answered = systems.flatMap(({ answers }) => Object.keys(answers));
const twice = answered.find((name, i) => answered.indexOf(name) !== i);
if (twice) throw new Error(`Two parts of the game answer ${twice}.`);
