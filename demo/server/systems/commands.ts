import { gameProto } from '#proto';
import { CFG_PropId_Const as Prop } from '../../../src/config/newCfg/core/CFG_PropId_Const';
import { rowsOf } from '../../tables/table';
import { tables } from '../../tables/tables';
import { item } from '../../tables/words';
import { serverSeconds } from '../clock';
import { arm } from '../hero/bullets';
import { grant } from '../hero/orders';
import type { Player } from '../hero/Player';
import { ITEMS } from '../hero/pieces';
import { distance } from '../world/Line';
import { Monster } from '../world/Monster';
import { raise } from './Level2';
import { celebrate } from './OpenServerBoss22';
import { openSide } from './SideRuns100';
import { jump } from './Task8';
import { arrange } from './warFights';

const MOST_ITEMS = 10_000;
const BUFFS = new Set(rowsOf(tables, 'CFG_StdBuff').map(({ id }) => id));
const BUFF_POWER = 20;
const WEAPON = 1;
const ABYSS_WEAPONS = new Set(
  rowsOf(tables, 'CFG_AbyssItems')
    .filter(({ type }) => type === WEAPON)
    .map(({ id }) => id),
);
/** Beside a hero. */
const MOST_WEAPONS = 6;

/** Numbers from which others follow. */
const SPECIAL: Readonly<Partial<Record<number, (player: Player, value: number) => void>>> = {
  [Prop.CREATURE_LEVEL]: ({ actor }, level) => raise(actor, level),
  [Prop.QuestId]: jump,
};

/** Who stands there to be fought. */
function nearest({ hero, server }: Player): Monster | undefined {
  const now = server.world.clock();
  const far = (one: Monster): number => distance(one.place(now), hero.place(now));
  const monsters = [...(hero.scene?.bodies.values() ?? [])].filter((body) => body instanceof Monster && !body.isDead);
  return (monsters as Monster[]).sort((a, b) => far(a) - far(b))[0];
}

/**
 * What testers write into the chat: "@additem 2001 5", "@set 2005 100000", "@arm 3 209" for a weapon of the abyss beside
 * the hero and "@arm 3 0" for none, "@launch 10 30". What fights seldom bring comes at once: "@buff 714 5" is a buff for so
 * many seconds (737 pulls him towards the nearest monster, 738 puts him into it, 735 lends him a soul to throw), "@hit 7 100"
 * a blow of some kind on the nearest monster. Other servers take it for chat.
 */
const COMMANDS: Readonly<Record<string, (player: Player, first: number, second: number) => void>> = {
  '@additem'(player, id, count) {
    if (ITEMS.has(id) && count > 0) player.gain([item(id, Math.min(count, MOST_ITEMS))]);
  },
  '@set'(player, property, value) {
    // Some are kinds of things.
    if (!Prop[property] || (property > Prop.Old_Prop && property < Prop.ValBegin)) return;
    const set = SPECIAL[property];
    if (set) set(player, value);
    else player.hero.change({ [property]: value });
  },
  '@buff'({ hero, server }, id, seconds) {
    if (BUFFS.has(id)) hero.buffs.add(id, seconds, BUFF_POWER, nearest(hero.player) ?? hero, server.world.clock());
  },
  '@hit'(player, type, val) {
    const handle = nearest(player)?.handle;
    if (handle) player.send(gameProto.s_damage_other_val_1, { handle, type, val });
  },
  '@arm'(player, slot, id) {
    if (slot < 1 || slot > MOST_WEAPONS || (id && !ABYSS_WEAPONS.has(id))) return;
    const series = { time: serverSeconds(), series: slot, server: player.actor.server };
    arm(player, slot, id ? { id, series } : null);
  },
  /** The boss of the opening days, for so many minutes. His chest opens every so many seconds. */
  '@launch': celebrate,
  /** A side dungeon of a kind from 1 to 5, as strong as a floor of the realm. */
  '@side': ({ actor }, kind, floor) =>
    kind >= 1 && kind <= 5 && floor >= 1 && floor <= 10 && openSide(actor, kind, floor),
  /** Somebody to fight in the war, beside the hero's land: "@war 2 1" a find that the other town has, "@war 3 1" a beast, "@war 4 3" a dragon's city. */
  '@war': arrange,
  /** An offer, as if it was paid. It has only one number. */
  '@rmb': ({ actor }, offer) => grant(actor, offer),
};

export const isCommand = (text: string): boolean => Object.hasOwn(COMMANDS, text.trim().split(/\s+/)[0]!);

/** Does what a tester has written. On other servers nobody has the right to any of it. */
export function obey(player: Player, text: string): void {
  const [name = '', ...numbers] = text.trim().split(/\s+/);
  const [first = Number.NaN, second = name === '@rmb' ? 0 : Number.NaN] = numbers.map(Number);
  if (player.server.isTest && isCommand(name) && Number.isSafeInteger(first) && Number.isSafeInteger(second))
    COMMANDS[name]!(player, first, second);
}
