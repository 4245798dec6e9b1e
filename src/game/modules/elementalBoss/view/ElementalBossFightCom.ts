import { App } from '../../../../App';
import { GameEvent } from '../../../../config/GameEvent';
import { CFG_PropId_Const as Prop } from '../../../../config/newCfg/core/CFG_PropId_Const';
import { FuncId } from '../../../../config/newCfg/core/FuncId';
import { ViewId } from '../../../../config/ViewConst';
import type { Node } from '../../../../engine/node/Node';
import { Throttle } from '../../../../framework/utils/Decorators';
import { RedPointType } from '../../../../manager/redPoint/RedPointType';
import { neighbours } from '../../../../neighbours';
import type { UIButton } from '../../../component/buttons/UIButton';
import { Team20 } from '../../../net/protocol/Team20';
import type { TeamMemberInfoItem } from '../../commonComp/TeamMemberInfoItem';
import { ElementalFight } from './ElementalFight';

export enum BtnType {
  bossList = 1,
  team,
}

/** On the great ground: the lord and his guards, or the player's party. */
export class ElementalBossFightCom extends ElementalFight {
  bossBtn!: UIButton;
  teamBtn!: UIButton;
  bossListNode!: Node;
  teamNode!: Node;
  noneTeam!: Node;
  hasTeamNode!: Node;
  teamNodes: TeamMemberInfoItem[] = [];
  btnCreate!: UIButton;
  btnJoin!: UIButton;
  private selectType = BtnType.bossList;

  override initUI(): void {
    super.initUI();
    this.bossBtn.setOnClick(() => this.updateCheck(BtnType.bossList));
    this.teamBtn.setOnClick(() => this.updateCheck(BtnType.team), null, FuncId.Team);
    this.teamBtn.bindRedType(RedPointType.TEAM_ENTER);
    this.btnCreate.setOnClick(this.createTeam, this);
    this.btnJoin.setOnClick(() => App.ViewManager.show(ViewId.TEAM_JOIN_VIEW, undefined), this);
    this.redrawOn([GameEvent.TEAM_INFO_UPDATE], this.updateTeamInfo);
    this.listen(GameEvent.MY_ACMODEL_PROP, (id) => {
      if (id === Prop.TeamId || id === Prop.CREATURE_HP) this.updateTeamInfo();
    });
  }
  protected override start(): void {
    this.bossBtn.checked = true;
    this.showPanel();
  }

  private get isInTeam(): boolean {
    return (App.acModel?.teamId || neighbours.TeamManager.teamId) > 0;
  }

  private updateCheck(type: BtnType): void {
    const isAgain = type === this.selectType;
    this.selectType = type;
    this.showPanel();
    if (isAgain && type === BtnType.team && this.isInTeam) App.ViewManager.show(ViewId.TEAM_CREATE_VIEW);
  }
  private showPanel(): void {
    this.bossListNode.active = this.selectType === BtnType.bossList;
    this.teamNode.active = this.selectType === BtnType.team;
    this.updateTeamInfo();
  }

  private updateTeamInfo(): void {
    const { isInTeam } = this;
    this.hasTeamNode.active = isInTeam;
    this.noneTeam.active = !isInTeam;
    const { memberList } = neighbours.TeamManager;
    if (!isInTeam || !memberList.length) return;
    this.teamNodes.forEach((row, i) => {
      const member = memberList[i];
      row.node.active = !!member;
      if (member) row.setData(member);
    });
  }

  @Throttle()
  createTeam(): void {
    if (!App.acModel || App.acModel.teamId > 0) return;
    Team20.sendCreateTeam();
    App.ViewManager.show(ViewId.TEAM_CREATE_VIEW);
  }
}
