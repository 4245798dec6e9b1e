import { Utils } from '../../framework/utils/Utils';

/** Reads the argument texts of the skill tables. */
export class FightCfgUtils {
  static getSplitArgs(text: string | null | undefined): string[] {
    return text ? text.split('#') : [];
  }
  static getSplitArgs1(text: string | null | undefined): string[][] | null {
    return text ? (Utils.split(text, '|#') as string[][]) : null;
  }
}
