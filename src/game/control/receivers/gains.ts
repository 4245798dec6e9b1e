/*
 * Reacts to changed rows of the player's costumes, mounts and artifacts by opening views and
 * emitting events. The handlers are registered as the module loads, so importing it is enough.
 */
import { gameProto } from '#proto';
import { App } from '../../../App';
import { CFG_ArtifactItems } from '../../../config/autoCFG/ConfigInterface';
import { GameEvent } from '../../../config/GameEvent';
import { ViewId } from '../../../config/ViewConst';
import { ActorDataStrategyFactory } from '../../data/ActorDataStrategyFactory';

const { ADT_DressUpData, ADT_RideData, ADT_Artifact } = gameProto.enum_def.ActorDataType;
/** Whoever owns this costume may let his bags empty themselves. */
const RECYCLING_COSTUME = 46;

ActorDataStrategyFactory.onChange(ADT_DressUpData, (row) => {
  const { ViewManager, UserController, EventManager } = App;
  // Level 1 counts as newly gained. A higher level opens the preview, unless that is open already.
  if (row.lv === 1) ViewManager.show(ViewId.DRESSUP_GET_VIEW, { data: row });
  else if (row.lv > 1 && !ViewManager.isOpened(ViewId.DRESSUPPREVIEW_VIEW))
    ViewManager.show(ViewId.DRESSUPPREVIEW_VIEW, { data: row });
  if (row.id !== RECYCLING_COSTUME) return;
  // The changed row alone isn't enough: the costume must also be found in the stored data before
  // the setting is switched on.
  if (!ActorDataStrategyFactory.getDataByIdAndIdx(ADT_DressUpData, RECYCLING_COSTUME, 0)) return;
  UserController.userInfo.bagRecyAutoRecycle = true;
  EventManager.emitEvent(GameEvent.OPEN_BAG_AUTO_RECYCLE);
});

ActorDataStrategyFactory.onChange(ADT_RideData, ({ id, lv, val }) => {
  if (lv !== 1 || val !== 0) return;
  App.EventManager.emitEvent(GameEvent.MOUNT_DATA_SORT);
  App.ViewManager.show(ViewId.MOUNTUP_VIEW, { id });
});

/** Its effect grows with every so many tasks. */
ActorDataStrategyFactory.onChange(ADT_Artifact, ({ id, lv }, before) => {
  // With 5 tasks a step, going from 9 to 10 moves the quotient from 1 to 2 and is announced; 10 to
  // 14 stays at 2. A new artifact, or one without a task count, announces nothing.
  const tasks = CFG_ArtifactItems.getOrNull(id)?.task_cnt ?? 0;
  if (before && tasks > 0 && Math.floor(before.lv / tasks) !== Math.floor(lv / tasks))
    App.EventManager.emitEvent(GameEvent.ARTIFACT_EFFECT_COUNT_CHANGE, id);
});
