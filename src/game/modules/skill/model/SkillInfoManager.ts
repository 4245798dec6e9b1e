import { gameProto } from '#proto';
import { App } from '../../../../App';
import { CFG_Item } from '../../../../config/newCfg/items/CFG_Item';
import { CFG_SkillLevel } from '../../../../config/newCfg/skills/CFG_SkillLevel';
import { CFG_Hero } from '../../../../config/newCfg/units/CFG_Hero';
import { SkillLv } from '../../../../config/struct/SkillLv';
import { neighbours } from '../../../../neighbours';
import { PrivilegeMgr } from '../../../data/PrivilegeMgr';
import { MapManager } from '../../../map/MapManager';
import { NumberUtils } from '../../../utils/NumberUtils';
import type { SkillInfo } from './SkillInfo';

const { SF_ActAward, SF_SkillEx } = gameProto.enum_def.SkillDataFlag;
/** Places for skills of the book. */
const GRIDS = [1, 2, 3, 4] as const;

/** Units cast all skills with their first level: what levels add, the server counts. */
const skillLv = (id: number, level = 1): SkillLv => Object.assign(new SkillLv(), { id, level });

const isForm = (skill: number, origin: number): boolean => CFG_SkillLevel.getBeforeSkillId(skill) === origin;

/** The skills that the player owns, as the server says, and those that his hero can cast now. */
export class SkillInfoManager {
  private static made: SkillInfoManager | null = null;
  static get instance(): SkillInfoManager {
    SkillInfoManager.made ??= new SkillInfoManager();
    return SkillInfoManager.made;
  }

  private readonly skills = new Map<number, SkillInfo>();
  /** When those that are in no book can be used again. */
  private readonly lentReadyAt = new Map<number, number>();
  /** For a while it takes the place of the weapon's skills. */
  replaceWeaponSkill: number | null = null;

  get allSkills(): readonly SkillInfo[] {
    return [...this.skills.values()];
  }
  /** Those that the skill book shows. */
  get listSkills(): readonly SkillInfo[] {
    return this.allSkills.filter(({ isInBook }) => isInBook);
  }

  // What he owns

  getSkillById(id: number): SkillInfo | undefined {
    return this.skills.get(id);
  }
  isActiveSkill(id: number): boolean {
    return this.skills.has(id);
  }
  private inBook(id: number): SkillInfo | undefined {
    const skill = this.skills.get(id);
    return skill?.isInBook ? skill : undefined;
  }
  getSkillWearState(id: number): boolean {
    return (this.inBook(id)?.skillGrid ?? 0) > 0;
  }
  getSkillCanUpQuality(id: number): boolean {
    return (this.inBook(id)?.skillMaxQuality ?? 0) > 0;
  }
  /** The reward for having found it waits. */
  getSkillCanAward(id: number): boolean {
    const skill = this.inBook(id);
    return !!skill && !NumberUtils.getIdxState(skill.flag, SF_ActAward);
  }
  getSkillIds(): number[] {
    return this.listSkills.map(({ skillId }) => skillId).filter((id) => this.getSkillCanAward(id));
  }
  /** Those of a page of the book. */
  filterSkillsByType(page: number): SkillInfo[] {
    return this.listSkills.filter(({ cfg_skillLevelInfo }) => cfg_skillLevelInfo?.skillSonType === page);
  }
  isSkillActiveList(page: number): boolean {
    return this.filterSkillsByType(page).length > 0;
  }

  // What his hero can cast

  /** By the places of the skill bar: weapon, four of the book, hero, relics, defence. */
  getSkills(): SkillLv[][] {
    const { EquipmentManager } = neighbours;
    const hero = CFG_Hero.getOrNull(App.acModel?.getHeroId() ?? 0)?.activeSkills;
    return [
      this.getWeaponSkills(),
      ...GRIDS.map((grid) => this.getSkillVoByGrid(grid)),
      ...[hero, EquipmentManager.getRelicSuitSkill(), EquipmentManager.getDefendType2Skill()].map(
        (id) => id && skillLv(id),
      ),
    ].map((group) => [group || []].flat());
  }

  /** Also those that his hero and his things give him, which are in no book. */
  owns(id: number): boolean {
    return this.skills.has(id) || this.getSkills().some((group) => group.some((one) => isForm(one.id, id)));
  }

  /** Server time. All forms of a skill cool down together, whatever the hero changes meanwhile. */
  getReadyAt(id: number): number {
    const origin = CFG_SkillLevel.getBeforeSkillId(id);
    return this.skills.get(origin)?.skillCdOver ?? this.lentReadyAt.get(origin) ?? 0;
  }
  setReadyAt(id: number, time: number): void {
    const origin = CFG_SkillLevel.getBeforeSkillId(id);
    const skill = this.skills.get(origin);
    if (skill) skill.skillCdOver = time;
    else this.lentReadyAt.set(origin, time);
  }

  private getWeaponSkills(): SkillLv[] {
    if (this.replaceWeaponSkill) return [skillLv(this.replaceWeaponSkill)];
    const ids = CFG_Item.getOrNull(App.acModel?.getWeaponId() ?? 0)?.skills ?? [];
    return ids.map((id) => {
      const more = CFG_SkillLevel.getOrNull(id)?.privilege_ex;
      return skillLv(more && PrivilegeMgr.instance.getPrivilegeIdIsActive(more.priv_id) ? more.ex_id : id);
    });
  }

  getSkillVoByGrid(grid: number): SkillLv | null {
    const skill = this.allSkills.find(({ skillGrid }) => skillGrid === grid);
    if (!skill) return null;
    const advanced = NumberUtils.getIdxState(skill.flag, SF_SkillEx) && skill.cfg_skillLevelInfo?.ex_id;
    return skillLv(advanced || skill.skillId);
  }

  // What the server changes

  /** What stood there before. */
  put(skill: SkillInfo): SkillInfo | undefined {
    const before = this.skills.get(skill.skillId);
    this.skills.set(skill.skillId, skill);
    return before;
  }
  remove(id: number): void {
    this.skills.delete(id);
  }
  /** The server sends the book anew, but not what had taken the place of the weapon's skills. */
  reconnectClear(): void {
    this.replaceWeaponSkill = null;
    MapManager.curMap?.mainPlayer?.skillLearned.initSkillGroup();
  }
  clear(): void {
    this.skills.clear();
    this.lentReadyAt.clear();
    this.replaceWeaponSkill = null;
  }
}
