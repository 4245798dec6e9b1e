/*
 * Shows the merchant's wares and two ways to have them replaced: by an advertisement, or for a
 * price that depends on how often it was done. The stock and the number of refreshes live in
 * ShopMgr, and the page only reads them. A tap sends a request and changes nothing here; the page
 * is drawn again when MYSTIC_SHOP_REFRESH arrives.
 */
import { App } from '../../../../App';
import { CFG_StoreBase } from '../../../../config/autoCFG/ConfigInterface';
import { GameEvent } from '../../../../config/GameEvent';
import { Skeleton } from '../../../../engine/components/Skeleton';
import type { Node } from '../../../../engine/node/Node';
import { FADE_IN } from '../../../../framework/game/VirtualList/VirtualListTypes';
import type { VirtualViewList } from '../../../../framework/game/VirtualList/VirtualViewList';
import { GlobalFunc, TIPS_TYPE } from '../../../../manager/GlobalFunc';
import { afford } from '../../../../manager/global/costs';
import { RedPointType as Dot } from '../../../../manager/redPoint/RedPointType';
import { BasePage } from '../../../component/base/BasePage';
import { Store4 } from '../../../net/protocol/Store4';
import { Bundles } from '../../../utils/Bundles';
import { PRICE_ALONE } from '../../commonComp/prices/AssetComp';
import type { CommonAdBtn } from '../../commonComp/prices/CommonAdBtn';
import type { ConsumeBtn } from '../../commonComp/prices/ConsumeBtn';
import { now } from '../model/buying';
import { type MysticItemInfo, ShopMgr } from '../model/ShopMgr';

const SELLER = 'merchant';

/** The travelling merchant. He sells each thing once, and brings others if he is asked to. */
export class ShopMysteryPage extends BasePage {
  list!: VirtualViewList<MysticItemInfo>;
  seller!: Node;
  adBtn!: CommonAdBtn;
  consumeBtn!: ConsumeBtn;

  protected override onLoad(): void {
    this.list.SetItemAppearAnimation(FADE_IN);
    this.redrawOn([GameEvent.MYSTIC_SHOP_REFRESH], this.updateContent);
    this.consumeBtn.setOnClick(this.onClickConsume, this);
    this.bindRedPoint(Dot.SHOP_MYSTERY_ADBTN_RED, this.adBtn.node);
    // Not waited for, so the wares needn't wait for the figure.
    void this.showSeller();
  }

  override onPage(): void {
    this.updateContent();
  }

  private async showSeller(): Promise<void> {
    // A figure that fails to load becomes null, and the page goes on without it.
    const figure = await this.getPrefabNode(`${Bundles.NPC_MODEL}${SELLER}/${SELLER}_ui`).catch(() => null);
    // The page may be gone by the time the figure arrives. The figure then has no parent to be
    // cleared away with, so it is destroyed here.
    if (!figure || !this.isValid) return void figure?.destroy();
    this.seller.addChild(figure).find('ske')?.getComponent(Skeleton)?.play('animation', true);
  }

  private updateContent(): void {
    const { itemInfoList } = ShopMgr.instance.mysticData;
    // sort works in place, so it gets a copy and ShopMgr's own list keeps its order. Unsold things
    // come first, then the lower idx: 1 sold, 2 unsold and 3 unsold are shown as 2, 3, 1.
    this.list.UpdateData([...itemInfoList].sort((a, b) => Number(a.isBuy) - Number(b.isBuy) || a.idx - b.idx));
    const { mystic_ad_id, mystic_consume } = CFG_StoreBase.getConstants();
    this.adBtn.initAdInfo(mystic_ad_id, this.onClickWatchAd, this, '免费刷新');
    // priceNow takes the first entry whose vvv is above the refreshes made, so the entries must
    // rise. With 3 and 6, two refreshes give the first price, three give the second, and six give
    // none. The button then keeps the last price.
    const price = priceNow() ?? mystic_consume.at(-1);
    this.consumeBtn.initByVo(price ? GlobalFunc.parseItem(price.id, price.type, price.count) : null, PRICE_ALONE);
  }

  private onClickWatchAd(): void {
    now(() => Store4.sendRefreshMystic(true));
  }

  private onClickConsume(): void {
    // Worked out anew at the tap, without the fallback to the last price: when the entries are
    // used up there is only a tip and nothing is paid.
    const price = priceNow();
    if (!price) return App.showTip('已无刷新次数');
    afford(price, TIPS_TYPE.default, () => now(() => Store4.sendRefreshMystic()));
  }
}

/** It rises with each time. */
const priceNow = () =>
  CFG_StoreBase.getConstants().mystic_consume.find(({ vvv }) => vvv > ShopMgr.instance.mysticData.refreshTimes);
