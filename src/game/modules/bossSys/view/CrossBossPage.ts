/*
 * Extends the boss page for soul bosses with a count of claims, a countdown to the next one, a
 * button to travel and buttons for the privileges. The details of a boss are held back by isKnown
 * until onNews has run once. The privilege buttons load asynchronously, so updateBtn numbers its
 * runs and lets the latest one fill the container.
 */
import { App } from '../../../../App';
import { CFG_PropId_Const as Prop } from '../../../../config/newCfg/core/CFG_PropId_Const';
import { CFGFunction } from '../../../../config/newCfg/core/CFGFunction';
import { CFGGlobalDefine } from '../../../../config/newCfg/core/CFGGlobalDefine';
import type { FuncId } from '../../../../config/newCfg/core/FuncId';
import { CFG_BossInfoEx } from '../../../../config/newCfg/world/bosses';
import { ConditionStd } from '../../../../config/struct/ConditionStd';
import type { Node } from '../../../../engine/node/Node';
import { markup } from '../../../../engine/parts/markup';
import { ownNumber } from '../../../../manager/ownNumber';
import type { UIButton } from '../../../component/buttons/UIButton';
import type { CustomTimeLab } from '../../../component/numbers/CustomTimeLab';
import type { RichTextEx } from '../../../component/texts/RichTextEx';
import { MapManager } from '../../../map/MapManager';
import { ActivityBtn } from '../../commonComp/notices/ActivityBtn';
import { BossSysMgr } from '../model/BossSysMgr';
import { claimsText } from '../model/claims';
import { BossSysPage } from './BossSysPage';

/** The bosses that guard soul cards, where heroes of all servers meet. Only a few of them a day can be a hero's own. */
export class CrossBossPage extends BossSysPage {
  countLab!: RichTextEx;
  time!: CustomTimeLab;
  goBtn!: UIButton;
  /** Leads to the privileges. */
  functions!: Node;
  /**
   * Number of the latest run of updateBtn, compared after the wait.
   */
  private round = 0;

  protected override type = CFG_BossInfoEx.SOUL_BOSS;
  protected override hasTimes = true;
  protected override keepsBoss = true;
  /**
   * Goes from false to true once and is not reset when another place is chosen.
   */
  private isKnown = false;

  protected override start(): void {
    this.time.setText(`(<color=#30e57c>$1$</color>后归属次数<color=#30e57c>+1</color>)`);
    // Sets the label to zero when the countdown ends; a new wait begins when showClaims runs
    // again.
    this.time.node.on('complete', () => this.time.countLeft(0), this);
    this.goBtn.setOnClick(this.go, this);
    this.listenOwn([Prop.SoulCardBossNextAddTime, Prop.SoulCardBossMaxTimes, Prop.SoulCardBossLeftTimes], () =>
      this.showClaims(),
    );
    this.listenOwn([Prop.PrivilegeActiveFlag], () => void this.updateBtn());
    this.showClaims();
    void this.updateBtn();
  }

  protected override onNews(): void {
    super.onNews();
    // Has to be set before updateContent, which returns without drawing while it is false.
    this.isKnown = true;
    this.updateContent();
  }
  /** The first boss waits for news of his place. */
  protected override updateContent(): void {
    if (this.isKnown) super.updateContent();
  }

  private showClaims(): void {
    const { instance } = BossSysMgr;
    const [left, most] = [instance.getSoulBossBelongCount(), instance.getSoulBossMaxBelongCount()];
    this.countLab.string = markup`${claimsText(left, most)}`;
    const next = ownNumber(Prop.SoulCardBossNextAddTime);
    // At the full number no further claim is awaited, so the countdown is 0. With 2 of 3 left it
    // runs to the time the server gave, with 3 of 3 it does not.
    const wait = left < most ? App.TimeManager.getLeftTimeBySerEnd(next) : 0;
    this.time.countLeft(wait);
  }

  private go(): void {
    const { scene, tp } = this.chosen ?? { scene: [], tp: [] };
    // Travel goes to the first scene of the boss, so being there already gives a tip instead of a
    // teleport.
    if (scene[0] === MapManager.curMapId) return App.showTip('已在当前线路');
    App.teleProtNpc(tp[0]);
  }

  private async updateBtn(): Promise<void> {
    const round = ++this.round;
    const ids = ['soulcar_boss_funId1', 'soulcar_boss_funId2'].map((key) => Number(CFGGlobalDefine.getByKey(key)));
    const shown = ids.filter((id) => ConditionStd.checkAllMet(CFGFunction.getOrNull(id)?.showConditions));
    // A prefab that fails to load becomes null rather than being dropped, so the positions still
    // match those in shown.
    const buttons = await Promise.all(shown.map(() => this.getPrefabNode('ui/mainUI/activityBtn').catch(() => null)));
    // If the flags change during the wait, run 1 finds round at 2 and destroys the buttons it
    // loaded, as they were never attached. The same happens when the page is gone by then.
    if (round !== this.round || !this.isValid) return buttons.forEach((button) => void button?.destroy());
    // The old buttons are removed only after the new ones have loaded, so the container does not
    // stand empty during the wait.
    this.functions.destroyChildren();
    buttons.forEach((button, i) => {
      if (!button) return;
      this.functions.addChild(button);
      button.getComponent(ActivityBtn)?.setDataByFuncId(shown[i] as FuncId);
    });
  }
}
