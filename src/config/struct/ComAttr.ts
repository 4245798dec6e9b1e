import { type Markup, markup } from '../../engine/parts/markup';
import { CFG_BuffType, CFG_PassiveSkill_Int } from '../autoCFG/ConfigInterface';
import { CFG_BuffType_Const } from '../newCfg/core/CFG_BuffType_Const';
import { CFG_SkillLevel } from '../newCfg/skills/CFG_SkillLevel';
import { formatCurrencyKM } from './texts';

const DECIMALS = 2;

/** How the attribute kinds of the table show their values. */
const FORMATS: Readonly<Record<number, (value: number) => Markup>> = {
  1: (value) => markup`${formatCurrencyKM(value / 100, DECIMALS)}%`,
  2: (value) => formatCurrencyKM(value / 10000, DECIMALS),
  3: (value) => formatCurrencyKM(value / 1000, DECIMALS),
};

/** One attribute that something gives, ready to be shown. Two kinds are no amounts: their value is a skill. */
export class ComAttr {
  /** Entries are shown in the order of this, then of their type. */
  show_type = 0;
  type = 0;
  value = 0;

  static toComAttrArray(list: readonly Partial<Pick<ComAttr, 'show_type' | 'type' | 'value'>>[] | null | undefined) {
    return (list ?? []).map(({ show_type = 0, type = 0, value = 0 }) =>
      Object.assign(new ComAttr(), { show_type, type, value }),
    );
  }

  static getName(type: number, value: number): Markup {
    return skillOf(type, value)?.name ?? CFG_BuffType.getOrNull(type)?.name ?? '';
  }

  static getDesc(type: number, value: number): Markup {
    return skillOf(type, value)?.desc ?? CFG_BuffType.getOrNull(type)?.comment ?? '';
  }

  static formatValue(type: number, value: number): Markup {
    const kind = CFG_BuffType.getOrNull(type);
    if (!kind) return '';
    return FORMATS[kind.showType]?.(value) ?? formatCurrencyKM(Math.round(value), DECIMALS);
  }

  getName(): Markup {
    return ComAttr.getName(this.type, this.value);
  }

  getValueStr(): Markup {
    return ComAttr.formatValue(this.type, this.value);
  }

  /** Its share of the combat power. */
  getScore(): number {
    return this.value * (CFG_BuffType.getOrNull(this.type)?.scorePoint ?? 0);
  }
}

function skillOf(type: number, id: number): { readonly name: Markup; readonly desc: Markup } | null {
  if (type === CFG_BuffType_Const.aLearnActiveSkill) return CFG_SkillLevel.getInSkillIdLevelIndex(id, 1);
  if (type === CFG_BuffType_Const.aLearnPassiveSkill) return CFG_PassiveSkill_Int.getOrNull(id);
  return null;
}
