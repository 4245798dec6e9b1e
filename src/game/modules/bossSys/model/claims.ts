import { type Markup, markup } from '../../../../engine/parts/markup';
import { HtmlUtils } from '../../../utils/HtmlUtils';

/** How many bosses can still be the player's own. */
export const claimsText = (left: number, most: number): Markup =>
  markup`${HtmlUtils.makeHtmlByBool(left > 0, left)}/${HtmlUtils.makeGreenHtml(most)}`;
