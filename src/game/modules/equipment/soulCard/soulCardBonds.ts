/*
 * Works out which element bonds the worn soul cards reach and opens the windows for bonds and
 * totals. The worn cards are read afresh on each call, so nothing here needs updating when cards
 * change.
 */
import { App } from '../../../../App';
import { StdItemType } from '../../../../config/newCfg/items/StdItemType';
import { ViewId } from '../../../../config/ViewConst';
import { EquipmentManager } from '../model/EquipmentManager';

export interface Bond {
  /** 1 for three cards of an element, 2 for six. */
  readonly idx: number;
  readonly attrType: number;
  /**
   * The threshold that was met, 3 or 6, not the number of cards worn.
   */
  readonly count: number;
}
const ELEMENTS = [1, 2, 3, 4, 5];
const [SOME, ALL] = [3, 6];

/** What the worn cards give together. */
function activeBonds(): Bond[] {
  const cards = EquipmentManager.instance.wornIn(StdItemType.SOUL_CARD_BAG_TYPES);
  return ELEMENTS.flatMap((attrType) => {
    const { length } = cards.filter((card) => card.attrType === attrType);
    // The tiers add up: four cards of an element give one entry with count 3, six give two entries
    // with counts 3 and 6, two give none.
    return [
      ...(length >= SOME ? [{ idx: 1, attrType, count: SOME }] : []),
      ...(length >= ALL ? [{ idx: 2, attrType, count: ALL }] : []),
    ];
  });
}

export function showBonds(): void {
  const dataList = activeBonds();
  // With no bond reached nothing opens, so the view doesn't get an empty list from here.
  if (dataList.length) App.ViewManager.show(ViewId.SOUL_CARD_SUIT_VIEW, { dataList });
}

const CARDS = 5;
/** All that cards and places give together. */
export const showTotals = (): void => App.ViewManager.show(ViewId.COLLECTIONPROPERTY_VIEW, { type: CARDS });
