import { App } from '../../../../App';
import { CFG_ElementBossBase, CFG_ElementBossTheme } from '../../../../config/autoCFG/ConfigInterface';
import { GameEvent } from '../../../../config/GameEvent';
import { CFG_PropId_Const as Prop } from '../../../../config/newCfg/core/CFG_PropId_Const';
import { CFGFunction } from '../../../../config/newCfg/core/CFGFunction';
import { FuncId } from '../../../../config/newCfg/core/FuncId';
import { ConditionStd } from '../../../../config/struct/ConditionStd';
import type { Node } from '../../../../engine/node/Node';
import { toWorld } from '../../../../engine/node/space';
import { escape, type Markup, markup } from '../../../../engine/parts/markup';
import { DelayTrigger } from '../../../../framework/utils/Decorators';
import { neighbours } from '../../../../neighbours';
import { BComponent } from '../../../component/base/BComponent';
import type { UIButton } from '../../../component/buttons/UIButton';
import type { CustomTimeLab } from '../../../component/numbers/CustomTimeLab';
import type { ResSprite } from '../../../component/pictures/ResSprite';
import type { RichTextEx } from '../../../component/texts/RichTextEx';
import { Bundles } from '../../../utils/Bundles';
import { showBagMarks } from '../cells/bagMarks';
import { GuideExtraData } from './GuideExtraData';

interface ActivityRow {
  readonly id: number;
  readonly name: Markup;
  readonly funcId: FuncId;
}

/** The first purchase has a picture for each of its steps, from this number. */
const FIRST_PURCHASE = 19;
const CHANGES = [
  GameEvent.ELEMENTAL_BOSS_THEME_CHANGE,
  GameEvent.ITEM_CHANGE,
  GameEvent.EQUIPMENT_UPDATE, // what is worn is no news in the bag
  GameEvent.ABYSS_TRIGGER_DATA_UPDATE,
  GameEvent.CLICK_BAG_ITEM,
  GameEvent.CROSS_DAY,
  GameEvent.GIFTBAG_DATA_CHANGE,
  GameEvent.LOOP_ACT_ID_CHANGE,
  GameEvent.OPEN_DAY_BUY_GIFT_RED_POINT_REFRESH,
] as const;
const PROPERTIES: readonly Prop[] = [
  Prop.Bag1Add,
  Prop.Bag2Add,
  Prop.Bag3Add,
  Prop.Bag4Add,
  Prop.FirstRechargeFlag1,
  Prop.FirstRechargeFlag2,
  Prop.FirstRechargeFlag3,
  Prop.EmblemLevel,
  Prop.OpenDayBuyGiftFlag,
];

/** A button for something that goes on in the game: on the bars over the map, and in the activity hall. */
export class ActivityBtn extends BComponent {
  iconSpr!: ResSprite;
  nameLab!: RichTextEx;
  btn!: UIButton;
  /** Something new, and a full bag. */
  newRedPoint: Node | null = null;
  fullRedPoint: Node | null = null;
  /** "挑战" and "进行中". */
  challengeTag: Node | null = null;
  actOpening: Node | null = null;
  timeLab: CustomTimeLab | null = null;
  funcId = 0;
  /** Of its row; 0 without one. */
  cfgId = 0;
  /** Its place among the others. */
  sort = 0;

  /** What some functions show besides their own icon. */
  private readonly looks: Readonly<Partial<Record<FuncId, () => void>>> = {
    [FuncId.FirstRecharge]: () => {
      const picture = String(neighbours.ShopMgr.getFirstIcon() + FIRST_PURCHASE).padStart(3, '0');
      this.showIcon(`icon_zjm_${picture}`);
    },
    [FuncId.CycleAct]: () => {
      const feast = neighbours.CycleActMgr.getActBaseCfg();
      if (!feast) return;
      this.showIcon(feast.act_icon);
      this.nameLab.string = markup`<color=#ffde6a>${escape(feast.act_name)}</color>`;
    },
    [FuncId.ElementalBoss]: () =>
      this.showIcon(CFG_ElementBossTheme.getOrNull(neighbours.ElementBossMgr.getTheme())?.theme_icon),
    [FuncId.OpenDayBuyGift]: () => this.updateNewRedPoint(),
    [FuncId.Bag]: () => this.updateBagNewRedPoint(),
    [FuncId.AbyssNew]: () => this.updateAbyssChallengeTag(),
  };

  protected override onLoad(): void {
    for (const event of CHANGES) this.listen(event, () => this.setIcon());
    this.listen(GameEvent.MY_ACMODEL_PROP, (id) => PROPERTIES.includes(id) && this.setIcon());
    this.timeLab?.node.on('complete', this.hideTime, this);
  }

  setData({ id, name, funcId }: ActivityRow): void {
    this.cfgId = id;
    this.nameLab.string = name;
    this.updateByFuncId(funcId);
    if (funcId === FuncId.ElementalBossPreview) this.countDown();
  }

  setDataByFuncId(funcId: FuncId): void {
    this.nameLab.string = CFGFunction.getOrNull(funcId)?.name ?? '';
    this.updateByFuncId(funcId);
  }

  updateByFuncId(funcId: FuncId): void {
    const row = CFGFunction.getOrNull(funcId);
    if (!row) return;
    this.funcId = funcId;
    this.showIcon(row.icon);
    this.btn.setOnClick(this.open, this);
    this.unbindAllRedPoints();
    for (const type of row.redPointType ?? []) this.bindRedPoint(type, this.node);
    this.setIcon();
    this.updateOpenServerBossTag();
  }

  setIcon(): void {
    this.looks[this.funcId as FuncId]?.();
  }
  private showIcon(icon: string | undefined): void {
    if (icon) this.iconSpr.setSpriteFrame(Bundles.MODULEICON + icon);
  }

  /** The hall opens below its button, other windows as the guide says that has pointed here. */
  private open(): void {
    const { x, y } = toWorld(this.node, { x: 0, y: 0 });
    const asked = this.node.getComponent(GuideExtraData)?.numbers;
    CFGFunction.openView(this.funcId, this.funcId === FuncId.BrilliantActivity ? [x, y] : asked);
  }

  /** Removes the button if its function is hidden by now, and says so. */
  refresh(): boolean {
    const isHidden = ConditionStd.isHide(this.funcId);
    if (isHidden) this.node.destroy();
    return isHidden;
  }

  // Marks

  @DelayTrigger(100)
  updateBagNewRedPoint(): void {
    showBagMarks(this);
  }

  @DelayTrigger(50)
  updateNewRedPoint(): void {
    if (!this.newRedPoint) return;
    const waits = !!this.node.getChildByName('_redPoint_')?.active;
    this.newRedPoint.active = !waits && !!neighbours.ShopMgr.hasOpenDayBuyGiftNewFlag();
  }

  @DelayTrigger(100)
  updateAbyssChallengeTag(): void {
    const dungeon = neighbours.BoxBagMgr.getTriggerFubenData();
    if (this.challengeTag)
      this.challengeTag.active = !!dungeon?.id && App.TimeManager.getLeftTimeBySerEnd(dungeon.time) > 0;
  }

  @DelayTrigger(100)
  updateOpenServerBossTag(): void {
    const isBoss = this.funcId === FuncId.OpenServerBoss || this.funcId === FuncId.OpenServerBoss2;
    if (this.actOpening) this.actOpening.active = isBoss && neighbours.OpenServerBossMgr.isOpen;
  }

  /** Until the elements invade for the first time. */
  private countDown(): void {
    const left = App.TimeManager.getDayZeroSecond(CFG_ElementBossBase.getOrign()?.open_day ?? 0);
    if (!this.timeLab) return;
    this.timeLab.countLeft(left);
  }
  private hideTime(): void {
    this.timeLab?.clear();
    if (this.timeLab) this.timeLab.node.active = false;
  }
}
