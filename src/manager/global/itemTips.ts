import { App } from '../../App';
import { CFG_ArtifactItems } from '../../config/autoCFG/ConfigInterface';
import { CFG_PropId_Const } from '../../config/newCfg/core/CFG_PropId_Const';
import { CFG_Item_TipsEx } from '../../config/newCfg/items/CFG_Item_TipsEx';
import { StdItemType } from '../../config/newCfg/items/StdItemType';
import { ViewId } from '../../config/ViewConst';
import type { Node } from '../../engine/node/Node';
import { type Point, toWorld } from '../../engine/node/space';
import type { ItemRecord } from './ItemRecord';
import { TIP_MARGIN } from './showBeside';

declare module '../../config/ViewConst' {
  interface ViewData {
    /** `soulcardPos`: the slot that the soul card is worn in. */
    [ViewId.EQUIPMENT_TIP_VIEW]: ItemTip & { readonly soulcardPos?: number };
    [ViewId.PET_ATTR_TIP_VIEW]: ItemTip;
    /** `takeOff`: the rune lies in that hole of a relic. */
    [ViewId.FUWEN_TIPS_VIEW]: ItemTip & { readonly takeOff?: boolean; readonly fuwenHoleIdx?: number };
    [ViewId.BAOSHI_TIP_VIEW]: ItemTip;
    [ViewId.ITEM_TIPS_VIEW]: ItemTip;
    [ViewId.ITEM_TIPS_VIEW2]: ItemTip;
    [ViewId.MODEL_TIP_VIEW]: Beside & { readonly vo: ItemRecord; readonly cfg: CFG_Item_TipsEx };
    [ViewId.ARTIFACT_TIP_VIEW]: Beside & {
      readonly cfg: CFG_ArtifactItems | null;
      /** At its best, instead of as the player has it. */
      readonly isShowMax: boolean;
      /** With the buttons that take it into battle. */
      readonly isShowBtn?: boolean;
    };
    [ViewId.COLLECTIONUP_TIP_VIEW]: { readonly data: ItemRecord };
    [ViewId.GOD_GEAR_TIPS]: { readonly itemId: number };
  }
}
/** Where the tip stands. */
interface Beside {
  /** Of the node that shows the item, in the world. */
  readonly position: Point;
  readonly margin: number;
  readonly isInBag: boolean;
}
interface ItemTip extends Beside {
  readonly data: ItemRecord;
  /** It offers to use the item. */
  readonly canUse?: boolean;
  readonly isPreview?: boolean;
}

type Flags = Pick<ItemTip, 'canUse' | 'isInBag' | 'isPreview'>;
interface Tip {
  readonly is: (kind: number) => boolean;
  readonly view: ViewId;
  readonly flags: (all: Flags) => Flags;
}

const { isArtifact, isBaoshi, isChessboard, isEquip, isFuwen, isGiftItem, isPet, isSoulCard } = StdItemType;

/** The tip of each kind of item. The first that fits counts. */
const TIPS = [
  {
    is: (kind) => isEquip(kind) || isSoulCard(kind),
    view: ViewId.EQUIPMENT_TIP_VIEW,
    flags: ({ isInBag, isPreview }) => ({ isInBag, isPreview }),
  },
  { is: isPet, view: ViewId.PET_ATTR_TIP_VIEW, flags: () => ({ isInBag: false }) },
  { is: isFuwen, view: ViewId.FUWEN_TIPS_VIEW, flags: ({ isInBag }) => ({ isInBag }) },
  {
    is: (kind) => isBaoshi(kind) || isChessboard(kind),
    view: ViewId.BAOSHI_TIP_VIEW,
    flags: ({ isInBag, isPreview }) => ({ isInBag, isPreview }),
  },
  { is: isGiftItem, view: ViewId.ITEM_TIPS_VIEW2, flags: ({ canUse, isInBag }) => ({ canUse, isInBag }) },
  { is: () => true, view: ViewId.ITEM_TIPS_VIEW, flags: ({ canUse, isInBag }) => ({ canUse, isInBag }) },
] as const satisfies readonly Tip[];

interface TipOptions extends Partial<Flags> {
  /** Artifacts have a tip of their own: at their best, or as the player has them. */
  readonly artifactTip?: 'best' | 'own';
}

/** Tells the player about an item, beside the node that shows it. */
export function showItemTips(
  item: ItemRecord | null | undefined,
  node: Node | null | undefined,
  { canUse = false, isInBag = false, isPreview = false, artifactTip }: TipOptions = {},
): void {
  if (!item || !node) return;
  const { ViewManager } = App;
  const { id, type, itemType: kind } = item;
  const above = { layer: App.gameScene?.tipsContiner };
  const place = { margin: TIP_MARGIN, position: toWorld(node, { x: 0, y: 0 }), isInBag: false };

  const model = isPet(kind) ? null : CFG_Item_TipsEx.getCfg(id);
  if (model) return ViewManager.show(ViewId.MODEL_TIP_VIEW, { ...place, cfg: model, vo: item }, above);
  if (isArtifact(kind) && artifactTip) {
    const artifacts = CFG_ArtifactItems.getList();
    const cfg = artifacts.find(({ piece }) => piece === type) ?? artifacts.find(({ itemId }) => itemId === id) ?? null;
    return ViewManager.show(ViewId.ARTIFACT_TIP_VIEW, { ...place, cfg, isShowMax: artifactTip === 'best' }, above);
  }
  if (type === CFG_PropId_Const.Collection)
    return ViewManager.show(ViewId.COLLECTIONUP_TIP_VIEW, { data: item }, { single: true });
  if (StdItemType.isGodGear(kind)) return ViewManager.show(ViewId.GOD_GEAR_TIPS, { itemId: id }, above);
  const tip = TIPS.find(({ is }) => is(kind))!;
  ViewManager.show(tip.view, { ...place, data: item, ...tip.flags({ canUse, isInBag, isPreview }) }, above);
}
