import type { PushesOf } from '#proto';
import { neighbours } from '../../../../neighbours';

/** Somebody whom the player knows, with what they are to each other. */
export type Acquaintance = PushesOf<14>['s_social_list_1']['list'][number];
/** Who it is. */
export type Person = NonNullable<Acquaintance['basic']>;

export const acquaintanceOf = (roleId: number): Acquaintance | null =>
  neighbours.FriendManager.getSocialInfoByAid(roleId);

export const isAway = (one: Acquaintance | null): boolean => !!one && one.offline_time > 0;
