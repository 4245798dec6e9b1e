/*
 * Shows the daily gift with the cuts made so far, and lets the player cut its price, buy it or
 * call others to cut. Changes in the guild's bargain data, the player's props or the day lead to
 * updateInfo(), which redraws and settles in `act` what the main button does next.
 * onClickBargain() then follows `act` and sends the request, whose result comes back as such a
 * change. The pause on the call button runs apart from this, in update().
 */
import { App } from '../../../../App';
import { CFG_GuildBase } from '../../../../config/autoCFG/ConfigInterface';
import { GameEvent } from '../../../../config/GameEvent';
import { CFG_Describe_Const as Help } from '../../../../config/newCfg/core/CFG_Describe_Const';
import { CFG_PropId_Const as Prop } from '../../../../config/newCfg/core/CFG_PropId_Const';
import { CFG_GuildGiftBagCfg, CFG_GuildGiftBargainCfg } from '../../../../config/newCfg/guild/guildGift';
import type { Label } from '../../../../engine/components/Label';
import type { Node } from '../../../../engine/node/Node';
import { markup } from '../../../../engine/parts/markup';
import type { VirtualViewList } from '../../../../framework/game/VirtualList/VirtualViewList';
import { GlobalFunc, TIPS_TYPE } from '../../../../manager/GlobalFunc';
import { afford } from '../../../../manager/global/costs';
import { RedPointType as Dot } from '../../../../manager/redPoint/RedPointType';
import type { UIButton } from '../../../component/buttons/UIButton';
import type { CustomTimeLab } from '../../../component/numbers/CustomTimeLab';
import { blow, land, MIDDLE } from '../../../component/pictures/blow';
import type { ResSprite } from '../../../component/pictures/ResSprite';
import type { RichTextEx } from '../../../component/texts/RichTextEx';
import { Guild11 } from '../../../net/protocol/Guild11';
import { request, requestChange } from '../../../net/protocol/request';
import { Bundles } from '../../../utils/Bundles';
import { TimerUtil } from '../../../utils/TimerUtil';
import type { VoItemData } from '../../bag/model/VoItemData';
import { showPicture } from '../../commonComp/cells/showItem';
import { ask } from '../../msgBox/model/ask';
import type { GuildBargainVo } from '../model/GuildData';
import { GuildManager } from '../model/GuildManager';
import { GuildWindow } from './GuildWindow';

/**
 * These numbers go to the server as they are, Buy as 2 and Call as 3, so neither order nor values
 * can change freely.
 */
enum Act {
  Cut = 1,
  Buy,
  Call,
}
const SELLER = 'merchant';

/** The gift of the day. Each member cuts its price once; then all buy it for what is left. */
export class GuildBargainView extends GuildWindow {
  cuts!: VirtualViewList<GuildBargainVo>;
  headLab!: RichTextEx;
  totalLab!: Label;
  seller!: Node;
  gift!: ResSprite;
  speech!: Node;
  speechLab!: Label;
  icons: ResSprite[] = [];
  fullLab!: Label;
  stroke!: Node;
  priceLab!: Label;
  things!: VirtualViewList<VoItemData>;
  time!: CustomTimeLab;
  actBtn!: UIButton;
  actLab!: Label;
  bought!: Node;
  callBtn!: UIButton;
  callLab!: Label;
  protected override readonly currencies = [Prop.Coin, Prop.StarCoin, Prop.Doamin];
  private act = Act.Cut;
  /**
   * The price at the last redraw; 0 before the first one.
   */
  private price = 0;
  /**
   * NaN equals nothing, itself included, so the first update() writes the label even if the pause
   * is 0.
   */
  private shownPause = Number.NaN;

  override getViewName(): string {
    return '公会砍价';
  }
  override getHelpBtn(): number {
    return Help.guild_desc3;
  }

  protected override onLoad(): void {
    this.redrawOn([GameEvent.GUILD_GIFT_BARGAIN_CHANGE, GameEvent.CROSS_DAY], this.updateInfo);
    this.listenOwn([Prop.guildBargainBuy, Prop.guildBargainDo], this.updateInfo);
    this.time.setText(markup`<color=#30e57c>$1$</color>后刷新`);
    this.actBtn.setOnClick(this.onClickBargain, this);
    this.callBtn.setOnClick(() => Guild11.sendGuildBargain(Act.Call), this);
    this.bindRedPoint(Dot.GUILD_BARGAIN, this.actBtn.node);
    void this.invite();
  }

  private async invite(): Promise<void> {
    // A figure that can't be loaded leaves the place empty and the rest of the window works on.
    const figure = await this.getPrefabNode(`${Bundles.NPC_MODEL}${SELLER}/${SELLER}_ui`).catch(() => null);
    if (!figure) return;
    // The window may have closed while the figure was loading. Without a parent nothing else would
    // destroy it.
    if (this.isValid) this.seller.addChild(figure);
    else figure.destroy();
  }

  protected override start(): void {
    // Drawn once, since updateInfo() doesn't touch the contents. Entries that give no item are
    // left out.
    this.things.ShowData(GlobalFunc.parseItems(CFG_GuildGiftBagCfg.getBargainGiftList()).filter((one) => one !== null));
    this.updateInfo();
  }

  private updateInfo(): void {
    const guild = GuildManager.instance;
    const hero = App.acModel;
    const full = CFG_GuildBase.getOrign()?.gift_init_consume;
    // Outside a guild, or without a price in the config, the window stays as it was.
    if (!hero?.guildId || !full) return;
    const { bargainInfoList: cuts, bargainLastMoney: price } = guild.guildData;
    const places = CFG_GuildGiftBargainCfg.getMaxBargainTimes();
    this.headLab.string = markup`当前<color=#30E57C>${cuts.length}/${places}</color>人累计砍价`;
    const item = GlobalFunc.parseItem(full.id, full.type, full.count);
    if (item) for (const icon of this.icons) showPicture(icon, item);
    this.totalLab.string = `${guild.getTotalBargainMoney()}`;
    this.fullLab.string = `${full.count}`;
    // The line through the old price follows the width of its text, so the text has to be set
    // first.
    this.stroke.width = 48 + this.fullLab.node.width;
    this.priceLab.string = `${price}`;
    // Plays the effect just when the price has dropped since the last redraw, as from 250 to 190.
    // The first drawing has 0 to compare with and stays still.
    if (this.price && price < this.price) {
      blow(this.gift.node, MIDDLE);
      land(this.priceLab.node);
    }
    // Stored after the comparison above, which needs the old value.
    this.price = price;
    this.time.startMs(App.TimeManager.tomorrowZeroSecondMS - App.TimeManager.getCurServerMS());
    const isBought = hero.guildBargainBuy === 1;
    // Buying opens when all places are used, when nothing is left to pay, or when the player has
    // made his own cut. With places open and 190 left, somebody who hasn't cut yet is asked to cut
    // first.
    const canBuy = cuts.length >= places || price <= 0 || hero.guildBargainStatus === 1;
    // After buying, `act` keeps its old value, which does no harm because the button is hidden.
    if (!isBought) this.act = canBuy ? Act.Buy : Act.Cut;
    this.actBtn.node.active = this.speech.active = !isBought;
    this.bought.active = isBought;
    this.gift.setSpriteFrame(`${Bundles.BIG_PNG}bg_ghkj_${!isBought && canBuy ? '006' : '005'}`);
    this.actLab.string = canBuy ? '购买' : '砍价';
    this.speechLab.string = canBuy ? '不能再少了！' : '欢迎来砍价！';
    this.cuts.UpdateData(cuts);
  }

  protected override update(): void {
    // Counts to one less than the distance, so a time 500 ahead gives 499. A time that is past or
    // missing gives 0.
    const pause = Math.max(0, Math.floor((App.acModel?.guildBargainCD ?? 0) - App.TimeManager.serverTime - 1));
    // Runs again and again, but goes on just when the number shown would change.
    if (pause === this.shownPause) return;
    this.shownPause = pause;
    this.callLab.string = pause ? TimerUtil.getTimeFormat(pause) : '召集砍价';
    // The button is touched at the start and the end of a pause, not at each step of it.
    if (this.callBtn.disabled !== pause > 0) {
      this.callBtn.disabled = pause > 0;
      this.callBtn.setGrayEffect(pause > 0);
    }
  }

  private async onClickBargain(): Promise<unknown> {
    const hero = App.acModel;
    const cost = CFG_GuildBase.getOrign()?.gift_init_consume;
    if (!hero || !cost) return;
    if (this.act === Act.Cut) {
      // `act` stems from the last redraw, so the player's props are read again at the click, here
      // and before buying.
      if (hero.guildBargainStatus === 1) return App.showTip('已砍价');
      return request(() => Guild11.sendGuildBargain(Act.Cut), 's_guild_gift_data_22');
    }
    if (hero.guildBargainBuy === 1) return App.showTip('已购买');
    const count = GuildManager.instance.guildData.bargainLastMoney;
    // Done when the player's own prop changes, the same one that makes updateInfo() show the gift
    // as bought. A cut waits for the new gift data instead.
    const buy = () => requestChange(() => Guild11.sendGuildBargain(Act.Buy), Prop.guildBargainBuy);
    // With nothing left to pay, both the question and the check of money are skipped.
    if (count <= 0) return buy();
    // The config gives the currency, but the count is what is left now, say 190, and not the full
    // price.
    const price = { ...cost, count };
    // A no ends it here and nothing is sent. After a yes, afford() gets the same price that the
    // question showed, with buy as its callback.
    return (await ask({ price, before: markup`是否消耗`, after: '购买' })) && afford(price, TIPS_TYPE.default, buy);
  }
}
