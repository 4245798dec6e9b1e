import type { Label } from '../../../../engine/components/Label';
import { stage } from '../../../../engine/node/Stage';
import { PlainView } from '../../../component/base/BaseView';
import { ComponentAnimation } from '../../../component/pictures/ComponentAnimation';
import { CampType } from '../model/CampaignGridVo';
import { CampaignMgr } from '../model/CampaignMgr';

const MIN_WAIT_TIME = 2000;

/** The two towns face to face, before one sees their war for the first time. */
export class CampaignFightReadyView extends PlainView {
  override shows = 'journey' as const;

  /** The red town's first. */
  names: Label[] = [];

  protected override onLoad(): void {
    stage.isShownOnce = true; // also if the map was seen first, on a slow machine
  }
  protected override start(): void {
    for (const [i, camp] of [CampType.RED, CampType.BLUE].entries()) {
      const info = CampaignMgr.instance.getServerInfo(camp);
      if (info) this.names[i]!.string = info.serverName;
    }
    this.scheduleOnce(this.close, MIN_WAIT_TIME / 1000);
  }
  /** They come in when they are seen. */
  protected override update(): void {
    if (!stage.arriving.has(this.node)) return;
    for (const animation of this.node.getComponentsInChildren(ComponentAnimation)) animation.startTween();
  }
}
