/** Titles that heroes wear over their heads, by their numbers from 1. The pictures and the tables have the same words. */
export const TITLES = [
  ...['初出茅庐', '裂谷旅人', '持灯者', '屠龙勇士', '竞技之王', '富甲一方', '星火燎原', '万人之上'],
  ...['旧甲行家', '遗物行家'],
];
