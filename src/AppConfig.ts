import { guard } from './engine/guard';
import type {} from './platform/NativeBridge';

/** The answer of the back end to the question where the chosen server is. */
export type ServerReply = Readonly<Record<string, unknown>>;

/** Its answer to a login. */
export interface LoginReply {
  readonly errmsg?: string;
  readonly id: string;
  readonly server: string;
  readonly index: number;
  readonly state: number;
  readonly spid: string;
}

/** Which field each key of the server's answer fills, and whether it holds a number. */
const REPLY: readonly (readonly [key: string, field: keyof GameConfig, isNumber?: boolean])[] = [
  ['srvaddr', 'loginHost'],
  ['srvport', 'loginPort', true],
  ['maxport', 'loginPortMax', true],
  ['limit', 'limitCreateDay', true],
  ['srv', 'srv', true],
  ['raw_srv', 'raw_srv', true],
  ['login_srv', 'login_srv', true],
  ['spid', 'spId'],
  ['SPVerify', 'SPVerify'],
  ['srvname', 'serverName'],
  ['o', 'openServerTime'],
  ['playerIp', 'playerIp'],
  ['crossSrvHost', 'crossSrvHost'],
  ['crossSrvPort', 'crossSrvPort', true],
  ['crossSrvMaxPort', 'crossSrvMaxPort', true],
];

/** Lets test accounts into the back end. A build that needs it gets it as a setting; it isn't part of the source. */
const LOGIN_CODE: string = import.meta.env?.VITE_LOGIN_CODE ?? '';

/** Full-URI encoding leaves these alone, and they would end or change a value of the query. */
const escapeQuery = (value: string | number): string => String(value).replace(/[&#+]/g, encodeURIComponent);

const withSlash = (address: string): string => (address.endsWith('/') ? address : `${address}/`);

const parse = (text: string): { readonly packageUrl?: unknown } | null => {
  try {
    return JSON.parse(text);
  } catch {
    return null;
  }
};

/**
 * The settings of this run: how the game was launched, which server was chosen and how to reach it, and a few notes that
 * screens leave for each other while the player is logged in.
 */
class GameConfig {
  // Launch. On pages these come from the address, so the flags are texts: only "1" turns one on.
  test = '';
  debug = '';
  initWidth = 768;
  initHeight = 1366;
  channelId = 1;
  serverUrl = 'ws://xxxxx:xxxx';

  // The chosen server
  serverID = 4;
  serverName = '';
  /** 0: under maintenance, nobody gets in. */
  serverStatus = 0;

  appVersion = '';
  /** Newer than what the back end knows: the stores are still reviewing this build. */
  isPreRelease = false;
  remoteUrl = '';
  deviceRegion = '';
  useOverseasCdn = false;
  resourceMd5 = '';
  resourceBundle = 'res';
  mainResBundle = 'mainRes';
  apiUrl = '';
  spId = '';

  // Notes between screens
  isFirstQuestionnaire = false;
  isWeaponSkip = false;
  isCollectionSkip = false;
  /** Draws show their result at once. */
  isSkip = false;
  drawLv = 0;
  lastSkillDrawLv = 0;
  /** The answer to a one-key upgrade is on its way, and opens its result. */
  onKeyUpFlag = false;
  onKeyQualityFlag = false;
  upStarOpen = false;
  upStarId = 0;
  petRobRedPoint1 = false;
  petRobRedPoint2 = false;
  petExploreRobSelf = false;
  requestAssist = false;
  firstChargeOpen = false;

  // The connection
  /** The account. */
  openId = 'AAA';
  /** What a test account has typed beside its name: kept only here, until the game ends. */
  password = '';
  /** Proves the account to the game server: never shown, never logged. */
  SPVerify = '';
  SPBack = '';
  loginHost = '';
  /** The port is drawn from `loginPort` to `loginPortMax`. */
  loginPort = 0;
  loginPortMax = 0;
  limitCreateDay = 999;
  srv = 0;
  raw_srv = 0;
  login_srv = 0;
  crossSrvPort = 0;
  crossSrvMaxPort = 0;
  crossSrvHost = '';
  openServerTime = '';
  playerIp = '';
  /** Vouchers pay for what costs money. */
  isCanUseExMoney = false;
  openGm = true;
  /** For the first time today. */
  firstLogin = false;
  /** How many units are drawn, by the player's choice. */
  screenUnitCountLimit = [10, 20, 30];

  get frameRate(): 60 {
    return 60;
  }
  /** Seconds. Bullets and movements by skills go in these steps. A page's address with 0 would stop the game. */
  get frameTime(): number {
    return 1 / 30;
  }
  get isTest(): boolean {
    return this.test === '1';
  }
  get isDebug(): boolean {
    return this.debug === '1';
  }

  /** Takes over the launch record. Its keys come from outside: only those that name a field count. */
  initParams(): void {
    const { gameParams } = globalThis as { gameParams?: object };
    for (const [key, value] of Object.entries(gameParams ?? {}))
      if (Object.hasOwn(this, key)) Object.assign(this, { [key]: value });
  }

  /** Takes over the account and its last server. False if the back end refused, or answered something else. */
  initLogin(reply: LoginReply | null | undefined): boolean {
    if (!reply?.id || reply.errmsg) {
      console.error('requestLogin', reply?.errmsg ?? '答复无效');
      return false;
    }
    this.serverID = reply.index;
    this.serverName = reply.server;
    this.serverStatus = reply.state;
    this.openId = reply.id;
    this.spId = reply.spid;
    return true;
  }

  /** Empty values and zeros leave a field as it was. */
  initServerParams(reply: ServerReply | null | undefined): void {
    if (!reply) return;
    console.log('初始化服务器参数:', JSON.stringify({ ...reply, SPVerify: reply.SPVerify && '***' }));
    guard.run('initJsParas', () => {
      for (const [key, field, isNumber] of REPLY) {
        const value = reply[key];
        if (value) Object.assign(this, { [field]: isNumber ? Number(value) : value });
      }
      if (reply.isCanUseExMoney) this.isCanUseExMoney = Number(reply.isCanUseExMoney) === 1;
    });
  }

  /** Forgets the connection before the next login. The account and the chosen server stay. */
  clearCache(): void {
    this.srv = this.raw_srv = this.login_srv = 0;
    this.crossSrvPort = this.crossSrvMaxPort = this.loginPort = this.loginPortMax = 0;
    this.crossSrvHost = this.openServerTime = this.playerIp = this.loginHost = '';
    this.SPVerify = this.SPBack = this.spId = '';
    this.openGm = this.isFirstQuestionnaire = this.isWeaponSkip = this.isCollectionSkip = false;
    this.isCanUseExMoney = false;
    this.limitCreateDay = 999;
  }

  /** Screens and map tiles lie in the main bundle, everything else in the remote one. */
  getBundleName(path: string): string {
    return path.includes('tmx_1/') || path.startsWith('ui/') ? this.mainResBundle : this.resourceBundle;
  }

  getRemoteUrl(): string {
    return this.remoteUrl;
  }

  /** Where a phone build gets its packages from: its bundle server, else what the nearest manifest says. */
  readPackageUrlFromManifest(): string | null {
    const bridge = globalThis.nativeBridge;
    if (!bridge) {
      console.warn('[GameConfig] readPackageUrlFromManifest not native');
      return null;
    }
    if (bridge.bundleServer) return withSlash(bridge.bundleServer);
    try {
      for (const folder of bridge.files.searchPaths) {
        const manifest = bridge.files.read(`${withSlash(folder)}project.manifest`);
        const packageUrl: unknown = manifest && parse(manifest)?.packageUrl;
        if (packageUrl) return withSlash(String(packageUrl));
      }
    } catch (error) {
      console.warn('[GameConfig] readPackageUrlFromManifest 读取失败:', error);
    }
    return null;
  }

  getBundleVersionsUrl(): string {
    return `${this.readPackageUrlFromManifest() ?? withSlash(this.remoteUrl)}remote/bundle-versions.json`;
  }

  // Addresses of the back end

  getErrorReportUrl(): string {
    return `${this.apiUrl}/api/clientLog`;
  }

  getServerListUrl(spid: string, user: string, channelid: string | number, version: string): string {
    return this.address('/serverlist', { spid, user: encodeURI(user), channelid, version });
  }

  getLoginUrl(uid: string, state: string, spid: string, channelid: string | number, version: string): string {
    return this.address('/login', { spid, uid: encodeURI(uid), channelid, state, gm: LOGIN_CODE, version });
  }

  /** For the publisher's accounts; `str` is what its login answered. */
  getLoginUrlByPublicaiton(
    uid: string,
    str: string,
    spid: string,
    channelid: string | number,
    version: string,
  ): string {
    return this.address('/login', { spid, uid: encodeURI(uid), channelid, str: encodeURIComponent(str), version });
  }

  getServerInfoUrl(index: number, spid: string, user: string, channelid: string | number): string {
    return this.address('/getserverinfo', { spid, index, user: encodeURI(user), channelid });
  }

  getServerStateUrl(spid: string, sid: number, channelid: string | number): string {
    return this.address('/serverStatus', { spid, sid, channelid });
  }

  getAnnouceUrl(spid: string): string {
    return this.address('/get_plat_notice', { spid });
  }

  private address(path: string, query: Readonly<Record<string, string | number>>): string {
    const pairs = Object.entries(query).map(([key, value]) => `${key}=${escapeQuery(value)}`);
    return `${this.apiUrl}${path}?${pairs.join('&')}`;
  }
}

export const AppConfig = new GameConfig();
