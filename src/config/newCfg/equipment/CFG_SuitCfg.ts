import { joinMarkup, type Markup, markup } from '../../../engine/parts/markup';
import { Logger } from '../../../framework/log/Logger';
import { CFG_BuffType, CFG_PassiveSkill_Int, CFG_Suit } from '../../autoCFG/ConfigInterface';
import { ComAttr } from '../../struct/ComAttr';
import type { AttrEntry } from '../../struct/cells';
import { CFG_BuffType_Const as Attr } from '../core/CFG_BuffType_Const';
import { CFG_SkillLevel } from '../skills/CFG_SkillLevel';

/** What suits give: by suit, level and step. Equipment, soul cards, gear of the elements and god gear have some. */
export class CFG_SuitCfg extends CFG_Suit {
  /** The steps of a level by their number. Those of god gear have the ids of its skills. */
  static getSuitInfo(suit: number, level: number): Readonly<Record<number, CFG_SuitCfg>> | null {
    const steps = CFG_SuitCfg.getGroup(suit, level);
    if (steps.length) return Object.fromEntries(steps.map((step) => [step.idx, step]));
    const isKnown = CFG_SuitCfg.getList().some(({ id }) => id === suit);
    Logger.error(isKnown ? `找不到套装等级:${level}` : `找不到套装id:${suit}`);
    return null;
  }

  static getSuitCfg(suit: number, level: number, step: number): CFG_SuitCfg | null {
    return CFG_SuitCfg.getByKeys(suit, level, step);
  }

  static getSuitName(suit: number): Markup {
    return CFG_SuitCfg.getSuitInfo(suit, 1)?.[1]?.suit_name ?? '';
  }
  static getSuitIcon(suit: number): string {
    return CFG_SuitCfg.getSuitInfo(suit, 1)?.[1]?.suit_icon ?? '';
  }

  /** The first step of every level. */
  static getSuitData(suit: number): readonly CFG_SuitCfg[] {
    return CFG_SuitCfg.getList().filter(({ id, idx }) => id === suit && idx === 1);
  }

  /** What a step gives, in words. Only amounts are separated from what follows. */
  static getSuitDesc(suit: number, level: number, step: number, color: Markup = ''): Markup {
    const texts = (CFG_SuitCfg.getByKeys(suit, level, step)?.attr ?? []).flatMap((attr) => describe(attr, color) ?? []);
    return joinMarkup(
      texts.map(({ text, isAmount }, i) => (isAmount && i < texts.length - 1 ? markup`${text},` : text)),
      '',
    );
  }
}

function describe({ type, value }: AttrEntry, color: Markup): { text: Markup; isAmount: boolean } | null {
  if (type === Attr.aSoulStealRate) return null;
  if (type === Attr.aLearnActiveSkill || type === Attr.aLearnPassiveSkill) {
    const skill =
      type === Attr.aLearnActiveSkill
        ? CFG_SkillLevel.getInSkillIdLevelIndex(value, 1)
        : CFG_PassiveSkill_Int.getOrNull(value);
    return skill && { text: skill.desc, isAmount: false };
  }
  const kind = CFG_BuffType.getOrNull(type);
  if (!kind) return null;
  const amount = ComAttr.formatValue(type, value);
  return {
    text: color ? markup`${kind.name}<color=${color}>${amount}</color>` : markup`${kind.name}${amount}`,
    isAmount: true,
  };
}
