/*
 * Runs the draws for souls: it shows the prizes, the cost of one or ten draws and how many are
 * left until the certain one. A tap goes through a delay, then a count of the keys in the bag; if
 * some are missing, the player is asked to buy them before the same draw is sent. The answer comes
 * back as events, which change the count and the red dots. The first icon is needed throughout,
 * since it moves with each draw.
 */
import { App } from '../../../../App';
import { CFG_SoulCelebrationBase } from '../../../../config/autoCFG/ConfigInterface';
import { GameEvent } from '../../../../config/GameEvent';
import type { CostEntry } from '../../../../config/struct/cells';
import { ViewId } from '../../../../config/ViewConst';
import type { Label } from '../../../../engine/components/Label';
import type { Node } from '../../../../engine/node/Node';
import { markup } from '../../../../engine/parts/markup';
import { DelayTrigger } from '../../../../framework/utils/Decorators';
import { GlobalFunc, TIPS_TYPE } from '../../../../manager/GlobalFunc';
import { afford } from '../../../../manager/global/costs';
import { BasePage } from '../../../component/base/BasePage';
import type { UIButton } from '../../../component/buttons/UIButton';
import { blow, crouch, MIDDLE } from '../../../component/pictures/blow';
import type { ResSprite } from '../../../component/pictures/ResSprite';
import { Activity102 } from '../../../net/protocol/Activity102';
import { Bundles } from '../../../utils/Bundles';
import { StringUtils } from '../../../utils/StringUtils';
import { PLAIN } from '../../commonComp/prices/AssetComp';
import type { ConsumeBtn } from '../../commonComp/prices/ConsumeBtn';
import { GodGearMgr } from '../../godGear/model/GodGearMgr';
import { ask } from '../../msgBox/model/ask';
import { now } from '../../shop/model/buying';
import { SoulCelebrationMgr } from '../model/SoulCelebrationMgr';

/** So many draws bring a piece of soul gear for certain. */
const MAX_DRAW_COUNT = 100;
/** Who taps once and then ten times wants ten. */
const GATHER_MS = 300;
const [ONE, TEN] = [1, 10];

const feast = SoulCelebrationMgr.instance;

/** The treasury of souls: keys open it. */
export class SoulTreasurePage extends BasePage {
  /** The largest one comes first. */
  icons: ResSprite[] = [];
  iconButtons: UIButton[] = [];
  countLab!: Label;
  btnTask!: UIButton;
  btnReward!: UIButton;
  btnOne!: ConsumeBtn;
  btnTen!: ConsumeBtn;
  taskDot!: Node;
  oneDot!: Node;
  tenDot!: Node;

  protected override onLoad(): void {
    // The slot is the index shared by the buttons, the icons and the configured items, so the
    // three lists have to keep one order.
    this.iconButtons.forEach((button, slot) => button.setOnClick(() => this.onClickTips(slot)));
    this.btnTask.setOnClick(() => void App.ViewManager.show(ViewId.SOUL_TASK_VIEW));
    this.btnReward.setOnClick(() => void App.ViewManager.show(ViewId.SOUL_TREASURE_REWARD_VIEW));
    this.btnOne.setOnClick(() => this.onClickDraw(ONE));
    this.btnTen.setOnClick(() => this.onClickDraw(TEN));
    // Tasks and items change the dots without touching the icons, the costs or the count.
    this.redrawOn([GameEvent.SOUL_CELEBRATION_TASK_CHANGE, GameEvent.ITEM_CHANGE], this.updateRedPoint);
    // Just this event leads to the burst of the first icon; a changed item doesn't set it off.
    this.listen(GameEvent.SOUL_CELEBRATION_COUNT_CHANGE, this.updateDrawCount);
  }

  protected override start(): void {
    this.updateView();
  }

  private updateView(): void {
    const { consume, show_items = [] } = CFG_SoulCelebrationBase.getOrign() ?? {};
    this.icons.forEach((icon, slot) => {
      // A slot without an item looks up id 0; if no gear comes of it, the icon is left alone.
      const gear = GodGearMgr.instance.getGodGearIdByItemId(show_items[slot]?.id ?? 0);
      const row = gear && GodGearMgr.instance.getGodGearCfg(gear);
      // Without a piece of its own it keeps the picture that it has.
      if (row) icon.setSpriteFrame(`${Bundles.GOD_GEAR_ICON}icon_sz_yuanhua_${StringUtils.getIdStr(row.icon_id)}`);
    });
    for (const [button, times] of [
      [this.btnOne, ONE],
      [this.btnTen, TEN],
    ] as const) {
      // The configured price is for one draw: a price of 2 keys shows 2 on one button and 20 on
      // the other. Without a price the button gets null.
      const cost = consume && GlobalFunc.parseItem(consume.id, consume.type, consume.count * times);
      button.initByVo(cost ?? null, PLAIN);
    }
    // Draws left until the certain piece: 0 draws give 100, 37 give 63, 99 give 1, and 100 start
    // again at 100. The label thus runs from 100 down to 1 and doesn't show 0.
    this.countLab.string = String(MAX_DRAW_COUNT - (feast.soulData.drawCount % MAX_DRAW_COUNT));
    this.updateRedPoint();
  }

  private updateDrawCount(): void {
    this.countLab.string = String(MAX_DRAW_COUNT - (feast.soulData.drawCount % MAX_DRAW_COUNT));
    // Follows the crouch that began when the draw was sent.
    blow(this.icons[0]!.node, MIDDLE);
  }

  private updateRedPoint(): void {
    this.taskDot.active = feast.hasSoulCelebrationTaskRedPoint();
    this.oneDot.active = feast.hasSoulCelebrationDrawRed(ONE);
    this.tenDot.active = feast.hasSoulCelebrationDrawRed(TEN);
  }

  private onClickTips(slot: number): void {
    const thing = CFG_SoulCelebrationBase.getOrign()?.show_items[slot];
    // The amount is given as 1, whatever the configuration holds, and the tip is placed by the
    // icon that was tapped.
    if (thing) GlobalFunc.showItemTips(GlobalFunc.parseItem(thing.id, thing.type, 1), this.icons[slot]!.node);
  }

  /**
   * Both steps sit in the callback, so a draw that is turned down, as while another waits for its
   * answer, neither moves the icon nor sends anything.
   */
  private draw(times: number): void {
    now(() => {
      crouch(this.icons[0]!.node, MIDDLE);
      Activity102.requestSoulCelebrationDraw(times);
    });
  }

  /** What is missing of the keys can be bought on the way. */
  @DelayTrigger(GATHER_MS)
  private onClickDraw(times: number): void {
    const { consume, consumeReplace: price } = CFG_SoulCelebrationBase.getOrign() ?? {};
    // Without both prices nothing is sent, as the missing keys couldn't be paid for.
    if (!consume || !price) return;
    // With 1 key a draw, ten draws and 4 keys in the bag, 6 are missing, and the price of one key
    // is taken six times. With 10 or more the result is 0 or less, and the draw goes out at once.
    const missing = consume.count * times - App.UserController.bagInfo.getItemNumById(consume.id);
    if (missing <= 0) this.draw(times);
    else void this.buyKeys({ ...price, count: price.count * missing }, times);
  }
  private async buyKeys(price: CostEntry, times: number): Promise<void> {
    // The kind of money is part of this name, so what is kept under it for one kind doesn't count
    // for another.
    const today = `bind_soul_treasure_buy_count_prop_type_${price.type}`;
    const isAgreed = await ask({ price, before: markup`天使秘钥不足，是否花费`, after: '购买天使秘钥寻宝？', today });
    // The page may be gone by the time the player answers, hence the second check. The draw is
    // handed to afford as a callback, so it isn't sent from here directly.
    if (isAgreed && this.isValid) afford(price, TIPS_TYPE.default, () => this.draw(times));
  }
}
