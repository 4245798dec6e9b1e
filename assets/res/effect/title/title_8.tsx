/*
 * Builds the plate of title 8, which shows the picture icon_ch_008.
 */
import { movingTitle } from '../movingTitle';

export default movingTitle(8);
