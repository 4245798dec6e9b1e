/*
 * Answers what the player has of each mount and what a mount gives. The others build on ownMount,
 * which joins the player's record with the stage and level packed in its val.
 */
import { gameProto } from '#proto';
import { CFG_PropId_Const as Prop } from '../../../../config/newCfg/core/CFG_PropId_Const';
import { CFG_HorseConfigEx, CFG_RideLevelUpEx } from '../../../../config/newCfg/growth/mounts';
import { playerRow } from '../../../../config/newCfg/growth/playerRow';
import type { AttrEntry } from '../../../../config/struct/cells';
import { ownNumber } from '../../../../manager/ownNumber';
import type { PlayerRow } from '../../../../neighbours';
import { NumberUtils } from '../../../utils/NumberUtils';

const { ADT_RideData } = gameProto.enum_def.ActorDataType;

export interface OwnMount extends PlayerRow {
  readonly stage: number;
  readonly level: number;
}

/** `lv` is its star. Null if it hasn't been called yet. */
export function ownMount(id: number): OwnMount | null {
  const own = playerRow(ADT_RideData, id);
  if (!own) return null;
  const [stage, level] = NumberUtils.parseClassAndLevel(own.val);
  // A new object, so a caller can keep it and compare it with a later one.
  return { ...own, stage, level };
}

export const wornMount = (): number => ownNumber(Prop.WearRideID);

/** The worn one first, then the player's others, then those that would come now. */
export function orderedMounts(): CFG_HorseConfigEx[] {
  const worn = wornMount();
  const score = ({ id }: CFG_HorseConfigEx): number => {
    const isOwn = !!ownMount(id);
    const canCome = !isOwn && CFG_HorseConfigEx.checkRedPoint1(id);
    // Each sum outweighs the ones after it, and the lower id wins among equals. Worn mount 1 gets
    // 10,099,999, owned mount 2 gets 99,998, a mount 7 that can come gets 993, and a mount 8 that
    // can't gets -8.
    return (id === worn ? 10_000_000 : 0) + (isOwn ? 100_000 : 0) + (canCome ? 1000 : 0) - id;
  };
  return CFG_HorseConfigEx.getList().toSorted((a, b) => score(b) - score(a));
}

/** All that its levels and stages give. */
export function attrsAtLevel(mount: CFG_HorseConfigEx, stage: number, level: number): AttrEntry[] {
  const sums = new Map<number, number>();
  const all = [
    ...(CFG_RideLevelUpEx.getCfg(mount.quality, stage, level)?.getAttrTransformByLevel(level) ?? []),
    ...mount.getAttrTransformByLevel(stage, '#', 1),
  ];
  // A type given by both level and stage becomes one entry: 100 and 30 make 130.
  for (const { type, value } of all) sums.set(type, (sums.get(type) ?? 0) + value);
  return [...sums].map(([type, value]) => ({ type, value }));
}
