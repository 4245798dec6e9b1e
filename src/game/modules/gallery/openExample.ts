import { App } from '../../../App';
import type { DataOf, Examples, ViewPath } from '../../../config/ViewConst';

/** Of all features. */
export const examples: Examples = Object.assign(
  {},
  ...Object.values(import.meta.glob('../../**/examples.ts', { eager: true, import: 'examples' })),
);

/** Shows an example by its name: a view id, or one with "#" and a word. Screens that need no data have none. */
export function openExample(name: string): void {
  const [path] = name.split('#') as [ViewPath];
  const data = examples[name]?.() as DataOf<ViewPath> | null;
  if (data !== null) App.ViewManager.show(path, data);
}
