/*
 * Lists what raises the money rate, one row for each thing in the fight bag and at most one for
 * talents, with the total above them. Rates are kept in hundredths of a percent and turned into
 * text only here. Rows have to be in before the layout is refreshed, and the panel needs its final
 * size before it is placed and shown.
 */
import { CFG_BuffType_Const as Attr } from '../../../../../config/newCfg/core/CFG_BuffType_Const';
import { CFG_PropId_Const as Prop } from '../../../../../config/newCfg/core/CFG_PropId_Const';
import { CFG_TalentLevelEx } from '../../../../../config/newCfg/growth/CFG_TalentLevelEx';
import type { Label } from '../../../../../engine/components/Label';
import { Layout } from '../../../../../engine/components/Layout';
import type { Node } from '../../../../../engine/node/Node';
import type { Point } from '../../../../../engine/node/space';
import { markup } from '../../../../../engine/parts/markup';
import { instantiate, type Prefab } from '../../../../../engine/prefab/prefab';
import { ViewUtil } from '../../../../../framework/utils/ViewUtil';
import { ownNumber } from '../../../../../manager/ownNumber';
import { BaseTip } from '../../../../component/base/BaseTip';
import { BaseView } from '../../../../component/base/BaseView';
import { Bundles } from '../../../../utils/Bundles';
import { appearLater } from '../../../commonComp/notices/settleTip';
import { BoxBagMgr } from '../../model/BoxBagMgr';
import { BagType } from '../../model/grid';
import { AbyssTipRow } from './AbyssTipRow';

/**
 * Where the tip is to open. Both go unchanged to initPosUD.
 */
interface Opening {
  readonly margin: number;
  readonly position: Point;
}
declare module '../../../../../config/ViewConst' {
  interface ViewData {
    [ViewId.ABYSS_CAL_TIP_VIEW]: Opening;
  }
}

/** "12.5%" of 1250. */
const percent = (value: number) => markup`${Number((value / 100).toFixed(2))}%`;
/** Of talents, only the large nodes count here. */
const LARGE = 0;
const TALENT_ICON = 'icon_common_064';

/** Where the money rate of a run comes from: things in the fight bag, and talents. */
export class AbyssCalTipsView extends BaseView<Opening> {
  panel!: Node;
  inside!: Node;
  outside!: Node;
  totalLab!: Label;
  rowPrefab!: Prefab;

  override canClickBgClose = true;

  protected override start(): void {
    const bags = BoxBagMgr.instance;
    // The rows rely on each of these items having its config row.
    for (const { item, val } of bags.getRateItems(BagType.FIGHT))
      this.add(this.inside, Bundles.ABYSS_ICON + item.row!.pic, item.row!.name, item.grade, val);
    const level = ownNumber(Prop.TalentLv);
    // Takes the first matching attribute, so the talents fill one row or none. With none their
    // whole part is hidden.
    const talents = CFG_TalentLevelEx.getLearnedAttrs(LARGE, level).find(({ type }) => type === Attr.aAbyssAwardAdd);
    this.outside.active = !!talents;
    if (talents) this.add(this.outside, `${Bundles.KIT}/${TALENT_ICON}`, '天赋加成', 0, talents.value);
    // Rounded to whole percent, unlike the rows: 1250 reads 13% here and 12.5% there. The number
    // comes from the bag manager, not from adding up the rows.
    this.totalLab.string = `${Math.round(bags.calItemsRate() / 100)}%`;
    // The two parts come before the panel that holds them, or it would be measured by their old
    // sizes.
    for (const part of [this.inside, this.outside, this.panel]) ViewUtil.refreshLayout(part.getComponent(Layout));
    const { margin, position } = this.viewData;
    // Must follow the layout, since placing the panel needs its real height.
    this.getComponent(BaseTip)?.initPosUD(this.panel, margin, position);
    appearLater(this, [this.panel]);
  }

  /**
   * Both parts use the same row prefab, so a thing and the talents differ only in what is passed
   * in.
   */
  private add(part: Node, picture: string, name: string, quality: number, value: number): void {
    const row = part.addChild(instantiate(this.rowPrefab)).getComponent(AbyssTipRow)!;
    row.show(picture, name, quality, percent(value));
  }
}
