import { App } from '../../App';
import type { UserInfo as PlayerInfo } from '../../manager/Player';
import { UserSettings } from '../../manager/settings/UserSettings';
import type { ActorIdentity } from '../net/protocol/Login255';
import type { Unit } from '../unit/base/Unit';
import { VoPet } from '../unit/VoPet';

/** Who an actor of the account is, and what the player has chosen. */
export class UserInfo extends UserSettings implements PlayerInfo {
  id = 0;
  token = '';
  name = 'player';
  changeNameTimes = 0;
  level = 0;
  power = 0;
  vipLevel = 0;
  vipExp = 0;
  openDay = 0;
  sex = 0;
  job = 0;
  isBan = false;
  icon = 0;
  iconUrl = '';
  /** His own server, and the one he plays on now. */
  rawServer = 0;
  curServer = 0;
  /** In milliseconds. */
  createRoleTime = 0;

  constructor(actor?: ActorIdentity) {
    super();
    Object.assign(this, actor);
  }

  get isCrossSrv(): boolean {
    return this.rawServer !== this.curServer;
  }

  /** Neither the player, nor his pets, nor a monster. */
  private isOfOthers(unit: Unit): boolean {
    const owner = unit.data instanceof VoPet && unit.data.belongPlayerHandler;
    return !unit.isMainPlayer() && !unit.isMonster() && owner !== App.UserController.heroInfo.mainHeroHandle;
  }
  /** The player can do without the effects of others. Those of monsters and of his own pets he always sees. */
  isShowOtherEffect(unit: Unit | null | undefined): boolean {
    return !!unit && !(this.unshowOtherSkillEffect && this.isOfOthers(unit));
  }
}
