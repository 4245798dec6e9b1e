/*
 * Builds the marked-up text about recycling a soul card: a heading, the list of rewards, and after
 * a line break whether the card can gain stars and up to how many. The rewards come from the
 * item's row, the limit from its quality, and the wording from its subtype.
 */
import { App } from '../../../../App';
import { CFG_SoulCardStarCfg } from '../../../../config/newCfg/equipment/CFG_SoulCardStarCfg';
import { CFG_Item } from '../../../../config/newCfg/items/CFG_Item';
import { joinMarkup, type Markup, markup } from '../../../../engine/parts/markup';
import { GlobalFunc } from '../../../../manager/GlobalFunc';
import { ColorUtils } from '../../../utils/ColorUtils';
import { HtmlUtils } from '../../../utils/HtmlUtils';
import type { VoItemData } from '../../bag/model/VoItemData';

const SIZE = 20;
/** Cards of the first kinds have no stars. */
const LAST_WITHOUT_STARS = 2;
/**
 * Subtype 2 still has none, and 3 is the first that does.
 */
export const hasStars = ({ subType }: VoItemData): boolean => subType > LAST_WITHOUT_STARS;

/** What a soul card gives when it is recycled, and how far it can rise. */
export function soulCardFate(card: VoItemData): Markup {
  const { itemConfigId, itemQuality, subType } = card;
  const rewards = GlobalFunc.parseItems(CFG_Item.getOrNull(itemConfigId)?.rec ?? []).filter((item) => item !== null);
  // Without rewards the whole text is empty, so the words about stars go too. An item that the
  // table lacks ends here as well.
  if (!rewards.length) return '';
  const list = joinMarkup(
    rewards.map((reward) => markup`${reward.getName()}X${reward.count}`),
    '、',
  );
  const kind = App.getLanCustom(`soul_card_type${subType}`);
  const limit = CFG_SoulCardStarCfg.getMaxStar(itemQuality);
  const [stars, color] = hasStars(card)
    ? ([markup`${kind}魂卡可升星，最高可升至${limit}星`, ColorUtils.GREEN_STRING] as const)
    : ([markup`${kind}魂卡不可升星`, ColorUtils.RED_STRING] as const);
  const heading = HtmlUtils.makeDefaultColHtml('回收后可获得：', SIZE);
  return markup`${heading}${HtmlUtils.makeGreenHtml(list, SIZE)}<br/>${HtmlUtils.makeSampleHtml(stars, color, SIZE)}`;
}
