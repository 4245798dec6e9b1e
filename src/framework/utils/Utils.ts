import { clean, evaluateText, evaluateTree, treeOf } from './formula';

/** 0 rounds to the nearest, 1 up, 2 down; any other value leaves a number as it is. */
type MathType = -1 | 0 | 1 | 2;

/** A plain number, as tables and levels have it: its text can't change the meaning of what stands around it. */
const isPlain = (value: number): boolean => value >= 0 && value < 1e21 && (value === 0 || value >= 1e-6);

const escapePattern = (text: string): string => text.replace(/[.*+?^${}()|[\]\\]/g, '\\$&');

/** The formulas of the tables, texts in texts, and numbers that occur once. */
export class Utils {
  private static _gid = 1;

  static getGID(): number {
    return Utils._gid++;
  }

  /** "1#2|3#4" with the separators "|#" is [["1", "2"], ["3", "4"]]. */
  static split(text: string, separators: ''): string;
  static split(text: string, separators: string): Nested;
  static split(text: string, separators: string): Nested {
    if (!separators) return text;
    return text.split(separators[0]!).map((piece) => Utils.split(piece, separators.slice(1)));
  }

  /** What a formula gives for a value of its variable. 0, and a line in the log, for one that can't be read. */
  static calculateFormula(
    formula: string,
    placeholder: string,
    value: number | string,
    mathType: MathType = -1,
  ): number {
    if (!formula || typeof formula !== 'string') return fail('计算公式错误：公式不能为空');
    if (!placeholder || typeof placeholder !== 'string') return fail('计算公式错误：占位符不能为空');
    const number = Number(value);
    if (Number.isNaN(number)) return fail('计算公式错误：参数不是有效数字');
    if (formula === placeholder) return Utils.applyMathType(number, mathType);
    try {
      const tree = isPlain(number) ? treeOf(formula, placeholder) : null;
      const result = tree ? evaluateTree(tree, number) : Number.NaN;
      if (Number.isFinite(result)) return Utils.applyMathType(result, mathType);
      const expression = Utils.processRoundingOperator(clean(formula.replaceAll(placeholder, String(number))));
      if (!expression) {
        console.warn(`计算公式替换后为空，原始公式: ${formula}, 占位符: ${placeholder}, 参数: ${value}`);
        return 0;
      }
      return Utils.applyMathType(Utils.safeEval(expression), mathType);
    } catch (error) {
      console.error('计算公式错误:', error, '原始公式:', formula, '占位符:', placeholder, '参数:', value);
      return Utils.simpleCalculate(formula, placeholder, number);
    }
  }

  static applyMathType(value: number, mathType: MathType): number {
    if (mathType === 0) return Math.round(value);
    if (mathType === 1) return Math.ceil(value);
    return mathType === 2 ? Math.floor(value) : value;
  }

  /** "a+b*(lv-1)" can be worked out even where the general way fails. */
  static simpleCalculate(formula: string, placeholder: string, value: number): number {
    try {
      const shape = new RegExp(
        `^\\s*(\\d+)\\s*\\+\\s*(\\d+)\\s*\\*\\s*\\(\\s*${escapePattern(placeholder)}\\s*-\\s*1\\s*\\)\\s*$`,
      );
      const match = /^\w+$/.test(placeholder) ? shape.exec(formula) : null;
      if (match) return Number(match[1]) + Number(match[2]) * (value - 1);
      if (formula.includes(placeholder)) return Utils.safeEval(formula.replaceAll(placeholder, String(value)));
      console.warn(`无法解析公式格式: ${formula}`);
    } catch (error) {
      console.error('简单计算失败:', error);
    }
    return 0;
  }

  /** A "!" rounds everything to its left. */
  static processRoundingOperator(expression: string): string {
    let text = expression;
    for (let mark = text.indexOf('!'); mark >= 0; mark = text.indexOf('!')) {
      const [before, after] = [text.slice(0, mark), text.slice(mark + 1)];
      if (!before) {
        text = after;
        continue;
      }
      try {
        text = `${Math.round(Utils.safeEval(before))}${after}`;
      } catch (error) {
        console.warn('处理 ! 运算符失败:', error);
        return before + after;
      }
    }
    return text;
  }

  static safeEval(expression: string): number {
    try {
      return evaluateText(expression);
    } catch (error) {
      console.error('计算表达式失败:', error, '表达式:', expression);
      throw error;
    }
  }
}

type Nested = string | Nested[];

// For the console of testers.
Object.assign(globalThis, { Utils });

function fail(reason: string): number {
  console.error(reason);
  return 0;
}
