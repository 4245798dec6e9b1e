import type { Strength } from '../hero/strength';
import type { Fighter } from './Fighter';
import { awayFrom, distance, type Place } from './Line';
import { Companion, REACH } from './Pet';
import { GIVES, type Rival } from './Rival';

/** Pixels behind its hero, so that it hides neither of the two. */
const BEHIND = 130;
const NEAR = 40;

/** Fights at the side of a hero who is away, against whoever fights him. */
export class RivalPet extends Companion<Rival> {
  override get strength(): Strength {
    const own = super.strength;
    return { ...own, attack: own.attack * GIVES };
  }

  protected override wayFrom(place: Place, now: number) {
    const { owner, scene } = this;
    const goal = awayFrom(owner.enemy.place(now), owner.place(now), BEHIND);
    const to = distance(place, goal) > NEAR ? scene!.ground.next(place, goal) : null;
    return to && { to, time: Math.round((distance(place, to) / owner.speed) * 1000) };
  }
  protected override foeFrom(place: Place, now: number): Fighter | undefined {
    const { enemy } = this.owner;
    return enemy.canBeHurt(now) && distance(place, enemy.place(now)) < REACH ? enemy : undefined;
  }
}
