/*
 * Shows one pet and lets the player raise its level with materials or its star with other pets.
 * initView sets the pet, and showGrowth then fills the level half or the star half from the row of
 * the pet's quality. The pet, the mode and the chosen ids are shared by the drawing methods, so
 * they must be set before showGrowth runs. Feeding and raising a star just send a request through
 * Pet19. The effect of a new level is played later, when its event arrives for the pet on show.
 */
import { App } from '../../../../App';
import { CFG_PetConfig } from '../../../../config/autoCFG/ConfigInterface';
import { GameEvent } from '../../../../config/GameEvent';
import { CFG_Describe_Const as Help } from '../../../../config/newCfg/core/CFG_Describe_Const';
import { CFG_PetGlobalEx, CFG_PetQualityEx } from '../../../../config/newCfg/growth/pets';
import { ViewId } from '../../../../config/ViewConst';
import type { Label } from '../../../../engine/components/Label';
import type { Node } from '../../../../engine/node/Node';
import { toWorld } from '../../../../engine/node/space';
import { markup } from '../../../../engine/parts/markup';
import type { VirtualViewList } from '../../../../framework/game/VirtualList/VirtualViewList';
import { GlobalFunc, TIPS_TYPE } from '../../../../manager/GlobalFunc';
import { BComponent } from '../../../component/base/BComponent';
import type { UIButton } from '../../../component/buttons/UIButton';
import type { QualityLabel } from '../../../component/texts/QualityLabel';
import type { RichTextEx } from '../../../component/texts/RichTextEx';
import { Pet19 } from '../../../net/protocol/Pet19';
import type { GrowingAttr } from '../../commonComp/attributes/AttrHaveNextCell';
import { growingAttrs, grownAttrs } from '../../commonComp/attributes/growingAttrs';
import type { CollectionStarCell } from '../../commonComp/growth/CollectionStarCell';
import type { GrowthAction } from '../../commonComp/growth/GrowthAction';
import type { LevelView } from '../../commonComp/growth/LevelView';
import type { AssetAddComp } from '../../commonComp/prices/AssetAddComp';
import { type PetRecord, PLACES, petDataManager as pets } from '../model/PetDataManager';
import type { PetTalentCell } from './PetTalentCell';

/** A pet that may be given for a star. */
interface StarFood {
  readonly isSelected: boolean;
  readonly petData: PetRecord;
}
declare module '../../../../config/ViewConst' {
  interface ViewData {
    /**
     * The list holds the candidates, and serise_ids those already chosen among them.
     */
    [ViewId.PET_UPSTAR_COST_VIEW]: { readonly list: readonly StarFood[]; readonly serise_ids: readonly number[] };
    [ViewId.PET_LEVEL_UP_POP_UP]: { readonly petData: PetRecord; readonly list: readonly GrowingAttr[] };
    [ViewId.PET_REFINE_VIEW]: { readonly petData: PetRecord };
    [ViewId.PET_TALENT_BOOK_VIEW]: undefined;
  }
}

/**
 * The numbers double as indexes into tabs and dots, so both arrays must keep this order: 0 for
 * level, 1 for star.
 */
export enum PetGrowthMode {
  Level = 0,
  Star = 1,
}
const { Level, Star } = PetGrowthMode;

/** How the chosen pet grows: by food, or by others of its kind. */
export class PetCom extends BComponent {
  /** Level, then star. */
  tabs: UIButton[] = [];
  dots: Node[] = [];
  nameLab!: QualityLabel;
  level!: LevelView;
  /** Stars now, and after the pets that were chosen. */
  starNode!: Node;
  nowStar!: CollectionStarCell;
  nextStar!: CollectionStarCell;
  starGrowth!: Node;
  attrs!: VirtualViewList<GrowingAttr>;
  talents: PetTalentCell[] = [];
  bookBtn!: UIButton;
  refineBtn!: UIButton;
  costLab!: Label;
  action!: GrowthAction;
  /** In place of the price: pets of the same kind. */
  food!: Node;
  foodCell!: AssetAddComp;
  /** Somebody could be given, and nobody was chosen yet. */
  foodDot!: Node;
  starBtn!: UIButton;
  helpBtn!: UIButton;
  hintLab!: RichTextEx;

  /**
   * Kept when another pet is shown, so the player stays on the same tab unless initView is told to
   * begin from the start.
   */
  private mode = Level;
  private pet: PetRecord | null = null;
  /**
   * Serise ids of the pets to be given. The array is replaced as a whole and not changed in place.
   */
  private chosen: readonly number[] = [];

  protected override onLoad(): void {
    this.tabs.forEach((tab, mode) => tab.setOnClick(() => this.switchPage(mode), this));
    this.action.setOnStep(this.feed, this, 0);
    this.starBtn.setOnClick(this.raiseStar, this);
    this.helpBtn.setOnClick(this.explain, this);
    this.bookBtn.setOnClick(() => App.ViewManager.show(ViewId.PET_TALENT_BOOK_VIEW, undefined), this);
    this.refineBtn.setOnClick(this.refine, this);
    this.listen(GameEvent.PET_SERISE_UPDATE, this.onChosen);
    this.listen(GameEvent.PET_REFINE_UPDATE, this.updateTalent);
    this.listen(GameEvent.PET_LEVEL_UPDATE, this.playEff);
    this.redrawOn([GameEvent.PET_PAGERED_UPDATE, GameEvent.ITEM_CHANGE], this.updatePageRed);
    this.listenOwn(PLACES, this.updatePageRed);
  }

  getPageType(): PetGrowthMode {
    return this.mode;
  }

  /**
   * A null pet, or one without an id, leaves the former pet on show. The choice is emptied before
   * switchPage, because drawing the star page counts the stars of the chosen pets. Otherwise those
   * picked for the former pet would count for this one.
   */
  initView(pet: PetRecord | null, fromStart = false): void {
    if (!pet?.id) return;
    this.pet = pet;
    this.chosen = [];
    const kind = CFG_PetConfig.getOrNull(pet.id);
    this.nameLab.setName(kind?.name ?? '', kind?.quality);
    this.switchPage(fromStart ? Level : this.mode);
    this.updateTalent();
  }

  private switchPage(mode: PetGrowthMode): void {
    this.mode = mode;
    this.tabs.forEach((tab, i) => {
      tab.checked = i === mode;
    });
    this.showGrowth();
  }

  /**
   * An event without a list empties the choice. Inside this method the parameter hides the
   * imported manager of the same name.
   */
  private onChosen(pets: readonly number[] = []): void {
    this.chosen = pets;
    this.showGrowth();
  }

  /**
   * Costs and attributes hang on the quality, not on the single pet. Without a pet quality 0 is
   * looked up, and callers give up when no row comes back.
   */
  private get row(): CFG_PetQualityEx | null {
    return CFG_PetQualityEx.getOrNull(this.pet?.quality ?? 0);
  }
  /** Stars of the pets that were chosen. */
  private get offered(): number {
    // Two chosen pets with 2 stars and 1 star give 3, and an empty choice gives 0.
    return this.chosen.reduce((sum, pet) => sum + pets.getPetStar(pet), 0);
  }

  private showGrowth(): void {
    const { pet, row, mode } = this;
    if (!pet || !row) return;
    const isLevel = mode === Level;
    this.costLab.string = isLevel ? '升级消耗' : '升星消耗';
    this.level.node.active = isLevel;
    this.starNode.active = this.helpBtn.node.active = !isLevel;
    // At the highest star there is nothing left to give, so the food goes away and the action
    // comes back in its place. It then carries the text that showStar sets with setDone.
    this.food.active = !isLevel && !CFG_PetGlobalEx.isMaxStar(pet.star);
    this.action.node.active = !this.food.active;
    if (isLevel) this.showLevel(pet, row);
    else this.showStar(pet, row);
    this.updatePageRed();
  }

  /**
   * At level 10 it compares the attributes of level 10 with those of 11, and the price is the one
   * for leaving level 10. At the highest level no next row is asked for, and the price gives way
   * to a text.
   */
  private showLevel(pet: PetRecord, row: CFG_PetQualityEx): void {
    const isFull = CFG_PetGlobalEx.isMaxLevel(pet.level);
    this.level.setLevel(pet.level, !isFull, pet.level + 1, '级');
    const next = isFull ? null : row.getAttrTransformByLevel(pet.level + 1);
    this.showAttrs(growingAttrs(row.getAttrTransformByLevel(pet.level), next));
    if (isFull) this.action.setDone('已满级');
    else this.action.setCosts(row.getConsumeTransform(pet.level));
  }

  /**
   * The offered stars are first turned into a gain. With star 3 and a gain of 2, the cells show 3
   * and 5, and the attributes are compared between those two. A gain of 0 hides the growth and the
   * hint and leaves the attributes without a next value.
   */
  private showStar(pet: PetRecord, row: CFG_PetQualityEx): void {
    const { offered } = this;
    const gain = CFG_PetGlobalEx.getCanUpLv(pet.star, offered);
    this.nowStar.UpdateStar(pet.star);
    this.nextStar.UpdateStar(pet.star + gain);
    this.starGrowth.active = gain > 0;
    const next = gain ? row.getAttrTransformByStar(pet.star + gain) : null;
    this.showAttrs(growingAttrs(row.getAttrTransformByStar(pet.star), next));
    // Leaves before the food cell is filled, since showGrowth has already hidden it at this star.
    if (CFG_PetGlobalEx.isMaxStar(pet.star)) return this.action.setDone('已满星');
    const item = CFG_PetConfig.getOrNull(pet.id)?.pet_item ?? 0;
    this.foodCell.initData(item, row.star_consume, offered, () => this.chooseFood());
    this.hintLab.node.active = gain > 0;
    this.hintLab.string = markup`随机提升<color=#EED757>${gain}级天赋等级</color>或<color=#EED757>获得新天赋</color>`;
  }

  private showAttrs(attrs: readonly GrowingAttr[]): void {
    // The tag joins pet and page, so it stays the same when just the numbers change and differs
    // after a turn to another pet or tab.
    this.attrs.ShowData(attrs, { of: `${this.pet?.serise_id} ${this.mode}` });
    this.attrs.ScrollToTop(0);
  }

  private updateTalent(): void {
    const talents = pets.getPetTalents(this.pet?.serise_id ?? 0);
    this.talents.forEach((cell, i) => {
      const talent = talents[i];
      // Cells beyond the end of the list are hidden, and so is a talent still at level 0.
      cell.node.active = !!talent && talent.level > 0;
      if (talent?.level) cell.initView(talent);
    });
  }

  private updatePageRed(): void {
    const { pet, dots } = this;
    if (!pet) return;
    // Both dots are worked out whichever tab is open, so the player sees that the other one has
    // something to do.
    const [level, star] = [pets.canPetLevelUp(pet.serise_id), pets.canPetUpgrade(pet.serise_id)];
    if (dots[Level]) dots[Level].active = level;
    if (dots[Star]) dots[Star].active = star;
    this.foodDot.active = star && !this.chosen.length;
  }

  // What the player does

  private feed(): void {
    // The price is looked up at each call from the pet's level. The request is handed over as a
    // callback and is not sent from here directly.
    const { pet, row } = this;
    if (!pet || !row || CFG_PetGlobalEx.isMaxLevel(pet.level)) return;
    const send = (): void => Pet19.PetUpgrade(pet.serise_id);
    GlobalFunc.checkIsEnough(row.getConsumeTransform(pet.level), TIPS_TYPE.matrial, send, this);
  }

  /** The server has fed it. Some levels also make its skills better. */
  private playEff(fed: number): void {
    if (fed !== this.pet?.serise_id) return; // the player has turned to another one
    this.action.rise(this.level, this.attrs);
    const { row } = this;
    const rules = CFG_PetGlobalEx.getOrign();
    // Fetched from the manager by serise id, so the checks below go by its record and not by the
    // one kept in the field.
    const pet = pets.getPetBySeriseId(this.pet?.serise_id ?? 0);
    if (!pet || !row || !rules) return;
    const { add_skill_lv_diff: step, max_skill_lv: most } = rules;
    // With a step of 10 and a most of 5, the window opens at levels 10, 20, 30, 40 and 50. Level
    // 55 is no multiple of 10, and 60 lies beyond 50.
    if (pet.level % step || pet.level > step * most) return;
    // A held button would otherwise go on feeding under the window that opens now.
    this.action.btn.stopLongPressRepeat();
    // Compares with the level just below, so one event is taken as a rise by one level.
    const before = row.getAttrTransformByLevel(pet.level - 1);
    const list = grownAttrs(before, row.getAttrTransformByLevel(pet.level));
    App.ViewManager.show(ViewId.PET_LEVEL_UP_POP_UP, { petData: pet, list });
  }

  private chooseFood(): void {
    const { pet, chosen } = this;
    if (!pet) return;
    // The pet itself is left out by its serise id, so it can't be given for its own star. Those
    // chosen earlier are marked, and the dialog can open with the same choice.
    const list = pets
      .getPetsByIdAndExcludeSeriseId(pet.id, pet.serise_id)
      .map((petData) => ({ petData, isSelected: chosen.includes(petData.serise_id) }));
    App.ViewManager.show(ViewId.PET_UPSTAR_COST_VIEW, { list, serise_ids: chosen });
  }

  private raiseStar(): void {
    const { pet, chosen } = this;
    if (!pet || !chosen.length) return App.showTip('填充对应宠物');
    Pet19.PetStar(pet.serise_id, chosen);
  }

  private refine(): void {
    const { pet } = this;
    // Without the rule 0 is needed, which holds nobody back. With 3 needed, a pet of 2 stars gets
    // the tip and one of 3 gets the view.
    const needed = CFG_PetGlobalEx.getOrign()?.unlock_refine_star ?? 0;
    if (!pet) return;
    if (needed > pet.star) return App.showTip(markup`宠物等级大于等于${needed}星时可开启洗炼`);
    App.ViewManager.show(ViewId.PET_REFINE_VIEW, { petData: pet });
  }

  private explain(): void {
    const position = toWorld(this.node, { x: 0, y: 0 });
    App.ViewManager.show(ViewId.HELP_VIEW, { type: Help.pet_desc2, margin: -100, position });
  }
}
