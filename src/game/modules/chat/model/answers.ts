import { App } from '../../../../App';
import { CFGFunction } from '../../../../config/newCfg/core/CFGFunction';
import { FuncId } from '../../../../config/newCfg/core/FuncId';
import { Guild11 } from '../../../net/protocol/Guild11';
import { Team20 } from '../../../net/protocol/Team20';
import { askToJoin, isCoolingDown } from '../../guild/model/joining';
import type { TeamCard } from './cards';

// What the answers on cards do. A stranger's card only brings numbers: what happens with them is decided here, for the player
// himself and nobody else.

export function joinGuild(guild: number): void {
  const player = App.acModel;
  if (!player || !CFGFunction.canOpen(FuncId.Guild) || isCoolingDown('申请')) return;
  if (player.guildId > 0) return App.showTip('已有公会，无法加入其他公会');
  askToJoin(guild);
}

export function speedUp(tech: number, part: number): void {
  if (!App.acModel || !tech || !part) return;
  if (App.acModel.guildId) Guild11.sendGuildTechSpeed(tech, part);
  else App.showTip('请先加入公会');
}

export function joinTeam({ team, members, places, least, most }: TeamCard): void {
  const player = App.acModel;
  if (!player || team <= 0) return;
  if (player.teamId > 0) return App.showTip('已有队伍，无法加入其他队伍!');
  if (members >= places) return App.showTip('该队伍已满，无法申请');
  if (most > 0 && (player.lv < least || player.lv > most)) return App.showTip('入队等级不在限制范围内');
  Team20.sendApplyTeam([team]);
}
