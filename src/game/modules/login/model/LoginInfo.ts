import type { LoginInfo as LoginNotes, Notice, ServerListVO, ServerVO } from '../../../../manager/Player';

/** What the login screens learn before a server is chosen. */
export class LoginInfo implements LoginNotes {
  isTest = false;
  /** Where the player has heroes, the latest first. */
  histroyServers: ServerListVO[] = [];
  /** Those of the page that is shown. */
  regionServers: ServerListVO[] = [];
  private pages: ServerVO[] = [];
  private notices: Notice[] = [];

  init(isTest: boolean): void {
    this.isTest = isTest;
  }

  setServers(pages: ServerVO[]): void {
    this.pages = pages;
  }
  getServers(): ServerVO[] {
    return this.pages;
  }
  setHistroyServers(servers: ServerListVO[]): void {
    this.histroyServers = servers;
  }
  parseRegionServers(servers: ServerListVO[]): void {
    this.regionServers = servers;
  }
  getListByIdx(page: number): ServerListVO[] {
    return this.pages.find(({ idx }) => idx === page)?.list ?? [];
  }

  setGonggaoList(notices: Notice[]): void {
    this.notices = notices;
  }
  getGonggaoList(): Notice[] {
    return this.notices;
  }
}
