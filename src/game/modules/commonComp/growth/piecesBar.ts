import { Bundles } from '../../../utils/Bundles';

/** The pieces that somebody has of what he needs: gold as soon as they are enough. */
export const piecesBar = (isReady: boolean): string =>
  `${Bundles.COLLECTION_IMGS}collection/bar_cpyc_cplb_${isReady ? '003' : '002'}`;
