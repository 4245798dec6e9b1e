import { App } from '../../../../App';
import { Store } from '../../../../manager/settings/Store';
import { storage } from '../../../../manager/settings/storage';

type Marks = Readonly<Record<string, 1>>;

/** What the device remembers of a bag, and under which names. */
interface Memory {
  readonly marks: string;
  /** Has the player looked at this bag's tab since the last new item came? */
  readonly seen: string;
  /** What came and went since the marks were written. Hundreds of items may come and go at once. */
  changes: (readonly [key: string, isNew: boolean])[];
  /** One of them is new. */
  hasNews: boolean;
}

let known: { readonly role: number; readonly bags: Memory[] } = { role: 0, bags: [] };

/** Each role on the device has its own. Null before the hero exists. */
function memoryOf(bag: number): Memory | null {
  const role = App.acModel?.roleId ?? 0;
  if (!role) return null;
  if (role !== known.role) known = { role, bags: [] };
  known.bags[bag] ??= {
    marks: `equipment_new_redpoint_${role}_${bag}`,
    seen: `equipment_tab_redpoint_${role}_${bag}`,
    changes: [],
    hasNews: false,
  };
  return known.bags[bag]!;
}

/** As they were read last. Every cell asks, and mostly nothing has changed. */
let lastRead: { readonly name: string; readonly text: string | null; readonly marks: Marks | null } | null = null;

/** Items whose keys are remembered on the device. Null if there never were any. */
export function readMarks(name: string): Marks | null {
  Store.writeLate(name);
  const text = storage.get(name);
  if (lastRead?.name !== name || lastRead.text !== text) {
    const marks = Store.getItem(name);
    lastRead = { name, text, marks: typeof marks === 'object' ? (marks as Marks) : null };
  }
  return lastRead.marks;
}

function change(memory: Memory, key: string, isNew: boolean): void {
  if (!Store.isLate(memory.marks)) {
    memory.changes = [];
    memory.hasNews = false;
    Store.setItemLater(memory.marks, () => settle(memory));
  }
  memory.changes.push([key, isNew]);
}

function settle(memory: Memory): Marks {
  const { changes } = memory;
  memory.changes = [];
  const marks: Record<string, 1> = { ...readMarks(memory.marks) };
  for (const [key, isNew] of changes)
    if (isNew) marks[key] = 1;
    else delete marks[key];
  return marks;
}

/** Which items of the bags the player hasn't looked at yet. */
export const newItems = {
  mark(key: string, bag: number): void {
    const memory = memoryOf(bag);
    if (!memory) return;
    change(memory, key, true);
    if (memory.hasNews) return;
    memory.hasNews = true;
    Store.setItemLater(memory.seen, () => 0);
  },

  unmark(key: string, bag: number): void {
    const memory = memoryOf(bag);
    if (memory) change(memory, key, false);
  },

  /** The keys of a bag's new items. */
  marksOf(bag: number): Marks | null {
    const memory = memoryOf(bag);
    return memory && readMarks(memory.marks);
  },

  isMarked(key: string, bag: number): boolean {
    return newItems.marksOf(bag)?.[key] === 1;
  },

  hasAny(bag: number): boolean {
    return Object.values(newItems.marksOf(bag) ?? {}).includes(1);
  },

  setTabSeen(bag: number): void {
    const memory = memoryOf(bag);
    if (!memory || (!memory.hasNews && newItems.isTabSeen(bag))) return; // each opening would write
    memory.hasNews = false;
    Store.setItem(memory.seen, 1);
  },

  isTabSeen(bag: number): boolean {
    const memory = memoryOf(bag);
    return !!memory && Number(Store.getItem(memory.seen)) !== 0;
  },
};
