/*
 * Ties each notice of the main screen to the icon button of the same name, and shows that icon
 * while the notice's check says yes. The check runs once at load and again on the common events
 * and the notice's own. Its answer goes to beat, which starts or ends the pulse.
 */
import { GameEvent } from '../../../../../config/GameEvent';
import type { Node } from '../../../../../engine/node/Node';
import { stopTweens, tween } from '../../../../../engine/tween/Tween';
import { BComponent } from '../../../../component/base/BComponent';
import type { UIButton } from '../../../../component/buttons/UIButton';
import { lookAfter, mainScreen, type Notice, type Notices } from '../../../../control/mainScreen';

const PULSE_SECONDS = 0.5;
const [LARGE, SMALL] = [1.1, 0.9];
/** After these, all are looked at again. */
const ENTERED = [GameEvent.MainUI_Update, GameEvent.ENTER_GAME, GameEvent.ENTER_WORLD_COMP] as const;

/** Over the chat: icons that beat while something waits for an answer. The features say when, and what a tap does. */
export class NoticeIcons extends BComponent implements Record<keyof Notices, UIButton> {
  mailIcon!: UIButton;
  petIcon!: UIButton;
  teamIcon!: UIButton;
  friendIcon!: UIButton;
  chatIcon!: UIButton;

  protected override onLoad(): void {
    const { notices } = mainScreen;
    // The cast holds because the class implements a button for each key of Notices: a new notice
    // without its icon field fails to compile.
    for (const [icon, notice] of Object.entries(notices)) this.add(this[icon as keyof Notices], notice);
  }
  private add(icon: UIButton, { checkFunc, updateEvents, onClick }: Notice): void {
    const update = (): void => beat(icon.node, !!checkFunc());
    icon.setOnClick(onClick);
    lookAfter(this, [...ENTERED, ...updateEvents], update);
    update();
  }
}

function beat(icon: Node, isShown: boolean): void {
  // Events may come again with the same answer. Leaving here keeps a running pulse from jumping
  // back to its start.
  if (icon.active === isShown) return;
  icon.active = isShown;
  stopTweens(icon);
  // A pulse stopped midway leaves the scale somewhere between 0.9 and 1.1.
  icon.scale = 1;
  if (!isShown) return;
  tween(icon)
    .forever((pulse) =>
      pulse.to(PULSE_SECONDS, { scale: LARGE }, 'quadOut').to(PULSE_SECONDS, { scale: SMALL }, 'quadIn'),
    )
    .start();
}
