import { App } from '../../../../App';
import { CFG_MaterialItemEx } from '../../../../config/newCfg/items/CFG_MaterialItemEx';
import type { CostEntry } from '../../../../config/struct/cells';
import { ViewId } from '../../../../config/ViewConst';
import type { Markup } from '../../../../engine/parts/markup';

/** Says what is missing, and shows where it can be had. */
export function tellShortage(text: Markup, { id, type }: Pick<CostEntry, 'id' | 'type'>): void {
  App.showTip(text);
  if (CFG_MaterialItemEx.getInfo(id, type)) App.ViewManager.show(ViewId.MATERIALGET_WIN, { id, type });
}

/** Whoever holds a button down isn't told again and again. */
export const isTellingShortage = (): boolean => App.ViewManager.isOpened(ViewId.MATERIALGET_WIN);
