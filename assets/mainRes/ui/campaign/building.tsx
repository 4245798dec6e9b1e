import { PathPicture, type Place } from '#kit';
import { slots } from '#src/engine/prefab/prefab';
import type { SlotsOf } from '#src/engine/prefab/tree';
import { CampaignBuild } from '#src/game/modules/campaign/view/CampaignBuild';
import { MonsterCom } from '#src/game/modules/commonComp/MonsterCom';

const $ = slots(CampaignBuild);

type BuildingProperties = Omit<Place, 'size'> & {
  /** Of a building. */
  readonly size?: number;
  /** As high as a beast may be. */
  readonly room?: number;
  readonly slot?: SlotsOf<CampaignBuild> | undefined;
};

/** What stands on a cell, on its feet: `this.build.setBuild(id, owner)` or `this.build.setEvent(cell)`. */
export const Building = ({ size = 170, room = 200, slot, nodeSlot, ...place }: BuildingProperties) => (
  <node {...place} slot={nodeSlot}>
    <CampaignBuild slot={slot} />
    <PathPicture name="picture" size={[size, size]} y={size * 0.44} slot={$.buildImg} />
    <node name="beast">
      <MonsterCom room={room} slot={$.monster} />
    </node>
  </node>
);
