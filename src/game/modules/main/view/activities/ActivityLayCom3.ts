/*
 * Keeps a single ButtonRow in step with the game's events. The row is made on ENTER_GAME; until
 * then a refresh finds null and does nothing, so earlier events are harmless. Afterwards property
 * and achievement changes refresh it directly, while the events in CHANGES go through the delayed
 * updataCom.
 */
import { GameEvent } from '../../../../../config/GameEvent';
import { MapEvent } from '../../../../../config/MapEvent';
import type { Node } from '../../../../../engine/node/Node';
import type { Prefab } from '../../../../../engine/prefab/prefab';
import { DelayTrigger } from '../../../../../framework/utils/Decorators';
import { BComponent } from '../../../../component/base/BComponent';
import { opensFunctions } from '../../model/openings';
import { ButtonRow } from './ButtonRow';

const TYPE = 3;
const CHANGES = [
  GameEvent.CREATE_ROLE_SUCCESS,
  GameEvent.CROSS_DAY,
  GameEvent.OPEN_SERVER_BOSS_STATECHANGE,
  MapEvent.Map_INIT_COMPLETE,
  MapEvent.ENTER_WORLD_SUCCESS,
] as const;

/** Below the small map, beside the menu: what the player opens all the time, and what belongs to the place where he is. */
export class ActivityLayCom3 extends BComponent {
  lay!: Node;
  p1!: Prefab;
  p2!: Prefab;
  private row: ButtonRow | null = null;

  protected override onLoad(): void {
    this.listen(GameEvent.ENTER_GAME, this.updateAct);
    for (const event of CHANGES) this.listen(event, () => this.updataCom());
    this.listen(GameEvent.MY_ACMODEL_PROP, (id) => opensFunctions(id) && this.forceUpdateCom());
    this.listen(GameEvent.ACHIEVE_UPDATE, this.forceUpdateCom);
  }

  updateAct(): void {
    // Entering the game again keeps the ButtonRow but empties it, so its buttons are built anew
    // instead of being taken over by refresh.
    this.row ??= new ButtonRow(this.lay, TYPE, [this.p1, this.p2]);
    this.row.clear();
    this.forceUpdateCom();
  }

  @DelayTrigger(300)
  updataCom(): void {
    this.forceUpdateCom();
  }
  forceUpdateCom(): void {
    this.row?.refresh();
  }
}
