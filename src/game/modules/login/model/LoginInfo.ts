import type { LoginInfo as LoginNotes, Notice, ServerListVO, ServerVO } from '../../../../manager/Player';

/** What the login screens learn before a server is chosen. */
export class LoginInfo implements LoginNotes {
  isTest = false;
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
