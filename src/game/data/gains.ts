import { App } from '../../App';
import { CFG_ArtifactItems } from '../../config/autoCFG/ConfigInterface';
import { GameEvent } from '../../config/GameEvent';
import { ViewId } from '../../config/ViewConst';
import { type ActorDataRow, BaseStrategy, type Change } from './BaseStrategy';

declare module '../../config/ViewConst' {
  interface ViewData {
    [ViewId.COLLECTIONUPPREVIEW_VIEW]: Gain;
    [ViewId.DRESSUP_GET_VIEW]: Gain;
    [ViewId.DRESSUPPREVIEW_VIEW]: Gain;
    [ViewId.MOUNTUP_VIEW]: { readonly id: number };
  }
}
interface Gain {
  readonly data: ActorDataRow;
}

/** Shows the star that a collection has gained, if the player asked for one. */
export class CollectionStrategy extends BaseStrategy {
  /** The collectible for which the player wants a star, until it has it. The screen sets it. */
  static upStarId = 0;

  protected override store(row: ActorDataRow, known: ActorDataRow | undefined): void {
    if (row.id === CollectionStrategy.upStarId && row.val > (known?.val ?? -1)) {
      CollectionStrategy.upStarId = 0;
      if (App.ViewManager.isOpened(ViewId.COLLECTIONUP_VIEW))
        App.ViewManager.show(ViewId.COLLECTIONUPPREVIEW_VIEW, { data: row });
    }
    super.store(row, known);
  }
}

/** The effect of an artifact grows with every so many tasks. */
export class ArtifactStrategy extends BaseStrategy {
  protected override store(row: ActorDataRow, known: ActorDataRow | undefined): void {
    const tasks = CFG_ArtifactItems.getOrNull(row.id)?.task_cnt ?? 0;
    const grows = known && tasks > 0 && Math.floor(known.lv / tasks) !== Math.floor(row.lv / tasks);
    super.store(row, known);
    if (grows) App.EventManager.emitEvent(GameEvent.ARTIFACT_EFFECT_COUNT_CHANGE, row.id);
  }
}

/** Shows new and better costumes. */
export class DressUpStrategy extends BaseStrategy {
  /** Whoever owns this one may let his bags empty themselves. They begin to when it comes, until he says no. */
  static readonly RECYCLING = 46;

  override handleChange(message: Change): void {
    super.handleChange(message);
    const { data } = message;
    if (!data) return;
    const { ViewManager, UserController, EventManager } = App;
    if (data.lv === 1) ViewManager.show(ViewId.DRESSUP_GET_VIEW, { data });
    else if (data.lv > 1 && !ViewManager.isOpened(ViewId.DRESSUPPREVIEW_VIEW))
      ViewManager.show(ViewId.DRESSUPPREVIEW_VIEW, { data });
    if (data.id !== DressUpStrategy.RECYCLING || data.lv !== 1) return;
    UserController.userInfo.bagRecyAutoRecycle = true;
    EventManager.emitEvent(GameEvent.OPEN_BAG_AUTO_RECYCLE);
  }
}

/** Shows new mounts. */
export class RideStrategy extends BaseStrategy {
  override handleChange(message: Change): void {
    super.handleChange(message);
    const { data } = message;
    if (data?.lv !== 1 || data.val !== 0) return;
    App.EventManager.emitEvent(GameEvent.MOUNT_DATA_SORT);
    App.ViewManager.show(ViewId.MOUNTUP_VIEW, { id: data.id });
  }
}
