import { App } from '../../../../App';
import { GameEvent } from '../../../../config/GameEvent';
import type { Label } from '../../../../engine/components/Label';
import type { Node } from '../../../../engine/node/Node';
import { GlobalFunc } from '../../../../manager/GlobalFunc';
import { BaseView } from '../../../component/base/BaseView';
import type { UIButton } from '../../../component/buttons/UIButton';
import { growWith } from './growWith';

declare module '../../../../config/ViewConst' {
  interface ViewData {
    [ViewId.OffLineUI]: Farewell;
  }
}
interface Farewell {
  /** Without one it says that the connection is lost. */
  readonly content?: string;
}

/** The connection is lost or the player was thrown out. There is no way on but to start again. */
export class OfflineUI extends BaseView<Farewell> {
  override isMessage = true;

  panel!: Node;
  contentLab!: Label;
  okBtn!: UIButton;

  protected override onLoad(): void {
    const { content } = this.viewData;
    if (content) this.contentLab.string = content;
    growWith(this.panel, this.contentLab.node);
    this.okBtn.setOnClick(GlobalFunc.restartGame);
    App.EventManager.emitEvent(GameEvent.SHOWED_OFFLINE_VIEW);
  }
}
