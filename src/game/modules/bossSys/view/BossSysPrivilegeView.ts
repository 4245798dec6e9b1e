import { PlainView } from '../../../component/base/BaseView';
import type { BossSysPrivilegeItem } from './BossSysPrivilegeItem';

declare module '../../../../config/ViewConst' {
  interface ViewData {
    [ViewId.BOSS_SYS_PRIVILEGE_VIEW]: undefined;
  }
}

/** Two privileges with the bosses of the soul cards: more of them can be the player's own, and sooner again. */
export class BossSysPrivilegeView extends PlainView {
  panels: BossSysPrivilegeItem[] = [];

  override showMask = true;
  override canClickBgClose = true;

  protected override start(): void {
    this.panels.forEach((panel, i) => panel.updateItem(i));
  }
}
