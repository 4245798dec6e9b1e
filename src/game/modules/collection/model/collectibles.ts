/*
 * Works out the state of a collectible from the player's row, the star table and his purse, and
 * holds the helpers for its name and pictures. ownedOf gathers everything in one snapshot; it
 * doesn't follow later changes, so it has to be called again after an upgrade.
 */
import { gameProto } from '#proto';
import { App } from '../../../../App';
import { CFG_CollectionBase } from '../../../../config/autoCFG/ConfigInterface';
import { canPay } from '../../../../config/newCfg/canPay';
import type { CFG_CollectionItemsEx } from '../../../../config/newCfg/growth/CFG_CollectionItemsEx';
import { CFG_CollectionStarEx } from '../../../../config/newCfg/growth/CFG_CollectionStarEx';
import { playerRow } from '../../../../config/newCfg/growth/playerRow';
import type { CostList } from '../../../../config/struct/cells';
import type { Markup } from '../../../../engine/parts/markup';
import { ownNumber } from '../../../../manager/ownNumber';
import type { PlayerRow } from '../../../../neighbours';
import type { ResSprite } from '../../../component/pictures/ResSprite';
import { Bundles } from '../../../utils/Bundles';

const { ADT_CollectionData } = gameProto.enum_def.ActorDataType;
const FIRST_KIND = 12;
const ATLAS = `${Bundles.COLLECTION_IMGS}collection`;

/** A collectible as the player has it. */
export interface Owned {
  /**
   * Null as long as he doesn't own it; stars and level are 0 then.
   */
  readonly row: PlayerRow | null;
  /** 0 for one that he doesn't have. */
  readonly stars: number;
  readonly level: number;
  /** Levels beyond this need another star. */
  readonly levelLimit: number;
  readonly pieces: number;
  /** The next star; null at the highest one. */
  readonly next: CFG_CollectionStarEx | null;
  readonly canStar: boolean;
  /** Price of the next level. */
  readonly levelPrice: CostList | null;
  readonly canLevel: boolean;
}

/**
 * Null for an unknown id as well as for a star that the table doesn't have, which is how the
 * highest star is recognised.
 */
export const starRow = (id: number, star: number): CFG_CollectionStarEx | null =>
  CFG_CollectionStarEx.byId()
    .get(id)
    ?.find(({ lv }) => lv === star) ?? null;

export function ownedOf({ id, piece }: CFG_CollectionItemsEx): Owned {
  const { star_lv_limit, lv_max } = CFG_CollectionBase.getConstants();
  const row = playerRow(ADT_CollectionData, id);
  // The row counts stars from zero: val 0 is one star, val 3 is four. Having no row at all is what
  // gives 0 stars.
  const [stars, level] = [row ? row.val + 1 : 0, row?.lv ?? 0];
  const next = starRow(id, stars + 1);
  // If a star allowed 10 levels and lv_max were 45, three stars would give 30 and five 45. Without
  // stars the limit is 0, so canLevel is false.
  const levelLimit = Math.min(lv_max, stars * star_lv_limit);
  const levelPrice = level < lv_max ? CFG_CollectionStarEx.getLevelConsume({ id, lv: level }) : null;
  return {
    row,
    stars,
    level,
    levelLimit,
    pieces: ownNumber(piece),
    next,
    canStar: !!next && canPay(next.consume),
    levelPrice,
    canLevel: level < levelLimit && canPay(levelPrice),
  };
}

export const nameOf = (id: number): Markup => App.getLanCustom(`collection_name_${id}`);

export const showPicture = (sprite: ResSprite, id: number): void =>
  sprite.setSpriteFrame(`${Bundles.COLLECTION_ICON}collection_${id}`);
/**
 * Kind 1 with the default frame gives bg_cpyc_cplb_013.
 */
export const showKind = (sprite: ResSprite, kind: number, frame = 'bg'): void =>
  sprite.setSpriteFrame(ATLAS, `${frame}_cpyc_cplb_0${kind + FIRST_KIND}`);
