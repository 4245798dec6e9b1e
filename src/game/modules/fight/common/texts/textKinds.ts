import { FloatingTextType } from '../../../../unit/fight/FloatingTextType';
import { Bundles } from '../../../../utils/Bundles';

export interface TextKind {
  /** Of the body: 0 at the feet, 1 over the head. */
  readonly height: number;
  readonly prefab: string;
  /** So that health won doesn't lie on health lost. */
  readonly isFromLeft?: boolean;
  /** What stands beside the number. */
  readonly word?: string;
  /** Large letters, for what happens seldom. */
  readonly isStrong?: boolean;
  readonly sign?: string;
  /** Where the picture beside the words lies. */
  readonly icons?: string;
  /** Shown even if the player wants to see no numbers. */
  readonly isAlways?: boolean;
}

const number = (height: number, more?: Partial<TextKind>): TextKind => ({
  height,
  prefab: `${Bundles.COMMON}HpChangeNode`,
  ...more,
});
const strong = (word: string, prefab = 'typeHpChangeNode2'): TextKind => ({
  height: 1,
  prefab: `${Bundles.COMMON}${prefab}`,
  word,
  isStrong: true,
});
const kill = (word: string): TextKind => strong(word, 'typeHpChangeNode');
const healing: TextKind = {
  height: 0.5,
  prefab: `${Bundles.COMMON}addHpNode`,
  isFromLeft: true,
  sign: '+',
};
const words: TextKind = {
  height: 1,
  prefab: `${Bundles.COMMON}FightDodge`,
  icons: `${Bundles.COMMON}propIcon/`,
};

export const TEXT_KINDS: Readonly<Record<FloatingTextType, TextKind>> = {
  [FloatingTextType.hp]: number(0.5),
  [FloatingTextType.heal]: healing,
  [FloatingTextType.miss]: { ...strong('闪避'), height: 0, isStrong: false },
  [FloatingTextType.crit]: strong('暴击'),
  [FloatingTextType.exp]: { height: 1, prefab: `${Bundles.COMMON}ExpChangeNode`, sign: '+' },
  [FloatingTextType.collect]: number(0.5, { isAlways: true }),
  [FloatingTextType.drop]: number(0, { isAlways: true }),
  [FloatingTextType.suck]: healing,
  [FloatingTextType.buff]: {
    height: 1,
    prefab: `${Bundles.COMMON}addBuffNode`,
    icons: Bundles.BUFF_CION,
  },
  [FloatingTextType.withIcon]: words,
  [FloatingTextType.onlyText]: words,
  [FloatingTextType.counterAtk]: strong('反击'),
  [FloatingTextType.doubleHit]: strong('连击'),
  [FloatingTextType.seckilll]: kill('斩杀'),
  [FloatingTextType.DuangKill]: kill('秒杀'),
  [FloatingTextType.firstAttack]: kill('先攻'),
  [FloatingTextType.soulStolen]: { ...kill('灵魂摄取'), isStrong: false },
};
