const QUALITIES = [1, 2, 3, 4, 5, 6, 7, 8, 9, 10] as const;

/** The board of gems, and what its lists can be narrowed down to. */
export const BaoshiConst = {
  maxRow: 6,
  maxCol: 6,
  BAOSHI_QUALITY_LIST: QUALITIES,
  CHESSBOARD_QUALITY_LIST: QUALITIES,
} as const;
