/*
 * Presents one of the pets on offer, sells it and reports whether it has been called already. The
 * offer's index picks the player property that holds the pet's config id, and that row decides
 * portrait, price and light colour. PetSummon.initView must run first, because the other methods
 * read the index it stores. Later changes of the player's properties redraw the card through the
 * listeners set there.
 */
import { CFG_PetConfig } from '../../../../config/autoCFG/ConfigInterface';
import { CFG_PropId_Const as Prop } from '../../../../config/newCfg/core/CFG_PropId_Const';
import { CFG_PetQualityEx } from '../../../../config/newCfg/growth/pets';
import type { Node } from '../../../../engine/node/Node';
import { GlobalFunc, TIPS_TYPE } from '../../../../manager/GlobalFunc';
import { ownNumber } from '../../../../manager/ownNumber';
import { BComponent } from '../../../component/base/BComponent';
import type { UIButton } from '../../../component/buttons/UIButton';
import { Pet19 } from '../../../net/protocol/Pet19';
import { ColorUtils } from '../../../utils/ColorUtils';
import type { LoopingLight } from '../../commonComp/lights/LoopingLight';
import { PRICE_ALONE } from '../../commonComp/prices/AssetComp';
import type { ConsumeBtn } from '../../commonComp/prices/ConsumeBtn';
import { hasBit } from '../model/PetDataManager';
import type { PetPortrait } from './PetPortrait';

export const OFFERS = [Prop.SummonPetID_1, Prop.SummonPetID_2, Prop.SummonPetID_3] as const;
export const offeredPet = (index: number): CFG_PetConfig | null => CFG_PetConfig.getOrNull(ownNumber(OFFERS[index]!));
/** The player has called it already. */
export const isTaken = (index: number): boolean => hasBit(Math.max(0, ownNumber(Prop.SummonPetFlag)), index);

/** From a pet to its light. */
const LIGHT_SECONDS = 0.1;

/** A pet that would come. */
export class PetSummon extends BComponent {
  portrait!: PetPortrait;
  buyBtn!: ConsumeBtn;
  card!: UIButton;
  taken!: Node;
  /** Of its quality, as long as it stands there. */
  light!: LoopingLight;
  /**
   * Stays at -1 until initView has run, which is how the first call is told from later ones.
   */
  private index = -1;

  /** Each time the tab is chosen. */
  initView(index: number): void {
    // Listeners and taps are bound a single time, although initView runs again on later visits.
    // The listener keeps the property of the first index, so a card has to stay with the same
    // index.
    if (this.index < 0) {
      this.listenOwn([OFFERS[index]!], () => this.updatePetModel());
      this.listenOwn([Prop.SummonPetFlag], () => this.updateView());
      this.card.setOnClick(this.showTip, this);
      this.buyBtn.setOnClick(this.buy, this);
    }
    this.index = index;
    this.updateView();
  }

  updateView(onLoad?: () => void): void {
    const kind = offeredPet(this.index);
    this.portrait.setPet(kind?.id ?? 0, 0, () => {
      onLoad?.();
      // The light waits for the portrait's callback and then a moment longer, so it doesn't shine
      // on an empty place.
      this.scheduleOnce(this.shine, LIGHT_SECONDS);
    });
    const isBought = !!kind && isTaken(this.index);
    this.taken.active = isBought;
    const price = this.price;
    this.buyBtn.node.active = !!price && !isBought;
    if (price && !isBought) this.buyBtn.initByVo(GlobalFunc.parseItem(price.id, price.type, price.count), PRICE_ALONE);
  }

  /**
   * Kept as a field because updatePetModel must pass the very same function to unschedule that
   * updateView gave to scheduleOnce.
   */
  private readonly shine = (): void => {
    const color = ColorUtils.getColorByQuality(offeredPet(this.index)?.quality ?? 0);
    this.light.show({ rays: color, glow: color });
  };

  /** Another one. */
  updatePetModel(): void {
    // A light still waiting for the former pet is cancelled before the new one is loaded;
    // otherwise it could go on too early.
    this.unschedule(this.shine);
    this.light.show({});
    this.portrait.clear();
    this.updateView(() => this.portrait.figure.playScaleAnim(0.2));
  }

  private get price() {
    // The price depends on the pet's quality alone, and the first entry of the list is used.
    return CFG_PetQualityEx.getOrNull(offeredPet(this.index)?.quality ?? 0)?.summon_consume[0];
  }
  private buy(): void {
    const { price, index } = this;
    // Offers count from 0 here and in the flag bits, but from 1 in the request: the card with
    // index 0 asks for 1. The flag is tested again at the tap.
    if (price && !isTaken(index)) GlobalFunc.isEnough(price, TIPS_TYPE.matrial, () => Pet19.PetSummon(index + 1), this);
  }
  private showTip(): void {
    const kind = offeredPet(this.index);
    if (kind) GlobalFunc.showItemTips(GlobalFunc.parseItem(kind.pet_item, Prop.Item, 1), this.node);
  }
}
