import { gameProto } from '#proto';
import { FLOORS as FACES } from '../../../assets/mainRes/ui/boxBag/lands';
import { CFG_PropId_Const as Prop } from '../../../src/config/newCfg/core/CFG_PropId_Const';
import { PLANS } from '../../maps/lands';
import { FLOOR, readRuns } from '../../tables/adventure/runs';
import type { Loot } from '../hero/boxLoot';
import { DAGGER, packer, THINGS_OF_CHEST } from '../hero/boxLoot';
import { Chest } from './Chest';
import type { Hero } from './Hero';
import type { Place } from './Line';
import { type Kind, kindNamed, Monster } from './Monster';
import { atLevel, fearsOf, Run } from './Run';

const REALM = 12;
const FLOORS = readRuns('floors').map(({ boxes, curse }) => ({ boxes: Number(boxes), curse: Number(curse) }));
const FEARS = fearsOf('floors');
const PACKS = PLANS.get(REALM)!.all('pack');
const DWELLERS = PACKS.map(({ name }) => kindNamed(name));
const [ARRIVAL] = PLANS.get(REALM)!.all('arrival');
const farFromArrival = ({ x, y }: Place): number => Math.hypot(x - ARRIVAL!.x, y - ARRIVAL!.y);
const NEAREST = PACKS.indexOf(PACKS.toSorted((a, b) => farFromArrival(a) - farFromArrival(b))[0]!);

/** Who lives where. Whom the entrance shows is met first: he changes places with those who live there else. */
function dwellersOf(floor: number): readonly Kind[] {
  const shown = DWELLERS.findIndex(({ id }) => id === FACES[floor - 1]?.ruler);
  return shown < 0 ? DWELLERS : DWELLERS.with(shown, DWELLERS[NEAREST]!).with(NEAREST, DWELLERS[shown]!);
}

/** Of the progress of a run, and where the curse grows. */
const WHOLE = 10_000;
const MARKS = [2000, 5000, 8000] as const;
/** So many of them fill it. */
const KILLS = 40;
/** So many live together, and others come in their place. */
const PACK = 4;
const BACK_MS = 6000;
const APART = 130;
/** Of the chests, from where their neighbours live. */
const ASIDE = 450;
/** Whoever stands so near has come to open it. */
const AT_CHEST = 150;

/** The secret realm: packs that come again until the bar is full, and chests to be found and sorted. */
export class RealmRun extends Run {
  readonly kind = gameProto.AbyssFbType.AbyssWonderland;
  private readonly pack: ReturnType<typeof packer>;
  private readonly chests: readonly Chest[];
  /** Those to which he has come since he won. */
  private readonly met = new Set<Chest>();
  private kills = 0;

  constructor(now: () => number, hero: Hero, floor: number, rate: number) {
    super(now, hero, REALM, floor, rate);
    this.pack = packer(floor);
    const homes = PACKS.map(({ x, y }) => this.ground.middle(x, y));
    const dwellers = dwellersOf(floor);
    homes.forEach((home, i) => {
      for (const place of this.spread(home, PACK, APART)) this.call(dwellers[i]!, place);
    });
    // Numbered from 1: without one the bags are shown alone.
    this.chests = Array.from({ length: FLOORS[floor - 1]!.boxes }, (_, i) => {
      const home = homes[i % homes.length]!;
      const isAside = ({ x, y }: Place): boolean =>
        Math.hypot(x - home.x, y - home.y) > ASIDE - 150 * Math.floor(i / homes.length);
      return new Chest(
        i + 1,
        this.ground.beside(home, (spot) => isAside(spot) && this.ground.hasRoom(spot)),
      );
    });
    for (const chest of this.chests) this.add(chest);
  }

  private get filled(): number {
    return Math.min(WHOLE, Math.round((this.kills * WHOLE) / KILLS));
  }
  private get curse(): number {
    return MARKS.filter((mark) => this.filled >= mark).length;
  }
  private call(kind: Kind, place: Place): void {
    const share = 1 + (this.curse * FLOORS[this.level - 1]!.curse) / 100;
    const monster = new Monster(atLevel(kind, FLOOR * this.level), place, share);
    monster.feared = FEARS[this.level - 1];
    this.add(monster);
  }

  protected get progress() {
    return {};
  }
  override tellStatus(): void {
    super.tellStatus();
    // His page may have left already. Told of the curse, it would warn him on the way home.
    if (!this.isOver) this.tellProgress();
  }
  private tellProgress(): void {
    this.hero.player.send(gameProto.s_abyss_sync_progress_8, { progress: this.filled, cur_node: this.curse });
  }

  begin(): void {
    this.tellStatus();
  }
  /** From then on he sees all chests, so that he knows what he leaves behind. */
  override end(isWon: boolean): void {
    if (isWon) for (const chest of this.chests) this.show(this.hero, chest, this.now());
    super.end(isWon);
  }

  /**
   * The way out follows whoever is told of his victory, and carries off whoever stands still beside it. So he is told once
   * more at each closed chest: it could have appeared right there.
   */
  override tick(now: number, isSecond: boolean): void {
    super.tick(now, isSecond);
    if (!isSecond || !this.isWon || this.isPaid || this.hero.line.timeLeft(now)) return;
    const { x, y } = this.hero.place(now);
    const chest = this.chests.find(({ line: { to } }) => Math.hypot(to.x - x, to.y - y) < AT_CHEST);
    if (!chest || this.met.has(chest) || this.isOpened(chest.index)) return;
    this.met.add(chest);
    this.tellStatus();
  }

  protected onKill({ kind, home }: Monster): void {
    if (this.isOver) return;
    this.kills++;
    this.tellProgress();
    if (this.filled >= WHOLE) return this.end(true);
    this.later(this.now() + BACK_MS, () => !this.isOver && this.call(kind, home));
  }

  open(index: number): readonly Loot[] | null {
    const chest = this.chests.find((one) => one.index === index);
    if (!chest || this.isOpened(index) || this.isPaid || this.isLost || !this.isNear(chest)) return null;
    const isFirst = !this.opened && !this.hero.player.actor.properties.get(Prop.AbyssLevel);
    // Bit 0 tells that some chest is open.
    if (!this.opened) this.opened = 1;
    this.opened += 2 ** index;
    const things = this.pack(THINGS_OF_CHEST);
    return isFirst ? [DAGGER, ...things.slice(1)] : things;
  }
  isOpened(index: number): boolean {
    return Math.floor(this.opened / 2 ** index) % 2 === 1;
  }
}
