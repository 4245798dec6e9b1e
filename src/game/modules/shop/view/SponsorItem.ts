/*
 * Draws a sponsor card with its awards and its cost, and activates it for the items it consumes.
 * sponsorFace turns a row into what OfferFace draws and stands apart from the component, so the
 * same face can be made elsewhere with another text. An active card shows its mark in place of
 * button and cost. The tap only pays and sends; the new state is seen when UpdateItem runs again.
 */
import type { CFG_Sponsor } from '../../../../config/autoCFG/ConfigInterface';
import { CFG_Item } from '../../../../config/newCfg/items/CFG_Item';
import type { Sprite } from '../../../../engine/components/Sprite';
import type { Node } from '../../../../engine/node/Node';
import type { Markup } from '../../../../engine/parts/markup';
import { afford, TIPS_TYPE } from '../../../../manager/global/costs';
import { ItemBase } from '../../../component/base/ItemBase';
import { showButtonKind } from '../../../component/buttons/buttonKind';
import type { UIButton } from '../../../component/buttons/UIButton';
import type { CellRow } from '../../../component/lists/CellRow';
import { Misc15 } from '../../../net/protocol/Misc15';
import { Bundles } from '../../../utils/Bundles';
import { StringUtils } from '../../../utils/StringUtils';
import type { bagItem } from '../../commonComp/cells/bagItem';
import { fillCells } from '../../commonComp/cells/fillCells';
import type { AssetComp } from '../../commonComp/prices/AssetComp';
import { itemsOf } from '../model/awards';
import { now } from '../model/buying';
import { isSponsorActive, isSponsorRedPoint } from '../model/sponsors';
import type { Face, OfferFace } from './OfferFace';

const ACTIVATE = 0;
const HELD_OF_NEEDED = { format: 1 };
/**
 * Chosen by the card's id, which counts from 1, and begun again after the last: ids 1 and 9 both
 * give the hourglass.
 */
const PICTURES = ['hourglass', 'soul', 'gift_bag', 'map_royal', 'lantern', 'lamp', 'key_star', 'crown'];

/** What a card is called, what it allows, and what it lets its holder wear. */
export function sponsorFace({ id, consume, dressId }: CFG_Sponsor, text: string, dressPlace?: readonly number[]): Face {
  // Name and colour come from the first item that the card consumes. Without one, the name is
  // empty and the grade 0.
  const card = CFG_Item.getOrNull(consume[0]?.id ?? 0);
  return {
    name: card?.name.replace('卡', '') ?? '',
    grade: card?.showColor ?? 0,
    picture: Bundles.LARGE + PICTURES[(id - 1) % PICTURES.length],
    text: text as Markup, // written by the makers of the game
    dress: dressId,
    ...(dressPlace && { dressPlace }),
  };
}

/** A card with a privilege, and with a title or a follower. */
export class SponsorItem extends ItemBase<CFG_Sponsor> {
  face!: OfferFace;
  awards!: CellRow<bagItem>;
  cost!: AssetComp;
  btn!: UIButton;
  btnFace!: Sprite;
  doneNode!: Node;

  protected override onLoad(): void {
    this.btn.setOnClick(this.activate, this);
  }

  override UpdateItem(card: CFG_Sponsor, index = 0): void {
    super.UpdateItem(card, index);
    // Cards count from 1 in the table but from 0 in the flags and in the request: card 3 is asked
    // for as 2. activate makes the same shift, and the two must stay alike.
    const isActive = isSponsorActive(card.id - 1);
    const isDue = isSponsorRedPoint(card);
    const ground = `${Bundles.SPONSOR}bg_tqyk_tequanka_${StringUtils.getIdStr(card.id)}`;
    this.face.UpdateItem({ ...sponsorFace(card, card.desc, card.offset), ground });
    this.doneNode.active = isActive;
    this.btn.node.active = !isActive;
    // The gold face and the red point follow the same test, so they come and go together.
    showButtonKind(this.btnFace, isDue ? 'gold' : 'plain');
    this.btn.setBtnRedPoint(isDue);
    const [price] = card.consume;
    // Only the first item of the cost is drawn. Without one, nothing is set and the line below
    // hides the field, which could still hold the cost of a former card.
    if (price) this.cost.setData(price, HELD_OF_NEEDED);
    this.cost.node.active = !isActive && !!price;
    fillCells(this.awards, itemsOf(card.award));
  }

  private activate(): void {
    const card = this.mData;
    // Here the whole list is to be paid, not just the item that was drawn. The request is sent
    // only from afford's callback.
    if (card) afford(card.consume, TIPS_TYPE.matrial, () => now(() => Misc15.sendSponsor(ACTIVATE, card.id - 1)));
  }
}
