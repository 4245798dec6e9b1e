import { App } from '../../../App';
import { Component } from '../../../engine/node/Component';
import { SoundId, SoundType } from '../../../manager/sound/SoundId';

/** Sounds when its node appears for the first time, as results and rewards do. */
export class ViewSound extends Component {
  /** Name of the file among the sounds of the interface. */
  soundStr = '';

  protected override onLoad(): void {
    if (this.soundStr) App.SoundManager.playEffect(SoundId.UI + this.soundStr, SoundType.UI);
  }
}
