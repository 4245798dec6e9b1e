/*
 * Offers one reward of a gift together with a stepper for its number. `init` picks the view that
 * suits the kind of reward and starts the count at zero. From then on the stepper's callback keeps
 * `useCount` and announces each change, while the owner reads `count` and sets the selection frame
 * and the limit.
 */
import { App } from '../../../../App';
import { GameEvent } from '../../../../config/GameEvent';
import type { Node } from '../../../../engine/node/Node';
import { BComponent } from '../../../component/base/BComponent';
import type { StepCom } from '../../../component/numbers/StepCom';
import type { ResSprite } from '../../../component/pictures/ResSprite';
import { Bundles } from '../../../utils/Bundles';
import type { VoItemData } from '../../bag/model/VoItemData';
import { rewardKind } from '../rewards/rewardKind';
import type { BagArtifactItem } from './BagArtifactItem';
import type { BagCollectItem } from './BagCollectItem';
import type { BagSkillItem } from './BagSkillItem';
import type { bagItem } from './bagItem';

/** In a gift that lets the player choose: one of the things, and how many of it he wants. */
export class bagItemByStep extends BComponent {
  bgSpr!: ResSprite;
  /** Around what he has chosen. */
  sprSelesc!: Node;
  bagItem!: bagItem;
  bagCollectItem!: BagCollectItem;
  bagSkillItem!: BagSkillItem;
  bagArtifactItem!: BagArtifactItem;
  stepCom!: StepCom;
  giftId = 0;
  giftIndex = 0;
  private useCount = 0;

  get count(): number {
    return this.useCount;
  }

  /**
   * Without an item it returns at once, so the cell keeps its former picture, ids and count.
   */
  init(item: VoItemData | null | undefined, most: number, giftId: number, giftIndex: number): void {
    if (!item) return;
    this.giftId = giftId;
    this.giftIndex = giftIndex;
    this.setSelesc(false);
    this.showItem(item);
    this.useCount = 0;
    this.stepCom.init(0, most, 1, 0);
    this.stepCom.setValueChangedCallback((count) => {
      // Stored before the event goes out: the event carries no number, so a listener that reads
      // `count` must find the new one.
      this.useCount = count;
      App.EventManager.emit(GameEvent.GIFT_ITEM_STEP_CHANGE);
    });
  }

  private showItem(item: VoItemData): void {
    const kind = rewardKind(item);
    const cards = { collectible: this.bagCollectItem, skill: this.bagSkillItem, artifact: this.bagArtifactItem };
    // The keys of `cards` must equal the names that `rewardKind` gives, as they both pick the
    // visible card and index the one to fill.
    for (const [name, card] of Object.entries(cards)) card.node.active = name === kind;
    this.bagItem.node.active = kind === 'item';
    if (kind === 'item') this.bagItem.initForShow(item, true);
    else cards[kind].UpdateItem(item);
    this.bgSpr.setSpriteFrame(Bundles.SHOP_BIG + (kind === 'item' ? 'bg_sc_016' : 'box_lbsy_001'));
  }

  setSelesc(isSelected: boolean): void {
    this.sprSelesc.active = isSelected;
  }

  /**
   * Leaves `useCount` alone; that changes when the stepper calls back.
   */
  setStepComMaxValue(most: number): void {
    this.stepCom.maxValue = most;
  }
}
