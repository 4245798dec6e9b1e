import { CFG_Scene } from '../../../../config/autoCFG/ConfigInterface';
import { MAIN_TYPE } from '../../../../config/SceneType';
import type { Node } from '../../../../engine/node/Node';
import type { BaseLoadResComponent } from '../../../../framework/assets/BaseLoadResComponent';
import { BaseCom } from '../../../component/BaseCom';

/** Each kind of scene has panels of its own on the main screen. */
export const SCENE_COM_PREFAB_PATHS: Readonly<Record<MAIN_TYPE, string>> = {
  [MAIN_TYPE.default]: 'ui/mainUI/DefaultCom',
  [MAIN_TYPE.abyssFuben]: 'ui/boxBag/AbyssCom',
  [MAIN_TYPE.secretRealm]: 'ui/abyss2/SecretRealmCom',
  [MAIN_TYPE.guildBoss]: 'ui/guild/GuildBossFightCom',
  [MAIN_TYPE.arena]: 'ui/arena/ArenaCom',
  [MAIN_TYPE.crossBoss]: 'ui/bossSys/CrossBossCom',
  [MAIN_TYPE.pet]: 'ui/pet/PetBattleSceneCom',
  [MAIN_TYPE.campaignDragon]: 'ui/campaign/CampaignDragonCom',
  [MAIN_TYPE.campaignBoss]: 'ui/campaign/CampaignBossCom',
  [MAIN_TYPE.campaignPVP]: 'ui/campaign/CampaignPVPCom',
  [MAIN_TYPE.abyssBossFuben]: 'ui/boxBag/bossFubenFightCom',
  [MAIN_TYPE.abyssTreasureFuben]: 'ui/boxBag/treasureFubenFightCom',
  [MAIN_TYPE.abyssMaterialFuben]: 'ui/boxBag/materialFubenFightCom',
  [MAIN_TYPE.spaceTimeRift]: 'ui/spacetimeRift/SpacetimeFightCom',
  [MAIN_TYPE.elementBoss]: 'ui/elementalBoss/ElementalBossFightCom',
  [MAIN_TYPE.elementBoss1]: 'ui/elementalBoss/ElementalBossFightCom1',
};

/** Keeps the panels of the scene that the player is in. */
export class SceneComponents {
  private sceneId = -1;
  private current: BaseCom | null = null;

  constructor(
    private readonly owner: BaseLoadResComponent,
    private readonly root: Node,
  ) {}

  show(sceneId: number): void {
    if (sceneId === this.sceneId) return;
    this.sceneId = sceneId;
    this.leave();
    void this.load(sceneId, CFG_Scene.getOrNull(sceneId)?.type ?? MAIN_TYPE.default);
  }

  /** Panels that arrive for a scene that was left aren't shown. */
  private async load(sceneId: number, type: MAIN_TYPE): Promise<void> {
    const node = await this.owner.getPrefabNode(SCENE_COM_PREFAB_PATHS[type]).catch(() => null);
    const panels = node?.components.find((one): one is BaseCom => one instanceof BaseCom);
    if (!node || !panels || sceneId !== this.sceneId || !this.root.isValid) {
      this.owner.clearSingleNodeAssetCount(node);
      node?.destroy();
      return;
    }
    this.current = panels;
    this.root.addChild(node);
    panels.onEnterScene();
    for (const { nodePath, active } of panels.getUINodeConfigs()) {
      const part = this.owner.node.find(nodePath);
      if (part) part.active = active;
    }
  }

  private leave(): void {
    const { current } = this;
    this.current = null;
    if (!current?.isValid) return;
    current.onLeaveScene();
    this.owner.clearSingleNodeAssetCount(current.node);
    current.node.destroy();
  }
  destroy(): void {
    this.sceneId = -1;
    this.leave();
  }
}
