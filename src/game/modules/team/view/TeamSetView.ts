/*
 * Edits a team's target, sub-target, level range and accept mode, and sends them in one request.
 * start fills the steppers and tabs from TeamManager. Choices come back as TAB_LIST_DATA events,
 * which the listener in onLoad sorts by tab type into three private fields; a new target also
 * rebuilds the sub-target tab. confirm reads the levels from the steppers and the rest from those
 * fields.
 */
import { App } from '../../../../App';
import { CFG_TeamBase } from '../../../../config/autoCFG/ConfigInterface';
import { GameEvent } from '../../../../config/GameEvent';
import { Throttle } from '../../../../framework/utils/Decorators';
import { PlainView } from '../../../component/base/BaseView';
import type { UIButton } from '../../../component/buttons/UIButton';
import type { TabCom } from '../../../component/lists/dropDown/TabCom';
import { TabItemType, TabListItemType, type TabRecord } from '../../../component/lists/dropDown/TabDataDefind';
import type { StepCom } from '../../../component/numbers/StepCom';
import { Team20 } from '../../../net/protocol/Team20';
import { AutoAccept, TeamJoinBtnType, TeamManager } from '../model/TeamManager';

declare module '../../../../config/ViewConst' {
  interface ViewData {
    [ViewId.TEAM_SETTING_VIEW]: undefined;
  }
}

/**
 * index is the value that confirm sends, not the place in the list. The first entry is also the
 * one selected when the team's saved limit matches none.
 */
const MODES = [
  { name: '开启', index: AutoAccept.On },
  { name: '关闭', index: AutoAccept.Off },
  { name: '仅限公会成员和好友', index: AutoAccept.Known },
];

/**
 * One event serves all three tabs, so entries stamps each record with its tab's type and the
 * listener tells them apart by it.
 */
const { TabItemType1: TARGET, TabItemType2: AUTO, TabTeamSubTargetType: FLOOR } = TabItemType;
const entries = (
  tabItemType: TabItemType,
  list: readonly { readonly name: string; readonly index: number }[],
): TabRecord[] => list.map((data) => ({ type: TabListItemType.TabItem1, tabItemType, data: { ...data, quality: 0 } }));

/** The leader says what the team is for, and who may come. */
export class TeamSetView extends PlainView {
  targetTab!: TabCom;
  subTargetTab!: TabCom;
  autoTab!: TabCom;
  leftStep!: StepCom;
  rightStep!: StepCom;
  btnCancel!: UIButton;
  btnSure!: UIButton;

  override showMask = true;
  override canClickBgClose = true;

  /**
   * Changes only in chooseTarget, on an event of the target tab; start doesn't copy the saved
   * target here.
   */
  private targetIdx = 0;
  private subTargetIdx = 0;
  private autoIdx = AutoAccept.On;

  protected override onLoad(): void {
    this.btnCancel.setOnClick(this.close, this);
    this.btnSure.setOnClick(this.confirm, this);
    this.listen(GameEvent.TAB_LIST_DATA, ({ tabItemType, data: { index } }) => {
      if (tabItemType === TARGET) this.chooseTarget(index);
      if (tabItemType === AUTO) this.autoIdx = index;
      if (tabItemType === FLOOR) this.subTargetIdx = index;
    });
    // Whoever types a number keeps them in order.
    this.leftStep.setConfirmCallback((value) => this.leftStep.setValue(Math.min(value, this.rightStep.currentValue)));
    // With 30 on the left, 20 typed on the right becomes 30.
    this.rightStep.setConfirmCallback((value) => this.rightStep.setValue(Math.max(value, this.leftStep.currentValue)));
    for (const step of [this.leftStep, this.rightStep]) step.setLRPostion(true);
  }

  protected override start(): void {
    const { teamTarget, teamSubTarget, teamLevelMin, teamLevelMax, limit } = TeamManager.instance;
    const { limit_min_lv: least, limit_max_lv: most } = CFG_TeamBase.getConstants();
    this.leftStep.init(least, most, 1, least);
    this.rightStep.init(least, most, 1, most);
    // Without a limit, everybody may come.
    if (teamLevelMin || teamLevelMax) {
      this.leftStep.setValue(teamLevelMin);
      this.rightStep.setValue(teamLevelMax);
    }
    // Stored before the target tab is filled, because chooseTarget preselects from it. The
    // sub-target tab stays hidden until a target that has sub-targets is chosen.
    this.subTargetIdx = teamSubTarget;
    this.subTargetTab.node.active = false;
    this.targetTab.setTabList(
      entries(
        TARGET,
        TeamJoinBtnType.map(({ title, type }) => ({ name: title, index: type })),
      ),
      teamTarget,
    );
    // findIndex gives −1 for a limit that MODES doesn't hold; Math.max turns that into 0.
    this.autoTab.setTabList(
      entries(AUTO, MODES),
      Math.max(
        0,
        MODES.findIndex(({ index }) => index === limit),
      ),
    );
  }

  /**
   * Choosing the current target again leaves the sub-target tab as it is.
   */
  private chooseTarget(target: number): void {
    if (target === this.targetIdx) return;
    this.targetIdx = target;
    const floors = TeamManager.instance.getTeamSubTargetList(target);
    this.subTargetTab.node.active = floors.length > 0;
    if (!floors.length) return;
    // Sub-targets count from 1 and the tab's selection from 0: a stored 3 selects 2. Raising 0 to
    // 1 keeps the subtraction below from giving −1.
    if (this.subTargetIdx <= 0) this.subTargetIdx = 1;
    this.subTargetTab.setTabList(
      entries(
        FLOOR,
        floors.map(({ name, id }) => ({ name, index: id })),
      ),
      this.subTargetIdx - 1,
    );
  }

  @Throttle()
  private confirm(): void {
    const [least, most] = [this.leftStep.currentValue, this.rightStep.currentValue];
    // Equal levels pass. With 50 and 40 nothing is sent, and the window stays open for a
    // correction.
    if (least > most) return App.showTip('请输入正确的等级范围');
    Team20.sendTeamSetting(this.targetIdx, least, most, this.autoIdx, this.subTargetIdx);
    this.close();
  }
}
