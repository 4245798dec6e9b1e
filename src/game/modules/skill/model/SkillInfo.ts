import type { gameProto } from '#proto';
import { App } from '../../../../App';
import { CFG_SkillLevel } from '../../../../config/newCfg/skills/CFG_SkillLevel';

type SkillEntry = gameProto.s_skill_data_100['skills'][number];

const BOOK = 3;

/** A skill that the player owns. */
export class SkillInfo {
  readonly skillId: number;
  readonly cfg_skillLevelInfo: CFG_SkillLevel | null;

  skillLv: number;
  /** Before the last change, for the screens that show what it has brought. */
  skillOldLv: number;
  skillOldQuality = 1;
  readonly skillStar: number;
  skillQuality: number;
  /** What a rise would bring it to. 0 if there's none now. */
  skillMaxQuality: number;
  /** Its place on the bar, 1 to 4. 0 for none. */
  skillGrid: number;
  /** Bits of `SkillDataFlag`. */
  readonly flag: number;
  /** Server time in milliseconds at which it's ready. */
  skillCdOver: number;
  /** In the present dungeon: its own uses, and those of its advanced form. */
  useTms: number;
  ex_useTms: number;

  constructor(entry: SkillEntry) {
    this.skillId = entry.id;
    this.cfg_skillLevelInfo = CFG_SkillLevel.getOrNull(entry.id);
    this.skillLv = this.skillOldLv = entry.lv;
    this.skillStar = entry.star;
    this.skillQuality = entry.quality;
    this.skillMaxQuality = entry.max_quality;
    this.skillGrid = entry.grid;
    this.flag = Number(entry.flag);
    this.skillCdOver = App.TimeManager.serverTimeMs + entry.cd_over;
    this.useTms = entry.use_tms;
    this.ex_useTms = entry.ex_tms;
  }

  /** Skills with the same type cost the same levels. */
  get attsType(): number {
    return this.cfg_skillLevelInfo?.attsType ?? 0;
  }
  get isInBook(): boolean {
    const row = this.cfg_skillLevelInfo;
    return !!row && (row.skillFarType === BOOK || row.attsType === 0);
  }
}
