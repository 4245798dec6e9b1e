import { Text } from '#kit';
import { ManaFill, UnitInfo } from '#kit/units';
import { prefab, slots } from '#src/engine/prefab/prefab';
import { InfoCom } from '#src/game/unit/info/InfoCom';

const $ = slots(InfoCom);

export default prefab(
  <UnitInfo
    name="PlayerInfoCom"
    width={86}
    height={12}
    fill="self"
    texts={[
      <Text look="fieldSmall" color="gain" y={50} slot={$.guildName} />,
      <Text look="fieldSmall" color="player" y={70} slot={$.teamName} />,
    ]}
  >
    <ManaFill width={82} y={3} />
  </UnitInfo>,
);
