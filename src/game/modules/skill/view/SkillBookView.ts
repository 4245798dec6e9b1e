/*
 * Lists the skills of one kind and damage type, and offers one button that raises many at once.
 * The chosen kind and type are the only state that the player sets; choose stores them, and
 * refresh builds the list and the button from them and the player's data. Changes of skills, stars
 * or qualities run the same refresh. Tapping a skill leads to whatever is due for it, while the
 * button sends one plan for the whole book.
 */
import { App } from '../../../../App';
import { AppConfig } from '../../../../AppConfig';
import { GameEvent } from '../../../../config/GameEvent';
import { type ViewData, ViewId } from '../../../../config/ViewConst';
import type { Label } from '../../../../engine/components/Label';
import type { Node } from '../../../../engine/node/Node';
import type { VirtualViewList } from '../../../../framework/game/VirtualList/VirtualViewList';
import { RedPointType as Dot } from '../../../../manager/redPoint/RedPointType';
import { BasePage } from '../../../component/base/BasePage';
import type { UIButton } from '../../../component/buttons/UIButton';
import { Skill5 } from '../../../net/protocol/Skill5';
import { SkillInfoManager } from '../model/SkillInfoManager';
import { planBook, planQualities } from '../model/skillPlans';
import { type BookSkill, KINDS, listSkills } from '../model/skillRows';

const book = SkillInfoManager.instance;

/** All skills of a kind, learnt or not. One button raises whatever can be raised. */
export class SkillBookView extends BasePage<ViewData[typeof ViewId.SKILL_PAGE]> {
  kinds: UIButton[] = [];
  filters: UIButton[] = [];
  skillList!: VirtualViewList<BookSkill>;
  upBtn!: UIButton;
  upLab!: Label;
  tipsNode!: Node;
  private place = 0;
  private damageType = 0;
  private skills: readonly BookSkill[] = [];

  protected override onLoad(): void {
    this.kinds.forEach((button, place) => {
      button.setOnClick(() => this.choose(place, this.damageType), this);
      // The dots of SKILL_BOOK are counted from 0 and the kinds from 1, so kind 3 has dot 2.
      this.bindRedPoint(Dot.SKILL_BOOK, button.node, KINDS[place]![0] - 1);
    });
    this.filters.forEach((button, type) => button.setOnClick(() => this.choose(this.place, type), this));
    this.skillList.itemClickEvents = [(_, index) => this.open(this.skills[index]!)];
    this.upBtn.setOnClick(this.raiseAll, this);
    for (const event of ['SKILLDATA_CHANGE', 'SKILLSTARDATA_CHANGE', 'SKILLQUALITYDATA_CHANGE'] as const)
      this.listen(GameEvent[event], this.refresh);
  }

  protected override start(): void {
    const { page, index } = this.viewData ?? { page: 0, index: 0 };
    // The index counts only if the opening was meant for this page and such a kind exists;
    // otherwise the first kind is shown.
    const place = page && KINDS[index] ? index : 0;
    this.kinds[place]!.checked = true;
    this.filters[0]!.checked = true;
    this.choose(place, 0);
  }

  private choose(place: number, damageType: number): void {
    Object.assign(this, { place, damageType });
    this.refresh();
    // Only a new choice goes back to the top; a refresh after an event doesn't scroll.
    this.skillList.ScrollToTop();
  }

  private refresh(): void {
    // The events are listened to from onLoad on, so one may come before the page has started; it's
    // passed over.
    if (!this.life.started) return;
    this.skills = listSkills(KINDS[this.place]![0], this.damageType, 'book');
    this.skillList.UpdateData(this.skills);
    this.tipsNode.active = !this.skills.length;
    // Quality goes before level, here as in raiseAll, so that the words on the button fit what a
    // press does. The plans cover the whole book, not just the kind on the screen.
    const canBeBetter = planQualities().length > 0;
    this.upBtn.node.active = canBeBetter || planBook().length > 0;
    this.upLab.string = canBeBetter ? '一键 升品' : '一键 升级';
  }

  /** What waits on the skill: its reward, a better copy, its next level. */
  private open({ row, own }: BookSkill): void {
    // The order matters, as only the first that fits is done. A waiting reward is asked for with
    // all ids that the book gives, not just this skill's.
    if (book.getSkillCanAward(row.id)) return Skill5.sendGetAwards(book.getSkillIds());
    if (own?.skillMaxQuality) return App.ViewManager.show(ViewId.SKILL_UP_QUALITY, { data: own });
    App.ViewManager.show(ViewId.SKILL_UP_LEVEL, { attsType: row.attsType, skillId: row.id });
  }

  private raiseAll(): void {
    // Planned anew at the press, not taken from the last refresh. Levels are planned only if no
    // quality can rise, so one press never sends both.
    const qualities = planQualities();
    const levels = qualities.length ? [] : planBook();
    if (!qualities.length && !levels.length) return App.showTip('未达到一键标准');
    // The flags are set before the message leaves, so they already stand when its answer comes.
    // This one is also put back to false when levels are raised.
    AppConfig.onKeyQualityFlag = qualities.length > 0;
    if (qualities.length) return Skill5.sendSkillQuality(qualities);
    AppConfig.onKeyUpFlag = true;
    Skill5.sendSkillUpgrade(levels);
  }
}
