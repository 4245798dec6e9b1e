import type { gameProto } from '#proto';
import { App } from '../../App';
import { ViewId } from '../../config/ViewConst';
import { framework } from '../../framework/Framework';
import { MapManager } from '../map/MapManager';
import { entry } from './entry';

type Death = gameProto.s_open_relive_dialog_7;

const HELD_DELAY = 1000;

/** The question how the fallen hero comes back. It waits a moment, and until the player is in the game. */
class Relive {
  private wait = 0;

  open(death: Death, delay: number): void {
    MapManager.deathData = death;
    this.wait = delay;
    if (entry.isInGame) framework.timer.once(delay, this, this.show);
  }
  /** After entering the game: what came too early. */
  release(): void {
    if (MapManager.deathData) framework.timer.once(HELD_DELAY, this, this.show);
  }

  private show(): void {
    const death = MapManager.deathData as Death | null;
    if (!death || !entry.isInGame) return;
    MapManager.deathData = null;
    const { killer_name: killerName, live_time } = death;
    const autoReliveTime = live_time - Math.floor(this.wait / 1000);
    App.ViewManager.show(ViewId.RELIVE_VIEW, { killerName, autoReliveTime }, { single: true });
  }

  /** He lives: a question that still waits is dropped. */
  close(): void {
    framework.timer.clear(this, this.show);
    MapManager.deathData = null;
    App.ViewManager.closeByUri(ViewId.RELIVE_VIEW);
  }
}
export const relive = new Relive();
