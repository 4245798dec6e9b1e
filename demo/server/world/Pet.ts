import { gameProto } from '#proto';
import { PET_SKILL_GROWTH } from '../../tables/fight/skills';
import type { Actor } from '../accounts/Accounts';
import { attackOfPet, BREEDS, type OwnPet, petOf, skillLevelOf } from '../hero/pets';
import { skillRow } from '../hero/skillBook';
import type { Strength } from '../hero/strength';
import { type Appearance, appearance } from './Body';
import { foeNear, wayBeside } from './company';
import { Fighter } from './Fighter';
import type { Hero } from './Hero';
import { distance, type Place } from './Line';
import { KINDS } from './Monster';
import { strike } from './strike';

const KIND_OF_HANDLE = gameProto.enum_def.EntityType.enPet * 2 ** 32;
/** Between the numbers of a hero's pets. */
const HANDLES = 2 ** 28;
const THINKS_MS = 300;
/** It helps as long as its hero fights, and strikes so often. */
const HELPS_MS = 4000;
const STRIKES_MS = 2000;
export const REACH = 380;
const SHOT_SPEED = 600;

/** A hero with pets at his side. */
interface Owner extends Fighter {
  readonly actor: Actor;
  /** When he last was in a fight. */
  readonly foughtAt: number;
}

/** Goes with somebody, and fights whom he fights. */
export abstract class Companion<Leader extends Owner> extends Fighter {
  readonly handle: number;
  readonly rank = 0;
  readonly isDead = false;
  private thinksAt = 0;
  private strikesAt = 0;

  constructor(
    readonly owner: Leader,
    /** In the fight, from 0. */
    readonly position: number,
    readonly pet: OwnPet,
    place: Place,
  ) {
    super(place);
    this.handle = KIND_OF_HANDLE + position * HANDLES + owner.handle;
  }

  private get breed() {
    return BREEDS.get(this.pet.id)!;
  }
  private get actor(): Actor {
    return this.owner.actor;
  }
  get name(): string {
    return this.breed.name;
  }
  override get leader(): Fighter {
    return this.owner;
  }
  /** As it is now: it may have grown since it came. */
  private get grown(): OwnPet {
    return petOf(this.actor, this.pet.serise_id) ?? this.pet;
  }
  get strength(): Strength {
    return { attack: attackOfPet(this.actor, this.grown), defence: 0, health: 1 };
  }
  rate(): number {
    return 0;
  }
  // Nobody hurts it.
  suffer(): void {}
  heal(): void {}
  override showState(): void {}
  /** Its hero sees what it does. */
  override hear: Fighter['hear'] = (type, fields) => this.owner.hear(type, fields);

  appear({ x, y }: Place): Appearance {
    const { name, battle_id, skills } = this.breed;
    return appearance(gameProto.s_pet_appear_10, {
      common: { handle: this.handle, id: battle_id, model: KINDS.get(battle_id)!.identity, x, y },
      cur_hp: 1,
      max_hp: 1,
      name,
      handle: this.owner.handle,
      type: 1,
      monster_id: battle_id,
      skills,
    });
  }

  /** The next straight way to its place; null if it is there. */
  protected abstract wayFrom(place: Place, now: number): { readonly to: Place; readonly time: number } | null;
  /** Whom it strikes from there. */
  protected abstract foeFrom(place: Place, now: number): Fighter | undefined;

  think(now: number): void {
    if (now < this.thinksAt) return;
    this.thinksAt = now + THINKS_MS;
    this.help(now);
    const place = this.place(now);
    const way = this.wayFrom(place, now);
    if (way) this.go(place, way.to, way.time, now);
  }

  private help(now: number): void {
    const scene = this.scene!;
    if (now < this.strikesAt || now > this.owner.foughtAt + HELPS_MS || this.owner.isDead) return;
    const from = this.place(now);
    const target = this.foeFrom(from, now);
    const [skill_id] = this.breed.skills;
    if (!target || !skill_id) return;
    this.strikesAt = now + STRIKES_MS;
    const aim = target.place(now);
    const dir = (Math.round((Math.atan2(aim.x - from.x, aim.y - from.y) * 180) / Math.PI) + 360) % 360;
    const { handle } = this;
    this.tell(gameProto.s_monster_use_skill_3, {
      ...{ handle, target: target.handle, skill_id, dir, poslist: [] },
      ...{ pixel_x: Math.round(from.x), pixel_y: Math.round(from.y) },
    });
    const percent = (skillRow(skill_id)?.grow_desc[1] ?? 100) + PET_SKILL_GROWTH * skillLevelOf(this.grown);
    scene.later(now + (distance(from, aim) / SHOT_SPEED) * 1000, (at) => {
      if (!target.isDead && target.wasIn(scene, at) && this.wasIn(scene, at))
        strike(this, target, { percent, effect: 0 }, at);
    });
  }
}

/** That of a player's hero. */
export class Pet extends Companion<Hero> {
  protected override wayFrom(_place: Place, now: number) {
    return wayBeside(this, this.owner, now);
  }
  protected override foeFrom(place: Place, now: number): Fighter | undefined {
    return foeNear(this, place, REACH, now);
  }
}
