/*
 * Puts the growth widgets into fixed states when the page starts, so that their looks can be
 * compared side by side. Rows of stars, actions, counters and attributes get their state from
 * their position in the arrays, which therefore must keep the order the code expects. The item
 * tables have to be loaded before, because one of the prices needs a real item.
 */
import { gameProto } from '#proto';
import { CFG_BuffType_Const as Attr } from '../../../../config/newCfg/core/CFG_BuffType_Const';
import { CFG_PropId_Const as Prop } from '../../../../config/newCfg/core/CFG_PropId_Const';
import { CFG_Item } from '../../../../config/newCfg/items/CFG_Item';
import type { Label } from '../../../../engine/components/Label';
import { Component } from '../../../../engine/node/Component';
import type { Node } from '../../../../engine/node/Node';
import { markup } from '../../../../engine/parts/markup';
import type { ResSprite } from '../../../component/pictures/ResSprite';
import { HtmlUtils } from '../../../utils/HtmlUtils';
import type { AttrHaveNextCell } from '../../commonComp/attributes/AttrHaveNextCell';
import type { CollectionStarCell } from '../../commonComp/growth/CollectionStarCell';
import type { GrowthAction } from '../../commonComp/growth/GrowthAction';
import type { LevelView } from '../../commonComp/growth/LevelView';

/**
 * One value per row, in order; a row beyond the tenth would get undefined.
 */
const STARS = [3, 9, 15, 18, 24, 30, 33, 39, 45, 0];
const ICON = 'ui/common/common/func-gem';

/**
 * Takes the first event item of the table and throws if there is none. Being a function, it reads
 * the table when called, not when the module is loaded.
 */
const materialId = (): number =>
  CFG_Item.getList().find(({ type }) => type === gameProto.enum_def.ItemType.itEventItem)!.id;

/** Stars, prices, nodes and levels in each of their states. */
export class GalleryGrowth extends Component {
  stars: CollectionStarCell[] = [];
  actions: GrowthAction[] = [];
  links: Node[] = [];
  icons: ResSprite[] = [];
  lights: Node[] = [];
  locks: Node[] = [];
  counts: Label[] = [];
  rows: AttrHaveNextCell[] = [];
  level!: LevelView;

  protected override start(): void {
    this.stars.forEach((row, i) => row.UpdateStar(STARS[i]!));
    // Position decides the state: two prices, an unmet condition, and done. All four actions must
    // exist.
    const [enough, short, early, done] = this.actions;
    enough!.setCosts([{ type: Prop.Coin, id: 0, count: 180 }]);
    short!.setCosts([{ type: Prop.Item, id: materialId(), count: 10 }]);
    early!.setCondition(markup`等级达到30级${HtmlUtils.makeRedHtml('(24/30)')}`);
    done!.setDone();

    this.icons.forEach((icon) => icon.setSpriteFrame(ICON));
    // Counts down and stops at zero: 3/3, 2/3, 1/3, 0/3, and 0/3 for any further label.
    this.counts.forEach((label, i) => (label.string = `${Math.max(0, 3 - i)}/3`));
    this.lights[1]!.active = this.links[0]!.active = true;
    this.locks[3]!.active = true;

    this.level.setLevel(27, true);
    const values = [Attr.aAttackAdd, Attr.aMaxHpAdd, Attr.aDefenceAdd, Attr.aAttackPower];
    // The fourth row receives a next value too, but isShowNext is false for it.
    this.rows.forEach((row, i) =>
      row.UpdateItem({ type: values[i]!, value: 1240, nextValue: 1288, isShowNext: i < 3 }, i),
    );
  }
}
