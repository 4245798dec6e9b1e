import { App } from '../../../../App';
import { ViewId } from '../../../../config/ViewConst';
import type { Node } from '../../../../engine/node/Node';
import { BComponent } from '../../../component/base/BComponent';
import type { UIButton } from '../../../component/buttons/UIButton';
import type { HeadItem } from '../../commonComp/heroes/HeadItem';
import { SpacetimePlayerState, SpacetimeRiftMgr } from '../model/SpacetimeRiftMgr';

const rift = SpacetimeRiftMgr.instance;
/** Of the teams to join: those for the rift. */
const FOR_RIFT = 3;

/** One of four who may go. A tap finds others, or shows the team. */
export class SpacetimeHeadItem extends BComponent {
  head!: HeadItem;
  add!: Node;
  btn!: UIButton;
  /** The floor for which others are looked for. */
  floor = 1;

  protected override onLoad(): void {
    this.btn.setOnClick(this.openTeam, this);
  }

  refresh(place: number): void {
    const state = rift.getChallengeState(place);
    const member = rift.haveTeam() ? rift.getChallengePlayer(place) : null;
    this.head.node.active = state !== SpacetimePlayerState.Empty;
    this.add.active = state === SpacetimePlayerState.Empty;
    if (member) this.head.setInfo(member.info, true, false, member.cap === 1);
    else if (!place) this.head.setInfoByModel(App.acModel);
    this.head.setHeadGray(state === SpacetimePlayerState.Offline);
  }

  private openTeam(): void {
    if (rift.teamCount()) App.ViewManager.show(ViewId.TEAM_CREATE_VIEW);
    else App.ViewManager.show(ViewId.TEAM_JOIN_VIEW, { targetIdx: FOR_RIFT, subTargetIdx: this.floor - 1 });
  }
}
