import { App } from '../../../../App';
import { CFG_EquipBase } from '../../../../config/autoCFG/ConfigInterface';
import { GameEvent } from '../../../../config/GameEvent';
import { CFG_EquipWeaponStarCfg } from '../../../../config/newCfg/equipment/CFG_EquipWeaponStarCfg';
import type { Label } from '../../../../engine/components/Label';
import type { Node } from '../../../../engine/node/Node';
import { markup } from '../../../../engine/parts/markup';
import type { VirtualViewList } from '../../../../framework/game/VirtualList/VirtualViewList';
import type { UIButton } from '../../../component/buttons/UIButton';
import { Equip9 } from '../../../net/protocol/Equip9';
import { request } from '../../../net/protocol/request';
import { ColorUtils } from '../../../utils/ColorUtils';
import type { GrowthAction } from '../../commonComp/GrowthAction';
import type { EquipmentData } from '../model/EquipmentData';
import { EquipmentManager } from '../model/EquipmentManager';
import { StrengthViewType } from '../model/upgradeKinds';
import type { AwakeningRow } from './AwakeningRow';
import type { PieceStage } from './PieceStage';
import type { StarStep } from './StarStep';
import { baseRows, inOrder, luckyRows, type StarRow, specialRows, weaponLuck } from './starRows';
import { by, TargetPanel } from './TargetPanel';
import { elementOf, keyOf, weaponTargets } from './weaponTargets';

const manager = EquipmentManager.instance;

/** Stands for another weapon of the same grade. */
const ironOf = (weapon: EquipmentData): number =>
  CFG_EquipBase.getOrign()?.weapon_material[weapon.getQuality() - 1] ?? 0;

/** Lifts a weapon by a star. It eats others of its kind, or the iron for its grade. */
export class WeaponStarPanel extends TargetPanel {
  stage!: PieceStage;
  stars!: StarStep;
  rows!: VirtualViewList<StarRow>;
  awakening!: AwakeningRow;
  action!: GrowthAction;
  countLab!: Label;
  btnQuick!: UIButton;
  /** Leads there, and then to the button that uses them up. */
  quickDot!: Node;
  /** Materials, while there is another star. */
  feeding!: Node;
  protected override readonly question = { kind: StrengthViewType.STAR, title: '选择需要升星的武器' };

  protected override onLoad(): void {
    this.btnQuick.setOnClick(() => this.materials.choose(this.materials.items.slice(0, this.needed)), this);
    this.action.setOnTap(this.onClickStar, this);
    this.action.thing = this.stage.flash.node;
    this.materials.changed = () => this.showCount();
    this.materials.canAdd = () => {
      const isFull = this.materials.chosen.length >= this.needed;
      if (isFull) App.showTip(markup`已选择${this.needed}个材料`);
      return !isFull;
    };
    this.listen(GameEvent.EQUIPMENT_UPDATE, this.redraw);
    this.listen(GameEvent.EQUIPMENT_STAR_UP_ATTR_UPDATE, () => {
      this.redraw();
      if (this.target) this.action.rise();
    });
  }

  protected override candidates(): readonly EquipmentData[] {
    return weaponTargets(
      by(
        (one) => -one.getQuality(),
        ({ star }) => -star,
        ({ refineLv }) => -refineLv,
        elementOf,
        ({ itemConfigId }) => itemConfigId,
      ),
    );
  }

  protected override hasWork(): boolean {
    return manager.getAllWeaponStarRed();
  }

  private get needed(): number {
    return CFG_EquipWeaponStarCfg.getByKeys((this.target?.star ?? 0) + 1)?.material_cnt ?? 0;
  }

  protected override draw(weapon: EquipmentData): void {
    const { star } = weapon;
    const isTop = star >= CFG_EquipWeaponStarCfg.getMaxStar();
    this.stage.setPiece(weapon);
    this.stars.setStar(star, !isTop);
    this.rows.UpdateData([
      ...baseRows(weapon, star),
      ...specialRows(weapon, star),
      { heading: '随机属性' },
      ...luckyRows(inOrder(weapon.getRandomAttrs()), star, weaponLuck()),
    ]);
    this.awakening.setStar(weapon, star);
    this.feeding.active = !isTop;
    if (isTop) return this.action.setDone('当前武器已达最高星级');
    this.action.setCosts([]);
    const { bagInfo } = App.UserController;
    const twins = bagInfo
      .getAllEquipByIdExceptStar(weapon.itemConfigId)
      .filter(({ series }) => series !== weapon.series);
    this.materials.setItems([
      ...twins,
      ...bagInfo.getAllItemById(ironOf(weapon)).toSorted((a, b) => a.count - b.count),
    ]);
  }

  private showCount(): void {
    const { length } = this.materials.chosen;
    const isEnough = length > 0 && length >= this.needed;
    this.countLab.string = `${length}/${this.needed}`;
    this.countLab.node.color = isEnough ? ColorUtils.GREEN : ColorUtils.WHITE;
    this.action.setReady(isEnough);
    const isWaiting = !!this.target && manager.getWeaponStarRed(this.target);
    this.quickDot.active = isWaiting && !isEnough;
    this.action.setRed(isWaiting && isEnough);
  }

  private async onClickStar(): Promise<void> {
    const { target, needed } = this;
    if (!target) return;
    if (target.star >= CFG_EquipWeaponStarCfg.getMaxStar()) return App.showTip('已提升到最大星级');
    const { chosen } = this.materials;
    if (chosen.length < needed) return App.showTip('材料不足');
    const eaten = chosen.map(({ series }) => series);
    await request(() => Equip9.sendUpgradeStar(keyOf(target), eaten), 's_weapon_star_up_ret_6');
  }
}
