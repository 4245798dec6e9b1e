/*
 * Shows the outcome of a finished game at the wheel under two view ids, one for a win and one for
 * a loss. On start the page turns the knife count into a score, a line of text and a ring of
 * knives, then either lights up or goes grey. The award in the view data is handed straight to the
 * item cell. The result stays hidden and the page can't be tapped shut until a short delay is
 * over.
 */
import { CFG_PhysicGame } from '../../../../config/autoCFG/ConfigInterface';
import type { Node } from '../../../../engine/node/Node';
import { setEffect } from '../../../../engine/parts/effects';
import { markup } from '../../../../engine/parts/markup';
import { BaseView } from '../../../component/base/BaseView';
import type { UIButton } from '../../../component/buttons/UIButton';
import { blow, GREAT } from '../../../component/pictures/blow';
import type { RichTextEx } from '../../../component/texts/RichTextEx';
import type { VoItemData } from '../../bag/model/VoItemData';
import type { bagItem } from '../../commonComp/cells/bagItem';
import { FIELDS } from '../model/wheel';

declare module '../../../../config/ViewConst' {
  interface ViewData {
    [ViewId.PHYSICS_RESULT_WIN_PAGE]: Result;
    [ViewId.PHYSICS_RESULT_LOSE_PAGE]: Result;
  }
}
interface Result {
  /** Knives in the wheel. */
  readonly count: number;
  readonly isWin: boolean;
  readonly award: VoItemData;
}

/** Whoever went on throwing doesn't close it unread. */
const DEAF_SECONDS = 0.8;

/** How a game at the wheel ended, and what it has brought. */
export class NeedleResultPage extends BaseView<Result> {
  /** Behind the sheet. */
  light!: Node;
  /** What it has brought. */
  result!: Node;
  text!: RichTextEx;
  item!: bagItem;
  area!: UIButton;
  /** As many as stuck. */
  knives: Node[] = [];
  /** Without colour after a miss. */
  dull: Node[] = [];

  override showMask = true;
  override showMaskTips = false;

  protected override start(): void {
    const { count, isWin, award } = this.viewData;
    // A count without a row in the table reads as 0 points, and the sentence is still shown.
    const score = CFG_PhysicGame.getOrNull(count)?.score ?? 0;
    this.text.string = isWin
      ? markup`<color=#905C12>恭喜您在本次游戏中丢中</color><color=#C98000>${count}</color><color=#905C12>把飞刀，获得</color><color=#C98000>${score}</color><color=#905C12>积分，完美通关！</color>`
      : markup`<color=#1E2835>恭喜您在本次游戏中丢中</color><color=#C98000>${count}</color><color=#1E2835>把飞刀，获得</color><color=#C98000>${score}</color><color=#1E2835>积分，请再接再厉！</color>`;
    this.item.initForShow(award, true);
    // Spreads count knives evenly over the ring: a slot shows when the running share passes a
    // whole number there. With 8 fields and count 3, slots 2, 5 and 7 show.
    this.knives.forEach((knife, i) => {
      knife.active = Math.floor(((i + 1) * count) / FIELDS) > Math.floor((i * count) / FIELDS);
    });
    if (isWin) blow(this.light, GREAT, undefined, 260);
    else for (const node of this.dull) setEffect(node, { grey: 255 });
    this.result.active = false;
    this.scheduleOnce(() => {
      this.result.active = true;
      this.area.setOnClick(this.close, this);
    }, DEAF_SECONDS);
  }
}
