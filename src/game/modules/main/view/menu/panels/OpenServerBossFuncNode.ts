import { App } from '../../../../../../App';
import { GameEvent } from '../../../../../../config/GameEvent';
import type { Label } from '../../../../../../engine/components/Label';
import { neighbours } from '../../../../../../neighbours';
import { BComponent } from '../../../../../component/base/BComponent';

/** In the menu: whether the boss of the server's first days is there, or when he comes. */
export class OpenServerBossFuncNode extends BComponent {
  actLab!: Label;

  protected override onLoad(): void {
    this.listen(GameEvent.OPEN_SERVER_BOSS_STATECHANGE, this.updateContent);
    this.updateContent();
  }

  private updateContent(): void {
    const { isOpen } = neighbours.OpenServerBossMgr;
    this.actLab.string = isOpen ? '活动进行中' : App.getLanCustom('open_server_boss_des');
  }
}
