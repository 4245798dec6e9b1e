import { gameProto } from '#proto';
import { CFG_PropId_Const as Prop } from '../../../src/config/newCfg/core/CFG_PropId_Const';
import { FuncId } from '../../../src/config/newCfg/core/FuncId';
import type { RewardEntry, RewardList } from '../../../src/config/struct/cells';
import { type Actor, keep } from '../accounts/Accounts';
import { serverSeconds } from '../clock';
import { cheerers } from '../hero/goods';
import { change, tell } from '../hero/presence';
import { hasPrivilege, privilegeValues } from '../hero/privilege';
import { rowOf } from '../hero/records';
import { isUnwanted } from '../hero/recycling';
import { system } from './system';

const { PT_AbyssAutoBattle, PT_AbyssAwardRate } = gameProto.enum_def.PrivilegeType;
const { ADT_AbyssRecord } = gameProto.enum_def.ActorDataType;
const { AbyssWonderland } = gameProto.AbyssFbType;

/** What the last hosted play has brought. `since` is when it began, or went on; 0 while it rests. */
const hostedOf = keep('hosted', () => ({ isOn: false, since: 0, seconds: 0, gains: [] as RewardEntry[] }));
/** Of a run, in seconds. Whatever passes without any gain is a pause, such as that of a machine that sleeps. */
const LONGEST = 1200;
/** Whose gains are written down now. */
const hosted = new WeakSet<Actor>();

/** How many times the usual reward he gets. More than he may have is no more than usual. */
export const rateFor = (actor: Actor, rate: number): number =>
  privilegeValues(actor, PT_AbyssAwardRate).includes(rate) ? rate : 1;

function note(actor: Actor, rewards: RewardList): void {
  const state = hostedOf(actor);
  const { gains, since } = state;
  if (since) Object.assign(state, { seconds: secondsOf(actor), since: serverSeconds() });
  for (const reward of rewards) {
    const { type, id, quality = 0, count } = reward;
    // What becomes of a piece that he doesn't want is told next.
    if (type === Prop.Item && isUnwanted(actor, reward)) continue;
    const same = gains.findIndex((one) => one.type === type && one.id === id && (one.quality ?? 0) === quality);
    if (same < 0) gains.push({ ...reward });
    else gains[same] = { ...gains[same]!, count: gains[same]!.count + count };
  }
}
cheerers.push((actor, rewards) => hosted.has(actor) && note(actor, rewards));

/** What the last run of hosted play was worth whose connection was lost. False if it was no hosted one. */
export function noteLost(actor: Actor, rewards: RewardList): boolean {
  const { isOn } = hostedOf(actor);
  if (isOn) note(actor, rewards);
  return isOn;
}

const secondsOf = (actor: Actor): number => {
  const { seconds, since } = hostedOf(actor);
  return seconds + (since ? Math.min(LONGEST, Math.max(0, serverSeconds() - since)) : 0);
};
const rest = (actor: Actor): void => void Object.assign(hostedOf(actor), { seconds: secondsOf(actor), since: 0 });

const tellGains = (actor: Actor): void =>
  tell(actor, gameProto.s_abyss_hang_data_9, { items: hostedOf(actor).gains, time: secondsOf(actor) });

/** Whoever finds it ended sees what it was good for. */
function stop(actor: Actor): void {
  const state = hostedOf(actor);
  if (!state.isOn) return;
  rest(actor);
  state.isOn = false;
  hosted.delete(actor);
  if (state.gains.length) tellGains(actor);
}

/** The secret realm while its hero plays by himself. His page leads him; here is written down what it brings. */
export const realm100 = system(
  100,
  FuncId.AbyssNew,
  {
    c_abyss_start_hang_11({ actor }, { level, rate }) {
      const isKnown = !!rowOf(actor, ADT_AbyssRecord, level, AbyssWonderland);
      if (!isKnown || !hasPrivilege(actor, PT_AbyssAutoBattle)) return;
      Object.assign(hostedOf(actor), { isOn: true, since: serverSeconds(), seconds: 0, gains: [] });
      hosted.add(actor);
      change(actor, { [Prop.abyssHangLevel]: level, [Prop.abyssHangSettleRate]: rateFor(actor, rate) });
    },
    c_abyss_stop_hang_12: ({ actor }) => stop(actor),
    c_abyss_hang_data_13: ({ actor }) => tellGains(actor),
  },
  {
    routine: ['c_abyss_stop_hang_12'],
    leave({ actor }) {
      rest(actor);
      hosted.delete(actor);
    },
    enter: ({ actor }) => stop(actor),
  },
);
