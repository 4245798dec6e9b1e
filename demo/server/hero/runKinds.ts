import { gameProto } from '#proto';
import { CFG_PropId_Const as Prop } from '../../../src/config/newCfg/core/CFG_PropId_Const';
import { FuncId } from '../../../src/config/newCfg/core/FuncId';
import { abyss } from '../../tables/adventure/abyss';
import { rowsOf, rulesIn } from '../../tables/table';
import type { Actor } from '../accounts/Accounts';
import { propertyOf } from './body';
import { privilegeValue } from './privilege';

// The runs of abyss and realm, and how much of the day's time is left for each.

const { AbyssNormal, AbyssWonderland } = gameProto.AbyssFbType;
const { PT_DayAbyssTime } = gameProto.enum_def.PrivilegeType;

const SETTINGS = rulesIn(abyss, 'CFG_AbyssBase');
/** `opensWith`: the function; `least`: seconds that a victory takes of the day's time, however soon it has come. */
export const KINDS = {
  [AbyssNormal]: {
    opensWith: FuncId.Abyss,
    levels: rowsOf(abyss, 'CFG_AbyssLevel'),
    time: Prop.AbyssUseTime,
    least: 60,
  },
  [AbyssWonderland]: {
    opensWith: FuncId.AbyssNew,
    levels: rowsOf(abyss, 'CFG_WonderlandLevel'),
    time: Prop.WonderlandUseTime,
    least: 120,
  },
} as const;
export type Kind = keyof typeof KINDS;
export const isKind = (kind: number): kind is Kind => kind in KINDS;

export function timeLeft(actor: Actor, kind: Kind): number {
  const seconds = SETTINGS.day_seconds + privilegeValue(actor, PT_DayAbyssTime);
  return Math.max(0, seconds - propertyOf(actor, KINDS[kind].time));
}
