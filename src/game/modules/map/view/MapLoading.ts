/*
 * Fills the time between two maps with a walking hero and a monster, both loaded once at the
 * start. After that, progress updates move a star along the inherited bar. When the cover is
 * destroyed it sends MAP_REMOVE_LOAD, so listeners learn that it is gone.
 */
import { App } from '../../../../App';
import { UnitAnim } from '../../../../config/GameDefine';
import { MapEvent } from '../../../../config/MapEvent';
import type { Node } from '../../../../engine/node/Node';
import type { ActorProperties } from '../../../../manager/Player';
import type { HeroCom } from '../../commonComp/heroes/HeroCom';
import type { MonsterCom } from '../../commonComp/heroes/MonsterCom';
import { MapCover } from '../../commonComp/runs/MapCover';

const COMPANION = 101;

interface MapLoadingData {
  readonly actor: ActorProperties | null;
}
declare module '../../../../config/ViewConst' {
  interface ViewData {
    [ViewId.MAP_LOADING]: MapLoadingData | undefined;
  }
}

/** The way to another map: the player's hero walks there with a companion. */
export class MapLoading extends MapCover<MapLoadingData | undefined> {
  star!: Node;
  hero!: HeroCom;
  monster!: MonsterCom;

  protected override readonly MIN_WAIT_TIME = 1000;
  protected override readonly parts = ['map', 'hero'] as const;

  protected override start(): void {
    // Between two servers the game doesn't know the hero.
    const { actor } = this.viewData ?? { actor: App.acModel };
    if (actor) this.hero.loadHeroActrualy(actor, false, UnitAnim.walk);
    void this.monster.loadMonster(COMPANION, [], UnitAnim.walk);
  }

  protected override show(share: number): void {
    super.show(share);
    // Must follow super.show, so that the bar's value is read after the base has handled the
    // share. On a bar 400 wide, 0.25 gives -100 and 1 gives 200.
    this.star.x = (this.bar.value - 0.5) * this.bar.node.width;
  }

  protected override onDestroy(): void {
    App.EventManager.emitEvent(MapEvent.MAP_REMOVE_LOAD);
  }
}
