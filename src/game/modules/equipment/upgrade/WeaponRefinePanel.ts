/*
 * Lets the player feed weapons from the bag to a chosen one and shows beforehand what it would
 * gain. Drawing the target fills the material grid, and each change of the choice there leads to a
 * preview, which computes with the added experience but leaves the weapon as it is. The quality
 * tab is a shortcut that makes the same choice in the grid. A tap sends the chosen weapons to the
 * server, and the page is drawn anew when the equipment update arrives.
 */
import { gameProto, type ServerMessages } from '#proto';
import { App } from '../../../../App';
import { GameEvent } from '../../../../config/GameEvent';
import { CFG_EquipWeaponRefinedCfg as Levels } from '../../../../config/newCfg/equipment/CFG_EquipWeaponRefinedCfg';
import type { Sprite } from '../../../../engine/components/Sprite';
import type { Node } from '../../../../engine/node/Node';
import { markup } from '../../../../engine/parts/markup';
import type { VirtualViewList } from '../../../../framework/game/VirtualList/VirtualViewList';
import type { TabCom } from '../../../component/lists/dropDown/TabCom';
import { TabListItemType, type TabRecord } from '../../../component/lists/dropDown/TabDataDefind';
import type { RichTextEx } from '../../../component/texts/RichTextEx';
import { Equip9 } from '../../../net/protocol/Equip9';
import { request } from '../../../net/protocol/request';
import { HtmlUtils } from '../../../utils/HtmlUtils';
import type { GrowingAttr } from '../../commonComp/attributes/AttrHaveNextCell';
import { growingAttrs } from '../../commonComp/attributes/growingAttrs';
import { type GrowthAction, TAP_MS } from '../../commonComp/growth/GrowthAction';
import type { EquipmentData } from '../model/EquipmentData';
import { EquipmentManager } from '../model/EquipmentManager';
import { StrengthViewType } from '../model/upgradeKinds';
import type { PieceStage } from './PieceStage';
import { mealOf, progressOf } from './refining';
import { by, TargetPanel } from './TargetPanel';
import { elementOf, keyOf, weaponTargets } from './weaponTargets';

const { Refined } = gameProto.s_equip_attr_update_4.Type;
const QUALITIES = 10;
/**
 * Milliseconds between the bursting of the materials and the request that uses them up.
 */
const BURST_MS = 250;
const manager = EquipmentManager.instance;

/** Feeds weapons that nobody needs to one that is kept. */
export class WeaponRefinePanel extends TargetPanel {
  stage!: PieceStage;
  levelLab!: RichTextEx;
  expLab!: RichTextEx;
  bar!: Sprite;
  attrs!: VirtualViewList<GrowingAttr>;
  action!: GrowthAction;
  /** Chooses all weapons up to a quality. */
  quality!: TabCom;
  feeding!: Node;
  /**
   * Kept because a tab event is recognised by the identity of its record, not by its content.
   */
  private qualities: readonly TabRecord[] = [];
  protected override readonly question = { kind: StrengthViewType.REFINE, title: '选择需要精炼的武器' };

  protected override onLoad(): void {
    const { materials } = this;
    this.action.setOnTap(this.onClickRefine, this, TAP_MS);
    this.action.thing = this.stage.flash.node;
    materials.changed = () => this.target && this.preview(this.target);
    // Looks at what is chosen already, not at the weapon to be added, so the last one may
    // overshoot. With 100 missing and 90 chosen, a weapon worth 50 is still accepted; at 140 the
    // next is refused.
    materials.canAdd = () => {
      const isFull = this.added >= progressOf(this.target!).missing;
      if (isFull) App.showTip('当前选中的武器提供的吞噬经验已超过精炼上限');
      return !isFull;
    };
    // The event isn't bound to one list: records that this page didn't make are passed over.
    this.listen(GameEvent.TAB_LIST_DATA, (entry) => {
      if (this.target && this.qualities.includes(entry)) this.chooseUpTo(entry.data.index);
    });
    // The redraw comes first, so that the effect runs over the new values. It is left out while
    // the page is hidden.
    this.listen(GameEvent.EQUIPMENT_UPDATE, (hasRisen) => {
      this.redraw();
      if (hasRisen && this.target && this.node.activeInHierarchy) this.action.rise(null, this.attrs);
    });
  }

  protected override start(): void {
    // Index 0 stands for no choice, so there is one entry more than there are qualities.
    this.qualities = Array.from({ length: QUALITIES + 1 }, (_, quality) => {
      const name = quality ? `${App.getLanCustom(`item_quality_${quality}`)}及以下` : '无';
      return { type: TabListItemType.TabItem1, data: { index: quality, name, quality } };
    });
    this.quality.setTabList(this.qualities);
  }

  /**
   * The cast holds because draw puts nothing but equipment into this grid. Experience that a
   * material was fed earlier counts too: a base of 100 and 250 refined give 350.
   */
  private get added(): number {
    return (this.materials.chosen as readonly EquipmentData[]).reduce((sum, weapon) => sum + mealOf(weapon), 0);
  }

  /**
   * Best first: quality, refine level and star are negated to count downwards, element and id
   * count upwards to settle ties.
   */
  protected override candidates(): readonly EquipmentData[] {
    return weaponTargets(
      by(
        (one) => -one.getQuality(),
        ({ refineLv }) => -refineLv,
        ({ star }) => -star,
        elementOf,
        ({ itemConfigId }) => itemConfigId,
      ),
    );
  }

  protected override hasWork(): boolean {
    return manager.getWeaponRefineRed();
  }

  protected override draw(weapon: EquipmentData): void {
    const { level, most } = progressOf(weapon);
    this.stage.setPiece(weapon);
    this.stage.cell?.hideStrongLv();
    // The weapon itself is left out by its series, as it can't eat itself. The rising order of
    // quality is what chooseUpTo relies on.
    const food = App.UserController.bagInfo
      .getAllEquipsExceptStar()
      .filter(({ series }) => series !== weapon.series)
      .sort(
        by(
          (one) => one.getQuality(),
          elementOf,
          ({ itemConfigId }) => itemConfigId,
        ),
      );
    this.materials.setItems(food, weapon);
    // The tab falls back to none only if nothing is chosen, so a redraw in the middle of choosing
    // leaves it alone.
    if (!this.materials.chosen.length) this.quality.setTabSelect(0);
    // Materials vanish only at the highest level of all. A weapon held back by its stars keeps
    // them in view, though the action is closed.
    this.feeding.active = level < Levels.getRefineMaxLv();
    if (level >= Levels.getRefineMaxLv()) this.action.setDone('当前武器已达最高精炼等级');
    else if (level >= most) this.action.setDone('升星可提升最大精炼等级');
    else this.action.setCosts([]);
  }

  /**
   * Takes have and need from the present level, even if the added experience spans several. With
   * 30 of 150 and 200 added, the label reads 30+200/150 and the bar stops at full.
   */
  private preview(weapon: EquipmentData): void {
    const { added } = this;
    const { level, most, gain, have, need } = progressOf(weapon, added);
    const more = (value: number) => (value > 0 ? HtmlUtils.makeGreenHtml(markup`+${value}`) : '');
    this.levelLab.string = markup`精炼等级：${level}${more(gain)}${level < most ? markup`/${most}` : ''}`;
    this.expLab.string = have ? markup`${have}${more(added)}/${need}` : markup`${added}/${need}`;
    // A need of 0 shows a full bar and avoids a division by zero.
    this.bar.fill = need ? Math.min(1, (have + added) / need) : 1;
    // Level 0 borrows the attributes of level 1, and the last argument below says that nothing is
    // given yet.
    const now = Levels.getRefineCfg(Math.max(1, level))?.attr;
    this.attrs.UpdateData(growingAttrs(now, gain ? Levels.getRefineCfg(level + gain)?.attr : null, level > 0));
    this.action.setReady(added > 0);
  }

  /** From the poorest on, until the weapon has enough. */
  private chooseUpTo(quality: number): void {
    let { missing } = progressOf(this.target!);
    const chosen: EquipmentData[] = [];
    for (const weapon of this.materials.items as readonly EquipmentData[]) {
      // Stopping at the first weapon that is too good is enough, since the items are sorted by
      // quality. With 100 missing and meals of 40, 40 and 50, all three are taken.
      if (weapon.getQuality() > quality || missing <= 0) break;
      chosen.push(weapon);
      missing -= mealOf(weapon);
    }
    this.materials.choose(chosen);
  }

  private onClickRefine(): unknown {
    const { target } = this;
    if (!target) return undefined;
    const { level, most } = progressOf(target);
    if (level >= Levels.getRefineMaxLv()) return App.showTip('已达最大精炼等级');
    if (level >= most) return App.showTip('升星可提升最大精炼等级');
    const { chosen } = this.materials;
    if (!chosen.length) return App.showTip('请选择需要吞噬的武器');
    // Fixed at the tap, so a choice changed during the burst doesn't alter what is sent.
    const food = chosen.map(({ series }) => series);
    // The same message also carries a type, and only this one answers the request.
    const isRefined = ({ type }: ServerMessages['s_equip_attr_update_4']): boolean => type === Refined;
    const feed = async (): Promise<void> => {
      const send = (): void => Equip9.sendUpgradeRefine(keyOf(target), food);
      // Refused, the weapons that have burst are still there.
      if (!(await request(send, 's_equip_attr_update_4', isRefined))) this.redraw();
    };
    // Without a burst there is nothing to wait for.
    if (!this.materials.burst()) return feed();
    // Not by the clock of the page: it stands still while another page is shown, and would feed the weapons much later.
    return new Promise((resolve) => this.trackTimeout(setTimeout(() => resolve(feed()), BURST_MS)));
  }
}
