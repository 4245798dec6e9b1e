import type { gameProto } from '#proto';
import { ActorPropertyModel } from '../../../data/ActorPropertyModel';
import type { CampaignBuildBossVo } from './records';

/** Whose something is. */
export enum CampType {
  DEFAULT,
  RED,
  BLUE,
}
/** What lies on a cell. */
export enum CampGridType {
  DEFAULT,
  TASK,
  /** Whoever wants it fights the copy of the player who holds it. */
  BUILD_EVENT,
  BOSS_EVENT,
}
/** A cell as a side sees it. */
export enum CampGridState {
  DEFAULT,
  MY_CAMP,
  ENEMY_CAMP,
}

/** A cell of the map. */
export class CampaignGridVo {
  /** Owner, kind and content, as the server has told them last. */
  gridData: gameProto.spark_exp_grid | null = null;

  // Only of cells that the player has looked at more closely
  type = 0;
  serverName = '';
  aid = 0;
  name = '';
  /** Decimal text. */
  attack = '0';
  appear: gameProto.proto_common.actor_appear | null = null;
  buildId = 0;
  bossId = 0;
  /** Ten-thousandths. */
  bossHpRate = 0;
  private look: ActorPropertyModel | null = null;

  /** Shared by all cells of a building. */
  buildBossData: CampaignBuildBossVo | null = null;
  /** Without fog. */
  active = false;
  /** The player may begin something here. */
  canSearch = false;

  constructor(readonly index: number) {}

  /** Looks like its holder. */
  get acModel(): ActorPropertyModel {
    this.look ??= new ActorPropertyModel();
    return this.look;
  }

  getState(camp: number): CampGridState {
    const owner = this.gridData?.owner ?? 0;
    if (!owner) return CampGridState.DEFAULT;
    return owner === camp ? CampGridState.MY_CAMP : CampGridState.ENEMY_CAMP;
  }
}
