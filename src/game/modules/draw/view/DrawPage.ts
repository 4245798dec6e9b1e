import { App } from '../../../../App';
import { CFG_LotterySys, CFG_SkillDrawLibLv } from '../../../../config/autoCFG/ConfigInterface';
import { dynEvent, GameEvent } from '../../../../config/GameEvent';
import { CFG_PropId_Const as Prop } from '../../../../config/newCfg/core/CFG_PropId_Const';
import { CFG_Item } from '../../../../config/newCfg/items/CFG_Item';
import { CFG_SkillLevel } from '../../../../config/newCfg/skills/CFG_SkillLevel';
import type { Label } from '../../../../engine/components/Label';
import type { ProgressBar } from '../../../../engine/components/ProgressBar';
import type { Node } from '../../../../engine/node/Node';
import { BasePage } from '../../../component/base/BasePage';
import type { UIButton } from '../../../component/buttons/UIButton';
import type { DiagonalLayout } from '../../../component/lists/DiagonalLayout';
import { Bundles } from '../../../utils/Bundles';
import type { CommonAdBtn } from '../../commonComp/CommonAdBtn';
import type { DrawControls } from './DrawControls';

const SHOWN = 6;
/** Of skills. */
const KINDS = [1, 2, 3, 4];

/** A kind of draws: some of its prizes go round, and below them stands what a draw costs. */
export class DrawPage extends BasePage<readonly number[] | undefined> {
  controls!: DrawControls;
  adBtn!: CommonAdBtn;
  oddsBtn!: UIButton;
  ring!: DiagonalLayout;
  /** Only skills have levels: the more one has drawn, the better they get. */
  level: Node | null = null;
  lvLab: Label | null = null;
  expBar: ProgressBar | null = null;
  expLab: Label | null = null;

  protected override onLoad(): void {
    const { draw, kind } = this.controls;
    this.adBtn.initAdInfo(draw.ad, () => draw.send(0, true), this, `免费${draw.verb}`);
    this.oddsBtn.setOnClick(draw.showOdds, this);
    this.ring.setScaleRange(0.75, 1.15);
    this.ring.updateData(kind === 'weapon' ? weapons() : skills());
    if (this.level) this.listen(dynEvent(GameEvent.ACMODEL_PROP, Prop.SkillDrawTimes), this.showLevel);
    this.showLevel();
  }

  private showLevel(): void {
    const rows = CFG_SkillDrawLibLv.getList();
    const valueOf = (property: Prop): number => App.acModel?.getPropValueAsNumber(property) ?? 0;
    const level = valueOf(Prop.SkillLibLv);
    const needed = rows[Math.min(level, rows.length - 1)]?.consume[0]?.count ?? 0;
    const experience = valueOf(Prop.SkillLibExp);
    if (this.lvLab) this.lvLab.string = `Lv.${Math.min(level + 1, rows.length)}`;
    if (this.expBar) this.expBar.value = needed ? Math.min(1, experience / needed) : 0;
    if (this.expLab) this.expLab.string = `${experience}/${needed}`;
  }
}

const shuffled = <One>(list: readonly One[]): One[] =>
  list
    .map((one) => [Math.random(), one] as const)
    .sort(([a], [b]) => a - b)
    .slice(0, SHOWN)
    .map(([, one]) => one);
const skills = (): string[] =>
  shuffled(KINDS.flatMap((kind) => CFG_SkillLevel.getSkillsByFarType(kind))).map(
    ({ icon }) => Bundles.SKILL_ICON + icon,
  );
const weapons = (): string[] =>
  shuffled((CFG_LotterySys.getOrNull(1)?.weapon_show ?? []).flat()).map(
    (id) => Bundles.EQUIPMENT + (CFG_Item.getOrNull(id)?.icon ?? ''),
  );
