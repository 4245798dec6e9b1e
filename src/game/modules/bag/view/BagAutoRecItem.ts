/*
 * Shows one rule as a row: the title and icon of a bag type and a toggle for each grade that the
 * rule lists. The height of a row comes from heightFor, which works it out from the rule alone,
 * before any toggle exists. Which toggle starts out on is read from Store under autoRecKey, the
 * key that BagAutoRecToggle writes to.
 */
import { gameProto } from '#proto';
import type { Label } from '../../../../engine/components/Label';
import type { Node } from '../../../../engine/node/Node';
import { instantiate, type Prefab } from '../../../../engine/prefab/prefab';
import { ViewUtil } from '../../../../framework/utils/ViewUtil';
import { Store, StoreType } from '../../../../manager/settings/Store';
import { ItemBase } from '../../../component/base/ItemBase';
import type { ResSprite } from '../../../component/pictures/ResSprite';
import { Bundles } from '../../../utils/Bundles';
import { autoRecKey, BagAutoRecToggle } from './BagAutoRecToggle';

/** The choices that there are for a bag. 0 keeps everything. */
export interface AutoRecRule {
  readonly bagType: number;
  readonly quaArr: readonly number[];
}

/** The choices of a row. */
export const CHOICES = { width: 800, choice: [374, 54], gapX: 50, gapY: 10, above: 10 } as const;
/** Title and edges of a row. */
const AROUND = 100;

/** A row has room for all choices. */
export function heightFor({ quaArr }: AutoRecRule): number {
  const [width, height] = CHOICES.choice;
  // Two choices and their gap take 374 + 50 + 374 = 798 of the 800, so a third begins a new line.
  const grid = ViewUtil.calLayoutHeight({
    layoutType: 'grid',
    paddingTop: CHOICES.above,
    spacingX: CHOICES.gapX,
    spacingY: CHOICES.gapY,
    layoutWidth: CHOICES.width,
    childrenWidths: quaArr.map(() => width),
    childrenHeights: quaArr.map(() => height),
  });
  return AROUND + grid;
}

const { BagType } = gameProto.enum_def;
const GEAR: Readonly<Record<number, readonly [title: string, icon: string]>> = {
  [BagType.enBag_Weapon]: ['武器', 'icon_common_005'],
  [BagType.enBag_Defence]: ['防具', 'icon_common_007'],
  [BagType.enBag_Relic]: ['神祗', 'icon_common_009'],
};

/** One kind of gear, and up to which grade it falls apart. */
export class BagAutoRecItem extends ItemBase<AutoRecRule> {
  titleLab!: Label;
  iconSpr!: ResSprite;
  layout!: Node;
  itemPrefab!: Prefab;

  override UpdateItem(rule: AutoRecRule, index = 0): void {
    super.UpdateItem(rule, index);
    const { bagType, quaArr } = rule;
    const chosen = Store.getItemServer(autoRecKey(bagType), StoreType.int4);
    // The same row can be updated again with another rule; without this the old toggles would stay
    // beside the new ones.
    this.layout.destroyChildren();
    for (const quality of quaArr) {
      const toggle = this.layout.addChild(instantiate(this.itemPrefab)).getComponent(BagAutoRecToggle)!;
      toggle.setData(bagType, quality);
      // A stored grade that the rule doesn't list leaves the whole row off.
      toggle.selected = quality === chosen;
    }
    // A bag type outside GEAR gets a row without title or icon.
    const [title, icon] = GEAR[bagType] ?? ['', ''];
    this.titleLab.string = title;
    this.iconSpr.node.active = !!icon;
    if (icon) this.iconSpr.setSpriteFrame(Bundles.KIT, icon);
  }
}
