import type { Markup } from '../engine/parts/markup';
import type { UserSettings } from './settings/UserSettings';

/**
 * What managers and screens of the shell ask of the logged-in player. The player's models lie above them, in
 * `game/data` and `game/control`, and fulfil these interfaces.
 */
export interface UserController {
  accountId: number;
  userInfoList: unknown[];
  readonly userInfo: UserInfo;
  readonly loginInfo: LoginInfo;
  readonly heroInfo: HeroRecords;
  readonly bagInfo: PlayerBags;
}

/** The player's heroes. Their model adds its class by declaration merging. */
export interface HeroRecords {
  destroy(): void;
}

/** The player's bags. Their model adds its class by declaration merging. */
export interface PlayerBags {
  /** How many of an item lie in the common bag. */
  getItemNumById(itemId: number): number;
  destroy(): void;
}

/** The properties of a hero, by the ids that server and tables share. Their model adds its class by declaration merging. */
export interface ActorProperties {
  readonly handler: string;
  readonly roleId: number;
  readonly guildId: number;
  readonly lv: number;
  readonly hp: number;
  /** Shots cost no bullets at the moment. */
  readonly isAmmoFree: boolean;
  isFirstLogin(): boolean;
  getPropValueAsNumber(propertyId: number): number;
}

/** Who plays, and what he has chosen. */
export interface UserInfo extends UserSettings {
  readonly id: number;
  readonly name: string;
  readonly level: number;
  /** His own server. */
  readonly rawServer: number;
  /** He plays on another one now. */
  readonly isCrossSrv: boolean;
}

/** One game server in the list. */
export interface ServerListVO {
  status: number;
  name: string;
  index: number;
  playerName: string;
  playerLv: number;
  wx_head: string;
  head?: number;
  isHistory: boolean;
}

/** One page of the server list. */
export interface ServerVO {
  idx: number;
  name: string;
  list: ServerListVO[];
}

export interface Notice {
  readonly title: Markup;
  readonly notice: Markup;
  readonly banner?: string;
  /** The player hasn't seen this text yet. */
  isRed?: boolean;
}

/** What the login screens keep for each other. */
export interface LoginInfo {
  init(isTest: boolean): void;
  setGonggaoList(notices: Notice[]): void;
  getGonggaoList(): Notice[];
  setServers(pages: ServerVO[]): void;
  getServers(): ServerVO[] | undefined;
  setHistroyServers(servers: ServerListVO[]): void;
  parseRegionServers(servers: ServerListVO[]): void;
  getListByIdx(page: number): ServerListVO[];
}
