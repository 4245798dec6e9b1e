import { gameProto } from '#proto';
import type { RowOf } from '../../../src/config/autoCFG/ConfigTables';
import { PLANS } from '../../maps/lands';
import { dungeons } from '../../tables/adventure/dungeons';
import { rowsOf } from '../../tables/table';
import { readTown } from '../../tables/town/read';
import { TIMES } from '../../tables/town/rules';
import { RIFT_GROUND } from '../../tables/world/scenes';
import { shareOf } from '../hero/residents';
import { reward } from '../hero/reward';
import type { Comrade } from './Comrade';
import { Dweller } from './Dweller';
import type { Hero } from './Hero';
import { distance, type Place } from './Line';
import { KINDS, type Kind, kindNamed, type Monster } from './Monster';
import { CORPSE_MS, Scene, sceneRow } from './Scene';

export type Floor = RowOf<'CFG_Teamdungeon'>;
export const FLOORS: readonly Floor[] = rowsOf(dungeons, 'CFG_Teamdungeon');
const DWELLERS = new Map(readTown('rift').map(({ id, who, level }) => [Number(id), { who: who!.split(' '), level }]));
/** Of the first floor it is this one and one more, and so on. */
const BOSSES = 13020;

/** Until then most pages have drawn the ground. */
const FIRST_MS = 3000;
const BETWEEN_MS = 1500;
/** Whoever falls last is seen falling. */
const FALL_MS = 1500;
/** Pixels between those who rise, and from them to the heroes. */
const APART = 180;
const AWAY = 260;

/** Each floor is made for so many. */
const PARTY = 4;
/** Cells from the middle of the court to where the heroes arrive. */
const BEFORE = 4;

/** Who lives on a floor, wave by wave. */
function wavesOf({ id, monster_step_num: sizes }: Floor): readonly (readonly Kind[])[] {
  const { who, level } = DWELLERS.get(id)!;
  const kinds = who.slice(0, -1).map(kindNamed);
  const boss = KINDS.get(BOSSES + id)!;
  return sizes.map((size, wave) =>
    Array.from({ length: size }, (_, i) => ({
      ...(wave === sizes.length - 1 ? boss : kinds[i % kinds.length]!),
      level: Number(level),
    })),
  );
}

/** What whoever runs it wants to know. */
interface Listener {
  onEnter(hero: Hero): void;
  onWave(): void;
  onEnd(isWon: boolean): void;
  onLeave(hero: Hero): void;
}

/** A floor of the rift: one wave after the other, and the boss at the end. It is lost when all lie, or the time is up. */
export class Rift extends Scene {
  /** From 1 on. */
  wave = 1;
  private isOver = false;
  private readonly waves: readonly (readonly Kind[])[];
  private readonly foes = new Set<Monster>();
  private company: readonly Comrade[] = [];
  private readonly middle: Place;
  private readonly start: Place;

  constructor(
    clock: () => number,
    floor: Floor,
    private readonly listener: Listener,
  ) {
    super(sceneRow(RIFT_GROUND)!, clock);
    this.waves = wavesOf(floor);
    const { x, y } = PLANS.get(RIFT_GROUND)!.all('boss')[0]!;
    this.middle = this.ground.middle(x, y);
    this.start = this.ground.middle(x, y + BEFORE);
    this.later(clock() + FIRST_MS, () => this.rise());
    this.later(clock() + TIMES.rift.fight * 1000, () => this.end(false));
  }

  override get farewell(): string {
    return this.isOver ? '' : '连线中断，你离开了时空裂缝';
  }
  override get isWaiting(): boolean {
    return !this.isOver && !this.allLie;
  }
  override arriveAt(): Place {
    return super.arriveAt(this.start);
  }

  /** Whoever comes back finds the fight as it is. */
  override enter(hero: Hero, place: Place): void {
    this.listener.onEnter(hero);
    super.enter(hero, place);
    this.shareOut();
    for (const foe of this.foes) if (!foe.isFighting) foe.follow(hero);
  }

  private rise(): void {
    if (this.isOver) return;
    const now = this.clock();
    const heroes = [...this.heroes];
    // Nobody strikes the residents, so the players would have to bear what is meant for four.
    // What a blow takes away grows with the square of its attack.
    const force = Math.sqrt(heroes.length / PARTY);
    const taken: Place[] = [];
    const isFree = (spot: Place): boolean =>
      this.ground.hasRoom(spot) &&
      taken.every((other) => distance(other, spot) >= APART) &&
      heroes.every((hero) => distance(hero.place(now), spot) >= AWAY);
    this.waves[this.wave - 1]!.forEach((kind, i) => {
      const home = this.ground.beside(this.middle, isFree);
      taken.push(home);
      const foe = new Dweller(kind, home, 1, force);
      this.foes.add(foe);
      this.add(foe);
      const hero = heroes[i % heroes.length];
      if (hero) foe.follow(hero);
    });
  }

  override hurt(monster: Monster, damage: number, by: Hero): void {
    if (!monster.health || this.isOver) return;
    const now = this.clock();
    monster.hurt(damage, by, now);
    if (monster.health) return;
    monster.tell(gameProto.s_entity_death_8, { handle: monster.handle });
    this.later(now + CORPSE_MS, () => this.remove(monster));
    by.breathe(monster);
    // What they are worth lies under the cards, so nothing is left on the ground.
    const others = [...this.heroes].filter((hero) => hero !== by && !hero.isDead);
    reward(
      by.player,
      monster,
      others.map(({ player }) => player),
    );
    this.foes.delete(monster);
    if (this.foes.size) return;
    if (this.wave === this.waves.length) return this.later(now + BETWEEN_MS, () => this.end(true));
    this.wave++;
    this.listener.onWave();
    this.later(now + BETWEEN_MS, () => this.rise());
  }

  override onFall(hero: Hero, by: string, seconds: number): void {
    const ask = (): void => super.onFall(hero, by, seconds);
    if (this.allLie) this.loseSoon(() => hero.isDead && ask());
    else ask();
  }
  /** Unless somebody pays to get up in the last moment. */
  private loseSoon(orElse: () => unknown = () => {}): void {
    this.later(this.clock() + FALL_MS, () => void (this.allLie ? this.end(false) : orElse()));
  }
  private get allLie(): boolean {
    return this.heroes.size > 0 && [...this.heroes].every((one) => one.isDead);
  }

  /** Once. Whoever lies gets up: the dead can neither turn cards nor go. */
  private end(isWon: boolean): void {
    if (this.isOver) return;
    this.isOver = true;
    for (const foe of this.foes) this.remove(foe);
    for (const hero of this.heroes) hero.revive(true, this.clock());
    this.listener.onEnd(isWon);
  }

  /** They fight beside the players, shared out among them. */
  accompany(comrades: readonly Comrade[]): void {
    this.company = comrades;
    this.shareOut();
  }
  private shareOut(): void {
    const heroes = [...this.heroes];
    this.company.forEach((one, i) => {
      const hero = heroes[i % heroes.length];
      if (hero) one.follow(hero, shareOf(one.actor), this.clock());
    });
  }

  /** Only he goes. Those who came with him stay with the others. */
  override leave(hero: Hero): void {
    this.listener.onLeave(hero);
    super.leave(hero);
  }
  override takeAway(hero: Hero): void {
    for (const one of hero.comrades) one.stay();
    super.takeAway(hero);
    this.shareOut();
    if (this.allLie) this.loseSoon();
  }
}
