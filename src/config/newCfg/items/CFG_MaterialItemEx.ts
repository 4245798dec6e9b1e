/*
 * Flattens the material rows into one map from id and type to source, built at first use.
 */
import { CFG_MaterialItem } from '../../autoCFG/ConfigInterface';
import { once } from '../once';

const keyOf = (id: number, type: number): string => `${id}_${type}`;

/** Where materials come from. */
export class CFG_MaterialItemEx extends CFG_MaterialItem {
  /**
   * Later entries overwrite earlier ones, so a pair found in several rows keeps the last source.
   */
  private static readonly sources = once(
    () =>
      new Map(
        CFG_MaterialItemEx.getList().flatMap(({ struct, source }) =>
          struct.map(({ id, type }) => [keyOf(id, type), source] as const),
        ),
      ),
  );

  static getInfo(id: number, type: number): CFG_MaterialItem['source'] | undefined {
    return CFG_MaterialItemEx.sources().get(keyOf(id, type));
  }
}
