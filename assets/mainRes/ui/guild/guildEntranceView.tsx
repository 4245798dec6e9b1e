import { Button, Land, Panel, Text, Window } from '#kit';
import { prefab, slots } from '#src/engine/prefab/prefab';
import { UIButton } from '#src/game/component/buttons/UIButton';
import { MonsterCom } from '#src/game/modules/commonComp/MonsterCom';
import { GuildEntranceView } from '#src/game/modules/guild/view/GuildEntranceView';
import { HungFlag } from './parts';

const $ = slots(GuildEntranceView);
const SIZE = [320, 318] as const;
const BOSS = 0;
const PLACES = [0, 1, 2, 3, 4, 5];

export default prefab(
  <Window name="guildEntranceView" money={[$.money[0], $.money[1], $.money[2]]}>
    <GuildEntranceView />
    <Panel kind="window" size={[312, 644]} x={-502} y={-39}>
      <HungFlag height={300} size={[298, 350]} y={146} slot={$.flag} />
      <Text look="windowTitle" y={-57} maxWidth={280} slot={$.nameLab} />
      <Text look="toast" color="level" y={-100} slot={$.levelLab} />
      <Text color="name" y={-138} slot={$.memberLab} />
      <Button kind="gold" label="公会大厅" size={[264, 56]} y={-272} slot={$.btnHall} />
    </Panel>
    {PLACES.map((i) => (
      <node name={`place${i}`} size={SIZE} x={-168 + (i % 3) * 334} y={125 - Math.floor(i / 3) * 330}>
        <UIButton slot={$.buttons[i]} />
        <Land size={SIZE} words="title" slot={$.lands[i]}>
          {i === BOSS ? (
            <node y={-106} scale={0.9}>
              <MonsterCom room={284} slot={$.boss} />
            </node>
          ) : (
            <node name="person" y={-104} scale={1.25} slot={$.people[i]} />
          )}
        </Land>
      </node>
    ))}
  </Window>,
);
