import { App } from '../../App';
import { CFG_PropId_Const as Prop } from '../../config/newCfg/core/CFG_PropId_Const';
import { ViewId } from '../../config/ViewConst';
import { neighbours } from '../../neighbours';
import { ReportType } from '../../sdk/Sdk';
import type { ActorPropertyModel } from './ActorPropertyModel';

const TEAM_CHANNEL = 2;
enum AbyssBag {
  Fight = 1,
  Safe = 2,
}

function growBag(bag: AbyssBag): void {
  neighbours.CFG_AbyssGridUnlockEx.recalculate(bag);
  neighbours.BoxBagMgr.resetPos(bag);
}

function leaveTeam(): void {
  neighbours.TeamManager.resetData();
  neighbours.SpacetimeRiftMgr.followQueue(); // it looks for nobody any more
  neighbours.ChatManager.clearChatDataByChannel(TEAM_CHANNEL);
  App.ViewManager.closeByUri(ViewId.TEAM_CREATE_VIEW);
}

type Rule = (value: number, before: number, hero: ActorPropertyModel) => void;

/** What follows when a property of the player's own hero has changed, before anybody hears of it. */
export const heroRules: Readonly<Partial<Record<number, Rule>>> = {
  [Prop.CREATURE_LEVEL]: () => App.SdkManger.report(ReportType.UpgradeLv),
  [Prop.AbyssFightGridAdd]: () => growBag(AbyssBag.Fight),
  [Prop.AbyssSafeGridAdd]: () => growBag(AbyssBag.Safe),
  [Prop.TeamId]: (team, before) => before > 0 && team === 0 && leaveTeam(),
  [Prop.CREATURE_HP]: (hp, _before, { teamId, maxHp }) => {
    if (teamId > 0 && maxHp > 0) neighbours.TeamManager.updateMyHp(Math.floor((hp / maxHp) * 100));
  },
};
