import { gameProto } from '#proto';
import { App } from '../../../../App';
import { AppConfig } from '../../../../AppConfig';
import type { CFG_StoreRmbItem } from '../../../../config/autoCFG/ConfigInterface';
import { CFG_PropId_Const as Prop } from '../../../../config/newCfg/core/CFG_PropId_Const';
import { type Markup, markup } from '../../../../engine/parts/markup';
import { PlatFormUtils } from '../../../../platform/PlatFormUtils';
import { Chat7 } from '../../../net/protocol/Chat7';
import { Store4 } from '../../../net/protocol/Store4';
import { HtmlUtils } from '../../../utils/HtmlUtils';
import { ask } from '../../msgBox/model/ask';
import { now } from './buying';
import { findOffer } from './offers';

/** The server takes it for an order before it takes it for chat. */
const CHANNEL = gameProto.enum_def.ChatMsgType.Channel_Secret;

/**
 * The one way to pay for whatever is priced in money. What he then has comes from the server, by its own messages: a window
 * that was closed meanwhile, or a page that was loaded anew, misses nothing.
 */
export function pay(type: number, id: number): unknown {
  const offer = findOffer(type, id);
  if (!offer) return App.showTip(markup`没有该配置 ${type} ${id}`);
  const hero = App.acModel;
  if (!hero) return;
  const vouchers = hero.getPropValueAsNumber(Prop.GoldMoney);
  if (AppConfig.isCanUseExMoney && vouchers >= offer.rmb) return payWithVouchers(offer, vouchers);
  const sdk = App.SdkManger.getSdkBase();
  const canPay = !PlatFormUtils.isWxPlatform() || PlatFormUtils.isAndroidPlatform();
  if (canPay && sdk && sdk.SdkName !== 'SdkBase') return sdk.sdkPay(offer);
  debugPay(id);
}

async function payWithVouchers({ id, rmb }: CFG_StoreRmbItem, vouchers: number): Promise<void> {
  const green = (count: number): Markup => HtmlUtils.makeGreenHtml(markup`${count}代金券`);
  const text = markup`是否使用${green(rmb)}抵扣现金购买？<br/>当前剩余：${green(vouchers)}`;
  if (await ask({ text })) now(() => Store4.sendBuyStoreItemWithExMoney(id));
}

/** Only servers for tests grant it. */
export function debugPay(id: number): void {
  const command = markup`@rmb ${id}`;
  now(() => {
    Chat7.sendChatMessage(CHANNEL, command);
    App.showTip(markup`发送充值GM指令 ${command}`);
  });
}
