/*
 * Fills the tables for what is gathered while idle: a row for each realm floor, the base settings,
 * and the ways to longer hours.
 */
import { FuncId } from '../../../src/config/newCfg/core/FuncId';
import { share, worn } from '../journey';
import { settings, table, upTo } from '../table';
import { Prop } from '../words';
import { FLOOR, readRuns } from './runs';

// What the lamp gathers while nobody plays, and what lets it walk longer.

const ARMOUR = worn('armour');
const FLOORS = readRuns('floors').length;
const COUNTED = 2;
const MONTH_CARD = 1;

/**
 * ARMOUR must be sorted by rising level, since findLast takes the last fit and not the highest.
 * The first floor needs a fitting piece as well, or reading its level throws. In the idle run,
 * floor 0 marks the month card.
 */
export const idle = [
  table(
    'CFG_HangUp',
    upTo(FLOORS).map((id) => ({
      id,
      expAward: share('idle', 'exp', id),
      dropItemLevel: ARMOUR.findLast(({ level }) => level <= FLOOR * id)!.level,
    })),
  ),
  settings('CFG_HangUpBase', { initTotalAwardNum: 28800, sys_open_id: FuncId.AbyssHangupReward }),
  table(
    'CFG_HangUpShow',
    readRuns('idle').map(({ id, floor, hours, text }) => ({
      id: Number(id),
      propId: Prop.AbyssLevel,
      timeDesc: `+${hours}小时`,
      desc: text!,
      ...(Number(floor)
        ? { type: COUNTED, abyssIndex: Number(floor), link: FuncId.AbyssNew }
        : { type: MONTH_CARD, abyssIndex: 1, link: FuncId.MonthlyCard }),
    })),
  ),
];
