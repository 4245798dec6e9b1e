import type { gameProto } from '#proto';
import { CFG_PropId_Const as Prop } from '../../../src/config/newCfg/core/CFG_PropId_Const';
import { shops } from '../../tables/town/shops';
import type { Actor } from '../accounts/Accounts';
import { rowsOf } from '../world/rowsOf';
import { propertyOf } from './Property2';

const PRIVILEGES = rowsOf(shops, 'CFG_PrivilegeConfig');

/** Whether a hero may do something that others may not. One property has a bit for each privilege, by its number. */
export function hasPrivilege(actor: Actor, kind: gameProto.enum_def.PrivilegeType): boolean {
  const { id } = PRIVILEGES.find(({ type }) => type === kind)!;
  return Math.floor(propertyOf(actor, Prop.PrivilegeActiveFlag) / 2 ** (id - 1)) % 2 === 1;
}
