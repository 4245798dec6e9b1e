/*
 * Builds the tip for one item in a single pass when the view starts. The item's row and grade fill
 * the main panel, the bag it was opened from decides which extra panels appear, and BoxBagMgr
 * supplies the computed numbers. For the fight bag, either showHelpers or showHindrance fills the
 * side panel through addRow and reports whether it has anything to show. The layout comes last,
 * because positions depend on the final heights and on which panels are active.
 */
import { gameProto } from '#proto';
import type { Label } from '../../../../../engine/components/Label';
import { Layout } from '../../../../../engine/components/Layout';
import type { ScrollView } from '../../../../../engine/components/ScrollView';
import type { Node } from '../../../../../engine/node/Node';
import { markup } from '../../../../../engine/parts/markup';
import { instantiate, type Prefab } from '../../../../../engine/prefab/prefab';
import { ViewUtil } from '../../../../../framework/utils/ViewUtil';
import { BaseView } from '../../../../component/base/BaseView';
import type { ResSprite } from '../../../../component/pictures/ResSprite';
import type { QualityLabel } from '../../../../component/texts/QualityLabel';
import type { RichTextEx } from '../../../../component/texts/RichTextEx';
import { Bundles } from '../../../../utils/Bundles';
import { HtmlUtils } from '../../../../utils/HtmlUtils';
import { StringUtils } from '../../../../utils/StringUtils';
import { showHeadGrade } from '../../../commonComp/cells/showItem';
import { appearLater, fitColumn } from '../../../commonComp/notices/settleTip';
import { type AssetComp, PLAIN } from '../../../commonComp/prices/AssetComp';
import type { BoxBagItemVo } from '../../model/BoxBagItemVo';
import { BoxBagMgr } from '../../model/BoxBagMgr';
import { BagType } from '../../model/grid';
import { AbyssItemType, isWeapon } from '../../model/loot';
import type { BoxBagGridCell } from '../cell/BoxBagGridCell';
import { AbyssTipRow } from './AbyssTipRow';
import { showTags, tagOf } from './tags';

/**
 * The bag matters as much as the item: SAFE turns on the safe box's word, FIGHT may open the side
 * panel, and other bags show the main panel alone.
 */
interface Opening {
  readonly data: BoxBagItemVo;
  readonly bagType: BagType;
}
declare module '../../../../../config/ViewConst' {
  interface ViewData {
    [ViewId.ABYSS_ITEM_TIPS_VIEW]: Opening;
  }
}

const { emAC_AbyssTakeWeaponCnt: AT_MOST, emAC_AbyssTakeWeaponType: ONLY } = gameProto.enum_def.ActorCondition;
/**
 * Indexed by the range type that a condition asks for, so 1 gives 非近战武器. The empty first entry
 * keeps the numbers in step.
 */
const OTHERS = ['', '非近战武器', '非中程武器', '非远程武器'] as const;
const SIZE = BoxBagMgr.gridSize;
const GAP = 16;
/** A large thing is shown smaller. */
const MOST_PIXELS = 200;
const bags = BoxBagMgr.instance;

/** What a thing from abyss or realm is, does and brings. In the fight bag, also what helps it, or why it doesn't help. */
export class AbyssItemTipView extends BaseView<Opening> {
  main!: Node;
  headBg!: ResSprite;
  nameLab!: QualityLabel;
  tags: Label[] = [];
  stage!: Node;
  cell!: BoxBagGridCell;
  /** Its text scrolls if it is long. */
  sv!: ScrollView;
  contentNode!: Node;
  descLab!: RichTextEx;
  worth!: Node;
  worthCom!: AssetComp;
  safe!: Node;
  /** What strengthens it, or what keeps it from helping. */
  side!: Node;
  sideTitle!: RichTextEx;
  rows!: Node;
  rowPrefab!: Prefab;

  override showMask = true;
  override canClickBgClose = true;

  protected override start(): void {
    const { data, bagType } = this.viewData;
    const { row, grade } = data;
    if (!row) {
      console.error(`error abyss id ${data.abyssItemId}`);
      return this.close();
    }
    showHeadGrade(this.headBg, grade);
    this.nameLab.setName(row.name, grade);
    this.showTags(data);
    this.cell.setPreviewData(data.abyssItemId, grade, bagType);
    // Rows may differ in length, so the longest one is compared with the number of rows. A side of
    // 400 pixels gives a scale of 0.5; one of 150 keeps 1, as nothing is enlarged.
    const pixels = Math.max(data.shape.length, ...data.shape.map(({ length }) => length)) * SIZE;
    const scale = Math.min(1, MOST_PIXELS / pixels);
    const { x, y } = this.cell.getCenterPos();
    this.cell.node.scale = scale;
    // The centre was measured before scaling, so it is multiplied by the same factor to bring the
    // cell's middle onto its parent's origin.
    this.cell.node.setPosition(-x * scale, -y * scale);
    this.stage.height = data.shape.length * SIZE * scale + 20;
    // The order of the attributes is the order in which the values are handed to the text.
    const values = row.getAttrs().map((one) => bags.calDescVal(one, grade));
    this.descLab.setImageString(StringUtils.replaceLang(row.desc, values));
    const reward = bags.rewardOf(row, grade);
    this.worth.opacity = reward ? 255 : 0; // its place stays
    this.worthCom.setData(reward, PLAIN);
    this.safe.active = bagType === BagType.SAFE;
    // Both methods fill the panel as they run and return whether to show it. In other bags the
    // short circuit keeps either from running.
    this.side.active =
      bagType === BagType.FIGHT && (isWeapon(data) ? this.showHelpers(data) : this.showHindrance(data));
    this.arrange();
  }

  private showTags(item: BoxBagItemVo): void {
    const { weapon, row } = item;
    const isBoost = row!.type === AbyssItemType.FightItem || row!.type === AbyssItemType.PriceItem;
    // A weapon with an element gets three words, one without gets none, and everything else gets a
    // single word for boost or collectible.
    const words = weapon?.attsType
      ? [tagOf('attr', weapon.attsType), tagOf('sub', weapon.sub_type), tagOf('range', weapon.range_type)]
      : isWeapon(item)
        ? []
        : [isBoost ? '增益' : '藏品'];
    showTags(this.tags, words, weapon?.attsType);
  }

  private addRow(): AbyssTipRow {
    return this.rows.addChild(instantiate(this.rowPrefab)).getComponent(AbyssTipRow)!;
  }
  private showHelpers(weapon: BoxBagItemVo): boolean {
    const helpers = bags.getFightBagWeaponAddItems(weapon);
    this.sideTitle.string = markup`相邻增益`;
    for (const { row, grade } of helpers) {
      // Only the first attribute is shown; a helper without attributes still gets a row, with an
      // empty value.
      const [first] = row!.getAttrs();
      const value = first ? markup`${HtmlUtils.makeGreenHtml(markup`+${bags.calDescVal(first, grade)}`)}伤害` : '';
      this.addRow().show(Bundles.ABYSS_ICON + row!.pic, row!.name, grade, value);
    }
    return helpers.length > 0;
  }
  private showHindrance({ row }: BoxBagItemVo): boolean {
    // Nothing is explained for an item without a condition, with a negative effect weapon type, or
    // whose effect is working.
    if (!row!.condition || row!.getEffectWeaponType() < 0 || row!.isEffective()) return false;
    const { type, value = 0 } = row!.condition;
    if (type !== AT_MOST && type !== ONLY) return false;
    const weapons = bags.getBagItems(BagType.FIGHT).filter(({ weapon }) => !!weapon);
    // With ONLY, the weapons of another range type are to blame. With AT_MOST it is their number,
    // so all of them are listed.
    const guilty = type === ONLY ? weapons.filter(({ weapon }) => weapon!.range_type !== value) : weapons;
    const why = type === AT_MOST ? '多把武器' : (OTHERS[value] ?? '');
    this.sideTitle.string = markup`作战背包存在<color=#fb5762>${why}</color>，增益效果失效`;
    for (const { weapon } of guilty) this.addRow().showWeapon(weapon!.id);
    return true;
  }

  /** Side by side in the middle: what helps at the right, what hinders at the left. The safe box's word stands below. */
  private arrange(): void {
    const { main, side, safe } = this;
    // Inner layouts are settled before the column is fitted and the outer ones refreshed, since
    // the heights read below come from them.
    for (const panel of [main, side])
      for (const layout of panel.getComponentsInChildren(Layout)) ViewUtil.refreshLayout(layout);
    fitColumn(this);
    ViewUtil.refreshLayout(main.getComponent(Layout));
    ViewUtil.refreshLayout(side.getComponent(Layout));
    const height = main.height + (safe.active ? safe.height + GAP : 0);
    // With a main panel 400 wide, x is 208: a weapon's main panel goes to -208 and its side panel
    // to 208. For other items the signs swap, and without a side panel x is 0.
    const x = side.active ? ((main.width + GAP) / 2) * (isWeapon(this.viewData.data) ? 1 : -1) : 0;
    main.setPosition(-x, height / 2);
    // With main 500 and safe 60 high, the column is 576: main is placed at 288 and safe at -228,
    // which is main's height and one gap lower.
    safe.setPosition(-x, height / 2 - main.height - GAP);
    side.setPosition(x, height / 2);
    appearLater(this, [main, side, safe]);
  }
}
