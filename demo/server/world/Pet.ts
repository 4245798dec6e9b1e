import { gameProto } from '#proto';
import type { RowOf } from '../../../src/config/autoCFG/ConfigTables';
import { companions } from '../../tables/growth/companions';
import { type Appearance, appearance, Body } from './Body';
import type { Hero } from './Hero';
import { distance, type Place } from './Line';
import { KINDS } from './Monster';
import { rowsOf } from './rowsOf';

const BREEDS: readonly RowOf<'CFG_PetConfig'>[] = rowsOf(companions, 'CFG_PetConfig');
const KIND_OF_HANDLE = gameProto.enum_def.EntityType.enPet * 2 ** 32;
/** Pixels. Its place is to the left or right of the hero, so that neither hides the other, nor his name. */
const ASIDE = 140;
/** It stays where it is while it is beside him, no farther than this, and comes at a jump if it was left behind. */
const LEAST_ASIDE = 100;
const NEAR = 180;
const LOST = 1200;
const HASTE = 1.15;
const THINKS_MS = 300;

/** Goes where its hero goes. Until players choose their own, each finds one at his side. */
export class Pet extends Body {
  readonly handle: number;
  private readonly breed: RowOf<'CFG_PetConfig'>;
  private thinksAt = 0;

  constructor(
    readonly owner: Hero,
    place: Place,
  ) {
    super(place);
    this.handle = KIND_OF_HANDLE + owner.handle;
    this.breed = BREEDS[owner.handle % BREEDS.length]!;
  }

  appear({ x, y }: Place): Appearance {
    const { name, battle_id } = this.breed;
    return appearance(gameProto.s_pet_appear_10, {
      common: { handle: this.handle, id: battle_id, model: KINDS.get(battle_id)!.identity, x, y },
      cur_hp: 1,
      max_hp: 1,
      name,
      handle: this.owner.handle,
      type: 1,
      monster_id: battle_id,
    });
  }

  /** On the side from which he came, if there's room: what he walks up to lies on the other one. */
  placeBeside(hero: Place): Place | null {
    const { ground } = this.scene!;
    const { from, to } = this.owner.line;
    const side = from.x > to.x ? ASIDE : -ASIDE;
    const sides = [side, -side].map((x) => ({ x: hero.x + x, y: hero.y }));
    return sides.find((place) => ground.isClear(hero, place)) ?? null;
  }

  think(now: number): void {
    if (now < this.thinksAt) return;
    this.thinksAt = now + THINKS_MS;
    const { ground } = this.scene!;
    const [place, hero] = [this.place(now), this.owner.place(now)];
    const gap = distance(place, hero);
    if (gap <= NEAR && Math.abs(place.x - hero.x) >= LEAST_ASIDE) return;
    const goal = this.placeBeside(hero);
    if (!goal && gap <= NEAR) return;
    const way = gap < LOST ? ground.next(place, goal ?? hero) : null;
    if (!way) return this.scene!.bring(this, hero);
    const speed = this.owner.speed * HASTE;
    const time = Math.round((distance(place, way) / speed) * 1000);
    if (time) this.go(place, way, time, now);
  }
}
