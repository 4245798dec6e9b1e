import { gameProto } from '#proto';
import { FuncId } from '../../../src/config/newCfg/core/FuncId';
import { abyss } from '../../tables/adventure/abyss';
import { rowsOf } from '../../tables/table';
import { type Actor, save } from '../accounts/Accounts';
import { propertyOf } from '../hero/body';
import { gain } from '../hero/goods';
import { meets } from '../hero/meets';
import { change, tell } from '../hero/presence';
import { rowOf } from '../hero/records';
import { system } from './system';

const { ADT_RmbBuyRecord } = gameProto.enum_def.ActorDataType;
const { AST_Normal } = gameProto.enum_def.AwardShowType;

const STEPS = rowsOf(abyss, 'CFG_AbyssFundAwards');
const LANES = rowsOf(abyss, 'CFG_AbyssFund').map(({ id, rmb, gift_flag }) => ({
  ...{ rmb, taken: gift_flag },
  steps: STEPS.filter((step) => step.id === id),
}));

/** All that a hero has earned in the lanes that are his, one step after the other. */
function takeFund(actor: Actor): void {
  const awards = LANES.flatMap(({ rmb, taken, steps }) => {
    if (rmb && !rowOf(actor, ADT_RmbBuyRecord, rmb)) return [];
    const first = propertyOf(actor, taken);
    const missing = steps.findIndex(({ condition }, i) => i >= first && !meets(actor, condition));
    const due = steps.slice(first, missing < 0 ? steps.length : missing);
    if (due.length) change(actor, { [taken]: first + due.length });
    return due.flatMap((step) => step.awards);
  });
  if (!awards.length) return;
  gain(actor, awards);
  tell(actor, gameProto.s_common_show_awards_7, { awards, show_type: AST_Normal });
  save(actor);
}

/** Rewards for the floors of the realm. */
export const abyssFund15 = system(15, FuncId.AbyssFund, { c_get_abyss_fund_award_20: ({ actor }) => takeFund(actor) });
