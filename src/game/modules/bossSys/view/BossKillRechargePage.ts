/*
 * Shows how much the player has paid in total, how much is missing for the next tier, and the list
 * of tiers beneath. Everything is drawn by updateContent, which runs at the start, when the
 * payment total or the claim flags change, and when the day changes. The hero on the stage is set
 * up once from configuration.
 */
import { App } from '../../../../App';
import { CFG_FakeRecharge, CFG_FakeRechargeBase } from '../../../../config/autoCFG/ConfigInterface';
import { GameEvent } from '../../../../config/GameEvent';
import { CFG_PropId_Const as Prop } from '../../../../config/newCfg/core/CFG_PropId_Const';
import { ViewId } from '../../../../config/ViewConst';
import { markup } from '../../../../engine/parts/markup';
import type { VirtualViewList } from '../../../../framework/game/VirtualList/VirtualViewList';
import { ownNumber } from '../../../../manager/ownNumber';
import { BasePage } from '../../../component/base/BasePage';
import type { UIButton } from '../../../component/buttons/UIButton';
import type { RichTextEx } from '../../../component/texts/RichTextEx';
import type { HeroCom } from '../../commonComp/heroes/HeroCom';
import { stateOfWelfare } from '../model/rewards';
import type { RoadOpening } from './BossSysActivityView';

const SOMEBODY = 24;

/** Gifts for all that was ever paid. Red packets count as well. */
export class BossKillRechargePage extends BasePage<RoadOpening> {
  hero!: HeroCom;
  totalLab!: RichTextEx;
  nextLab!: RichTextEx;
  tiers!: VirtualViewList<CFG_FakeRecharge>;
  goBtn!: UIButton;

  protected override start(): void {
    // The configured modes give the hero and then the weapon. A missing hero falls back to
    // SOMEBODY, a missing weapon to the one the player holds.
    const [hero = SOMEBODY, weapon = ownNumber(Prop.CREATURE_WeaponId)] = CFG_FakeRechargeBase.getOrign()?.modes ?? [];
    this.hero.changeHero(hero, weapon);
    this.goBtn.setOnClick(this.go, this);
    this.listenOwn([Prop.AllRechargeCount, Prop.FakeRechargeFlag], () => this.updateContent());
    this.redrawOn([GameEvent.CROSS_DAY], this.updateContent);
    this.updateContent();
  }

  private updateContent(): void {
    const total = App.acModel?.allRechargeCount ?? 0;
    const tiers = CFG_FakeRecharge.getList();
    // Takes the first tier above the total, which is the nearest one as long as the table runs
    // from small sums to large. With tiers 10, 50 and 100 and a total of 50, it finds 100 and the
    // text asks for 50 more.
    const next = tiers.find(({ condition }) => (condition[0]?.value ?? 0) > total);
    this.totalLab.string = markup`累计充值：<color=#eed757>${total}</color>元`;
    this.nextLab.string = next
      ? markup`再充值<color=#eed757>${(next.condition[0]?.value ?? 0) - total}</color>元可领取一下档奖励`
      : '';
    const isTaken = (tier: CFG_FakeRecharge): boolean => stateOfWelfare(tier) === 'taken';
    // Tiers already taken sink to the end, and both groups keep the order of the table.
    this.tiers.ShowData([...tiers.filter((tier) => !isTaken(tier)), ...tiers.filter(isTaken)], { of: this });
  }

  private go(): void {
    App.ViewManager.closeByUri(ViewId.SHOP_VIEW);
    App.ViewManager.show(ViewId.SHOP_VIEW, undefined);
  }
}
