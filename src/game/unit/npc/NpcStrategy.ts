import { CFG_SceneNpc_Int } from '../../../config/autoCFG/ConfigInterface';
import { Logger } from '../../../framework/log/Logger';
import type { Npc } from './Npc';
import { NpcActiveOperate, NpcType } from './NpcDefine';
import type { Cost } from './NpcFlagComponent';

/** What it means for an NPC of some kind to be unlocked, paid for and called upon. For most kinds: nothing. */
export class NpcStrategy {
  constructor(protected readonly entity: Npc) {}

  protected dealAfterActive(operate: NpcActiveOperate): void {
    if (operate === NpcActiveOperate.Remove) this.entity.node.active = false;
  }
  unlockNpc(): void {}
  initFlag(): void {}
  refreshFlag(_paid: readonly Cost[]): void {}
  /** The player stands before it while it's disabled. */
  checkDisabledLock(): void {}
  update(_dt: number): void {}
  updateProduce(): void {}
  activeNpc(): void {}
  afterActive(): void {}
}

class NpcTaskStrategy extends NpcStrategy {
  private get row(): CFG_SceneNpc_Int | null {
    return CFG_SceneNpc_Int.getOrNull(this.entity.params);
  }
  override activeNpc(): void {
    this.entity.controller?.changeToDisabled();
  }
  override afterActive(): void {
    this.dealAfterActive(this.row?.activeOperate ?? NpcActiveOperate.None);
  }
  override refreshFlag(paid: readonly Cost[]): void {
    this.entity.compNpcFlag?.refresh(paid);
  }
  /** Until its panel has what it offers, it takes no notice of the player. */
  override initFlag(): void {
    const { entity } = this;
    if (!this.row) Logger.error('>>>找不到NPC的消耗：', entity.params);
    entity.compControlFlag?.init(entity.params, () => {
      entity.isInit = true;
    });
  }
}

class NpcFogStrategy extends NpcStrategy {
  override refreshFlag(paid: readonly Cost[]): void {
    this.entity.compNpcFlag?.refresh(paid);
  }
}

class NpcDungeonStrategy extends NpcStrategy {
  override activeNpc(): void {
    this.entity.controller?.changeToDisabled();
  }
}

const STRATEGIES: Partial<Record<NpcType, typeof NpcStrategy>> = {
  [NpcType.Task]: NpcTaskStrategy,
  [NpcType.Fog]: NpcFogStrategy,
  [NpcType.Dungeon]: NpcDungeonStrategy,
};

export const strategyOf = (npc: Npc): NpcStrategy => new (STRATEGIES[npc.buildingType] ?? NpcStrategy)(npc);
