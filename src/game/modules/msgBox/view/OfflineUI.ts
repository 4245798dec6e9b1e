import { App } from '../../../../App';
import { GameEvent } from '../../../../config/GameEvent';
import type { Label } from '../../../../engine/components/Label';
import type { Node } from '../../../../engine/node/Node';
import { GlobalFunc } from '../../../../manager/GlobalFunc';
import { BaseView } from '../../../component/base/BaseView';
import type { UIButton } from '../../../component/buttons/UIButton';
import { growWith } from './growWith';

/** The connection is lost or the player was thrown out. There is no way on but to start again. */
export class OfflineUI extends BaseView {
  panel!: Node;
  contentLab!: Label;
  okBtn!: UIButton;

  protected override onLoad(): void {
    const { content } = (this.viewData ?? {}) as { content?: string };
    if (content) this.contentLab.string = content;
    growWith(this.panel, this.contentLab.node);
    this.okBtn.setOnClick(GlobalFunc.restartGame);
    App.EventManager.emitEvent(GameEvent.SHOWED_OFFLINE_VIEW);
  }
}
