/*
 * The star page for weapons, which supplies StarPanel with the number of materials, the list of
 * them and the request. Drawing the target shows its present and next star and fills the grid with
 * weapons of the same id, followed by iron. A tap sends the series of the chosen materials; the
 * star events that StarPanel listens to then clear the choice and redraw.
 */
import { App } from '../../../../App';
import { CFG_EquipBase } from '../../../../config/autoCFG/ConfigInterface';
import { CFG_EquipWeaponStarCfg } from '../../../../config/newCfg/equipment/CFG_EquipWeaponStarCfg';
import { Equip9 } from '../../../net/protocol/Equip9';
import { request } from '../../../net/protocol/request';
import type { EquipmentData } from '../model/EquipmentData';
import { EquipmentManager } from '../model/EquipmentManager';
import { StrengthViewType } from '../model/upgradeKinds';
import type { AwakeningRow } from './AwakeningRow';
import type { PieceStage } from './PieceStage';
import { StarPanel } from './StarPanel';
import { baseRows, inOrder, luckyRows, specialRows, weaponLuck } from './starRows';
import { by } from './TargetPanel';
import { elementOf, keyOf, weaponTargets } from './weaponTargets';

const manager = EquipmentManager.instance;

/** Stands for another weapon of the same grade. */
const ironOf = (weapon: EquipmentData): number =>
  CFG_EquipBase.getOrign()?.weapon_material[weapon.getQuality() - 1] ?? 0;

/** Lifts a weapon by a star. It eats others of its kind, or the iron for its grade. */
export class WeaponStarPanel extends StarPanel {
  stage!: PieceStage;
  awakening!: AwakeningRow;
  protected override readonly question = { kind: StrengthViewType.STAR, title: '选择需要升星的武器' };

  protected override onLoad(): void {
    this.action.thing = this.stage.flash.node;
  }

  /**
   * Unlike on the refining page, the star comes before the refine level.
   */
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

  /**
   * Read from the row of the star to be reached: a weapon with 2 stars asks row 3. Where no such
   * row exists the result is 0, and StarPanel doesn't count an empty choice as enough.
   */
  protected get needed(): number {
    return CFG_EquipWeaponStarCfg.getByKeys((this.target?.star ?? 0) + 1)?.material_cnt ?? 0;
  }

  protected override draw(weapon: EquipmentData): void {
    const { star } = weapon;
    const isTop = star >= CFG_EquipWeaponStarCfg.getMaxStar();
    this.stage.setPiece(weapon);
    this.stage.cell?.hideStrongLv();
    this.stars.setStar(star, !isTop);
    this.rows.UpdateData([
      ...baseRows(weapon, star),
      ...specialRows(weapon, star),
      { heading: '随机属性' },
      ...luckyRows(inOrder(weapon.getRandomAttrs()), star, weaponLuck()),
    ]);
    this.awakening.setStar(weapon, star);
    this.feeding.active = !isTop;
    // The grid keeps its old items here, which is harmless as the feeding part has just been
    // hidden.
    if (isTop) return this.action.setDone('当前武器已达最高星级');
    this.action.setCosts([]);
    const { bagInfo } = App.UserController;
    const twins = bagInfo
      .getAllEquipByIdExceptStar(weapon.itemConfigId)
      .filter(({ series }) => series !== weapon.series);
    // The quick button takes from the front, so twins are used before iron: with two twins and
    // three needed, one iron is added.
    this.materials.setItems([...twins, ...bagInfo.getAllItemById(ironOf(weapon))], weapon);
  }

  protected async onClickStar(): Promise<void> {
    const { target, needed } = this;
    if (!target) return;
    if (target.star >= CFG_EquipWeaponStarCfg.getMaxStar()) return App.showTip('已提升到最大星级');
    const { chosen } = this.materials;
    if (chosen.length < needed) return App.showTip('材料不足');
    const eaten = chosen.map(({ series }) => series);
    // The result isn't looked at: the redraw hangs on the events, not on this call.
    await request(() => Equip9.sendUpgradeStar(keyOf(target), eaten), 's_weapon_star_up_ret_6');
  }
}
