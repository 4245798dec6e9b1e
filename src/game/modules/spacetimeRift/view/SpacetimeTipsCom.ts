/*
 * Shows the state of a match search that SpacetimeRiftMgr holds; nothing about it is kept here but
 * the panel node. Each state event makes the component ask the manager again and bring both the
 * panel and the window in line. Map loading works apart from that: it only switches the parent of
 * the panel.
 */
import { App } from '../../../../App';
import { GameEvent } from '../../../../config/GameEvent';
import { MapEvent } from '../../../../config/MapEvent';
import { ViewId } from '../../../../config/ViewConst';
import type { Node } from '../../../../engine/node/Node';
import { instantiate, type Prefab } from '../../../../engine/prefab/prefab';
import { BComponent } from '../../../component/base/BComponent';
import { SpacetimeMatchShowState, SpacetimeRiftMgr } from '../model/SpacetimeRiftMgr';

const { View, Tips } = SpacetimeMatchShowState;

/** Over all screens: shows that others are looked for, as a window or as a small panel. */
export class SpacetimeTipsCom extends BComponent {
  tipsPrefab!: Prefab;
  content!: Node;
  private tipsNode: Node | null = null;

  protected override onLoad(): void {
    this.listen(GameEvent.SPACETIME_MATCH_SHOW_STATE, this.showState);
    this.listen(MapEvent.START_MAP_LOAD, () => this.showContent(false));
    this.listen(MapEvent.MAP_REMOVE_LOAD, () => this.showContent(true));
  }

  private showContent(isShown: boolean): void {
    this.content.active = isShown;
  }

  private showState(): void {
    const rift = SpacetimeRiftMgr.instance;
    const state = rift.getMatchShowState();
    // Built the first time it is needed, then kept and switched on and off.
    if (state === Tips && !this.tipsNode) this.content.addChild((this.tipsNode = instantiate(this.tipsPrefab)));
    if (this.tipsNode) this.tipsNode.active = state === Tips;
    // Any state but View closes the window, Tips included, so it gives way to the panel.
    if (state === View) App.ViewManager.show(ViewId.SPACETIME_MATCH_VIEW, { id: rift.getMatchLevelId() });
    else App.ViewManager.closeByUri(ViewId.SPACETIME_MATCH_VIEW);
  }
}
