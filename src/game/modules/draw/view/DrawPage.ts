import { App } from '../../../../App';
import {
  CFG_ArtifactItems,
  CFG_CollectionItems,
  CFG_HeroBaseConfig,
  CFG_LotterySys,
  CFG_SkillDrawLibLv,
} from '../../../../config/autoCFG/ConfigInterface';
import { CFG_PropId_Const as Prop } from '../../../../config/newCfg/core/CFG_PropId_Const';
import { CFGFunction } from '../../../../config/newCfg/core/CFGFunction';
import { FuncId } from '../../../../config/newCfg/core/FuncId';
import { CFG_Item } from '../../../../config/newCfg/items/CFG_Item';
import { CFG_SkillLevel } from '../../../../config/newCfg/skills/CFG_SkillLevel';
import { ViewId } from '../../../../config/ViewConst';
import type { Label } from '../../../../engine/components/Label';
import type { ProgressBar } from '../../../../engine/components/ProgressBar';
import type { Node } from '../../../../engine/node/Node';
import { ownNumber } from '../../../../manager/ownNumber';
import { BasePage } from '../../../component/base/BasePage';
import type { UIButton } from '../../../component/buttons/UIButton';
import type { DiagonalLayout } from '../../../component/lists/DiagonalLayout';
import type { ResSprite } from '../../../component/pictures/ResSprite';
import { Bundles } from '../../../utils/Bundles';
import { artifactPicture } from '../../../utils/itemIcon';
import type { CommonAdBtn } from '../../commonComp/CommonAdBtn';
import { paint } from '../../commonComp/cellParts';
import type { DrawName } from '../model/drawKinds';
import type { DrawControls } from './DrawControls';

const SHOWN = 6;
/** Of skills. */
const KINDS = [1, 2, 3, 4];

/** A kind of draws: some of its prizes go round, and below them stands what a draw costs. */
export class DrawPage extends BasePage<readonly number[] | undefined> {
  controls!: DrawControls;
  adBtn!: CommonAdBtn;
  oddsBtn!: UIButton;
  /** Leads to what has been drawn. */
  bookBtn: UIButton | null = null;
  ring!: DiagonalLayout;
  centre!: ResSprite;
  /** Only skills have levels: the more one has drawn, the better they get. */
  level: Node | null = null;
  lvLab: Label | null = null;
  expBar: ProgressBar | null = null;
  expLab: Label | null = null;

  protected override onLoad(): void {
    const { draw, kind } = this.controls;
    this.adBtn.coolingTip = '广告次数不足';
    this.adBtn.initAdInfo(draw.ad, () => draw.send(0, true), this, `免费${draw.verb}`);
    this.oddsBtn.setOnClick(draw.showOdds, this);
    this.bookBtn?.setOnClick(openSkills, this);
    this.ring.setScaleRange(0.75, 1.15);
    const { centre = '', around } = PRIZES[kind]();
    paint(this.centre, centre);
    this.ring.updateData(around);
    if (this.level) this.listenOwn([Prop.SkillDrawTimes], this.showLevel);
    this.showLevel();
  }

  private showLevel(): void {
    const rows = CFG_SkillDrawLibLv.getList();
    const level = ownNumber(Prop.SkillLibLv);
    const isOver = level >= rows.length;
    const needed = rows[level]?.consume[0]?.count ?? 0;
    const experience = ownNumber(Prop.SkillLibExp);
    if (this.lvLab) this.lvLab.string = `Lv.${Math.min(level + 1, rows.length)}`;
    if (this.expBar) this.expBar.value = isOver ? 1 : needed ? Math.min(1, experience / needed) : 0;
    if (this.expLab) this.expLab.string = isOver ? '' : `${experience}/${needed}`;
  }
}

function openSkills(): void {
  if (!CFGFunction.canOpen(FuncId.Skill)) return;
  App.ViewManager.closeByUri(ViewId.SKILL_DRAW);
  CFGFunction.openView(FuncId.Skill);
}

const shuffled = <One>(list: readonly One[], count = SHOWN): One[] =>
  list
    .map((one) => [Math.random(), one] as const)
    .sort(([a], [b]) => a - b)
    .slice(0, count)
    .map(([, one]) => one);
/** What the draws are about in the middle, if there is one thing, and some of what they may bring. */
interface Prizes {
  readonly centre?: string;
  readonly around: readonly string[];
}
const largeWeapon = (id: number): string => Bundles.LARGE + (CFG_Item.getOrNull(id)?.icon ?? '');
const PRIZES: Readonly<Record<DrawName, () => Prizes>> = {
  skill: () => ({
    around: shuffled(KINDS.flatMap((kind) => CFG_SkillLevel.getSkillsByFarType(kind))).map(
      ({ icon }) => Bundles.SKILL_ICON + icon,
    ),
  }),
  /** The hero's own weapon among others of its family. */
  weapon() {
    const own = CFG_HeroBaseConfig.getOrNull(App.acModel?.getHeroId() ?? 0)?.weapon ?? 0;
    const families = CFG_LotterySys.getOrNull(1)?.weapon_show ?? [];
    const family = families.find((ids) => ids.includes(own)) ?? families.flat();
    return { centre: largeWeapon(own), around: shuffled(family.filter((id) => id !== own)).map(largeWeapon) };
  },
  collection() {
    const [centre = '', ...around] = shuffled(CFG_CollectionItems.getList(), SHOWN + 1).map(
      ({ id }) => `${Bundles.COLLECTION_ICON}collection_${id}`,
    );
    return { centre, around };
  },
  /** One of the best. */
  artifact() {
    const all = CFG_ArtifactItems.getList();
    const best = Math.max(...all.map(({ quality }) => quality));
    const [first] = shuffled(all.filter(({ quality }) => quality === best));
    const picture = ({ id }: CFG_ArtifactItems): string => artifactPicture(id).replace(Bundles.ITEM, Bundles.LARGE);
    return {
      ...(first && { centre: picture(first) }),
      around: shuffled(all.filter((one) => one !== first)).map(picture),
    };
  },
};
