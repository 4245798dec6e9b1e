import { gameProto } from '#proto';
import { PLANS } from '../../maps/lands';
import { CHAPTER, readRuns } from '../../tables/adventure/runs';
import type { Loot } from '../hero/boxLoot';
import { packer, THINGS_OF_WAVE } from '../hero/boxLoot';
import { Chest } from './Chest';
import type { Hero } from './Hero';
import { distance, type Place, towards } from './Line';
import { type Kind, kindNamed, Monster } from './Monster';
import { atLevel, fearsOf, Run } from './Run';

const ABYSS = 11;
/** By chapter: the figures of each wave, one after the other. */
const WAVES = readRuns('chapters').map(({ waves }, i) =>
  waves!.split('|').map((wave) =>
    wave.split(' ').flatMap((pair): Kind[] => {
      const [figure = '', count] = pair.split(':');
      return Array(Number(count)).fill(atLevel(kindNamed(figure), CHAPTER * (i + 1)));
    }),
  ),
);
const FEARS = fearsOf('chapters');
/** Where a wave waits: one farther along the way than the other. */
const PLACES = PLANS.get(ABYSS)!
  .all('pack', 'boss')
  .toSorted((a, b) => a.x - b.x);

/** The page has to draw the land first. */
const FIRST_MS = 3500;
/** More of them can't be told apart. */
const AT_ONCE = 6;
/** So far ahead of the hero they come. */
const AHEAD = 420;
const APART = 110;
/** The next one steps out of the dark. */
const NEXT_MS = 600;

/** The abyss: one wave after the other, and after each of them a chest. */
export class AbyssRun extends Run {
  readonly kind = gameProto.AbyssFbType.AbyssNormal;
  private readonly waves: readonly (readonly Kind[])[];
  private readonly pack: ReturnType<typeof packer>;
  /** From 1, and the number of its chest. */
  wave = 0;
  private spawned = 0;
  private middle: Place = { x: 0, y: 0 };
  private isCleared = false;
  /** Of the wave. It stands there until the next one begins. */
  private chest: Chest | null = null;
  private isEmpty = false;

  constructor(now: () => number, hero: Hero, chapter: number) {
    super(now, hero, ABYSS, chapter, 1);
    this.waves = WAVES[chapter - 1]!;
    this.pack = packer(chapter);
  }

  protected get progress() {
    return {
      ...{ cur_index: this.wave, refresh_monster_cnt: this.spawned },
      ...{ is_level_finish: this.isCleared, can_get_award: !!this.chest && !this.isEmpty },
    };
  }

  begin(): void {
    this.tellStatus();
    this.later(this.now() + FIRST_MS, () => this.next());
  }

  /** What is still to do before the next wave. Empty if it can come. */
  get obstacle(): string {
    if (this.isOver) return '冒险已经结束，去撤离吧';
    if (this.wave && !this.isCleared) return '这一波还没打完';
    return this.chest && !this.isEmpty ? '先打开这一波的宝箱' : '';
  }
  next(): void {
    if (this.obstacle) return;
    if (this.chest) this.remove(this.chest);
    this.chest = null;
    this.wave++;
    this.spawned = 0;
    this.isCleared = false;
    const goal = PLACES[Math.ceil((this.wave * PLACES.length) / this.waves.length) - 1]!;
    this.middle = this.ahead(this.ground.middle(goal.x, goal.y));
    this.call();
  }
  /** On the way there, as far as the hero sees. */
  private ahead(goal: Place): Place {
    let place = this.hero.place(this.now());
    for (let left = AHEAD; left > 0; ) {
      const next = this.ground.next(place, goal);
      if (!next) break;
      const step = towards(place, next, left);
      const gone = distance(place, step);
      place = step;
      left -= gone;
      if (gone < 1) break;
    }
    return place;
  }

  /** As many as there is room for. */
  private call(): void {
    const wave = this.waves[this.wave - 1]!;
    const count = Math.min(AT_ONCE - this.living.length, wave.length - this.spawned);
    for (const place of this.spread(this.middle, Math.max(0, count), APART)) {
      const monster = new Monster(wave[this.spawned++]!, place);
      monster.feared = FEARS[this.level - 1];
      this.add(monster);
      monster.follow(this.hero);
    }
    this.tellStatus();
  }

  protected onKill({ line }: Monster): void {
    const { wave } = this;
    if (this.isOver) return;
    if (this.living.length || this.spawned < this.waves[wave - 1]!.length) {
      this.later(this.now() + NEXT_MS, () => !this.isOver && !this.isCleared && wave === this.wave && this.call());
      return;
    }
    this.isCleared = true;
    this.isEmpty = false;
    this.chest = new Chest(
      0,
      this.ground.beside(line.to, (spot) => this.ground.hasRoom(spot)),
    );
    this.add(this.chest);
    this.tellStatus();
  }

  open(): readonly Loot[] | null {
    const { chest } = this;
    if (!chest || this.isEmpty || this.isOver || !this.isNear(chest)) return null;
    this.isEmpty = true;
    return this.pack(THINGS_OF_WAVE);
  }
  get isLastWave(): boolean {
    return this.wave === this.waves.length;
  }
}
