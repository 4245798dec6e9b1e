/*
 * Offers the kinds of draws and sends the chosen one to the server. Choosing a kind loads its
 * prices from the config into one list, which both labels the buttons and is checked in draw, so
 * the price shown is the price tested. Kinds count from 0 here but from 1 in the manager and in
 * the request.
 */
import { CFG_DiamondBase } from '../../../../config/autoCFG/ConfigInterface';
import { GameEvent } from '../../../../config/GameEvent';
import { GlobalFunc, TIPS_TYPE } from '../../../../manager/GlobalFunc';
import { BasePage } from '../../../component/base/BasePage';
import { Bag10 } from '../../../net/protocol/Bag10';
import { request } from '../../../net/protocol/request';
import { itemPicture } from '../../bag/model/itemPictures';
import type { VoItemData } from '../../bag/model/VoItemData';
import type { ConsumeBtn } from '../../commonComp/prices/ConsumeBtn';
import { BaoshiMgr } from '../model/BaoshiMgr';
import type { BaoshiDrawItem } from './cell/BaoshiDrawItem';

/**
 * Shares its index with the buttons and the prices of a kind.
 */
const TIMES = [1, 10];
const rules = () => CFG_DiamondBase.getOrign();

/** The mine: each kind of tickets finds gems of its quality. */
export class BaoshiDrawPage extends BasePage<unknown> {
  kinds: BaoshiDrawItem[] = [];
  /** One more, and ten. */
  buttons: ConsumeBtn[] = [];
  private selected = 0;
  private prices: readonly (VoItemData | null)[] = [];

  protected override onLoad(): void {
    this.kinds.forEach((kind, i) => {
      // The first price of a kind lends it its picture.
      const [ticket] = this.pricesOf(i);
      kind.lbName.string = rules()?.draw_name[i] ?? '';
      if (ticket) kind.icon.setSpriteFrame(itemPicture(ticket));
      kind.setOnClick(() => this.choose(i), this);
    });
    this.buttons.forEach((button, i) => button.setOnClick(() => this.draw(i), this));
    this.redrawOn([GameEvent.ITEM_CHANGE], this.showDots);
    this.kinds[0]!.checked = true;
    this.choose(0);
    this.showDots();
  }

  private pricesOf(kind: number): readonly (VoItemData | null)[] {
    // Without config for a kind the list is empty; the buttons then get null and draw stops early.
    const prices = rules()?.buy_consume[kind] ?? [];
    return prices.map(({ id, type, count }) => GlobalFunc.parseItem(id, type, count));
  }

  private choose(kind: number): void {
    this.selected = kind;
    this.prices = this.pricesOf(kind);
    this.buttons.forEach((button, i) => button.initByVo(this.prices[i] ?? null));
  }

  private showDots(): void {
    this.kinds.forEach(({ dot }, i) => {
      dot.active = BaoshiMgr.instance.isCanDraw(i + 1);
    });
  }

  private draw(place: number): Promise<unknown> | undefined {
    const price = this.prices[place];
    if (!price || !GlobalFunc.isEnough(price, TIPS_TYPE.matrial)[0]) return undefined;
    // The second button on the third kind sends kind 3 and 10 times.
    return request(() => Bag10.sendBuyBaoshi(this.selected + 1, TIMES[place]!), 's_common_show_awards_7');
  }
}
