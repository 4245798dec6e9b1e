/*
 * Tells how the duel with a robber ended and takes the player out of it. The result appears after
 * a short delay, and only then does the mask accept the press that sends the leave request and
 * closes the view.
 */
import type { Label } from '../../../../engine/components/Label';
import type { Node } from '../../../../engine/node/Node';
import { PlainView } from '../../../component/base/BaseView';
import type { UIButton } from '../../../component/buttons/UIButton';
import { MapManager } from '../../../map/MapManager';
import { PetAdventrue103 } from '../../../net/protocol/PetAdventrue103';
import { Property2 } from '../../../net/protocol/Property2';
import { petAdventrueDataManager as trips } from '../model/PetAdventrueDataManager';

const SHOWN_AFTER = 0.8;
const AFTER_A_DUEL = 3;

/** Who has won, the player or the robber. */
export class PetResultView extends PlainView {
  override showMask = true;
  textLab!: Label;
  result!: Node;
  mask!: UIButton;

  protected override start(): void {
    this.result.active = false;
    // Otherwise a tap left over from the fight could close the view before the result is seen.
    this.mask.touchEnable = false;
    this.mask.setOnClick(this.leave, this);
    this.scheduleOnce(() => {
      this.result.active = true;
      this.mask.touchEnable = true;
    }, SHOWN_AFTER);
    // Having lost, the player may still be dead on the map, so his revival is requested at once,
    // without waiting for the press.
    if (MapManager.curMap?.mainPlayer?.isDead) Property2.sendRelive2(AFTER_A_DUEL);
    const { name, win } = trips.getResultVo();
    this.textLab.string =
      win === 1 ? `狠狠揍了【${name}】一顿，将他成功驱逐！` : `【${name}】狠狠揍了你一顿，驱逐失败!`;
  }

  private leave(): void {
    PetAdventrue103.sendPetAdventrueLeave();
    this.close();
  }
}
