import { Bundles } from '../../../utils/Bundles';

/** At the head of a column: lit if the list is sorted by it, this way round. */
export const sortArrow = (isLit: boolean): string => `${Bundles.KIT}/btn_common_${isLit ? '054' : '053'}`;
