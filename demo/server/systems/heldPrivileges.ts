/*
 * Finds the values of the privileges whose bits are set in a hero's PrivilegeActiveFlag, as a list
 * or as a sum, which is 0 if he holds none.
 */
import type { gameProto } from '#proto';
import { CFG_PropId_Const as Prop } from '../../../src/config/newCfg/core/CFG_PropId_Const';
import { shops } from '../../tables/town/shops';
import type { Actor } from '../accounts/Accounts';
import { rowsOf } from '../world/rowsOf';
import { propertyOf } from './Property2';

type Kind = gameProto.enum_def.PrivilegeType;
const PRIVILEGES = rowsOf(shops, 'CFG_PrivilegeConfig');

/** The values of all privileges of a kind that a hero holds. */
export function heldValues(actor: Actor, kind: Kind): number[] {
  const flags = propertyOf(actor, Prop.PrivilegeActiveFlag);
  // Privilege id has bit id - 1. With flags 9, id 4 gives 9 / 8, rounded down to 1, which is odd:
  // held. Division also reaches bits beyond 32, where shifts fail.
  const held = PRIVILEGES.filter(({ id, type }) => type === kind && Math.floor(flags / 2 ** (id - 1)) % 2 === 1);
  return held.map(({ params = 0 }) => params);
}
export const heldSum = (actor: Actor, kind: Kind): number =>
  heldValues(actor, kind).reduce((sum, value) => sum + value, 0);
