import { Logger } from '../../../framework/log/Logger';
import type { Npc } from './Npc';

/** The NPCs of one kind, and which ids are open to the player. An id may be open before anybody stands there. */
export class InterfaceNpcBase {
  private readonly _npcList: Npc[] = [];
  private readonly _npcMap = new Map<number, Npc>();
  private readonly _npcActive = new Set<number>();

  add(id: number, npc: Npc): void {
    this._npcList.push(npc);
    this._npcMap.set(id, npc);
    npc.onRemoved = () => this.remove(npc);
  }
  get(id: number): Npc | undefined {
    return this._npcMap.get(id);
  }
  getAll(): readonly Npc[] {
    return this._npcList;
  }
  remove(npc: Npc): void {
    const index = this._npcList.indexOf(npc);
    if (index >= 0) this._npcList.splice(index, 1);
    for (const [id, one] of this._npcMap) if (one === npc) this._npcMap.delete(id);
  }

  checkStatus(): void {
    for (const npc of this._npcList) {
      if (npc?.isValid) npc.checkState();
      else Logger.error('有NPC缺失, 请检测地图编辑器');
    }
  }

  active(id: number): void {
    this._npcActive.add(id);
  }
  notActive(id: number): void {
    this._npcActive.delete(id);
  }
  isActive(id: number): boolean {
    return this._npcActive.has(id);
  }

  /** Removes everybody. What is open stays open: the next map asks again. */
  clear(): void {
    const npcs = [...this._npcMap.values()];
    this._npcList.length = 0;
    this._npcMap.clear();
    for (const npc of npcs) npc.removeSelf();
  }
}
