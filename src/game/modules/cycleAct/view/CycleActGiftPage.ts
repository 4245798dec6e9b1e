/*
 * Lists the gifts of the feast, drawn when the page is opened and again whenever the bought counts
 * change.
 */
import { GameEvent } from '../../../../config/GameEvent';
import { FADE_IN } from '../../../../framework/game/VirtualList/VirtualListTypes';
import type { VirtualViewList } from '../../../../framework/game/VirtualList/VirtualViewList';
import { BasePage } from '../../../component/base/BasePage';
import type { ResSprite } from '../../../component/pictures/ResSprite';
import { Bundles } from '../../../utils/Bundles';
import { CycleActMgr } from '../model/CycleActMgr';
import type { Row } from '../model/themes';

/**
 * Index of this page among the tabs, from 0; the title picture is read from that row.
 */
const PAGE = 2;
const feast = CycleActMgr.instance;

/** Bundles that the feast sells, those that are sold out at the end. */
export class CycleActGiftPage extends BasePage {
  titleImg!: ResSprite;
  list!: VirtualViewList<Row<'gift'>>;

  protected override onLoad(): void {
    this.list.SetItemAppearAnimation(FADE_IN);
    this.redrawOn([GameEvent.LOOP_ACT_GIFT_CHANGE], this.updateContent);
  }

  override onPage(): void {
    this.trackPayEvent();
    this.updateContent();
  }

  private updateContent(): void {
    // A copy, because sorting works in place and would reorder the list that the table hands out.
    const gifts = [...feast.getGiftCfgList()];
    // Sold out counts as 1 and available as 0, so available gifts come first; equal ones go by id.
    this.list.UpdateData(gifts.sort((a, b) => Number(feast.isSoldOut(a)) - Number(feast.isSoldOut(b)) || a.id - b.id));
    const title = feast.getActResCfgList()[PAGE]?.titleBg;
    if (title) this.titleImg.setSpriteFrame(Bundles.CYCLE_ACT_BG + title);
  }
}
