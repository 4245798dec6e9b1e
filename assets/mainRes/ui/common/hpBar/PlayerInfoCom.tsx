/*
 * The display over a player: the common name and health bar with mana, and around it guild, team,
 * title, emblem, a hanging ornament and a row of buffs. InfoCom holds the outer parts, while the
 * emblem and the buff list hold their own pieces.
 */
import { PathPicture, Text } from '#kit';
import { UnitInfo } from '#kit/units';
import { Layout } from '#src/engine/components/Layout';
import { prefab, slots } from '#src/engine/prefab/prefab';
import { HangingCom, TitleCom } from '#src/game/modules/commonComp/heroes/dressUpModels';
import { EmblemCom } from '#src/game/modules/commonComp/heroes/EmblemCom';
import { UnitBuffIconList } from '#src/game/unit/base/UnitBuffIconList';
import { InfoCom } from '#src/game/unit/info/InfoCom';
import unitBuffIcon from '../prefab/UnitBuffIcon';

const $ = slots(InfoCom);
/**
 * The list creates icons from unitBuffIcon and needs the row node to put them into.
 */
const $buffs = slots(UnitBuffIconList);
const $emblem = slots(EmblemCom);

/**
 * Guild, team and emblem start inactive, so a player without them shows no empty places. The buff
 * row is anchored at its right end and grows to the left, away from the bar: three icons take (3 *
 * 30 + 2 * 2) * 0.85, about 80 units.
 */
export default prefab(
  <UnitInfo name="PlayerInfoCom" size={[86, 12]} color={0x3ecf74} hasMana>
    {[
      <Text look="fieldSmall" color="gain" y={50} active={false} slot={$.guildName} />,
      <Text look="fieldSmall" color="player" y={70} active={false} slot={$.teamName} />,
      <node name="title" x={6} y={85} scale={0.75}>
        <TitleCom slot={$.titleCom} />
      </node>,
      <node name="emblem" y={22} active={false}>
        <EmblemCom slot={$.emblemCom} />
        <PathPicture size={[36, 40]} slot={$emblem.bg} />
        <PathPicture size={[29, 29]} slot={$emblem.icon} />
      </node>,
      <node name="hanging">
        <HangingCom slot={$.hangingCom} />
      </node>,
      <node name="buffs" x={-80} y={14} scale={0.85}>
        <UnitBuffIconList buffPrefab={unitBuffIcon} slot={$.buffIconList} />
        <node name="row" anchor={[1, 0.5]} slot={$buffs.buffLayout}>
          <Layout kind="row" gapX={2} resize="container" />
        </node>
      </node>,
    ]}
  </UnitInfo>,
);
