import { Bundles } from '../../../utils/Bundles';
import type { Side } from '../../commonComp/fights/OwnerBand';
import { CampType } from '../model/CampaignGridVo';

export const PICTURES = `${Bundles.CAMPAIGN}campaign`;

// How the land of a town looks, by its number.
export const SIDES: Readonly<Record<number, Side>> = { [CampType.RED]: 'red', [CampType.BLUE]: 'blue' };
export const GROUNDS: Readonly<Record<number, string>> = {
  [CampType.RED]: `${PICTURES}/box_xhyz_hong_001`,
  [CampType.BLUE]: `${PICTURES}/box_xhyz_lan_001`,
};
export const FLAGS: Readonly<Record<number, string>> = {
  [CampType.RED]: `${Bundles.KIT}/flag-red`,
  [CampType.BLUE]: `${Bundles.KIT}/flag-blue`,
};

const CITY_BASES: Readonly<Record<CampType, string>> = {
  [CampType.DEFAULT]: '006',
  [CampType.RED]: '005',
  [CampType.BLUE]: '004',
};
const BASES: Readonly<Record<CampType, string>> = {
  [CampType.DEFAULT]: '001',
  [CampType.RED]: '002',
  [CampType.BLUE]: '003',
};
/** Whatever stands on a cell stands on a base in the colour of its owner. */
export const baseOf = (owner: CampType, isCity = false): string =>
  `${PICTURES}/box_xhyz_${(isCity ? CITY_BASES : BASES)[owner]}`;
