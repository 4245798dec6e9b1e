import { ResManager } from '../../manager/res/ResManager';

/**
 * Works something out at its first use and keeps it. Tables never change, so neither does what follows from them, once
 * they are there.
 */
export function once<Value>(make: () => Value): () => Value {
  let made: { readonly value: Value } | undefined;
  return () => {
    if (made) return made.value;
    const value = make();
    if (ResManager.getInstance().isFilled) made = { value };
    return value;
  };
}
