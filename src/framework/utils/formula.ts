/** Arithmetic of table cells: numbers, + - * / ^ and parentheses, and nothing else. */

type Node = number | typeof VARIABLE | { readonly operator: string; readonly left: Node; readonly right: Node };

const VARIABLE = 'x';
/** A minus in front of the variable belongs to it, as it does to a number. */
const NEGATIVE = '-x';
const PRECEDENCE: Readonly<Record<string, number>> = { '^': 4, '*': 3, '/': 3, '+': 2, '-': 2, '(': 1 };
const ALLOWED = /^[\d\s()+\-*/.^]+$/;

/** Signs that stand together by mistake, in the order in which they are mended. */
const CLEANING: readonly (readonly [RegExp, string])[] = [
  [/\*\^/g, '*'],
  [/\^\*/g, '^'],
  [/\*\*/g, '*'],
  [/\+\+/g, '+'],
  [/\+-/g, '-'],
  [/-\+/g, '-'],
  [/([*/^])[+-]([*/^])/g, '$1$2'],
  [/[+-]([*/^])([+-])/g, '$1$2'],
  [/^[*/^]+/, ''],
  [/[*/^]+$/, ''],
];

export const clean = (expression: string): string =>
  CLEANING.reduce((text, [pattern, mended]) => text.replace(pattern, mended), expression).trim();

/** A minus belongs to the number behind it at the start, after "(" and after another operator. */
export function tokenize(expression: string): string[] {
  const text = expression.replace(/\s/g, '');
  const tokens: string[] = [];
  let number = '';
  const close = (): void => {
    if (number) tokens.push(number);
    number = '';
  };
  for (let at = 0; at < text.length; at++) {
    const letter = text[at]!;
    if (/[\d.]/.test(letter)) number += letter;
    else if (letter === '-' && (at === 0 || '(+-*/^'.includes(text[at - 1]!))) {
      close();
      number = letter;
    } else {
      close();
      tokens.push(letter);
    }
  }
  close();
  return tokens;
}

const isNumber = (token: string): boolean => /^-?\d+\.?\d*$/.test(token);

export function infixToPostfix(tokens: readonly string[]): string[] {
  const output: string[] = [];
  const stack: string[] = [];
  for (const token of tokens) {
    if (isNumber(token) || token === VARIABLE || token === NEGATIVE) output.push(token);
    else if (token === '(') stack.push(token);
    else if (token === ')') {
      while (stack.length && stack.at(-1) !== '(') output.push(stack.pop()!);
      if (!stack.length) throw new Error('括号不匹配：缺少左括号');
      stack.pop();
    } else if (token in PRECEDENCE) {
      const own = PRECEDENCE[token]! + (token === '^' ? 1 : 0); // powers bind from the right
      while (stack.length && PRECEDENCE[stack.at(-1)!]! >= own) output.push(stack.pop()!);
      stack.push(token);
    } else throw new Error(`无法识别的token: "${token}"`);
  }
  while (stack.length) {
    const operator = stack.pop()!;
    if (operator === '(') throw new Error('括号不匹配：缺少右括号');
    output.push(operator);
  }
  return output;
}

/** Builds the tree that a postfix list describes. */
function buildTree(postfix: readonly string[]): Node {
  const stack: Node[] = [];
  for (const token of postfix) {
    if (token === VARIABLE) stack.push(VARIABLE);
    else if (token === NEGATIVE) stack.push({ operator: '*', left: -1, right: VARIABLE });
    else if (isNumber(token)) stack.push(Number(token));
    else if (!(token in PRECEDENCE)) throw new Error(`无效的数字: "${token}"`);
    else {
      if (stack.length < 2)
        throw new Error(`计算表达式错误: 运算符 "${token}" 需要两个操作数，但栈中只有 ${stack.length} 个元素`);
      const right = stack.pop()!;
      stack.push({ operator: token, left: stack.pop()!, right });
    }
  }
  if (stack.length !== 1) throw new Error(`表达式计算错误: 栈中剩余 ${stack.length} 个元素，期望1个`);
  return stack[0]!;
}

export function evaluateTree(node: Node, variable = 0): number {
  if (node === VARIABLE) return variable;
  if (typeof node === 'number') return node;
  const left = evaluateTree(node.left, variable);
  const right = evaluateTree(node.right, variable);
  switch (node.operator) {
    case '+':
      return left + right;
    case '-':
      return left - right;
    case '*':
      return left * right;
    case '/':
      if (right === 0) throw new Error('除零错误');
      return left / right;
    default:
      return left ** right;
  }
}

/** Throws with the reason. */
export function evaluateText(expression: string): number {
  if (!expression.trim()) throw new Error('表达式不能为空');
  if (!ALLOWED.test(expression)) throw new Error('表达式包含非法字符');
  const tokens = tokenize(expression);
  if (!tokens.length) throw new Error('表达式解析后为空');
  const result = evaluateTree(buildTree(infixToPostfix(tokens)));
  if (!Number.isFinite(result)) throw new Error('计算结果不是有效数字');
  return result;
}

const trees = new Map<string, Node | null>();

/**
 * The tree of a well-written formula, made once. Null for one whose meaning depends on the text that the variable leaves:
 * one with marks, with signs to be mended, or with the variable right beside a digit or itself.
 */
export function treeOf(formula: string, placeholder: string): Node | null {
  const key = `${placeholder} ${formula}`;
  const known = trees.get(key);
  if (known !== undefined) return known;
  let tree: Node | null = null;
  const sample = formula.replaceAll(placeholder, '7');
  const beside = formula.split(placeholder).some((piece, i, all) => {
    const [isFirst, isLast] = [i === 0, i === all.length - 1];
    if (!isFirst && !isLast && !piece.trim()) return true;
    return (!isFirst && /^\s*[\d.]/.test(piece)) || (!isLast && /[\d.]\s*$/.test(piece));
  });
  if (!beside && ALLOWED.test(sample) && clean(sample) === sample.trim()) {
    try {
      tree = buildTree(infixToPostfix(splitVariable(formula, placeholder)));
    } catch {
      // The slow way says what is wrong with it.
    }
  }
  trees.set(key, tree);
  return tree;
}

/** Tokens with the variable in its places. */
function splitVariable(formula: string, placeholder: string): string[] {
  const marker = '9'.repeat(15); // no table holds such a number
  return tokenize(formula.replaceAll(placeholder, marker)).map((token) => token.replace(marker, VARIABLE));
}
