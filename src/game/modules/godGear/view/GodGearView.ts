/*
 * Runs the god gear screen: the circle of parts, the chosen part with its attributes and costs,
 * and the state of the suit's last skill. A part's number is its index in cells plus one. Choosing
 * a part redraws its details; a change of the actor data redraws everything and queues news for
 * the tips. That news comes from comparing fresh star counts with _cacheLvList, which also decides
 * which links between the parts are lit.
 */
import { gameProto } from '#proto';
import { App } from '../../../../App';
import { dynEvent, GameEvent } from '../../../../config/GameEvent';
import { CFG_Describe_Const as Help } from '../../../../config/newCfg/core/CFG_Describe_Const';
import { ViewId } from '../../../../config/ViewConst';
import type { Label } from '../../../../engine/components/Label';
import type { Node } from '../../../../engine/node/Node';
import type { VirtualViewList } from '../../../../framework/game/VirtualList/VirtualViewList';
import { BaseView } from '../../../component/base/BaseView';
import type { UIButton } from '../../../component/buttons/UIButton';
import type { ResSprite } from '../../../component/pictures/ResSprite';
import { ColorUtils } from '../../../utils/ColorUtils';
import { CommonUtils } from '../../../utils/CommonUtils';
import type { GrowingAttr } from '../../commonComp/attributes/AttrHaveNextCell';
import { growingAttrs } from '../../commonComp/attributes/growingAttrs';
import type { GrowthAction } from '../../commonComp/growth/GrowthAction';
import type { LevelView } from '../../commonComp/growth/LevelView';
import type { HeroCom } from '../../commonComp/heroes/HeroCom';
import { GodGearMgr, GodGearTipsState } from '../model/GodGearMgr';
import type { GodGearItem } from './GodGearItem';

const { ADT_SoulGodEquip } = gameProto.enum_def.ActorDataType;
const model = GodGearMgr.instance;
/** Whose attributes the overview adds up. */
const GOD_GEAR = 7;

type Opening = { readonly partId?: number } | undefined;
declare module '../../../../config/ViewConst' {
  interface ViewData {
    [ViewId.GOD_GEAR_VIEW]: Opening;
  }
}

/** The twelve parts in a circle round their wearer. */
export class GodGearView extends BaseView<Opening> {
  cells: GodGearItem[] = [];
  /** Light between a part and the next, when both are awake. */
  links: Node[] = [];
  heroCom!: HeroCom;
  chosen!: GodGearItem;
  nameLabel!: Label;
  maxLabel!: Label;
  level!: LevelView;
  attrs!: VirtualViewList<GrowingAttr>;
  costLab!: Label;
  action!: GrowthAction;
  skillBtn!: UIButton;
  skillIcon!: ResSprite;
  skillName!: Label;
  skillStLabel!: Label;
  overviewBtn!: UIButton;
  suitBtn!: UIButton;
  private _curPartId = 1;
  /**
   * Star counts as last seen, at index part number minus one. tellNews uses them as the old state,
   * updateGodGear to light the links.
   */
  private _cacheLvList: number[] = [];

  override isShowCloseNode(): boolean {
    return true;
  }
  override getViewName(): string {
    return '灵魂神装';
  }
  override getHelpBtn(): number {
    return Help.god_gear_desc;
  }
  override fromLink(): Opening {
    return undefined;
  }

  override addUIBindEvents(): void {
    // Taken before listening begins, so that the first change has an old state to be compared
    // with.
    this._cacheLvList = this.stars();
    this.listen(dynEvent(GameEvent.ACTOR_DATA_CHANGE, ADT_SoulGodEquip), this.onDataChange);
    this.cells.forEach((cell, i) => {
      cell.btn?.setOnClick(() => this.selectPart(i + 1), this);
    });
    this.overviewBtn.setOnClick(() => App.ViewManager.show(ViewId.COLLECTIONPROPERTY_VIEW, { type: GOD_GEAR }), this);
    this.suitBtn.setOnClick(() => App.ViewManager.show(ViewId.GOD_GEAR_SKILL_VIEW), this);
    // Without a skill id the tips fall back to the last skill, the same one this button shows.
    this.skillBtn.setOnClick(() => App.ViewManager.show(ViewId.GOD_GEAR_SKILL_SUIT_TIPS, undefined), this);
    // The part is read at the moment of the tap, so the one binding serves whichever part is
    // chosen later.
    this.action.setOnTap(() => model.upStar(this._curPartId), this);
    this.action.thing = this.chosen.node;
  }

  protected override start(): void {
    const hero = App.acModel;
    if (hero) this.heroCom.loadHeroActrualy(hero);
    this.updateGodGear();
    const waiting = this.cells.findIndex((_, i) => model.isCanActiveOrUpStar(i + 1));
    // A part asked for by the opener comes first. Otherwise the first part that can be awakened or
    // raised is chosen: index 4 gives part 5, and -1 for none becomes 0 and so part 1.
    this.selectPart(this.viewData?.partId || Math.max(0, waiting) + 1);
    this.refreshSuit();
  }

  private stars(): number[] {
    return this.cells.map((_, i) => model.getStarLv(i + 1));
  }

  private onDataChange(): void {
    // This has to come before updateGodGear, which draws the links from the cache that is renewed
    // here.
    this.tellNews();
    this.refreshSuit();
    this.updateInfo();
    this.updateGodGear();
  }

  /** Of whatever has changed while the screen is open. */
  private tellNews(): void {
    // The old list is kept aside and the cache renewed at once, so the next change is compared
    // with this state and nothing is told twice.
    const before = this._cacheLvList;
    this._cacheLvList = this.stars();
    this._cacheLvList.forEach((currLv, i) => {
      const oldLv = before[i]!;
      if (currLv === oldLv) return;
      const news = { oldLv, currLv, partId: i + 1 };
      // Going from 0 to 1 star is an awakening, from 1 to 2 a gained star.
      model.addStateTipsData({ ...news, type: oldLv ? GodGearTipsState.UpStar : GodGearTipsState.ActiveGear });
      // Only a newly awakened part can raise the count. If skills awaken at 2 and 4 parts, the
      // fourth part adds this news after its own, while the third adds none.
      if (!oldLv && model.getSuitCountList().includes(model.getGodGearActiveCount()))
        model.addStateTipsData({ ...news, type: GodGearTipsState.ActiveSkill });
    });
  }

  private updateGodGear(): void {
    this.cells.forEach((cell, i) => {
      cell.refreshItem(i + 1);
    });
    const stars = this._cacheLvList;
    this.links.forEach((link, i) => {
      // The remainder closes the circle: with twelve parts, link 11 joins index 11 to index 0.
      link.active = stars[i]! > 0 && stars[(i + 1) % stars.length]! > 0;
    });
  }

  private selectPart(part: number): void {
    this._curPartId = part;
    // The part has to lie between 1 and the number of cells, as there is no cell to read the
    // button from otherwise.
    const { btn } = this.cells[part - 1]!;
    if (btn) btn.checked = true;
    this.updateInfo();
  }

  private updateInfo(): void {
    const part = this._curPartId;
    const row = model.getGodGearCfg(part);
    const star = model.getStarLv(part);
    // At the highest star there is nothing to compare or pay for: the next attributes are null,
    // the cost label is empty and the action shows its finished state.
    const hasNext = !model.isMaxLv(part);
    this.chosen.refreshItem(part);
    this.nameLabel.string = `${star}星·${row?.name ?? ''}`;
    this.nameLabel.node.color = ColorUtils.getColorByQuality(model.getGodGearQuality(star));
    this.maxLabel.string = `最高 ${model.getMaxStarLv()} 星`;
    this.level.setLevel(star, hasNext);
    const next = hasNext ? model.getGodGearAttr(part, model.getNextStarLv(part)) : null;
    this.attrs.ShowData(growingAttrs(model.getGodGearAttr(part, star), next));
    const label = star ? '升星' : '激活';
    this.costLab.string = hasNext ? `${label}消耗` : '';
    this.action.btnLabel.string = label;
    if (hasNext && row) this.action.setCosts(row.level_consumes, { allDigits: true });
    else this.action.setDone('已满星');
    this.action.setRed(model.isCanActiveOrUpStar(part));
  }

  /** The last skill of the suit takes all parts. */
  private refreshSuit(): void {
    const skill = model.getLastSkillId();
    const [active, most] = [model.getGodGearActiveCount(), model.getSuitMaxCount()];
    // If the suit takes 12 parts, 11 awake ones leave the button grey with a red 11/12, and the
    // twelfth turns it coloured and the text green.
    const isComplete = active >= most;
    this.skillIcon.setSpriteFrame(model.getSkillIcon(skill));
    CommonUtils.setNodeSpriteGray(this.skillBtn.node, !isComplete);
    this.skillName.string = model.getSkillCfg(skill)?.name ?? '';
    this.skillStLabel.string = isComplete ? '（ 已激活 ）' : `（集齐 ${active}/${most} 件激活）`;
    this.skillStLabel.node.color = isComplete ? ColorUtils.GREEN : ColorUtils.RED;
  }
}
