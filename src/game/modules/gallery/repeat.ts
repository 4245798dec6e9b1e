import { joinMarkup, type Markup } from '../../../engine/parts/markup';

/** For examples with long texts. */
export const repeat = (times: number, text: Markup): Markup => joinMarkup(Array<Markup>(times).fill(text), '');
