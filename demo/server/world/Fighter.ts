import { type Fields, gameProto } from '#proto';
import type { CFG_BuffType_Const as Attr } from '../../../src/config/newCfg/core/CFG_BuffType_Const';
import { CFG_PropId_Const as Prop } from '../../../src/config/newCfg/core/CFG_PropId_Const';
import type { Strength } from '../hero/strength';
import { type Appearance, appearance, Body } from './Body';
import { Buffs } from './Buffs';
import type { Place } from './Line';

/** Who can strike, and be struck: heroes and monsters. */
export abstract class Fighter extends Body {
  readonly buffs = new Buffs(this);
  abstract readonly name: string;
  /** Normal, elite, boss: from 1. Heroes have none. */
  abstract readonly rank: number;
  abstract readonly strength: Strength;
  abstract readonly isDead: boolean;

  /** Whose blow it is: a pet strikes for its hero. */
  get leader(): Fighter {
    return this;
  }

  /** A share that its things and skills add, such as the chance of a critical blow. */
  abstract rate(attribute: Attr): number;
  /** The share by which blows of an element hurt him more. */
  fears(_element: number): number {
    return 0;
  }
  abstract suffer(damage: number, by: Fighter, now: number): void;
  abstract heal(health: number): void;
  /** A buff has come or gone. */
  showState(): void {
    this.show({ [Prop.CREATURE_STATE]: this.buffs.states });
  }
  /** He is in somebody, who takes him along. */
  carry(_place: Place): void {}
  /** A blow has taken something of his shield. */
  showShield(): void {}

  override get details(): readonly Appearance[] {
    const buffs = this.buffs.shown;
    return buffs ? [appearance(gameProto.s_send_buff_list_1, buffs)] : [];
  }

  /** Tells those who see him what has changed about him. */
  protected show(vals: Readonly<Record<number, number>>): void {
    this.tell(gameProto.s_entity_prop_change_5, { handle: this.handle, vals });
  }
  /** Only players hear what is said to them. */
  hear<T>(_type: new (fields?: Fields<T>) => T, _fields: Fields<NoInfer<T>>): void {}
  /** Also to the one whom it is about. */
  tellAll<T>(type: new (fields?: Fields<T>) => T, fields: Fields<NoInfer<T>>): void {
    this.tell(type, fields);
    this.hear(type, fields);
  }
}
