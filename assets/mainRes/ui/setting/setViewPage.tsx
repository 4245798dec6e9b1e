/*
 * Lays out the display settings page from two tables: questions with three answers each, and
 * switches that hide what belongs to other players. Adding or rewording an entry happens in the
 * tables, while the tree below turns their order into positions.
 */
import { Choice, Panel, Switch, Text } from '#kit';
import { prefab, slots } from '#src/engine/prefab/prefab';
import { SetViewPage } from '#src/game/modules/setting/view/SetViewPage';
import { Group, LEFT, Row } from './parts';

const $ = slots(SetViewPage);

/**
 * Answers go from least to most shown, and each carries the toggle slot that belongs to its label.
 */
const QUESTIONS = [
  {
    text: '同屏人数',
    help: $.helpBtn0,
    answers: [
      ['低', $.screenUnitCountToggle1],
      ['中', $.screenUnitCountToggle2],
      ['高', $.screenUnitCountToggle3],
    ],
  },
  {
    text: '血条信息',
    help: $.helpBtn1,
    answers: [
      ['无', $.bToggle1],
      ['简洁', $.bToggle2],
      ['全部', $.bToggle3],
    ],
  },
  {
    text: '战斗飘字',
    help: $.helpBtn2,
    answers: [
      ['关闭', $.textToggle1],
      ['缩略飘字', $.textToggle2],
      ['完整飘字', $.textToggle3],
    ],
  },
] as const;

const HIDDEN = [
  ['屏蔽他人技能', $.skillEffSwitch],
  ['屏蔽他人挂件', $.hangSwitch],
  ['屏蔽他人宠物', $.petSwitch],
] as const;

/**
 * Each question takes 116 of height, so the headings stand at y 191, 75 and -41 with their answers
 * 53 lower. A fourth question would land on the hiding group at -157. The three cards are 297 wide
 * and 305 apart, which spans 907 and fits the page width of 908.
 */
export default prefab(
  <node name="setViewPage">
    <SetViewPage />
    {QUESTIONS.flatMap(({ text, help, answers }, question) => [
      <Group text={text} y={191 - question * 116} help={help} />,
      <Row y={138 - question * 116}>
        {answers.map(([label, slot], i) => (
          <Choice label={label} width={280} x={LEFT + 20 + i * 292} slot={slot} />
        ))}
      </Row>,
    ])}
    <Group text="屏蔽设置" y={-157} help={$.helpBtn3} />
    {HIDDEN.map(([label, slot], i) => (
      <Panel kind="card" size={[297, 82]} x={(i - 1) * 305} y={-224}>
        <Text text={label} color="name" x={-132} anchor={[0, 0.5]} maxWidth={180} />
        <Switch x={94} slot={slot} />
      </Panel>
    ))}
  </node>,
);
