/*
 * Shows one fight place as taken, free or locked, and keeps it in step with the player's own
 * values. initView stores the index that the other methods read, so it has to run before them.
 * From then on a change of this place's value replays the arrival through updatePetModel, which
 * leaves the choice between portrait, plus and lock to updataView. A press on a locked place
 * follows the link configured for its index.
 */
import { App } from '../../../../App';
import { GameEvent } from '../../../../config/GameEvent';
import { CFGFunction } from '../../../../config/newCfg/core/CFGFunction';
import { CFG_PetGlobalEx } from '../../../../config/newCfg/growth/pets';
import { ConditionStd } from '../../../../config/struct/ConditionStd';
import { ViewId } from '../../../../config/ViewConst';
import type { Label } from '../../../../engine/components/Label';
import type { Node } from '../../../../engine/node/Node';
import { markup } from '../../../../engine/parts/markup';
import { ownNumber } from '../../../../manager/ownNumber';
import { neighbours } from '../../../../neighbours';
import { BComponent } from '../../../component/base/BComponent';
import type { UIButton } from '../../../component/buttons/UIButton';
import type { RichTextEx } from '../../../component/texts/RichTextEx';
import { ColorUtils } from '../../../utils/ColorUtils';
import type { Flash } from '../../commonComp/lights/Flash';
import { type PetRecord, PLACES, petDataManager as pets } from '../model/PetDataManager';
import type { PetPortrait } from './PetPortrait';
import { PLACE_NAMES } from './petLooks';

/** A place in the fight, with the pet that has it. */
export class PetFightCom extends BComponent {
  portrait!: PetPortrait;
  placeLab!: Label;
  /** Nobody is here yet: a plus, or a lock and what opens it. */
  plus!: Node;
  lock!: Node;
  lockLab!: RichTextEx;
  lockBtn!: UIButton;
  redPoint!: Node;
  flash!: Flash;
  private index = 0;

  initView(index: number): void {
    this.index = index;
    this.placeLab.string = PLACE_NAMES[index]!;
    this.placeLab.node.color = index ? ColorUtils.WHITE : ColorUtils.YELLOW;
    this.lockBtn.setOnClick(this.goThere, this);
    this.listenOwn([PLACES[index]!], () => this.updatePetModel());
    // A change in any place refreshes the dot, while the model is replayed just for a change in
    // this one.
    this.listenOwn(PLACES, this.updataRedPoint);
    for (const event of [GameEvent.PET_PAGERED_UPDATE, GameEvent.PET_RELEASE]) this.listen(event, this.updataRedPoint);
    this.updataView();
    this.updataRedPoint();
  }

  private get pet(): PetRecord | null {
    return pets.getPetBySeriseId(ownNumber(PLACES[this.index]!));
  }

  /**
   * A place without a condition counts as open. The pet is shown only if the place is open too;
   * otherwise the portrait gets 0 as the id, and it hides itself when no pet is configured for the
   * id.
   */
  updataView(onLoad?: () => void): void {
    const { pet } = this;
    const condition = CFG_PetGlobalEx.getOrign()?.pet_battle_condition[this.index];
    const isOpen = !condition || ConditionStd.checkMet(condition);
    this.lock.active = !isOpen;
    this.plus.active = isOpen && !pet;
    this.portrait.setPet(isOpen && pet ? pet.id : 0, 0, onLoad);
    if (!isOpen && condition)
      this.lockLab.string = markup`<color=#30E57C><u>${ConditionStd.getName([condition])}</u></color>解锁`;
  }

  /** Whoever comes drops into his place. */
  updatePetModel(): void {
    // Clearing first makes setPet load the figure again. With the same battle_id still remembered
    // it would return before the load, and the drop would not play.
    this.portrait.clear();
    this.updataView(() => {
      this.portrait.figure.playDropAnim(0.3);
      // The flash starts about halfway through the 0.3 seconds of the drop.
      this.scheduleOnce(() => this.flash.play(), 0.16);
    });
  }

  updataRedPoint(): void {
    this.redPoint.active = pets.getBattleRedPoint(this.index);
  }

  private goThere(): void {
    const link = CFGFunction.getCfg(CFG_PetGlobalEx.getOrign()?.openViewIds[this.index] ?? 0)?.func;
    // The lock's node serves as the state here: an open place ignores the press, and so does one
    // without a link.
    if (!this.lock.active || !link) return;
    neighbours.HyperlinkHandler.handleLink(link, { numbers: [], showGuide: false });
    App.ViewManager.closeByUri(ViewId.PET_VIEW);
  }
}
