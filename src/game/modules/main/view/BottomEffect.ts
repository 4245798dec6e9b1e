/*
 * Keeps at most one effect on the screen, in step with two state bits of the hero. refresh()
 * compares the wanted name with what is there: it starts a load if nothing is shown, and destroys
 * the effect once neither bit is set. It runs on changes of the state property, and two seconds
 * after arrival in a world.
 */
import { gameProto } from '#proto';
import { App } from '../../../../App';
import { GameEvent } from '../../../../config/GameEvent';
import { CFG_Client_Const } from '../../../../config/newCfg/core/CFG_Client_Const';
import { CFG_ClientEx } from '../../../../config/newCfg/core/CFG_ClientEx';
import { CFG_PropId_Const as Prop } from '../../../../config/newCfg/core/CFG_PropId_Const';
import type { Node } from '../../../../engine/node/Node';
import { BComponent } from '../../../component/base/BComponent';
import { Bundles } from '../../../utils/Bundles';

const { esStateSoulStealing, esStateSoulStolen } = gameProto.enum_def.EntityState;

/** Seconds. */
const AFTER_ARRIVAL = 2;

/** Along the lower edge, while the hero takes somebody's soul, or loses his own. */
export class BottomEffect extends BComponent {
  private effect: Node | null = null;
  /**
   * Set while a prefab is on its way, so that further changes of state don't start a second load.
   */
  private isLoading = false;

  protected override onLoad(): void {
    this.listen(GameEvent.MY_ACMODEL_PROP, (id) => id === Prop.CREATURE_STATE && this.refresh());
    const lookSoon = (): void => this.scheduleOnce(this.refresh, AFTER_ARRIVAL);
    this.listen(GameEvent.ENTER_WORLD_COMP, lookSoon);
    lookSoon(); // the map may have stood before the main screen
  }

  /**
   * Stealing wins if both bits are set. Without a hero model the answer is null, the same as with
   * no state.
   */
  private get name(): string | null {
    const has = (state: number): boolean => !!App.acModel?.getBitStatus(Prop.CREATURE_STATE, state);
    if (has(esStateSoulStealing)) return CFG_ClientEx.getValue(CFG_Client_Const.mainui_state_effect2);
    return has(esStateSoulStolen) ? CFG_ClientEx.getValue(CFG_Client_Const.mainui_state_effect) : null;
  }

  private refresh(): void {
    const { name } = this;
    if (name && !this.effect && !this.isLoading) void this.load(name);
    if (name) return;
    this.effect?.destroy();
    this.effect = null;
  }
  private async load(name: string): Promise<void> {
    this.isLoading = true;
    // A failed load counts as no effect. isLoading is cleared either way, so the next refresh may
    // try again.
    const effect = await this.getPrefabNode(`${Bundles.EFFECT}ui/mainUIBottomEff/${name}`).catch(() => null);
    this.isLoading = false;
    if (!effect) return;
    // The state may have ended, or the component gone, during the load. refresh() had nothing to
    // destroy at that time, so the late effect has to be dropped here.
    if (!this.isValid || !this.name) return effect.destroy();
    this.effect = this.node.addChild(effect);
  }
}
