/*
 * Drives the skill page from three choices: the place in the bar (kind), the damage filter and the
 * selected row. A new place or filter goes through rebuild, which lists the skills again and picks
 * the first. News from the server goes through refresh, which puts new data into the rows but
 * keeps their order and the selection. Both end in choose, which draws the whole detail panel from
 * the selected skill. Equipping and raising a star only send requests; the page changes when the
 * events come back.
 */
import type { ServerMessages } from '#proto';
import { App } from '../../../../App';
import { AppConfig } from '../../../../AppConfig';
import { CFG_SkillGrid } from '../../../../config/autoCFG/ConfigInterface';
import { GameEvent } from '../../../../config/GameEvent';
import { CFG_PropId_Const as Prop } from '../../../../config/newCfg/core/CFG_PropId_Const';
import { CFG_Item } from '../../../../config/newCfg/items/CFG_Item';
import { CFG_SkillGrid_Int } from '../../../../config/newCfg/skills/CFG_SkillGrid_Int';
import { CFG_SkillStar } from '../../../../config/newCfg/skills/CFG_SkillStar';
import { type ViewData, ViewId } from '../../../../config/ViewConst';
import type { Label } from '../../../../engine/components/Label';
import type { Node } from '../../../../engine/node/Node';
import type { VirtualViewList } from '../../../../framework/game/VirtualList/VirtualViewList';
import { afford, TIPS_TYPE } from '../../../../manager/global/costs';
import { BasePage } from '../../../component/base/BasePage';
import type { UIButton } from '../../../component/buttons/UIButton';
import type { ResSprite } from '../../../component/pictures/ResSprite';
import type { RichTextEx } from '../../../component/texts/RichTextEx';
import { request } from '../../../net/protocol/request';
import { Skill5 } from '../../../net/protocol/Skill5';
import { Bundles } from '../../../utils/Bundles';
import { ColorUtils } from '../../../utils/ColorUtils';
import { CommonUtils } from '../../../utils/CommonUtils';
import type { CollectionStarCell } from '../../commonComp/growth/CollectionStarCell';
import type { GrowthAction } from '../../commonComp/growth/GrowthAction';
import { describeSkill } from '../../commonComp/skills/describeSkill';
import { showElement, showSkillIcon } from '../../commonComp/skills/skillPictures';
import { NavItemState, type SkillNavData } from '../model/NavTypes';
import { SkillInfoManager } from '../model/SkillInfoManager';
import { type BookSkill, KINDS, listSkills } from '../model/skillRows';
import type { NavBar } from './NavBar';
import type { StarStep } from './SkillStartCell';

/**
 * One shared instance, from which places reads the equipped skills each time it's called.
 */
const book = SkillInfoManager.instance;
/** Its skills may be too strong for open land. */
const FINISHING = 4;

/** The four places of the battle bar, the skills that fit the chosen one, and what their stars bring. */
export class SkillView extends BasePage<ViewData[typeof ViewId.SKILL_PAGE]> {
  navBar!: NavBar;
  filters: UIButton[] = [];
  skillList!: VirtualViewList<BookSkill>;
  detail!: Node;
  notHave!: Node;
  skillIcon!: ResSprite;
  typeIcon!: ResSprite;
  nameLab!: Label;
  stars!: CollectionStarCell;
  descLab!: RichTextEx;
  tipsList!: VirtualViewList<StarStep>;
  battleBtn!: UIButton;
  /** Why there is no such button. */
  battleBtnIng!: Label;
  action!: GrowthAction;
  getBtn!: UIButton;
  /** The skill has its advanced form. */
  jjFlag!: Node;
  /** "Only in the secret realm". */
  bigSkill!: Node;
  /** What the weapon of a skill makes of it. Grey until the player holds it. */
  weaponBtn!: UIButton;
  weaponImg!: ResSprite;

  /**
   * 0 stands for no place chosen, and rebuild then shows an empty list.
   */
  private kind = 0;
  private damageType = 0;
  private skills: readonly BookSkill[] = [];
  /**
   * A position in skills, not the id of a skill, so it holds only as long as the order of the rows
   * does.
   */
  private selected = 0;
  /** The equipped skill moves to the front as soon as the server says so. */
  private toTop = false;

  protected override onLoad(): void {
    // The position of a button in filters is the damage type it asks for. The first one passes 0,
    // which is also the starting value of damageType.
    this.filters.forEach((button, type) => button.setOnClick(() => this.filter(type), this));
    this.skillList.itemClickEvents = [(_, index) => this.choose(index)];
    this.battleBtn.setOnClick(this.equip, this);
    this.action.setOnTap(this.raiseStar, this);
    this.action.thing = this.skillIcon.node;
    this.weaponBtn.setOnClick(this.showWeapon, this);
    this.getBtn.setOnClick(() => App.ViewManager.showByLink(ViewId.SKILL_DRAW, []), this);
    this.listen(GameEvent.SKILLDATA_CHANGE, this.onSkillChange);
    this.listen(GameEvent.SKILLQUALITYDATA_CHANGE, this.onSkillChange);
    this.listen(GameEvent.SKILLFRAGMENT_CHANGE, this.refresh);
    // Whether a place is open is worked out anew in places, so a new level needs only the bar
    // drawn again, not the list.
    this.listenOwn([Prop.CREATURE_LEVEL], () => this.navBar.refresh(places()));
  }

  protected override start(): void {
    this.filters[0]!.checked = true;
    // Bound before the bar gets its data. A selection of the same type is ignored, so drawing the
    // bar again doesn't throw the player back to the first skill.
    this.navBar.onSelectionChanged = ({ type }) => {
      if (type === this.kind) return;
      this.kind = type;
      this.rebuild();
    };
    this.navBar.setData(places());
    const { page, index } = this.viewData ?? { page: 0, index: 0 };
    // Only page 0 takes the index, and index 0 leaves the bar's own selection alone. With page 0
    // and index 2 the bar is told to select 2.
    if (!page && index) this.navBar.setSelectedIndex(index);
    this.kind = this.navBar.getSelectedType() ?? 0;
    this.rebuild();
  }

  private filter(damageType: number): void {
    if (damageType === this.damageType) return;
    this.damageType = damageType;
    this.rebuild();
  }

  private rebuild(): void {
    this.skills = this.kind ? listSkills(this.kind, this.damageType, 'bar') : [];
    this.detail.active = this.skills.length > 0;
    this.bigSkill.active = this.kind === FINISHING;
    this.notHave.active = !this.skills.length;
    this.skillList.ShowData(this.skills);
    // An empty list must not reach choose, which takes for granted that a row exists.
    if (this.skills.length) this.choose(0);
  }

  /**
   * After equip the first change lists the skills anew and selects the first row. Later changes
   * find toTop cleared and leave the order as it is.
   */
  private onSkillChange(): void {
    this.refresh();
    if (this.toTop) this.rebuild();
    this.toTop = false;
  }
  private refresh(): void {
    // The listeners are bound in onLoad, so an event can come before start has filled the page.
    if (!this.life.started) return;
    this.navBar.refresh(places());
    // New data is matched by id, so rows don't jump under the player's finger. If the page shows
    // 7, 3, 5 and the new list runs 3, 7, 5, it stays 7, 3, 5. A skill that has dropped out of the
    // new list keeps its old data until the next rebuild.
    const fresh = new Map(listSkills(this.kind, this.damageType, 'bar').map((skill) => [skill.row.id, skill]));
    this.skills = this.skills.map((skill) => fresh.get(skill.row.id) ?? skill);
    this.skillList.UpdateData(this.skills);
    if (this.skills.length) this.choose(this.selected);
  }

  private get chosen(): BookSkill | undefined {
    return this.skills[this.selected];
  }

  /**
   * The index must point at a row of skills. The method also serves to redraw the panel, when
   * refresh calls it with the index already selected.
   */
  private choose(index: number): void {
    this.selected = index;
    this.skillList.SetItemSelected(index, true);
    const { row, shown, own } = this.chosen!;
    const quality = own ? Math.max(own.skillOldQuality, own.skillQuality) : 1;
    showSkillIcon(this.skillIcon, shown.icon);
    showElement(this.typeIcon, row.attsType);
    this.nameLab.string = shown.name;
    this.nameLab.node.color = ColorUtils.getColorByQuality(quality);
    this.stars.UpdateStar(own?.skillStar ?? 0);
    // The advanced form is recognised by identity: shown is then another row than the configured
    // one.
    this.jjFlag.active = shown !== row;
    this.descLab.string = describeSkill(shown, quality);
    const weapon = CFG_Item.getOrNull(row.weapon_id);
    this.weaponBtn.node.active = !!weapon;
    if (weapon) this.weaponImg.setSpriteFrame(Bundles.EQUIPMENT + weapon.icon);
    CommonUtils.setNodeSpriteGray(this.weaponBtn.node, shown === row);
    // An owned skill that sits in no place can be equipped. Otherwise the label takes the button's
    // place and says whether the skill is equipped already or not owned.
    this.battleBtn.node.active = !!own && !own.skillGrid;
    this.battleBtnIng.node.active = !this.battleBtn.node.active;
    this.battleBtnIng.string = own ? '装配中' : '未拥有';
    this.getBtn.node.active = !own;
    this.showStars(row.star, own?.skillStar ?? 0);
    this.action.node.active = !!own;
    // The cost is that of the next star: a skill with 2 stars asks for the costs of star 3. At the
    // top of its ladder there is no next star, so the button is set to done instead.
    if (own && own.skillStar >= CFG_SkillStar.getMaxLv(row.star)) this.action.setDone('已满级');
    else if (own) this.action.setCosts(CFG_SkillStar.getConsume(row.star, own.skillStar + 1, row.skillPiece));
  }

  private showStars(ladder: number, star: number): void {
    // A skill without stars is looked up around star 1, and the last argument tells that this star
    // isn't reached. Star 0 asks with 1 and false, star 4 with 4 and true.
    const steps = CFG_SkillStar.getAroundStars(ladder, star || 1, star > 0);
    // The rows are everybody's: the next screen marks them anew.
    this.tipsList.ShowData(steps.map(({ level, descAttr, isLock, isNew }) => ({ level, descAttr, isLock, isNew })));
    // Stars count from 1 and rows from 0, so star 4 scrolls to index 3. Star 0 would give -1 and
    // is held at 0.
    this.tipsList.ScrollToIndex(Math.max(0, star - 1), 0);
  }

  private equip(): void {
    const { row, own } = this.chosen ?? {};
    if (!row || !own) return;
    // Set before sending, so that the change which follows finds it.
    this.toTop = true;
    Skill5.sendSkillOnFight(this.kind, row.id);
  }

  private showWeapon(): void {
    const { row: skillData, shown, own } = this.chosen!;
    const quality = own?.skillQuality ?? skillData.quality;
    App.ViewManager.show(ViewId.SKILL_WEAPON_VIEW, { skillData, quality, flag: shown !== skillData });
  }

  private raiseStar(): unknown {
    const { row, own } = this.chosen ?? {};
    if (!row || !own) return;
    const costs = CFG_SkillStar.getConsume(row.star, own.skillStar + 1, row.skillPiece);
    // The same message can tell of other skills, so only one that lists this id counts as the
    // answer.
    const isAbout = ({ skills }: ServerMessages['s_skill_data_100']): boolean => skills.some(({ id }) => id === row.id);
    return afford(costs, TIPS_TYPE.matrial, () => {
      AppConfig.upStarOpen = true;
      AppConfig.upStarId = row.id;
      return request(() => Skill5.sendSkillStarUp(row.id), 's_skill_data_100', isAbout);
    });
  }
}

/** The places of the battle bar in the order of the kinds. */
function places(): SkillNavData[] {
  // A kind without a configured place is left out, but index still counts it. If the second kind
  // had no row, the indexes would run 0, 2, 3, so index isn't the position in the result.
  return KINDS.flatMap(([type, name], index) => {
    const conds = CFG_SkillGrid.getList().find((row) => row.type === type);
    if (!conds) return [];
    const data = book.listSkills.find(({ skillGrid }) => skillGrid === type) ?? null;
    // The condition outranks the content: a place that isn't open is shown as locked even if a
    // skill is recorded for it.
    const isOpen = CFG_SkillGrid_Int.checkAchieve(conds.id);
    const filled = data ? NavItemState.UnlockedInstalled : NavItemState.UnlockedNotInstalled;
    return [{ id: conds.id, type, index, name, data, conds, state: isOpen ? filled : NavItemState.Locked }];
  });
}
