/*
 * Adds two tabs to the list of bosses that `ElementalFight` keeps: the bosses, and the player's
 * team. `selectType` holds the open tab, and `showPanel` makes exactly one of the two panels
 * visible. The team panel is redrawn on team news and on two of the player's own properties.
 */
import { App } from '../../../../App';
import { GameEvent } from '../../../../config/GameEvent';
import { CFG_PropId_Const as Prop } from '../../../../config/newCfg/core/CFG_PropId_Const';
import { FuncId } from '../../../../config/newCfg/core/FuncId';
import { ViewId } from '../../../../config/ViewConst';
import type { Node } from '../../../../engine/node/Node';
import { RedPointType } from '../../../../manager/redPoint/RedPointType';
import type { UIButton } from '../../../component/buttons/UIButton';
import type { TeamPanel } from '../../commonComp/fights/TeamPanel';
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
  team!: TeamPanel;
  private selectType = BtnType.bossList;

  override initUI(): void {
    super.initUI();
    this.bossBtn.setOnClick(() => this.updateCheck(BtnType.bossList));
    this.teamBtn.setOnClick(() => this.updateCheck(BtnType.team), null, FuncId.Team);
    this.teamBtn.bindRedType(RedPointType.TEAM_ENTER);
    this.redrawOn([GameEvent.TEAM_INFO_UPDATE], this.showTeam);
    // Other properties change too, and they are passed over here.
    this.listen(GameEvent.MY_ACMODEL_PROP, (id) => {
      if (id === Prop.TeamId || id === Prop.CREATURE_HP) this.showTeam();
    });
  }
  protected override start(): void {
    // Agrees with the initial `selectType`, so the button and the panel start on the same tab.
    this.bossBtn.checked = true;
    this.showPanel();
  }

  private updateCheck(type: BtnType): void {
    // Compared before `selectType` is overwritten, or every tap would count as a second one.
    const isAgain = type === this.selectType;
    this.selectType = type;
    this.showPanel();
    // The first tap on the team tab just opens it. A second one opens the team view, if the player
    // is in a team.
    if (isAgain && type === BtnType.team && this.team.isInTeam) App.ViewManager.show(ViewId.TEAM_CREATE_VIEW);
  }
  private showPanel(): void {
    this.bossListNode.active = this.selectType === BtnType.bossList;
    this.team.node.active = this.selectType === BtnType.team;
    this.showTeam();
  }

  private showTeam(): void {
    this.team.showTeam();
  }
}
