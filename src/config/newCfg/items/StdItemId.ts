import { CFG_PropId } from '../../autoCFG/ConfigInterface';
import { once } from '../once';

const CARDS = 8;

/** Items that the game treats specially. */
export class StdItemId {
  /** Opens the window for a new name. */
  static readonly changeNameCard = 100;
  /** The first of the eight sponsor cards. */
  static readonly privilegeCard = 686;
  static readonly privilegeCardList = Array.from({ length: CARDS }, (_, i) => StdItemId.privilegeCard + i);
  /** Stands for any soul card. */
  static readonly soulCardAny = 694;

  private static readonly collectionPieces = once(
    () =>
      new Set(CFG_PropId.getList().flatMap(({ keyCol, item }) => (keyCol.includes('CollectionPiece') ? [item] : []))),
  );

  static isPrivilegeCard(id: number): boolean {
    return StdItemId.privilegeCardList.includes(id);
  }

  /** Whether the item stands for the fragments of a collectible. */
  static isCollectionPieceType(id: number): boolean {
    return StdItemId.collectionPieces().has(id);
  }
}
