import { App } from '../../../../App';
import { Store } from '../../../../manager/settings/Store';

type Marks = Record<string, 1>;

/** Has the player looked at this bag's tab since the last new item came? */
const seenKey = (role: number, bag: number): string => `equipment_tab_redpoint_${role}_${bag}`;
const marksKey = (role: number, bag: number): string => `equipment_new_redpoint_${role}_${bag}`;

/** Items whose keys are remembered on the device. Null if there never were any. */
export function readMarks(key: string): Marks | null {
  const marks = Store.getItem(key);
  return typeof marks === 'object' ? (marks as Marks) : null;
}

/** Which items of the bags the player hasn't looked at yet. Each role on the device has its own. */
export const newItems = {
  mark(key: string, bag: number): void {
    const role = roleId();
    if (!role) return;
    Store.setItem(marksKey(role, bag), { ...readMarks(marksKey(role, bag)), [key]: 1 });
    Store.setItem(seenKey(role, bag), 0);
  },

  unmark(key: string, bag: number): void {
    const role = roleId();
    const marks = role ? readMarks(marksKey(role, bag)) : null;
    if (!marks?.[key]) return;
    delete marks[key];
    Store.setItem(marksKey(role, bag), marks);
  },

  isMarked(key: string, bag: number): boolean {
    const role = roleId();
    return !!role && readMarks(marksKey(role, bag))?.[key] === 1;
  },

  hasAny(bag: number): boolean {
    const role = roleId();
    return !!role && Object.values(readMarks(marksKey(role, bag)) ?? {}).includes(1);
  },

  setTabSeen(bag: number): void {
    const role = roleId();
    if (role) Store.setItem(seenKey(role, bag), 1);
  },

  isTabSeen(bag: number): boolean {
    const role = roleId();
    return !!role && Number(Store.getItem(seenKey(role, bag))) !== 0;
  },
};

/** 0 before the hero exists. */
const roleId = (): number => App.acModel?.roleId ?? 0;
