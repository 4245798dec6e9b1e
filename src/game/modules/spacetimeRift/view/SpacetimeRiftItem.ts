/*
 * Draws one floor of the tower as a tab. Data, handling of the nodes and the event for first
 * rewards all end in showFloor, which reads the floor's state from the rift model and passes a
 * complete description to the face.
 */
import { CFG_Teamdungeon } from '../../../../config/autoCFG/ConfigInterface';
import { GameEvent } from '../../../../config/GameEvent';
import { ConditionStd } from '../../../../config/struct/ConditionStd';
import { NavBtnVir } from '../../../component/lists/navigation/NavBtn';
import type { NavBtnData } from '../../../component/lists/navigation/NavBtnData';
import type { TowerFloor } from '../../commonComp/runs/TowerFloor';
import { SpacetimeFirstRewState, SpacetimePageSate, SpacetimeRiftMgr } from '../model/SpacetimeRiftMgr';

/**
 * The tab carries just the floor's id; its state is looked up at each drawing.
 */
export interface FloorTab extends NavBtnData {
  readonly floor: number;
}

const { Pass, Unlock, LvLock } = SpacetimePageSate;
const rift = SpacetimeRiftMgr.instance;

/** A floor of the tower. The lit way ends at the one that is climbed next. */
export class SpacetimeRiftItem extends NavBtnVir<FloorTab> {
  face!: TowerFloor;

  protected override onLoad(): void {
    this.redrawOn([GameEvent.SPACETIME_FIRST_REW], this.showFloor);
  }
  override initView(tab: FloorTab): void {
    super.initView(tab);
    this.showFloor();
  }
  override handleNodes(): void {
    // The base goes first, because showFloor reads checked_ for the chosen look.
    super.handleNodes();
    this.showFloor();
  }

  private showFloor(): void {
    // Before any data are set, 0 is looked up, and without a row nothing is drawn.
    const row = CFG_Teamdungeon.getOrNull(this.mData?.floor ?? 0);
    if (!row) return;
    const state = rift.getLevelState(row.id);
    // If floor 4 is passed, 5 is open and 6 is locked, then 4 leads on, because 5 can be climbed,
    // and 5 does not. Only LvLock gets a text with its condition; a floor with Lock is just
    // closed.
    this.face.show({
      number: row.id,
      state: state === Pass ? 'passed' : state === Unlock ? 'open' : 'closed',
      lock: state === LvLock ? `${ConditionStd.getName(row.condition)}解锁` : '',
      isChosen: this.checked_,
      hasDot: rift.getFirstState(row.id) === SpacetimeFirstRewState.CanGet,
      isLast: row.id === rift.getMaxLevelId(),
      leadsOn: [Pass, Unlock].includes(rift.getLevelState(row.id + 1)),
    });
  }
}
