import { gameProto } from '#proto';
import { invasion } from '../../tables/adventure/invasion';
import { rowsOf } from '../../tables/table';
import { INVADED } from '../../tables/world/scenes';
import { type Actor, shownName } from '../accounts/Accounts';
import { openServer, townOf } from '../accounts/homeServers';
import { openDay } from '../accounts/opening';
import { ELEMENT_CLAIMS, INVASION_RULES } from '../hero/bossClaims';
import { gain } from '../hero/goods';
import { tip } from '../hero/tip';
import type { Hero } from './Hero';
import { type Dweller, Lair } from './Lair';
import type { Place } from './Line';
import type { Monster } from './Monster';

// Planets that fall on the town in turn, each for a few days.

const THEMES = rowsOf(invasion, 'CFG_ElementBossTheme').length;
const GROUNDS = rowsOf(invasion, 'CFG_ElementBossBigMap');
const LAYERS = rowsOf(invasion, 'CFG_ElementBossSmallMapShow');
const { open_day, theme_rotate_days, big_refresh_hours } = INVASION_RULES;

/** Today's planet, from 1 on. Before the first one falls, that is known already. */
export const themeNow = (): number => (Math.floor(Math.max(0, openDay() - open_day) / theme_rotate_days) % THEMES) + 1;

const CELL = 100;
/** The things that only perhaps come have this mark. */
const PERHAPS = '概率';
const CHANCE = 0.3;

/** What whoever was there gets: for having struck, for his server, for himself. */
enum Tier {
  Joined = 1,
  OfHisServer = 2,
  Owner = 3,
}

const nextRefresh = (now: number): number => {
  const hours = [...big_refresh_hours, big_refresh_hours[0]! + 24];
  return hours.map((hour) => new Date(now).setHours(hour, 0, 0, 0)).find((at) => at > now)!;
};

export abstract class OfPlanet extends Lair {
  private theme = themeNow();
  private told = '';

  protected override get claims() {
    return ELEMENT_CLAIMS;
  }

  override get farewell(): string {
    return '离线期间，你已离开入侵战场，回到了原来的地方';
  }

  /** Whoever comes after the planet has changed hears nothing of it. */
  override enter(hero: Hero, place: Place): void {
    this.renew();
    super.enter(hero, place);
  }
  override tick(now: number, isSecond: boolean): void {
    super.tick(now, isSecond);
    if (!isSecond) return;
    this.renew();
    this.tellChanges();
  }
  private renew(): void {
    const theme = themeNow();
    if (theme === this.theme) return;
    this.theme = theme;
    this.settle();
    for (const { player } of this.heroes) tip(player, '入侵的星球更替了，首领也换了一批');
    // Who they are follows from the planet.
    this.tellHere(gameProto.s_send_element_boss_theme_5, { theme_id: theme });
    for (const hero of this.heroes) this.tellHealths(hero);
  }
  /** Times run by themselves: only health is news. */
  private tellChanges(): void {
    const bosses = this.healths;
    const state = bosses.map(({ id, hp_pct }) => `${id} ${hp_pct}`).join();
    if (state !== this.told) this.tellHere(gameProto.s_scene_boss_hp_change_14, { sid: this.id, bosses });
    this.told = state;
  }
}

/** The great ground, with the lord and his eight guards. They come back together, at their hours. */
export class Invaded extends OfPlanet {
  protected override readonly noClaim = '归属次数已用完，只有参与奖励';

  protected override get dwellers(): readonly Dweller[] {
    const own = GROUNDS.filter(({ id }) => id === themeNow()).flatMap(({ boss_list }) => boss_list);
    return own.map(({ id, pos: [x, y] }) => ({ id, home: { x: (x + 0.5) * CELL, y: (y + 0.5) * CELL } }));
  }
  protected override backAt(_: Monster, gone: number): number {
    return nextRefresh(gone);
  }
  /** How many of each kind are awake. */
  get awake(): { readonly lords: number; readonly guards: number } {
    const [lord] = GROUNDS.filter(({ id }) => id === themeNow());
    const awake = this.monsters.filter(({ health }) => health > 0);
    const lords = awake.filter(({ kind }) => lord!.boss_list.some(({ id }) => id === kind.id)).length;
    return { lords, guards: awake.length - lords };
  }

  protected override spoil(monster: Monster, owner: Hero | null, by: Hero, now: number): void {
    this.leaveBehind(monster, owner ?? by, [], now);
    const mid = monster.kind.id;
    const row = GROUNDS.find(({ boss_list }) => boss_list.some(({ id }) => id === mid))!;
    const lord = owner?.player.actor;
    for (const hero of this.strikers.get(monster) ?? []) {
      if (hero.scene !== this) continue;
      const { actor } = hero.player;
      const tier = tierOf(actor, lord);
      const awards = [row.join_awards, row.server_awards, row.owner_awards].slice(0, tier).flat();
      gain(
        actor,
        awards.filter(({ desc }) => desc !== PERHAPS || Math.random() < CHANCE),
      );
      hero.player.send(gameProto.s_element_boss_kill_settle_3, {
        ...{ mid, awards: tier, owner_name: lord ? shownName(lord) : '无' },
        owner_srv_name: (lord && openServer(lord.server)?.name) ?? '无',
      });
    }
  }
}

function tierOf(actor: Actor, owner: Actor | undefined): Tier {
  if (!owner) return Tier.Joined;
  if (actor === owner) return Tier.Owner;
  return townOf(actor.server) === townOf(owner.server) ? Tier.OfHisServer : Tier.Joined;
}

/** A layer of the small planet beside it. Two live there, and come back soon. */
export class Splinter extends OfPlanet {
  private get layer() {
    return LAYERS.find(({ id, layer }) => id === themeNow() && layer === this.id - INVADED)!;
  }
  protected override get dwellers(): readonly Dweller[] {
    return this.layer.bosslist.map((id, i) => ({ id, home: this.ground.middle(15 + 8 * i, 9 + 3 * i) }));
  }
  protected override spoil(monster: Monster, owner: Hero | null, _by: Hero, now: number): void {
    const { drops } = this.layer;
    if (owner) this.leaveBehind(monster, owner, [], now, [drops[Math.floor(Math.random() * drops.length)]!]);
  }
}
