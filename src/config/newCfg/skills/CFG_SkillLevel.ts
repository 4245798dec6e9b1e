import { Logger } from '../../../framework/log/Logger';
import { CFG_Skill_Int, CFG_SkillBase } from '../../autoCFG/ConfigInterface';
import { canPay } from '../canPay';
import { CFG_PropId_Const } from '../core/CFG_PropId_Const';
import { CFG_SkillStar } from './CFG_SkillStar';
import { CFG_SkillUpLevel } from './CFG_SkillUpLevel';

/** Skills that the player collects and raises. */
const GROWTH = 3;
/** Whom a skill can be aimed at before the cast, if not at enemies: oneself, friends, friends without oneself. */
const FRIENDLY_TARGETS: readonly number[] = [1, 2, 4];

/** What the player has of a skill. */
interface OwnedSkill {
  readonly skillLv: number;
  readonly skillStar: number;
  readonly cfg_skillLevelInfo: CFG_SkillLevel | null;
}

const nextStar = ({ skillStar }: OwnedSkill): number => Math.max(skillStar || 0, 0) + 1;

/** The skills by their level. By id alone, the highest level answers. */
export class CFG_SkillLevel extends CFG_Skill_Int {
  // Set by the skill screens for their lists.
  isWear = false;
  isHave = false;
  canUpQuality = false;
  canUpLv = false;
  canAward = false;
  _quality = 0;

  static getInSkillIdLevelIndex(id: number, level: number): CFG_SkillLevel | null {
    const row = CFG_SkillLevel.getByKeys(id, level);
    if (!row) Logger.trace(`找不到技能 id:${id}${CFG_SkillLevel.getGroup(id).length ? ` level:${level}` : ''}`);
    return row;
  }

  /** The one from which a skill has grown, or itself. The server knows both by this number. */
  static getBeforeSkillId(id: number): number {
    const row = CFG_SkillLevel.getOrNull(id);
    return row?.before_id || row?.privilege_ex?.before_id || id;
  }
  /** The skill whose advanced form this is. */
  static getSkillByExId(advanced: number): CFG_SkillLevel | undefined {
    return CFG_SkillLevel.getList().find(({ ex_id }) => ex_id === advanced);
  }

  /** Growth skills of a tab and a damage type; 0 stands for all. Without a tab, the type alone decides. */
  static getSkillsByFarType(tab = 0, damageType = 0): readonly CFG_SkillLevel[] {
    return CFG_SkillLevel.getList().filter(({ skillFarType, skillSonType, attsType }) =>
      tab
        ? skillFarType === GROWTH && skillSonType === tab && (!damageType || attsType === damageType)
        : (!damageType && skillFarType === GROWTH) || attsType === damageType,
    );
  }

  /** Whether the skill can be raised a level now. The level curve is that of its damage type. */
  static upLvIsEnough(skill: OwnedSkill | null | undefined, damageType: number): boolean {
    const curve = skill && CFG_SkillUpLevel.getOrNull(damageType);
    if (!curve) return false;
    const starLimit = (CFG_SkillBase.getOrign()?.star_lv_limit ?? 0) * (skill.skillStar + 1);
    const highest = starLimit > 0 ? Math.min(curve.max, starLimit) : curve.max;
    return skill.skillLv < highest && canPay(curve.getConsumeTransform(skill.skillLv + 1));
  }

  /** Whether the skill can gain a star now. The last one of its ladder isn't marked. */
  static upStarIsEnough(skill: OwnedSkill | null | undefined): boolean {
    const last = CFG_SkillStar.getMaxLv(skill?.cfg_skillLevelInfo?.star ?? 0);
    return !!skill && nextStar(skill) < last && CFG_SkillLevel.canPayStar(skill);
  }
  /** Whether there is another star, and the player has what it costs. */
  static canPayStar(skill: OwnedSkill): boolean {
    const next = nextStar(skill);
    const { star = 0, skillPiece = 0 } = skill.cfg_skillLevelInfo ?? {};
    return next <= CFG_SkillStar.getMaxLv(star) && canPay(CFG_SkillStar.getConsume(star, next, skillPiece));
  }

  isPreSelectFriend(): boolean {
    return FRIENDLY_TARGETS.includes(this.preSelectType);
  }

  hasBulletConsume(): boolean {
    return this.consume.some(({ type }) => type === CFG_PropId_Const.Bullet);
  }
}
