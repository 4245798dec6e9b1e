/*
 * Rewards victories over bosses and hands out gifts by the recharge count. What somebody has
 * already taken is kept as bits in one number, which has reads and the takers add to. A request
 * for a boss goes by its idx: 0 fetches the gift that everybody gets after a first kill, any other
 * fetches all that he has earned himself.
 */
import { CFG_PropId_Const as Prop } from '../../../src/config/newCfg/core/CFG_PropId_Const';
import { FuncId } from '../../../src/config/newCfg/core/FuncId';
import { bosses } from '../../tables/adventure/bosses';
import { rowsOf } from '../../tables/table';
import { tables } from '../../tables/tables';
import { type Actor, save } from '../accounts/Accounts';
import { propertyOf } from '../hero/body';
import { renewClaims, SOUL_CLAIMS } from '../hero/bossClaims';
import { firstOf, killsOf, noteTaken, tellFirsts } from '../hero/bossKills';
import { present } from '../hero/goods';
import { change } from '../hero/presence';
import { hunt } from '../town/hunt';
import { isAlive, system } from './system';

const FIRSTS = new Map(rowsOf(bosses, 'CFG_BossFirstKill').map((row) => [row.boss_id, row]));
const STEPS = rowsOf(bosses, 'CFG_BossKillTimes');
const WELFARE = new Map(rowsOf(tables, 'CFG_FakeRecharge').map((row) => [row.id, row]));

/**
 * Divides instead of shifting, since shifts in JavaScript cut numbers to 32 bits. For flags 5 and
 * bit 2, 5 / 4 floors to 1, which is odd, so the bit is set.
 */
const has = (flags: number, bit: number): boolean => Math.floor(flags / 2 ** bit) % 2 === 1;

/** Once somebody has felled it, everybody gets something. */
function takeGift(actor: Actor, boss: number): void {
  const { val } = killsOf(actor, boss);
  const row = FIRSTS.get(boss);
  // Bit 0 of val stands for this gift. As it is known to be clear here, adding 1 below sets it and
  // leaves the other bits alone.
  if (!row || has(val, 0) || !firstOf(actor, boss)) return;
  noteTaken(actor, boss, val + 1);
  present(actor, row.everyone_award);
}

/** What was reached, and what comes to the first one. */
function takeOwn(actor: Actor, boss: number): void {
  const { lv: kills, val } = killsOf(actor, boss);
  // All steps reached and not yet taken come at once, whichever idx was asked for.
  const steps = STEPS.filter(({ id, idx, times }) => id === boss && times <= kills && !has(val, idx));
  const known = firstOf(actor, boss);
  const isFirst = known?.actor === actor && !known.first.isTaken;
  const awards = [...steps.flatMap((step) => step.awards), ...(isFirst ? FIRSTS.get(boss)!.owner_award : [])];
  if (!awards.length) return;
  if (isFirst) known.first.isTaken = true;
  if (steps.length)
    noteTaken(
      actor,
      boss,
      steps.reduce((sum, { idx }) => sum + 2 ** idx, val),
    );
  tellFirsts(actor, [boss]);
  present(actor, awards);
  save(actor);
}

/** Bosses of the lands and of the soul cards: who felled them first, and what victories bring. */
export const bosses15 = system(
  15,
  FuncId.FirstKillBoss,
  {
    c_get_boss_first_kill_data_31: ({ actor }) => tellFirsts(actor),
    c_boss_first_kill_24({ actor }, { boss_id, idx }) {
      if (idx) takeOwn(actor, boss_id);
      else takeGift(actor, boss_id);
    },
    c_get_fake_recharge_award_26({ actor }, { idx }) {
      // The client counts tiers from 0, the table from 1. The flag's bit is the client's number.
      const tier = WELFARE.get(idx + 1);
      const flags = propertyOf(actor, Prop.FakeRechargeFlag);
      if (!tier || has(flags, idx) || propertyOf(actor, Prop.AllRechargeCount) < tier.condition[0]!.value!) return;
      change(actor, { [Prop.FakeRechargeFlag]: flags + 2 ** idx });
      present(actor, tier.awards);
    },
  },
  {
    check: isAlive,
    enter({ actor }) {
      renewClaims(actor, SOUL_CLAIMS);
      tellFirsts(actor); // a red dot may wait for him
    },
    hour: ({ actor }) => void renewClaims(actor, SOUL_CLAIMS),
    habit: hunt,
  },
);
