import { Component } from '../../../engine/node/Component';
import { openScene } from '../../../manager/views/openScene';

/** Starts the bench on which skeletons are tried out, instead of the game. */
export class SpineTest extends Component {
  protected override onLoad(): void {
    openScene('Spine', 'Game').catch((error: unknown) => console.error('加载loading包异常!', error));
  }
}
