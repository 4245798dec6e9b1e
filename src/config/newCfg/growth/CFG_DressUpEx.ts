import { CFG_DressUp } from '../../autoCFG/ConfigInterface';
import { groupBy } from '../groupBy';

const byId = (a: CFG_DressUp, b: CFG_DressUp): number => a.id - b.id;

/**
 * What the hero can look like. `type` is 1 for looks of the hero, 2 of his weapon, 3 followers, 4 titles; the pages of the
 * dress-up screen count the same from 0.
 */
export class CFG_DressUpEx extends CFG_DressUp {
  /** These three earn money: coins, bound star coins, bound diamonds. */
  static readonly COIN = 55;
  static readonly STAR_COIN = 56;
  static readonly DIAMOND = 57;

  // How the list shows it
  isActive = false;
  isHave = false;
  isIntoBattle = false;
  isCanUp = false;

  /** The plainest look of each owner. */
  static getCfg(type: number): CFG_DressUpEx[] {
    const looks = CFG_DressUpEx.getistByType(type - 1);
    return [...groupBy(looks, ({ owner }) => owner).values()].map(([plainest]) => plainest!);
  }
  static getCfgByIcon(icon: CFG_DressUp['icon']): CFG_DressUpEx | null {
    return CFG_DressUpEx.getList().find((row) => row.icon === icon) ?? null;
  }
  static getCfgs(page: number, owner: number): CFG_DressUpEx[] {
    return CFG_DressUpEx.getistByType(page).filter((row) => row.owner === owner);
  }
  static getCfgs1(page: number, id: number): CFG_DressUpEx[] {
    return CFG_DressUpEx.getistByType(page).filter((row) => row.id === id);
  }
  /** The place of a look among all that its owner has. */
  static getIndex(owner: number, id: number): number {
    const all = CFG_DressUpEx.getList().filter((row) => row.owner === owner);
    return Math.max(
      0,
      all.sort(byId).findIndex((row) => row.id === id),
    );
  }
  static getistByType(page: number): CFG_DressUpEx[] {
    return CFG_DressUpEx.getList()
      .filter(({ type }) => type === page + 1)
      .sort(byId);
  }
  /** In the order of the table, a list for each owner. */
  static getWeaponCfgs(page: number): CFG_DressUpEx[][] {
    const rows = CFG_DressUpEx.getList().filter(({ type }) => type === page + 1);
    return [...groupBy(rows, ({ owner }) => owner).values()];
  }
}
