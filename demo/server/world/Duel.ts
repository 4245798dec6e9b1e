import { gameProto } from '#proto';
import { CFG_PropId_Const as Prop } from '../../../src/config/newCfg/core/CFG_PropId_Const';
import { PLANS } from '../../maps/lands';
import { DUEL_GROUND } from '../../tables/world/scenes';
import type { Actor } from '../accounts/Accounts';
import type { Player } from '../hero/Player';
import { fightingPets } from '../hero/pets';
import type { Hero } from './Hero';
import { distance, type Place, towards } from './Line';
import { Rival } from './Rival';
import { RivalPet } from './RivalPet';
import { Scene, sceneRow } from './Scene';

const { pk_All, pk_Peace } = gameProto.enum_def.PkMode;

/** How long he waits for somebody whose page is still busy with the map. */
const PATIENCE_MS = 8000;
/** Pixels between the two when they begin: they see each other. */
const APART = 520;

/** A ground for two: a hero, and another one who is away and fights by himself. */
export class Duel extends Scene {
  readonly rival: Rival;
  private endsAt: number;
  /** Since when nobody fights; 0 while somebody does. */
  private restsFrom = 0;
  private isOver = false;
  private readonly begins: number;
  private readonly start: Place;
  /** He and his pets. */
  private readonly others: readonly (Rival | RivalPet)[];

  constructor(
    clock: () => number,
    private hero: Hero,
    against: Actor,
    seconds: number,
    private readonly onEnd: (isWon: boolean) => void,
    ground = DUEL_GROUND,
    /** Tells a page what it's about, and how many seconds are left. With it he can also come back after a lost connection. */
    private readonly introduce?: (player: Player, seconds: number) => void,
  ) {
    super(sceneRow(ground)!, clock);
    const { arrival, threshold } = PLANS.get(ground)!;
    const ends = [this.ground.middle(...arrival), this.ground.middle(...threshold)] as const;
    const aside = Math.max(0, (distance(...ends) - APART) / 2);
    this.start = towards(...ends, aside);
    const place = towards(ends[1], ends[0], aside);
    this.rival = new Rival(against, place, hero, () => this.end(true));
    const pets = fightingPets(against).map((one) => new RivalPet(this.rival, one.place, one.pet, place));
    this.others = [this.rival, ...pets];
    for (const one of this.others) this.add(one);
    this.begins = clock() + PATIENCE_MS;
    this.endsAt = clock() + seconds * 1000;
  }

  /** Once. Who gives up has lost. */
  end(isWon: boolean): void {
    if (this.isOver) return;
    this.isOver = true;
    this.onEnd(isWon);
  }

  override tick(now: number, isSecond: boolean): void {
    const hasBegun = now >= this.begins || this.hero.struckAt > this.begins - PATIENCE_MS;
    if (hasBegun && !this.isOver) for (const one of this.others) one.think(now);
    if (now >= this.endsAt) this.end(false);
    super.tick(now, isSecond);
  }

  override get farewell(): string {
    return this.isOver ? '' : '连线中断，刚才的对决算输了';
  }
  override get isWaiting(): boolean {
    return !this.isOver && !!this.introduce;
  }
  override arriveAt(): Place {
    return this.start;
  }

  /** His page learns that he may strike everybody: it's no choice of his. */
  override enter(hero: Hero, place: Place): void {
    this.hero = this.rival.enemy = hero;
    // The rival has waited for him.
    if (this.restsFrom) this.endsAt += this.clock() - this.restsFrom;
    this.restsFrom = 0;
    super.enter(hero, place);
    hero.player.send(gameProto.s_actor_map_data_change_2, { vals: { [Prop.PkMode]: pk_All } });
    this.introduce?.(hero.player, Math.ceil((this.endsAt - this.clock()) / 1000));
  }

  override takeAway(hero: Hero): void {
    this.restsFrom = this.clock();
    super.takeAway(hero);
  }
  /** Whoever goes before the end, for example by closing the page, has given up. */
  override leave(hero: Hero): void {
    this.isOver ||= hero.player.server.isEnding;
    this.end(false);
    hero.change({ [Prop.PkMode]: pk_Peace });
    super.leave(hero);
  }

  /** Nobody asks him how he comes back: the result does it. */
  override onFall(): void {
    this.end(false);
  }
}

/** Back to where he was before. */
export function part(player: Player): void {
  if (player.hero.scene instanceof Duel) player.server.world.comeBack(player);
}
