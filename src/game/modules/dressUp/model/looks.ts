import { gameProto } from '#proto';
import { CFG_PropId_Const as Prop } from '../../../../config/newCfg/core/CFG_PropId_Const';
import { CFG_DressUpEx } from '../../../../config/newCfg/growth/CFG_DressUpEx';
import { CFG_DressUpStarEx } from '../../../../config/newCfg/growth/CFG_DressUpStarEx';
import { playerRow } from '../../../../config/newCfg/growth/playerRow';
import { CFG_Item } from '../../../../config/newCfg/items/CFG_Item';
import { CFG_Hero } from '../../../../config/newCfg/units/CFG_Hero';
import { ownNumber } from '../../../../manager/ownNumber';
import { Bundles } from '../../../utils/Bundles';

const { ADT_DressUpData, ADT_HeroList, ADT_WeaponDress } = gameProto.enum_def.ActorDataType;

/** The pages of the dress-up screen. The table counts from 1. */
export enum DressUpKind {
  Hero,
  Weapon,
  HangIngs,
  Title,
}
const WORN: Readonly<Record<DressUpKind, Prop>> = {
  [DressUpKind.Hero]: Prop.DressUpHero,
  [DressUpKind.Weapon]: Prop.DressUpWeapon,
  [DressUpKind.HangIngs]: Prop.DressUpHead,
  [DressUpKind.Title]: Prop.TitleId,
};

/** Of a weapon, that of the one in his hand; 0 for none. */
export const wornLook = (kind: DressUpKind): number => ownNumber(WORN[kind]);

export const kindOf = ({ type }: CFG_DressUpEx): DressUpKind => type - 1;

/** 0 for a look that the player hasn't. */
export const starOf = (look: number): number => playerRow(ADT_DressUpData, look)?.lv ?? 0;

/** Each weapon keeps its own look, also while it lies in the bag. */
export function isWorn(look: CFG_DressUpEx): boolean {
  const kind = kindOf(look);
  const worn = kind === DressUpKind.Weapon ? playerRow(ADT_WeaponDress, look.owner)?.val : wornLook(kind);
  return worn === look.id;
}

export const hasHero = (hero: number): boolean => !!playerRow(ADT_HeroList, hero);
const holdsWeapon = (weapon: number): boolean => ownNumber(Prop.CREATURE_WeaponId) === weapon;
export const playsHero = (hero: number): boolean => ownNumber(Prop.HeroId) === hero;

/** What a cell shows: a hero or a weapon with all its looks, or a single look. */
export interface DressEntry {
  readonly id: number;
  readonly icon: string;
  readonly quality: number;
  readonly name: string;
  readonly looks: readonly CFG_DressUpEx[];
  readonly isHave: () => boolean;
  readonly isInUse: () => boolean;
  /** On the ribbon of the one in use. */
  readonly inUse: string;
}

const HERO_QUALITY = 4;

const heroEntry = ({ id, owner }: CFG_DressUpEx): DressEntry => ({
  id,
  icon: `${Bundles.HERO}${CFG_Hero.getOrNull(owner)?.head}`,
  quality: HERO_QUALITY,
  name: '',
  looks: CFG_DressUpEx.getCfgs(DressUpKind.Hero, owner),
  isHave: () => hasHero(owner),
  isInUse: () => playsHero(id),
  inUse: '上阵',
});

function weaponEntry(looks: readonly CFG_DressUpEx[]): DressEntry {
  const id = looks[0]!.owner;
  const item = CFG_Item.getOrNull(id);
  return {
    id,
    icon: `${Bundles.EQUIPMENT}${item?.getIcon()}`,
    quality: item?.getShowColor() ?? 0,
    name: '',
    looks,
    isHave: () => true,
    isInUse: () => holdsWeapon(id),
    inUse: '手持',
  };
}

export const lookEntry = (look: CFG_DressUpEx): DressEntry => ({
  id: look.id,
  icon: `${Bundles.ITEM}${look.icon}`,
  quality: look.quality,
  name: look.name,
  looks: [look],
  isHave: () => starOf(look.id) > 0,
  isInUse: () => isWorn(look),
  inUse: '穿戴',
});

export const canGrow = ({ looks }: DressEntry): boolean => looks.some(({ id }) => CFG_DressUpStarEx.checkRedPoint(id));

const ENTRIES: Readonly<Record<DressUpKind, () => DressEntry[]>> = {
  [DressUpKind.Hero]: () => CFG_DressUpEx.getCfg(DressUpKind.Hero + 1).map(heroEntry),
  [DressUpKind.Weapon]: () => CFG_DressUpEx.getWeaponCfgs(DressUpKind.Weapon).map(weaponEntry),
  [DressUpKind.HangIngs]: () => CFG_DressUpEx.getistByType(DressUpKind.HangIngs).map(lookEntry),
  [DressUpKind.Title]: () => CFG_DressUpEx.getistByType(DressUpKind.Title).map(lookEntry),
};

/** What the player uses stands first, then what he has, and of both first what can grow. Of weapons only the one in his hand. */
export function dressEntries(kind: DressUpKind): DressEntry[] {
  const rank = (entry: DressEntry): number => {
    const own = kind === DressUpKind.Weapon ? 0 : (entry.isHave() ? 2 : 0) + (canGrow(entry) ? 1 : 0);
    return (entry.isInUse() ? 4 : 0) + own;
  };
  // Those of equal rank keep the order of the table.
  const ranks = new Map(ENTRIES[kind]().map((entry) => [entry, rank(entry)]));
  return [...ranks].sort(([, a], [, b]) => b - a).map(([entry]) => entry);
}
