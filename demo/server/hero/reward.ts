import { gameProto } from '#proto';
import type { RowOf } from '../../../src/config/autoCFG/ConfigTables';
import { StdItemType } from '../../../src/config/newCfg/items/StdItemType';
import type { RewardEntry, RewardList } from '../../../src/config/struct/cells';
import { BUFF } from '../../tables/fight/buffKinds';
import { THING } from '../../tables/items/things';
import { readJourney, thing } from '../../tables/journey';
import { rowsOf } from '../../tables/table';
import { tables } from '../../tables/tables';
import { Attr, coins, item, Prop, some } from '../../tables/words';
import { REMAINS } from '../../tables/world/remains';
import type { Monster } from '../above';
import { type Actor, keep, save } from '../accounts/Accounts';
import { serverSeconds } from '../clock';
import { pick } from '../luck';
import { propertyOf } from './body';
import { countBoss, isUnbeaten } from './bossKills';
import { spoilsFor } from './bossSpoils';
import { count } from './deeds';
import { gain, win } from './goods';
import { isRareFor, tellKill } from './news';
import type { Player } from './Player';
import { playerOf } from './presence';
import { levelRow, rankRow } from './strength';
import { tellEnd } from './tip';
import { findMore } from './wardrobe';
import { wornOf } from './worn';

type Item = RowOf<'CFG_Item_Int'>;
const { achieve_KillMonsterOnId } = gameProto.enum_def.AchieveEventID;

/** By rank: how often each thing may fall, and from how many colours a piece of equipment has the best. */
const ROLLS = [1, 6, 40];
const LOOKS = [1, 1, 3];
const BOSS = 3;

const KINDS = new Map(readJourney('monsters').map(({ id, figure, land }) => [Number(id), { figure, land }]));
const DROPS = readJourney('drops')
  // Those are weapons, too. Who wears none of them feeds them to his own.
  .filter((line) => line.thing !== 'weaponFood')
  .map((line) => ({
    name: line.thing!,
    chance: Number(line.chance) / 10_000,
    amount: Number(line.count),
    from: Number(line.from_level),
    to: Number(line.to_level),
  }));
/** Of a hundred pieces that fall in a land, how many have each colour. */
const COLOURS = new Map(
  readJourney('colours').map((line) => [line.land, Array.from({ length: 10 }, (_, i) => Number(line[`c${i + 1}`]))]),
);

const ITEMS = rowsOf(tables, 'CFG_Item_Int');
const [WEAPONS, ARMOUR, RELICS] = [StdItemType.isWeapon, StdItemType.isDefend, StdItemType.isGod].map((isKind) =>
  ITEMS.filter(({ type }) => isKind(type)),
) as [Item[], Item[], Item[]];
const STAGES = rowsOf(tables, 'CFG_ElementEquip');
const QUALITIES = rowsOf(tables, 'CFG_EquipQualityAttr');

const levelOf = ({ conds }: Item): number => conds?.[0]?.value ?? 1;

/** Of the best that can be worn at a level. */
function pieceOf(items: readonly Item[], level: number, colour: number): RewardEntry {
  const best = Math.max(...items.map(levelOf).filter((one) => one <= level));
  const { id } = pick(items.filter((one) => levelOf(one) === best));
  return { ...item(id), quality: pick(QUALITIES.filter(({ color }) => color === colour)).id };
}

/** Suits begin with this colour. */
const FINE = 3;
/** A piece of armour that is good enough for a suit, such as a monster in its land may leave. */
export function fineArmour({ id, level, monsterType }: Monster['kind']): RewardEntry {
  return pieceOf(ARMOUR, level, Math.max(FINE, colourIn(KINDS.get(id)!.land!, monsterType)));
}

/** Any piece of any element, of a stage that can be worn at that level. */
function gearAt(level: number): RewardEntry {
  const { id, stage } = pick(STAGES.filter(({ on_lv }) => on_lv <= level));
  return { ...item(id), strong: stage };
}

function colourIn(land: string, rank: number): number {
  const shares = COLOURS.get(land)!;
  const look = (): number => {
    let luck = Math.random() * shares.reduce((sum, share) => sum + share, 0);
    return 1 + shares.findIndex((share) => (luck -= share) < 0);
  };
  return Math.max(...Array.from({ length: LOOKS[rank - 1]! }, look));
}

const LANDS = readJourney('colours').map((line) => ({ land: line.land!, level: Number(line.from_level) }));
/** A piece as the common monsters of that level drop it. */
export function armourAt(level: number): RewardEntry {
  const { land } = LANDS.findLast((one) => one.level <= level)!;
  return pieceOf(ARMOUR, level, colourIn(land, 1));
}

/** What a monster leaves behind. Small things lie on one pile. */
function lootOf({ id, level, monsterType: rank }: Monster['kind'], luck: number): RewardList {
  const kind = KINDS.get(id);
  if (!kind) return [];
  const pieces: RewardEntry[] = [];
  const piles = new Map<number, RewardEntry>();
  for (const { name, chance, amount, from, to } of DROPS) {
    if (level < from || level > to) continue;
    for (let roll = 0; roll < ROLLS[rank - 1]!; roll++) {
      if (Math.random() >= chance * luck) continue;
      const colour = colourIn(kind.land!, rank);
      if (name === 'armourPiece') pieces.push(pieceOf(ARMOUR, level, colour));
      else if (name === 'elementGear') pieces.push(gearAt(level));
      else if (name === 'relic') pieces.push(pieceOf(RELICS, level, colour));
      // The colour of a weapon is its grade.
      else if (name === 'weapon') pieces.push(item(pick(WEAPONS.filter(({ showColor }) => showColor === colour)).id));
      else {
        const one =
          name === 'gathered' ? item(THING[REMAINS[kind.figure as keyof typeof REMAINS]], amount) : thing(name, amount);
        piles.set(one.id, { ...one, count: one.count + (piles.get(one.id)?.count ?? 0) });
      }
    }
  }
  return [...pieces, ...piles.values()];
}

const victoriesOf = keep('victories', () => ({ bosses: [] as readonly number[] }));

/** The first victory over each boss leaves a fine piece, for a place where the hero wears nothing yet if there is one. */
function trophyFor(actor: Actor, { id, level, monsterType }: Monster['kind']): RewardList {
  const land = KINDS.get(id)?.land;
  const victories = victoriesOf(actor);
  if (monsterType !== BOSS || !land || victories.bosses.includes(id)) return [];
  victories.bosses = [...victories.bosses, id];
  const { pieces } = wornOf(actor);
  const missing = ARMOUR.filter(({ type }) => !pieces.has(type));
  const finest = COLOURS.get(land)!.findLastIndex((share) => share > 0) + 1;
  const trophy = pieceOf(missing.length ? missing : ARMOUR, level, finest);
  return [own(actor, trophy)];
}

/** On what comes once, so many times a day, or hardly ever. */
interface Claim {
  readonly actor: Actor;
  /** Else his party may take it as well. */
  readonly isAlone: boolean;
}
const claims = new WeakMap<RewardEntry, Claim>();
export const claimOn = (loot: RewardEntry): Claim | undefined => claims.get(loot);
export function own(actor: Actor, loot: RewardEntry, isAlone = true): RewardEntry {
  claims.set(loot, { actor, isAlone });
  return loot;
}

const QUIET_SECONDS = 10;
const toldAt = new WeakMap<Player, number>();
/** Nobody has taken it. What somebody has a claim on finds him by itself. */
export function sendHome(loot: RewardEntry): void {
  const { actor } = claimOn(loot) ?? {};
  if (!actor) return;
  gain(actor, [loot]);
  save(actor);
  const player = playerOf(actor);
  // They go one after the other.
  if (!player || serverSeconds() < (toldAt.get(player) ?? 0) + QUIET_SECONDS) return;
  toldAt.set(player, serverSeconds());
  tellEnd(player, '有件好东西没人捡，已经替你收好了');
}

const HEART: RewardEntry = { type: Prop.Buff, id: BUFF.heart, count: 1 };
const HEART_CHANCE = 0.15;
/** Below this share of his health he may find one. */
const HURT = 0.6;

function heartFor({ actor }: Player): RewardList {
  const isHurt = propertyOf(actor, Prop.CREATURE_HP) < HURT * propertyOf(actor, Prop.CREATURE_MAXHP);
  return isHurt && Math.random() < HEART_CHANCE ? [HEART] : [];
}

/** Experience and coins. Several players share them: together they earn as fast as apart. */
function pay(player: Player, { level, monsterType }: Monster['kind'], share: number): void {
  const { kill_exp, kill_coins } = levelRow(level);
  const rank = rankRow(monsterType);
  const exp = Math.round(kill_exp * rank.exp * share * (1 + player.hero.rate(Attr.aExpPower)));
  win(player.actor, [some(Prop.AwardExp, exp), coins(Math.round(kill_coins * rank.coins * share))]);
}

/** For whoever has struck it as well: it counts among his deeds, and nothing else. */
export function credit(player: Player, { kind }: Monster): void {
  count(player.actor, achieve_KillMonsterOnId, kind.id);
}

/** Pays for a kill, also those who have helped. The things are for the ground where the monster fell. */
export function reward(killer: Player, monster: Monster, helpers: readonly Player[] = []): RewardList {
  const { kind } = monster;
  const { kill_coins } = levelRow(kind.level);
  const rank = rankRow(kind.monsterType);
  for (const one of [killer, ...helpers]) {
    pay(one, kind, 1 / (1 + helpers.length));
    credit(one, monster);
  }
  findMore(killer, kill_coins * rank.coins, kind.monsterType === BOSS);
  if (kind.monsterType === BOSS) {
    const isInTheOpen = killer.server.world.isLasting(killer.hero.scene!);
    tellKill(killer.actor, kind, isUnbeaten(killer.actor, kind.id), isInTheOpen);
    for (const one of [killer, ...helpers]) countBoss(one.actor, kind.id, one === killer);
  }
  return [
    ...heartFor(killer),
    ...trophyFor(killer.actor, kind),
    ...(killer.hero.scene?.isLand ? spoilsFor(killer, kind.id).map((loot) => own(killer.actor, { ...loot })) : []),
    ...lootOf(kind, 1 + killer.hero.rate(Attr.aDropProbAdd)).map((loot) =>
      isRareFor(killer.actor, loot) ? own(killer.actor, loot, false) : loot,
    ),
  ];
}
