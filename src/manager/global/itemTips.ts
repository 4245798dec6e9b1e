import { App } from '../../App';
import { CFG_ArtifactItems } from '../../config/autoCFG/ConfigInterface';
import { CFG_PropId_Const } from '../../config/newCfg/core/CFG_PropId_Const';
import { CFG_Item_TipsEx } from '../../config/newCfg/items/CFG_Item_TipsEx';
import { StdItemType } from '../../config/newCfg/items/StdItemType';
import { ViewId } from '../../config/ViewConst';
import type { Node } from '../../engine/node/Node';
import { toWorld } from '../../engine/node/space';
import type { ItemRecord } from './ItemRecord';

/** Between the node and its tip. */
const MARGIN = 74;

interface Flags {
  readonly canUse: boolean;
  readonly isInBag: boolean;
  readonly isPreview: boolean;
}
interface Tip {
  readonly is: (kind: number) => boolean;
  readonly view: string;
  readonly data: (flags: Flags) => object;
}

const { isArtifact, isBaoshi, isChessboard, isEquip, isFuwen, isGiftItem, isPet, isSoulCard } = StdItemType;

/** The tip of each kind of item. The first that fits counts. */
const TIPS: readonly Tip[] = [
  {
    is: (kind) => isEquip(kind) || isSoulCard(kind),
    view: ViewId.EQUIPMENT_TIP_VIEW,
    data: ({ isInBag, isPreview }) => ({ isInBag, isPreview }),
  },
  { is: isPet, view: ViewId.PET_ATTR_TIP_VIEW, data: () => ({ isInBag: false }) },
  { is: isFuwen, view: ViewId.FUWEN_TIPS_VIEW, data: ({ isInBag }) => ({ isInBag }) },
  {
    is: (kind) => isBaoshi(kind) || isChessboard(kind),
    view: ViewId.BAOSHI_TIP_VIEW,
    data: ({ isInBag, isPreview }) => ({ isInBag, isPreview }),
  },
  { is: isGiftItem, view: ViewId.ITEM_TIPS_VIEW2, data: ({ canUse, isInBag }) => ({ canUse, isInBag }) },
  { is: () => true, view: ViewId.ITEM_TIPS_VIEW, data: ({ canUse, isInBag }) => ({ canUse, isInBag }) },
];

/** Tells the player about an item, beside the node that shows it. */
export function showItemTips(
  item: ItemRecord | null | undefined,
  node: Node | null | undefined,
  canUse = false,
  isInBag = false,
  isPreview = false,
  artifactTip = false,
): void {
  if (!item || !node) return;
  const { id, type, itemType: kind } = item;
  const show = (view: string, data: object): void =>
    void App.ViewManager.show(view, data, false, App.gameScene?.tipsContiner ?? null);
  const place = { margin: MARGIN, position: toWorld(node, { x: 0, y: 0 }) };

  const model = isPet(kind) ? null : CFG_Item_TipsEx.getCfg(id);
  if (model) return show(ViewId.MODEL_TIP_VIEW, { ...place, cfg: model, vo: item, isInBag: false });
  if (isArtifact(kind) && artifactTip) {
    const artifacts = CFG_ArtifactItems.getList();
    const cfg = artifacts.find(({ piece }) => piece === type) ?? artifacts.find(({ itemId }) => itemId === id) ?? null;
    return show(ViewId.ARTIFACT_TIP_VIEW, { ...place, data: item, isInBag: false, cfg, isShowMax: true });
  }
  if (type === CFG_PropId_Const.Collection) {
    return void App.ViewManager.show(ViewId.COLLECTIONUP_TIP_VIEW, { data: item }, true);
  }
  if (StdItemType.isGodGear(kind)) return show(ViewId.GOD_GEAR_TIPS, { itemId: id });
  const tip = TIPS.find(({ is }) => is(kind))!;
  show(tip.view, { ...place, data: item, ...tip.data({ canUse, isInBag, isPreview }) });
}
