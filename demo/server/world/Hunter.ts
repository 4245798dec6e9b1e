import { Comrade } from './Comrade';
import { distance } from './Line';
import { Monster } from './Monster';

const REACH = 1500;
const WAITS_MS = 500;

/** A resident who has come for a large boss. He strikes only what a player fights, and none of it is ever his. */
export class Hunter extends Comrade {
  override think(now: number): void {
    if (now < this.thinksAt) return;
    const place = this.place(now);
    const foes = [...this.scene!.bodies.values()].filter(
      (body): body is Monster => body instanceof Monster && body.isFighting && distance(body.place(now), place) < REACH,
    );
    const [foe] = foes.sort((a, b) => distance(a.place(now), place) - distance(b.place(now), place));
    if (foe) this.fight(foe, now);
    else this.thinksAt = now + WAITS_MS;
  }
}
