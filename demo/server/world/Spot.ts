import { gameProto } from '#proto';
import { rankRow } from '../hero/strength';
import { type Appearance, appearance, Body } from './Body';
import type { Place } from './Line';
import { type Kind, newHandle } from './Monster';

/** So long it is seen to fall. */
const FADES_MS = 1000;

/** A tree, an ore or a herb that can be gathered. Players see it as a monster that stands still. */
export class Spot extends Body {
  readonly handle = newHandle();
  private isTaken = false;

  constructor(
    /** Its row in the table of monsters. */
    readonly kind: Kind,
    private readonly at: Place,
  ) {
    super(at);
  }

  appear({ x, y }: Place): Appearance {
    const { id, identity } = this.kind;
    const common = { handle: this.handle, id, model: identity, x, y };
    return appearance(gameProto.s_monster_appear_3, { common, cur_hp: 1, max_hp: 1 });
  }

  /** Taken away, until the same has grown again. False if somebody was faster. */
  take(now: number): boolean {
    const { scene, kind, at } = this;
    if (!scene || this.isTaken) return false;
    this.isTaken = true;
    this.tell(gameProto.s_entity_death_8, { handle: this.handle });
    scene.later(now + FADES_MS, () => scene.remove(this));
    scene.later(now + rankRow(kind.monsterType).respawn_s * 1000, () => scene.add(new Spot(kind, at)));
    return true;
  }
}
