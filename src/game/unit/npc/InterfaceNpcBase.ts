import { Logger } from '../../../framework/log/Logger';
import type { Npc } from './Npc';

/** The townspeople of one kind, and which ids are open to the player. An id may be open before anybody stands there. */
export class InterfaceNpcBase {
  private readonly people = new Map<number, Npc>();
  private readonly open = new Set<number>();

  add(id: number, npc: Npc): void {
    this.people.set(id, npc);
  }
  get(id: number): Npc | undefined {
    return this.people.get(id);
  }
  getAll(): Npc[] {
    return [...this.people.values()];
  }
  remove(npc: Npc): void {
    for (const [id, one] of this.people) if (one === npc) this.people.delete(id);
  }

  active(id: number): void {
    this.open.add(id);
  }
  notActive(id: number): void {
    this.open.delete(id);
  }
  isActive(id: number): boolean {
    return this.open.has(id);
  }

  checkStatus(): void {
    for (const npc of this.people.values()) {
      if (npc.isValid) npc.checkState();
      else Logger.trace('有NPC缺失, 请检测地图编辑器');
    }
  }

  /** Removes everybody. What is open stays open: the next map asks again. */
  clear(): void {
    const people = this.getAll();
    this.people.clear();
    for (const npc of people) npc.removeSelf();
  }
}
