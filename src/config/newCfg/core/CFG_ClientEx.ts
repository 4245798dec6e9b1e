import { CFG_Client } from '../../autoCFG/ConfigInterface';
import type { CFG_Client_Const as Id } from './CFG_Client_Const';

interface BagQualities {
  readonly bagType: number;
  readonly quaArr: readonly number[];
}
type Places = readonly { readonly x: number; readonly y: number }[];
interface ItemRef {
  readonly id: number;
  readonly type: number;
}

/** What each value is. Durations are milliseconds, distances pixels. */
interface ClientValues {
  /** Qualities that are recycled by themselves. */
  [Id.auto_rec]: readonly BagQualities[];
  /** Qualities that the recycling window offers. */
  [Id.rec_data]: readonly BagQualities[];
  /** Dungeons that announce their boss. */
  [Id.boss_ready_fb]: readonly number[];
  /** By the kind of the weapon, from 1; the 12th also during a bullet buff. */
  [Id.weaponBulletIcon]: readonly string[];
  [Id.weaponBulletIconBg]: readonly string[];
  /** Where the extra weapons float, by their number. */
  [Id.multi_weapon_1]: Places;
  [Id.multi_weapon_2]: Places;
  [Id.multi_weapon_3]: Places;
  [Id.multi_weapon_4]: Places;
  [Id.multi_weapon_5]: Places;
  [Id.multi_weapon_6]: Places;
  /** How long a cast fixes the direction in which the hero looks. */
  [Id.lockDirTime]: number;
  /** Which kinds of skill the automatic battle prefers. */
  [Id.auto_attack_rank]: readonly number[];
  [Id.auto_attack_search_range]: number;
  [Id.auto_attack_select_range]: number;
  /** The effect of an ultimate skill. */
  [Id.ult_skill_effect]: string;
  /** From which distance the automatic run has reached a point. */
  [Id.attach_radius]: number;
  /** What double and triple rate and the automatic battle of that run need. */
  [Id.attach_rate_item_2]: ItemRef;
  [Id.attach_rate_item_3]: ItemRef;
  [Id.attach_autoAttack_item]: ItemRef;
  [Id.attach_rate_dress_2]: number;
  [Id.attach_rate_dress_3]: number;
  /** Below this level the player is told to recycle. */
  [Id.recycleTipsLv]: number;
  [Id.OpenDayShow]: readonly ItemRef[];
  /** Effects on the main screen while the player's soul is stolen, and while the player steals. */
  [Id.mainui_state_effect]: string;
  [Id.mainui_state_effect2]: string;
}

/** Values that tune the client. */
export class CFG_ClientEx extends CFG_Client {
  static getValue<Name extends Id>(id: Name): ClientValues[Name] | null {
    return (CFG_ClientEx.getOrNull(id)?.value as ClientValues[Name] | undefined) ?? null;
  }
}
