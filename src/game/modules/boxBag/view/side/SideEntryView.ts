/*
 * Holds what the entry windows share: landscape, floor, clock and the button that goes in. Its
 * start hooks everything up and then calls refresh, which also runs at each update of the dungeon
 * data. refresh reads the current offer, restarts the clock and leaves the rest to the subclass
 * through show. When the clock runs out the window closes.
 */
import { App } from '../../../../../App';
import { GameEvent } from '../../../../../config/GameEvent';
import type { Label } from '../../../../../engine/components/Label';
import { neighbours } from '../../../../../neighbours';
import { PlainView } from '../../../../component/base/BaseView';
import type { UIButton } from '../../../../component/buttons/UIButton';
import type { CustomTimeLab } from '../../../../component/numbers/CustomTimeLab';
import type { ResSprite } from '../../../../component/pictures/ResSprite';
import { Abyss100 } from '../../../../net/protocol/Abyss100';
import { BoxBagMgr } from '../../model/BoxBagMgr';
import { landPicture } from '../../model/lands';
import { floorName } from '../../model/sideAwards';
import type { TriggerFubenData } from '../../model/sideDungeons';

/** The way into a side dungeon that has opened for a while. */
export abstract class SideEntryView extends PlainView {
  land!: ResSprite;
  levelLab!: Label;
  time!: CustomTimeLab;
  goBtn!: UIButton;

  override showMask = true;
  protected readonly bags = BoxBagMgr.instance;
  /**
   * Read in start and not in a field here, as a subclass sets its fields only after those of this
   * class.
   */
  protected abstract readonly place: string;

  protected override start(): void {
    this.land.setSpriteFrame(landPicture(this.place));
    // Hooked up before the first refresh starts the clock.
    this.time.node.on('complete', this.close, this);
    this.goBtn.setOnClick(this.enter, this);
    this.listen(GameEvent.ABYSS_TRIGGER_DATA_UPDATE, this.refresh);
    this.refresh();
  }

  protected readonly refresh = (): void => {
    const offer = this.bags.getTriggerFubenData();
    // It was used, or has given way to nothing.
    if (!offer?.id) return;
    const left = App.TimeManager.getLeftTimeBySerEnd(offer.time);
    // An offer whose time is over doesn't start the clock, but its floor and details are still
    // drawn.
    if (left > 0) this.time.startMs(left);
    this.levelLab.string = floorName(offer.abyss);
    this.show(offer);
  };
  protected abstract show(offer: TriggerFubenData): void;

  /**
   * Nothing is sent once the dungeon is gone, nor while the automatic run is going, which a tap
   * would otherwise cut into.
   */
  private enter(): void {
    const isHosted = neighbours.SecretRealmAutoExecuteController.isRunning;
    if (this.bags.hasTriggerFuben() && !isHosted) Abyss100.sendTriggerEnterFuben();
  }
}
