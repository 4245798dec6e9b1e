/*
 * Builds the tip for one bond in a single pass: head, a row per step, then a row per matching
 * weapon. Steps and weapons come from prefabs added under two lists, so the layout can only be
 * worked out once both are full. The panel is placed after that, by its final height, and then
 * made to appear.
 */
import { App } from '../../../../../App';
import { CFG_Item } from '../../../../../config/newCfg/items/CFG_Item';
import { ComAttr } from '../../../../../config/struct/ComAttr';
import type { Label } from '../../../../../engine/components/Label';
import { Layout } from '../../../../../engine/components/Layout';
import type { Node } from '../../../../../engine/node/Node';
import { escape, markup } from '../../../../../engine/parts/markup';
import { instantiate, type Prefab } from '../../../../../engine/prefab/prefab';
import { ViewUtil } from '../../../../../framework/utils/ViewUtil';
import { BaseView } from '../../../../component/base/BaseView';
import type { ResSprite } from '../../../../component/pictures/ResSprite';
import type { RichTextEx } from '../../../../component/texts/RichTextEx';
import { Bundles } from '../../../../utils/Bundles';
import { HtmlUtils } from '../../../../utils/HtmlUtils';
import { appearLater } from '../../../commonComp/notices/settleTip';
import { type Bond, type BondKind, bondKey } from '../../model/BagWorth';
import { BoxBagMgr } from '../../model/BoxBagMgr';
import { bondFace, bondSteps } from '../../model/bonds';
import { BagType } from '../../model/grid';
import { AbyssTipRow } from './AbyssTipRow';
import { BondStepRow } from './BondStepRow';

declare module '../../../../../config/ViewConst' {
  // The bond itself is the view data, not a tuple around it.
  interface ViewData {
    [ViewId.ABYSS_BONDS_TIPS_VIEW]: Bond;
  }
}

/** What a bond gives, step by step, and which weapons count for it. */
export class AbyssBondsTipView extends BaseView<Bond> {
  panel!: Node;
  icon!: ResSprite;
  titleLab!: Label;
  stepsLab!: RichTextEx;
  weaponLab!: RichTextEx;
  steps!: Node;
  stepPrefab!: Prefab;
  rows!: Node;
  rowPrefab!: Prefab;

  override showMask = true;
  override canClickBgClose = true;

  protected override start(): void {
    const bond = this.viewData;
    const { kind, type } = bond;
    const { name, color, icon } = bondFace(bond);
    this.icon.setSpriteFrame(Bundles.KIT, icon);
    this.titleLab.string = `${name}羁绊`;
    // Drops the leading # and reads the rest as hexadecimal: #ff8000 becomes 0xff8000.
    this.titleLab.node.color = Number.parseInt(color.slice(1), 16);
    // Escaped before it is coloured, as the result is put into both headings as markup.
    const own = HtmlUtils.setColor(escape(name), color);
    this.stepsLab.string = markup`携带的${own}武器数量达到：`;
    this.weaponLab.string = markup`携带的${own}武器：`;
    const { steps, reached } = bondSteps(bond);
    steps.forEach(({ count, attr: [attr] }, i) => {
      // Only the first attribute of a step is shown, and a step without one gets no row.
      if (!attr) return;
      const row = this.steps.addChild(instantiate(this.stepPrefab)).getComponent(BondStepRow)!;
      const { type: kindOf, value } = attr;
      // The last number tells the row where it stands. With reached at 2, the steps get -2, -1, 0,
      // 1 and so on. It uses the step's own index, so a skipped step doesn't shift the others.
      row.show(`(${count})`, ComAttr.getName(kindOf, value), ComAttr.formatValue(kindOf, value), i - reached);
    });
    this.showWeapons(kind, type);
    // The inner lists come first, as the panel's height depends on theirs.
    ViewUtil.refreshLayout(this.steps.getComponent(Layout));
    ViewUtil.refreshLayout(this.rows.getComponent(Layout));
    ViewUtil.refreshLayout(this.panel.getComponent(Layout));
    // Only now is the height final: 600 would put the panel at 300.
    this.panel.y = this.panel.height / 2;
    appearLater(this, [this.panel]);
  }

  /** The hero's own first. */
  private showWeapons(kind: BondKind, type: number): void {
    // Tells the compiler, too, that the weapon isn't null, so things in the bag that are no
    // weapons drop out here. A weapon counts if its key for this kind of bond equals the bond's
    // type.
    const isOf = (weapon: CFG_Item | null): weapon is CFG_Item => !!weapon && bondKey(kind, weapon) === type;
    const add = (weapon: CFG_Item, isOwn = false): void =>
      this.rows.addChild(instantiate(this.rowPrefab)).getComponent(AbyssTipRow)!.showWeapon(weapon.id, isOwn);
    // Without a hero the id is 0, and unless the table has such an entry, the list starts with the
    // bag.
    const own = CFG_Item.getOrNull(App.acModel?.getWeaponId() ?? 0);
    if (isOf(own)) add(own, true);
    // Duplicates are kept: two equal weapons in the bag give two rows.
    for (const { weapon } of BoxBagMgr.instance.getBagItems(BagType.FIGHT)) if (isOf(weapon)) add(weapon);
  }
}
