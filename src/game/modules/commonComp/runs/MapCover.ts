import { App } from '../../../../App';
import { MapEvent } from '../../../../config/MapEvent';
import type { Label } from '../../../../engine/components/Label';
import type { ProgressBar } from '../../../../engine/components/ProgressBar';
import { framework } from '../../../../framework/Framework';
import { BaseView } from '../../../component/base/BaseView';
import { MapManager } from '../../../map/MapManager';

const START_DELAY = 100;

/** What a cover waits for. */
type CoveredPart = 'map' | 'hero';
const ARRIVALS = { map: MapEvent.Map_INIT_COMPLETE, hero: MapEvent.ENTER_WORLD_SUCCESS } as const;

/** Covers a change of maps: it says when to begin, and goes when all is there, but never at once. */
export abstract class MapCover<Data = undefined> extends BaseView<Data> {
  bar!: ProgressBar;
  percent!: Label;

  override shows = 'journey' as const;

  protected abstract readonly MIN_WAIT_TIME: number;
  protected abstract readonly parts: readonly CoveredPart[];
  private readonly missing = new Set<CoveredPart | 'time'>(['time']);

  protected override onLoad(): void {
    if (MapManager.curMap && !MapManager.isMapLoading()) return this.close(); // the map hasn't waited for it
    for (const part of this.parts) {
      this.missing.add(part);
      this.listen(ARRIVALS[part], () => {
        if (part === 'map') this.show(1); // one that was kept has told of no progress
        this.has(part);
      });
    }
    this.listen(MapEvent.LOAD_MAP_PROGRESS, (share) => this.show(share));
    framework.timer.once(this.MIN_WAIT_TIME, this, () => this.has('time'), null, false);
    framework.timer.once(START_DELAY, this, () => App.EventManager.emitEvent(MapEvent.START_MAP_LOAD), null, false);
    this.show(0);
  }

  /** How much of the map has arrived. */
  protected show(share: number): void {
    const value = Math.min(1, share);
    this.bar.value = value;
    this.percent.string = `${Math.ceil(value * 100)}%`;
  }

  private has(part: CoveredPart | 'time'): void {
    this.missing.delete(part);
    if (this.missing.size || !this.node.isValid) return;
    App.EventManager.emitEvent(MapEvent.MAP_ACTIVE);
    this.close();
  }
}
