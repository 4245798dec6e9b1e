import { gameProto } from '#proto';
import { CFG_ArtifactBase } from '../../../../config/autoCFG/ConfigInterface';
import { canPay } from '../../../../config/newCfg/canPay';
import { CFG_PropId_Const as Prop } from '../../../../config/newCfg/core/CFG_PropId_Const';
import type { CFG_ArtifactItemsEx } from '../../../../config/newCfg/growth/CFG_ArtifactItemsEx';
import { playerRow } from '../../../../config/newCfg/growth/playerRow';
import { ConditionStd } from '../../../../config/struct/ConditionStd';
import type { CostEntry } from '../../../../config/struct/cells';
import { ownNumber } from '../../../../manager/ownNumber';
import type { PlayerRow } from '../../../../neighbours';
import { ActorDataStrategyFactory } from '../../../data/ActorDataStrategyFactory';
import { Bundles } from '../../../utils/Bundles';
import { artifactPicture } from '../../../utils/itemIcon';
import { NumberUtils } from '../../../utils/NumberUtils';
import { StringUtils } from '../../../utils/StringUtils';

const { ADT_Artifact } = gameProto.enum_def.ActorDataType;

/** The slots for battle, with their names. */
export const SLOTS = [
  { property: Prop.ArtifactGrid1, name: '主战' },
  { property: Prop.ArtifactGrid2, name: '协战1' },
  { property: Prop.ArtifactGrid3, name: '协战2' },
] as const;

/** An artifact as the player has it. */
export interface Owned {
  /** Null for one that still sleeps. */
  readonly row: PlayerRow | null;
  /** Whoever doesn't have it sees what its first star will give. */
  readonly star: number;
  readonly level: number;
  readonly isLastStar: boolean;
  readonly isLastLevel: boolean;
  /** How often its deeds count. */
  readonly effects: number;
  readonly pieces: number;
  /** For the next star, the first one if it sleeps. */
  readonly needed: number;
}

const piecesOf = ({ piece }: CFG_ArtifactItemsEx): number => ownNumber(piece);

export function ownedOf(artifact: CFG_ArtifactItemsEx): Owned {
  const { star_max, level_max } = CFG_ArtifactBase.getConstants();
  const row = playerRow(ADT_Artifact, artifact.id);
  const [star, level] = row ? NumberUtils.parseClassAndLevel(row.val) : [1, 0];
  return {
    row,
    star,
    level,
    isLastStar: !!row && star >= star_max,
    isLastLevel: !!row && level >= level_max,
    effects: row && artifact.task_cnt ? Math.floor(row.lv / artifact.task_cnt) : 0,
    pieces: piecesOf(artifact),
    needed: artifact.getConsumeStarTransform(row ? star + 1 : 1, artifact.piece)[0]!.count,
  };
}

/** Its own pieces pay for a star, or if there are too few, those that fit all of its quality. Never both together. */
export function starPrice(artifact: CFG_ArtifactItemsEx): CostEntry {
  const count = ownedOf(artifact).needed;
  const own = { type: artifact.piece, id: 0, count };
  const id = CFG_ArtifactBase.getConstants().niubi_id[artifact.quality - 1] ?? 0;
  const universal = { type: Prop.Item, id, count };
  return !canPay([own]) && id && canPay([universal]) ? universal : own;
}

/** The first one is open from the start. */
export const isSlotOpen = (slot: number): boolean =>
  !slot || ConditionStd.checkAllMet(CFG_ArtifactBase.getConstants().grid_unlock[slot]);

/** What opens a slot, and the function that leads there. */
export function wayToSlot(slot: number): { readonly text: string; readonly jump: number } {
  const { grid2_msg, grid2_jump, grid3_msg, grid3_jump } = CFG_ArtifactBase.getConstants();
  return slot === 1 ? { text: grid2_msg, jump: grid2_jump } : { text: grid3_msg, jump: grid3_jump };
}

/** In the order of the slots; 0 for an empty one. */
export const inBattle = (): number[] => SLOTS.map(({ property }) => ownNumber(property));

export const allOwned = (): readonly PlayerRow[] => ActorDataStrategyFactory.getDataList(ADT_Artifact) ?? [];

export const largeArtifact = (id: number): string => artifactPicture(id).replace(Bundles.ITEM, Bundles.LARGE);

/** Behind an artifact, or where one could stand. */
export const shrine = (quality: number): string => `${Bundles.ARTIFACT_BG}/bg_sq_dzpz_${StringUtils.getIdStr(quality)}`;
export const EMPTY_SHRINE = `${Bundles.ARTIFACT_BG}/bg_sq_dz_002`;
export const LOCKED_SHRINE = `${Bundles.ARTIFACT_BG}/bg_sq_dz_001`;
