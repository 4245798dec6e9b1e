/*
 * Keeps the picture paths, names and colours of pets in one place, so that the pet views look
 * alike. Most helpers take a config row or a number, work out the frame and set it on the given
 * sprite; a missing sprite is accepted, so a view may leave one out. talentLook differs in that it
 * returns its frame and colours for the caller to apply.
 */
import type { CFG_PetConfig, CFG_PetTalent } from '../../../../config/autoCFG/ConfigInterface';
import { CFG_PropId_Const as Prop } from '../../../../config/newCfg/core/CFG_PropId_Const';
import { GlobalFunc } from '../../../../manager/GlobalFunc';
import type { ResSprite } from '../../../component/pictures/ResSprite';
import { Bundles } from '../../../utils/Bundles';
import { StringUtils } from '../../../utils/StringUtils';
import { showFrame, showPicture } from '../../commonComp/cells/showItem';
import { starFrame, starTier } from '../../commonComp/growth/CollectionStarCell';
import { showElement } from '../../commonComp/skills/skillPictures';

export const PET = `${Bundles.PET}pet`;
export const PLACE_NAMES = ['主战', '协战1', '协战2'] as const;
export const EXPEDITION_NAMES = ['普通探险', '高级探险', '究极探险'] as const;
/**
 * Types count from 1, so type 1 reads entry 0. Any type outside the table gets the last name.
 */
export const expeditionName = (type: number): string => EXPEDITION_NAMES[type - 1] ?? EXPEDITION_NAMES[2];

const three = (number: number): string => StringUtils.getIdStr(number, 3);

/** Through which they lead: three pictures that join without an end. */
export const EXPEDITION_WAYS = [2, 5, 8].map((first) =>
  [first, first + 1, first + 2].map((number) => `${PET}/bg_cw_dt_${three(number)}`),
);

export const showPetElement = (sprite: ResSprite | null, kind: CFG_PetConfig): void => {
  // A kind whose attsType is 0 is shown with element 1.
  showElement(sprite, kind.attsType || 1);
};
export const showHead = (sprite: ResSprite | null, id: number): void => {
  sprite?.setSpriteFrame(`${Bundles.PET_HEAD}head_cw_${three(id)}`);
};
/** The star of the tier that so many stars have reached. */
export const showStar = (sprite: ResSprite | null, star: number): void => {
  // The number of stars is first reduced to a tier, and the tier picks the frame.
  sprite?.setSpriteFrame(Bundles.SKILL_IMGS, starFrame(starTier(star)));
};
/** Cell and picture of a pet. */
export function showKind(frame: ResSprite | null, icon: ResSprite | null, kind: CFG_PetConfig): void {
  showFrame(frame, kind.quality);
  // The icon is that of the item which stands for the pet, not one derived from the pet's id. If
  // the item can't be parsed, the icon stays as it was.
  const item = GlobalFunc.parseItem(kind.pet_item, Prop.Item, 1);
  if (item) showPicture(icon, item);
}

interface TalentColors {
  readonly text: number;
  readonly outline: number;
}
/**
 * Ordered by colour number, which starts at 1.
 */
const TALENT_COLORS: readonly TalentColors[] = [
  { text: 0xabff98, outline: 0x23711b },
  { text: 0x92e1fe, outline: 0x1d3f94 },
  { text: 0xe392fe, outline: 0x561a80 },
  { text: 0xffb94f, outline: 0x732611 },
  { text: 0xfebeb1, outline: 0x7e1d03 },
];
/** The fourth and fifth quality look the same. */
export function talentLook({ quality }: CFG_PetTalent): TalentColors & { readonly frame: string } {
  // Six qualities share five looks: 4 stays 4, 5 becomes 4 and 6 becomes 5. A quality of 7 would
  // pass the end of the table and yield a frame without colours.
  const color = quality >= 5 ? quality - 1 : quality;
  return { ...TALENT_COLORS[color - 1]!, frame: `icon_cw_${three(color)}` };
}
