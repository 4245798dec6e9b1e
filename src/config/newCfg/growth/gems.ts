import { CFG_ChessBoardAttrs, CFG_DiamondAttrs, CFG_DiamondLib, CFG_DiamondStyle } from '../../autoCFG/ConfigInterface';

// Tables of gems: a row lies under two keys, and several rows share an id.

const sharing = <Row extends { readonly id: number }>(rows: readonly Row[], id: number): Row[] | null => {
  const found = rows.filter((row) => row.id === id);
  return found.length ? found : null;
};

/** The shapes of gems, by quality and number. */
export class CFG_DiamondStyleEx extends CFG_DiamondStyle {
  /** Cells that it fills. */
  get gridCount(): number {
    return this.style.flat().filter((cell) => cell === 1).length;
  }
  static getData(quality: number, shape: number): CFG_DiamondStyleEx | null {
    return CFG_DiamondStyleEx.getByKeys(quality, shape);
  }
  static getListById(id: number): CFG_DiamondStyleEx[] | null {
    return sharing(CFG_DiamondStyleEx.getList(), id);
  }
}

/** What each cell of a gem gives, by damage type and quality. */
export class CFG_DiamondAttrsEx extends CFG_DiamondAttrs {
  static getData(damageType: number, quality: number): CFG_DiamondAttrsEx | null {
    return CFG_DiamondAttrsEx.getByKeys(damageType, quality);
  }
  static getListById(id: number): CFG_DiamondAttrsEx[] | null {
    return sharing(CFG_DiamondAttrsEx.getList(), id);
  }
}

/** What a board gives the gems on it, by damage type and quality. */
export class CFG_ChessBoardAttrsEx extends CFG_ChessBoardAttrs {
  static getData(damageType: number, quality: number): CFG_ChessBoardAttrsEx | null {
    return CFG_ChessBoardAttrsEx.getByKeys(damageType, quality);
  }
  static getListById(id: number): CFG_ChessBoardAttrsEx[] | null {
    return sharing(CFG_ChessBoardAttrsEx.getList(), id);
  }
}

export class CFG_DiamondLibEx extends CFG_DiamondLib {
  static getData(first: number, second: number): CFG_DiamondLibEx | null {
    return CFG_DiamondLibEx.getByKeys(first, second);
  }
  static getListById(id: number): CFG_DiamondLibEx[] | null {
    return sharing(CFG_DiamondLibEx.getList(), id);
  }
}
