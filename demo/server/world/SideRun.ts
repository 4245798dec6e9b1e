import { gameProto } from '#proto';
import type { RewardEntry, RewardList } from '../../../src/config/struct/cells';
import { AbyssTriggerFubenType as Side, TriggerStep } from '../../../src/game/modules/boxBag/model/sideDungeons';
import { PLANS } from '../../maps/lands';
import { abyss } from '../../tables/adventure/abyss';
import { FLOOR, readRuns } from '../../tables/adventure/runs';
import { readJourney } from '../../tables/journey';
import { rulesIn } from '../../tables/table';
import { coins } from '../../tables/words';
import { serverSeconds } from '../clock';
import { blessingsOn } from '../hero/boxLoot';
import { arm } from '../hero/bullets';
import { fineArmour } from '../hero/reward';
import { levelRow } from '../hero/strength';
import { tip } from '../hero/tip';
import { pick } from '../luck';
import { Drop } from './Drop';
import type { Hero } from './Hero';
import { distance, type Place } from './Line';
import { KINDS, type Kind, kindNamed, Monster } from './Monster';
import { Outing } from './Outing';
import { atLevel, spread } from './Run';

const { Preparing, Fighting, Over } = TriggerStep;

/** What the player has marked comes with the last second. */
const ON_ITS_WAY_MS = 1500;
/** A side dungeon as it was offered. */
export interface Offer {
  /** Its kind. */
  readonly id: number;
  /** Until then, in the server's seconds. */
  readonly time: number;
  /** Floor of the realm whose monsters are as strong. */
  readonly abyss: number;
  readonly monster: number;
  /** What the dice have said; 0 before. */
  readonly rate: number;
  readonly suit: number;
}

/** Under this number rules know all of them. */
const DUNGEON = 103;
/** The page has to draw the land first. */
const CHOICE_SECONDS = 25;
const CLOSING_SECONDS = 30;
/** Of the same weapon. */
const BLESSED = 6;
const LIES_MS = 1000;
const APART = 130;

/** One hero in a dungeon that has opened by chance: a blessing first, then the fight, then time to pick up. */
export abstract class SideRun extends Outing {
  step = Preparing;
  private ends = 0;
  /** By the world's clock: then the fight is over. */
  private closes = Number.POSITIVE_INFINITY;
  isWon = false;
  private readonly blessings: readonly number[];
  /** Whoever let him in hears of it. */
  onOver = (): void => {};

  constructor(
    now: () => number,
    hero: Hero,
    readonly offer: Offer,
    scene: number,
    private readonly seconds: number,
  ) {
    super(now, hero, scene);
    this.blessings = blessingsOn(offer.abyss);
  }

  protected override get dungeon(): number {
    return DUNGEON;
  }
  protected get level(): number {
    return FLOOR * this.offer.abyss;
  }

  override get isWaiting(): boolean {
    return this.step !== Over && this.now() < this.closes;
  }

  /** Whoever is fought comes. */
  protected abstract call(): void;
  /** What this kind has to tell besides. */
  protected abstract get progress(): { last_monsters?: number[]; idx?: number; bossId?: number };

  // Step by step

  begin(): void {
    const end = this.now() + CHOICE_SECONDS * 1000;
    this.later(end + ON_ITS_WAY_MS, (at) => this.choose(pick(this.blessings), at));
    this.enterStep(Preparing, end);
  }
  /** A new page doesn't know either what was offered to him. */
  override resume(): void {
    this.hero.player.send(gameProto.s_abyss_trigger_fuben_10, this.offer);
    super.resume();
  }
  /** Six of the same weapon fight beside him. */
  choose(id: number, at = this.now()): void {
    if (this.step !== Preparing || !this.blessings.includes(id)) return;
    const { player } = this.hero;
    for (let slot = 1; slot <= BLESSED; slot++)
      arm(player, slot, { id, series: { time: serverSeconds(), series: slot, server: player.actor.server } });
    this.call();
    this.closes = at + this.seconds * 1000;
    this.later(this.closes, () => this.end(false));
    this.enterStep(Fighting, this.closes);
  }
  /** Once. */
  end(isWon: boolean): void {
    if (this.step === Over) return;
    this.isWon = isWon;
    this.onOver();
    this.clear();
    this.enterStep(Over, this.now() + CLOSING_SECONDS * 1000);
  }
  private enterStep(step: TriggerStep, end: number): void {
    this.step = step;
    this.ends = serverSeconds() + Math.round((end - this.now()) / 1000);
    this.tellStatus();
  }
  tellStatus(): void {
    if (this.step === Preparing)
      this.hero.player.send(gameProto.s_abyss_trigger_weapon_list_13, { list: [...this.blessings] });
    this.hero.player.send(gameProto.s_abyss_trigger_fuben_sync_14, {
      ...{ id: this.offer.id, rate: this.offer.rate, step: this.step, time: this.ends, win: Number(this.isWon) },
      ...this.progress,
    });
  }

  // The fight

  /** One blow may meet several, and the first to fall ends it. */
  override hurt(monster: Monster, damage: number, by: Hero): void {
    if (this.step === Fighting) super.hurt(monster, damage, by);
  }
  override onFall(): void {
    this.end(false);
    this.getUp(LIES_MS);
  }
  /** The dead can't ask for anything, not even for the way home. */
  protected getUp(after: number): void {
    this.later(this.now() + after, (at) => this.heroes.has(this.hero) && this.hero.revive(true, at));
  }
  protected summon(kind: Kind, place: Place, level = this.level): void {
    this.add(new Monster(atLevel(kind, level), place));
  }

  // Loot

  protected leaveThere(middle: Place, loot: RewardList): void {
    const places = spread(this.ground, middle, loot.length, 80);
    loot.forEach((one, i) => this.add(new Drop(one, this.hero.actor.id, places[i]!)));
  }
}

// One boss, who drops so many times as much

const GLADE = 13;
const BOSS = '3';
/** Of the lands, the weakest first. */
const BOSSES = readJourney('monsters')
  .filter(({ rank }) => rank === BOSS)
  .map(({ id }) => KINDS.get(Number(id))!);
/** The strongest whom one has met by then. */
export const bossOn = (floor: number): Kind => BOSSES.findLast(({ level }) => level <= FLOOR * floor) ?? BOSSES[0]!;
/** How often a piece is of the suit that he has asked for. */
const SUITED = 0.7;

class BossRun extends SideRun {
  constructor(now: () => number, hero: Hero, offer: Offer) {
    super(now, hero, offer, 20, 180);
  }
  protected get progress() {
    return { bossId: this.offer.monster };
  }
  protected call(): void {
    this.summon(KINDS.get(this.offer.monster)!, this.ground.middle(...PLANS.get(GLADE)!.threshold));
  }
  protected onKill({ kind, line }: Monster): void {
    const { rate, suit } = this.offer;
    const pieces = Array.from({ length: rate }, (): RewardEntry => {
      const piece = fineArmour(kind);
      return suit && Math.random() < SUITED ? { ...piece, strong: suit } : piece;
    });
    this.leaveThere(line.to, pieces);
    this.end(true);
  }
}

// Treasures that run about, against the clock

const TOMB = 21;
const DAZED_MS = 3000;
/** Farther away the hero, when he fights by himself, doesn't find anybody. */
const SEEN = 600;
const LURE_MS = 1000;
const TREASURES = readRuns('side-treasure').map(({ figure, count, coins: worth }) => ({
  ...{ kind: kindNamed(figure!), count: Number(count), worth: Number(worth) },
}));

class TreasureRun extends SideRun {
  private readonly left = TREASURES.map(({ count }) => count);

  constructor(now: () => number, hero: Hero, offer: Offer) {
    super(now, hero, offer, TOMB, 120);
  }
  protected get progress() {
    return { last_monsters: [...this.left] };
  }
  protected call(): void {
    const kinds = TREASURES.flatMap(({ kind, count }) => Array<Kind>(count).fill(kind));
    const middle = this.ground.middle(...PLANS.get(TOMB)!.arrival);
    const places = spread(this.ground, middle, kinds.length, 2 * APART);
    kinds.forEach((kind, i) => this.summon(kind, places[i]!));
    this.lure();
  }
  /** Nobody has to search while the clock runs: where none of them is near, the nearest one comes. */
  private lure(): void {
    const now = this.now();
    const place = this.hero.place(now);
    const far = (one: Monster): number => distance(one.place(now), place);
    const [nearest] = this.living.toSorted((a, b) => far(a) - far(b));
    if (nearest && far(nearest) > SEEN) nearest.follow(this.hero);
    this.later(now + LURE_MS, () => this.step === Fighting && this.lure());
  }
  /** He only loses time. */
  override onFall(): void {
    this.getUp(DAZED_MS);
  }
  protected onKill({ kind, line }: Monster): void {
    const i = TREASURES.findIndex((one) => one.kind.id === kind.id);
    this.left[i]!--;
    const worth = levelRow(this.level).kill_coins * TREASURES[i]!.worth * this.offer.rate;
    this.leaveThere(line.to, [coins(Math.round(worth))]);
    if (this.left.some((count) => count > 0)) this.tellStatus();
    else this.end(true);
  }
}

// Waves that grow stronger, and bring materials

const HOLLOW = 22;
const {
  pet_awards_list: PETS,
  ride_awards_list: MOUNTS,
  rune_awards_list: RUNES,
} = rulesIn(abyss, 'CFG_AbyssTriggerBase');
const BROUGHT = { [Side.HORSE]: MOUNTS, [Side.PET]: PETS, [Side.FUWEN]: RUNES } as const;
const HARVESTERS = ['snowman', 'penguin', 'frost', 'yeti'].map(kindNamed);
const PACK = 5;
/** A hero passes one wave more every so many levels. */
const STEP = 10;

class MaterialRun extends SideRun {
  private wave = 1;
  private standing = 0;
  private readonly awards: readonly RewardList[];

  constructor(now: () => number, hero: Hero, offer: Offer) {
    super(now, hero, offer, HOLLOW, 180);
    this.awards = BROUGHT[offer.id as keyof typeof BROUGHT];
  }
  protected get progress() {
    return { idx: this.wave };
  }
  protected call(): void {
    const kind = HARVESTERS[(this.wave - 1) % HARVESTERS.length]!;
    this.standing = PACK;
    for (const place of spread(this.ground, this.hero.place(this.now()), PACK + 1, 2 * APART).slice(1))
      this.summon(kind, place, STEP * this.wave);
  }
  protected onKill(): void {
    if (--this.standing) return;
    this.wave++;
    if (this.wave > this.awards.length) return this.end(true);
    this.call();
    this.tellStatus();
  }
  /** Whoever asks again is told again: his way home leads over this page. */
  override end(isWon: boolean): void {
    const passed = this.wave - 1;
    if (this.step !== Over) {
      super.end(isWon);
      this.hero.player.gain(this.awards.slice(0, passed).flat());
      if (this.hero.isDead) tip(this.hero.player, `你被击倒了，挑战止于第${this.wave}波`);
    }
    this.hero.player.send(gameProto.s_abyss_trigger_fuben_pass_11, { count: passed });
  }
}

const RUNS = {
  [Side.BOSS]: BossRun,
  [Side.TREASURE]: TreasureRun,
  [Side.HORSE]: MaterialRun,
  [Side.PET]: MaterialRun,
  [Side.FUWEN]: MaterialRun,
} as const;
export const sideRun = (now: () => number, hero: Hero, offer: Offer): SideRun =>
  new RUNS[offer.id as Side](now, hero, offer);
