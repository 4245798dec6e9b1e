import { gameProto } from '#proto';
import { CFG_PropId_Const as Prop } from '../../../src/config/newCfg/core/CFG_PropId_Const';
import { FuncId } from '../../../src/config/newCfg/core/FuncId';
import { evaluateCosts } from '../../../src/config/struct/formulas';
import { propertyOf, strengthen } from '../hero/body';
import { high, low, MOUNTS, pack, stageRow } from '../hero/companions';
import { count } from '../hero/deeds';
import type { Player } from '../hero/Player';
import { rowOf, rowsOfKind, setRow } from '../hero/records';
import { tip } from '../hero/tip';
import { isAlive, system } from './system';

const { ADT_RideData } = gameProto.enum_def.ActorDataType;
const { achieve_Actmount, achieve_MountLvUp } = gameProto.enum_def.AchieveEventID;
const NONE = 0;

/** The first star makes it his own. */
function raiseStar(player: Player, id: number): void {
  const mount = MOUNTS.get(id);
  const star = rowOf(player.actor, ADT_RideData, id)?.lv ?? 0;
  if (!mount || star >= mount.max_star || !player.pay(mount.star_consume)) return;
  setRow(player.actor, ADT_RideData, id, 0, { lv: star + 1 });
  strengthen(player.actor);
  if (star) return;
  count(player.actor, achieve_Actmount);
  if (!propertyOf(player.actor, Prop.WearRideID)) choose(player, id); // the first one waits for him at once
}

/** Where he stands with a mount that he owns. */
function trackOf({ actor }: Player, id: number) {
  const own = rowOf(actor, ADT_RideData, id);
  const mount = MOUNTS.get(id);
  const row = own && mount && stageRow(mount.quality, high(own.val));
  return row ? { row, mount, stage: high(own.val), level: low(own.val) } : null;
}

/** Of all mounts, through all their stages. */
const allLevels = ({ actor }: Player): number =>
  rowsOfKind(actor, ADT_RideData).reduce((sum, { id, val }) => {
    const perStage = stageRow(MOUNTS.get(id)!.quality, high(val))!.max_lv;
    return sum + high(val) * perStage + low(val);
  }, 0);

function raiseLevel(player: Player, id: number): void {
  const track = trackOf(player, id);
  if (!track) return tip(player, '激活坐骑后可升级');
  if (track.level >= track.row.max_lv) return;
  const { row, stage, level } = track;
  if (!player.pay(evaluateCosts(row.lv_consume, { method: 'mounts', level }))) return;
  setRow(player.actor, ADT_RideData, id, 0, { val: pack(stage, level + 1) });
  player.hero.change({ [Prop.growUpFundVal1]: allLevels(player) });
  strengthen(player.actor);
  count(player.actor, achieve_MountLvUp);
}

function breakThrough(player: Player, id: number): void {
  const track = trackOf(player, id);
  if (!track || track.level < track.row.max_lv || track.stage >= track.mount.max_stage) return;
  if (!player.pay(track.row.break_consume)) return;
  setRow(player.actor, ADT_RideData, id, 0, { val: pack(track.stage + 1) });
  strengthen(player.actor);
}

/** On the mount that he has chosen, or off it. */
function ride(player: Player, id: number): void {
  if (id === NONE || id === propertyOf(player.actor, Prop.WearRideID)) player.hero.ride(id);
}

function choose(player: Player, id: number): void {
  if (id !== NONE && !rowOf(player.actor, ADT_RideData, id)) return;
  player.hero.ride(NONE);
  player.hero.change({ [Prop.WearRideID]: id });
}

const ACTIONS = [null, raiseStar, raiseLevel, breakThrough, ride, choose];

/** Mounts: called with a whistle, then better by stars and levels, and ridden through the lands. */
export const mounts15 = system(
  15,
  FuncId.Mount,
  { c_ride_action_14: (player, { id, type }) => ACTIONS[type]?.(player, id) },
  // Whoever left the game on a mount comes back on foot.
  { check: isAlive, enter: ({ hero }) => hero.ride(NONE) },
);
