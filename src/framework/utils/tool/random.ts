/** A whole number from `a` up to, but not including `b`; with one number, from 0 up to it. */
export function randInt(a: number, b?: number): number {
  const [low, high] = b === undefined ? [0, Math.floor(a)] : [Math.ceil(a), Math.floor(b)];
  return low + Math.floor(Math.random() * (high - low));
}

export function randFloat(a: number, b?: number): number {
  const [low, high] = b === undefined ? [0, a] : [a, b];
  return low + Math.random() * (high - low);
}

/**
 * An index, drawn by counting the weights that are smaller than a number below their sum. So it isn't proportional:
 * weights of 10, 20 and 70 come out in 10, 10 and 80 % of all draws.
 */
export function randomWeightIndex(weights: readonly number[]): number {
  const sum = weights.reduce((total, weight) => total + weight, 0);
  const drawn = Math.random() * sum;
  const index = Math.min(weights.filter((weight) => weight < drawn).length, weights.length - 1);
  console.log(weights.join(), '随机权重----->  总权重：', sum, ' 随机数：', drawn, '权重下标', index);
  return index;
}
