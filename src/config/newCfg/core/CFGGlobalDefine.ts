import { CFG_GlobalDefine } from '../../autoCFG/ConfigInterface';
import { once } from '../once';

/** Constants by their name. */
export class CFGGlobalDefine extends CFG_GlobalDefine {
  private static readonly values = once(
    () =>
      new Map<string, string>(
        CFGGlobalDefine.getList().map(({ keyCol, valueCol }) => [keyCol, String(valueCol ?? '')]),
      ),
  );

  /** Null if there is no such constant, or an empty one. */
  static getByKey(key: string): string | null {
    return CFGGlobalDefine.values().get(key) || null;
  }
}
