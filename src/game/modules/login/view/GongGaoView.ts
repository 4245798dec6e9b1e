/*
 * Lists the notices that requestNotices has stored in loginInfo, one copy of the prefab for each.
 * They are read once, while the view loads, so notices that arrive later don't appear in an open
 * view.
 */
import { App } from '../../../../App';
import { LoginEvent } from '../../../../config/LoginEvent';
import type { RichText } from '../../../../engine/components/RichText';
import type { Node } from '../../../../engine/node/Node';
import { instantiate, type Prefab } from '../../../../engine/prefab/prefab';
import { PlainView } from '../../../component/base/BaseView';
import { RichTextEx } from '../../../component/texts/RichTextEx';

declare module '../../../../config/ViewConst' {
  interface ViewData {
    'ui/login/gongGaoView': undefined;
  }
}

/** All notices on one page. */
export class GongGaoView extends PlainView {
  /** One notice, with its texts "lblTitle" and "lblContent". */
  entry!: Prefab;
  container!: Node;

  protected override onLoad(): void {
    for (const { title, notice } of App.UserController.loginInfo.getGonggaoList()) {
      const entry = instantiate(this.entry);
      // Both texts must exist in the prefab under these names and carry a RichTextEx, as nothing
      // here checks for them.
      const textOf = (name: string): RichText => entry.find(name)!.getComponent(RichTextEx)!;
      textOf('lblTitle').string = title;
      textOf('lblContent').string = notice;
      this.container.addChild(entry);
    }
  }
  protected override start(): void {
    // Loading's showNoticeView waits for this event and then takes its listener off again.
    App.EventManager.emitEvent(LoginEvent.OPEN_NOTICE_FINISH);
  }
}
