/*
 * Shows a list of soul card bonds, a row giving the bond's icon, name, progress and description.
 * The view just hands viewData.dataList to the virtual list; a row then looks up its own suit
 * attribute from the element and tier in its Bond. Worn cards aren't counted here, so the progress
 * shown rests on the count that the opener put into the Bond.
 */
import { CFG_SoulCardBase } from '../../../../config/autoCFG/ConfigInterface';
import { CFG_SuitCfg } from '../../../../config/newCfg/equipment/CFG_SuitCfg';
import { ComAttr } from '../../../../config/struct/ComAttr';
import { markup } from '../../../../engine/parts/markup';
import type { VirtualViewList } from '../../../../framework/game/VirtualList/VirtualViewList';
import { BaseView } from '../../../component/base/BaseView';
import { ItemBase } from '../../../component/base/ItemBase';
import type { ResSprite } from '../../../component/pictures/ResSprite';
import type { RichTextEx } from '../../../component/texts/RichTextEx';
import { HtmlUtils } from '../../../utils/HtmlUtils';
import { showElement } from '../../commonComp/skills/skillPictures';
import type { Bond } from './soulCardBonds';

/** Of a bond that lacks cards. */
const [MISSED, MISSED_SIZE] = ['#696A6F', 22];

interface Bonds {
  readonly dataList: readonly Bond[];
}
declare module '../../../../config/ViewConst' {
  interface ViewData {
    [ViewId.SOUL_CARD_SUIT_VIEW]: Bonds;
  }
}

/** The bonds that the worn soul cards have. */
export class SoulCardSuitView extends BaseView<Bonds> {
  list!: VirtualViewList<Bond>;

  override showMask = true;
  override canClickBgClose = true;

  protected override start(): void {
    this.list.ShowData(this.viewData.dataList);
  }
}

export class SoulCardSuitItem extends ItemBase<Bond> {
  icon!: ResSprite;
  nameLab!: RichTextEx;
  descLab!: RichTextEx;

  override UpdateItem(bond: Bond, index = 0): void {
    super.UpdateItem(bond, index);
    const { idx, attrType, count } = bond;
    // attrType counts from 1 but suitIds from 0, so attrType 3 reads suitIds[2].
    const suit = CFG_SoulCardBase.getOrign()?.suitIds[attrType - 1] ?? 0;
    const { attr: [attr] = [], cnt = 0 } = CFG_SuitCfg.getSuitCfg(suit, 1, idx) ?? {};
    // Name and description both come from this attribute, so without it there is nothing to draw.
    if (!attr) return;
    showElement(this.icon, attrType);
    const name = ComAttr.getName(attr.type, attr.value);
    const desc = ComAttr.getDesc(attr.type, attr.value);
    // The configured cnt decides: count 3 against cnt 3 reads 3/3 with a green number, against cnt
    // 4 it reads 3/4 in grey.
    const isReached = count >= Number(cnt);
    this.nameLab.string = isReached
      ? markup`${name}(${HtmlUtils.makeGreenHtml(cnt)}/${cnt})`
      : HtmlUtils.setColor(markup`${name}(${count}/${cnt})`, MISSED);
    // The description's own colours are dropped first, so that they don't compete with the grey.
    this.descLab.string = isReached ? desc : HtmlUtils.makeSampleHtml(HtmlUtils.dropColors(desc), MISSED, MISSED_SIZE);
  }
}
