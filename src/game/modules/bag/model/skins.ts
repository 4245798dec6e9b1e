import { gameProto } from '#proto';
import { App } from '../../../../App';
import { CFG_DressUp } from '../../../../config/autoCFG/ConfigInterface';
import { CFG_PropId_Const as Prop } from '../../../../config/newCfg/core/CFG_PropId_Const';
import { CFGFunction } from '../../../../config/newCfg/core/CFGFunction';
import { FuncId } from '../../../../config/newCfg/core/FuncId';
import { CFG_Item } from '../../../../config/newCfg/items/CFG_Item';
import { ViewId } from '../../../../config/ViewConst';
import { escape, type Markup, markup } from '../../../../engine/parts/markup';
import { GlobalFunc } from '../../../../manager/GlobalFunc';
import { neighbours } from '../../../../neighbours';

/** With this hanging, what the player doesn't want recycles by itself. */
export const AUTO_SKIN = 46;
/** Its kind of costume; titles are the others. */
const HANGING = 3;
/** Pages on the screen of costumes. */
const HANGINGS = 2;
const TITLES = 3;

export const ownsSkin = (skin: number): boolean =>
  !!neighbours.ActorDataStrategyFactory.getDataByIdAndIdx(gameProto.enum_def.ActorDataType.ADT_DressUpData, skin, 0);

/** Tells what a costume is good for, and leads to it. */
export function offerSkin(skin: number, gain: Markup): void {
  const row = CFG_DressUp.getOrNull(skin);
  const shown = row && CFG_Item.getList().find(({ id, icon }) => id === row.icon || icon === row.icon);
  const item = shown && GlobalFunc.parseItem(shown.id, Prop.Item, 1);
  if (!row || !item) return;
  const content = markup`激活装扮<color=#EED757>${escape(row.name)}</color>，${gain}，是否前往激活？`;
  const page = row.type === HANGING ? HANGINGS : TITLES;
  const fun = (): void => CFGFunction.openView(FuncId.DressUp, [page, skin]);
  App.ViewManager.show(ViewId.ACTIVE_TIPS_VIEW, { item, content, obj: App, fun });
}
