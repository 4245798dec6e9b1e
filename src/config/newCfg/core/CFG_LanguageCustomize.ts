import { Logger } from '../../../framework/log/Logger';
import { CFG_LanguageCustomize_Int } from '../../autoCFG/ConfigInterface';
import { once } from '../once';

/** Texts of the interface by their key. */
export class CFG_LanguageCustomize extends CFG_LanguageCustomize_Int {
  private static readonly byKey = once(
    () =>
      new Map<string, CFG_LanguageCustomize>(
        CFG_LanguageCustomize.getList().flatMap((row) => (row.langId ? [[row.langId, row] as const] : [])),
      ),
  );

  static findInLangIdIndex(key: string): CFG_LanguageCustomize | null {
    const row = CFG_LanguageCustomize.byKey().get(key) ?? null;
    if (!row) Logger.error(`lang id ${key}`);
    return row;
  }

  /**
   * The text of a kind of condition: the first whose key holds "condType" and the number. The key of 12 also holds
   * that of 1, so the table lists the kinds in rising order.
   */
  static findInCondType(type: number): CFG_LanguageCustomize | null {
    for (const [key, row] of CFG_LanguageCustomize.byKey()) if (key.includes(`condType${type}`)) return row;
    return null;
  }
}
