import { gameProto } from '#proto';
import { monsterId } from '../../tables/world/monsters';
import { type Appearance, appearance, Body } from './Body';
import type { Place } from './Line';
import { KINDS, newHandle } from './Monster';

const KIND = KINDS.get(monsterId('chest'))!;

/** A chest of a run. Players see it as a monster that stands still. */
export class Chest extends Body {
  readonly handle = newHandle();

  constructor(
    /** Its number among the chests of the run. */
    readonly index: number,
    place: Place,
  ) {
    super(place);
  }

  appear({ x, y }: Place): Appearance {
    const common = { handle: this.handle, id: KIND.id, model: KIND.identity, x, y };
    return appearance(gameProto.s_monster_appear_3, { common, cur_hp: 1, max_hp: 1, midx: this.index });
  }
}
