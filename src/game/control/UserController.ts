import type { UserController as PlayerRoot } from '../../manager/Player';
import { BagInfo } from '../modules/bag/model/BagInfo';
import { LoginInfo } from '../modules/login/model/LoginInfo';
import type { ActorIdentity } from '../net/protocol/Login255';
import { HeroInfo } from './HeroInfo';
import { UserInfo } from './UserInfo';

declare module '../../manager/Player' {
  interface HeroRecords extends HeroInfo {}
  interface UserController {
    readonly mapInfo: MapInfo;
    isAreaSafe: boolean;
  }
}

interface MapInfo {
  /** The next map is the first one after a login. */
  isWorldMapActive: boolean;
}

/** All that the game knows of the logged-in player. */
export class UserController implements PlayerRoot {
  private static made: UserController | null = null;
  static getInstance(): UserController {
    UserController.made ??= new UserController();
    return UserController.made;
  }

  accountId = 0;
  /** The actors of the account. The first one plays. */
  userInfoList: UserInfo[] = [];
  userInfo = new UserInfo();
  readonly heroInfo = new HeroInfo();
  readonly bagInfo = new BagInfo();
  readonly mapInfo: MapInfo = { isWorldMapActive: true };
  readonly loginInfo = new LoginInfo();
  isAreaSafe = false;

  addActor(actor: ActorIdentity): void {
    const info = new UserInfo(actor);
    this.userInfoList.push(info);
    if (this.userInfoList.length === 1) this.userInfo = info;
  }

  /** Another player logs in. */
  destroy(): void {
    this.bagInfo.destroy();
    this.heroInfo.destroy();
    this.mapInfo.isWorldMapActive = true;
    this.isAreaSafe = false;
  }
}
