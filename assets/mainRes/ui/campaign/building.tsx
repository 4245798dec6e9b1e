import { PathPicture, Picture, type Place, Text } from '#kit';
import { slots } from '#src/engine/prefab/prefab';
import type { SlotsOf } from '#src/engine/prefab/tree';
import { CampaignBuild } from '#src/game/modules/campaign/view/CampaignBuild';
import { baseOf } from '#src/game/modules/campaign/view/CampaignDefind';
import { MonsterCom } from '#src/game/modules/commonComp/heroes/MonsterCom';

const $ = slots(CampaignBuild);

type BuildingProperties = Omit<Place, 'size'> & {
  /** Of a building. */
  readonly size?: number;
  /** So much larger is a city. */
  readonly cityScale?: number;
  /** As high as a beast may be. Without it, only its head is seen. */
  readonly room?: number;
  /** Its name stands on the base, as wide as this. */
  readonly nameWidth?: number;
  readonly slot?: SlotsOf<CampaignBuild> | undefined;
};

/** What stands on a cell, on its feet: `this.build.show(site)`. */
export const Building = ({
  size = 170,
  cityScale = 1,
  room = 0,
  nameWidth = 0,
  slot,
  nodeSlot,
  ...place
}: BuildingProperties) => (
  <node {...place} slot={nodeSlot}>
    <CampaignBuild cityScale={cityScale} slot={slot} />
    <node name="body" slot={$.body}>
      <Picture name="base" frame={baseOf(0)} size={[size * 1.2, size * 0.54]} y={-size * 0.02} slot={$.base} />
      <PathPicture name="picture" size={[size, size]} y={size * 0.44} slot={$.buildImg} />
      {room ? (
        <node name="beast">
          <MonsterCom room={room} slot={$.monster} />
        </node>
      ) : null}
    </node>
    {nameWidth ? <Text look="fieldSmall" color="name" y={-14} maxWidth={nameWidth} slot={$.nameLab} /> : null}
  </node>
);
