/*
 * Lays out the guild's home page: flag and facts at the left, seven places to enter at the right.
 * One index runs through a place's button, land, picture and position.
 */
import { Land, Panel, Text, Window } from '#kit';
import { prefab, slots } from '#src/engine/prefab/prefab';
import { UIButton } from '#src/game/component/buttons/UIButton';
import { MonsterCom } from '#src/game/modules/commonComp/heroes/MonsterCom';
import { GuildEntranceView, landOf } from '#src/game/modules/guild/view/GuildEntranceView';
import { HungFlag } from './parts';

const $ = slots(GuildEntranceView);
/** Four in the first row. In the second one the boss takes two places. */
const [WIDTH, HEIGHT, GAP] = [243, 318, 10];
/**
 * This place holds the monster and has no entry bound in `people`.
 */
const BOSS = 6;
const PLACES = [0, 1, 2, 3, 4, 5, BOSS];
/**
 * The boss is 2 * 243 + 10 = 496 wide, so it also covers the gap between two places.
 */
const sizeOf = (place: number) => [place === BOSS ? 2 * WIDTH + GAP : WIDTH, HEIGHT] as const;
/**
 * The first place begins at -335. Place 3 ends at 667, and so does the boss: 2 * 253 - 335 + 496.
 * Rows are 328 apart, a height and a gap.
 */
const xOf = (place: number): number => (place % 4) * (WIDTH + GAP) - 335 + sizeOf(place)[0] / 2;

export default prefab(
  <Window name="guildEntranceView" money={[$.money[0], $.money[1], $.money[2]]}>
    <GuildEntranceView />
    <Panel kind="window" size={[312, 644]} x={-502} y={-39}>
      <HungFlag height={300} size={[298, 390]} y={126} slot={$.flag} />
      <Text look="windowTitle" y={-97} maxWidth={280} slot={$.nameLab} />
      <Text look="toast" color="level" y={-146} slot={$.levelLab} />
      <Text color="name" y={-190} slot={$.memberLab} />
    </Panel>
    {PLACES.map((i) => (
      <node name={`place${i}`} size={sizeOf(i)} x={xOf(i)} y={125 - Math.floor(i / 4) * 328}>
        <UIButton slot={$.buttons[i]} />
        <Land size={sizeOf(i)} words="title" picture={landOf(i)} slot={$.lands[i]}>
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
