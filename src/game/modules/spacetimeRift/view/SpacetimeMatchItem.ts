/*
 * Fills one of the places in the match window with a head, a name and a level, or shows it as
 * vacant. All of it is read from the rift model by place number at each refresh. The file also
 * provides plainName, which the reward cards use for their names.
 */
import { App } from '../../../../App';
import type { Label } from '../../../../engine/components/Label';
import type { Node } from '../../../../engine/node/Node';
import { BComponent } from '../../../component/base/BComponent';
import { ColorUtils } from '../../../utils/ColorUtils';
import type { HeadItem } from '../../commonComp/heroes/HeadItem';
import { SpacetimePlayerState, SpacetimeRiftMgr } from '../model/SpacetimeRiftMgr';

const rift = SpacetimeRiftMgr.instance;
const GREY = 0x838790;
/** The name of a guild may follow it. */
export const plainName = (name: string): string => name.split('\\')[0]!;

/** One of four who look for others, or the place of somebody who is still missing. */
export class SpacetimeMatchItem extends BComponent {
  head!: HeadItem;
  nameLab!: Label;
  levelLab!: Label;
  somebody!: Node;
  nobody!: Node;

  refresh(place: number): void {
    const state = rift.getChallengeState(place);
    // Without a team no member is looked up, so the fallback below decides.
    const member = rift.haveTeam() ? rift.getChallengePlayer(place) : null;
    this.somebody.active = state !== SpacetimePlayerState.Empty;
    this.nobody.active = !this.somebody.active;
    const isAway = state === SpacetimePlayerState.Offline;
    const { acModel } = App;
    // A member's own data comes first. Place 0 falls back on the player's model, so he sees
    // himself without a team; at other places the head and texts stay as they were.
    if (member?.info) {
      this.head.setInfo(member.info, true, false, member.cap === 1);
      this.nameLab.string = plainName(member.info.name);
      this.levelLab.string = `${member.info.lv} 级`;
    } else if (!place && acModel) {
      this.head.setInfoByModel(acModel);
      this.nameLab.string = acModel.pureName;
      this.levelLab.string = `${acModel.lv}级`;
    }
    // Set at each refresh, so that somebody who comes back online loses the grey again.
    this.nameLab.node.color = isAway ? GREY : ColorUtils.WHITE;
    this.head.setHeadGray(isAway);
  }
}
