/*
 * Shows talents as a list of rows on the left and the chosen one in detail on the right. A row is
 * one large talent followed by five small ones, joined by links, with a further link at its top
 * edge. The same slots of NewTalentNode serve the sockets of the rows and the large socket in the
 * detail panel, as each has its own NewTalentNode.
 */
import {
  Beams,
  Button,
  Condition,
  CostButton,
  GrowthRow,
  Link,
  List,
  Panel,
  Picture,
  Rich,
  RoundButton,
  Socket,
  Text,
} from '#kit';
import { prefab, slots } from '#src/engine/prefab/prefab';
import { Flash } from '#src/game/modules/commonComp/lights/Flash';
import { NewTalentCell } from '#src/game/modules/talent/view/NewTalentCell';
import { NewTalentNode } from '#src/game/modules/talent/view/NewTalentNode';
import { NewTalentView } from '#src/game/modules/talent/view/NewTalentView';

const $ = slots(NewTalentView);
const row = slots(NewTalentCell);
const talent = slots(NewTalentNode);

/**
 * The list has no gap, so rows touch and the upright link, centred on the top edge at 76, reaches
 * 22 into the row above.
 */
const HEIGHT = 152;
const LARGE = 108;
const SMALL = 78;
/**
 * Talents in a row, the large one included; that makes five links between them.
 */
const WAYS = 6;
/**
 * Centre of a talent. Place 0 stands apart at -274, the rest follow every 104: -136, -32, 72, 176,
 * 280.
 */
const xOf = (place: number): number => (place ? 104 * place - 240 : -274);

/**
 * Place 0 is the large one and alone fills talentBigNode. It is told apart by being falsy, so
 * places must count from 0.
 */
const Talent = ({ place }: { readonly place: number }) => (
  <Socket
    name={`cell${place}`}
    size={place ? SMALL : LARGE}
    x={xOf(place)}
    y={6}
    slot={row.buttons[place]}
    iconSlot={talent.icon}
    litSlot={talent.activeImg}
    textSlot={talent.LvLab}
    lockSlot={talent.zzNode}
    {...(place ? {} : { nodeSlot: row.talentBigNode })}
  >
    <NewTalentNode slot={row.cells[place]} />
    <Flash slot={talent.eff} />
  </Socket>
);

const talentRow = prefab(
  <node name="NewTalentCell" size={[690, HEIGHT]}>
    <NewTalentCell />
    <Link name="line" length={44} angle={90} x={xOf(0)} y={HEIGHT / 2} nodeSlot={row.line} litSlot={row.lines[0]} />
    {Array.from({ length: WAYS - 1 }, (_, i) => (
      <Link
        name={`line${i + 1}`}
        length={xOf(i + 1) - xOf(i)}
        x={(xOf(i) + xOf(i + 1)) / 2}
        y={6}
        litSlot={row.lines[i + 1]}
      />
    ))}
    {Array.from({ length: WAYS }, (_, place) => (
      <Talent place={place} />
    ))}
  </node>,
  NewTalentCell,
);

/**
 * Leaves 16 at each side of the detail panel, which is 406 wide.
 */
const INSIDE = 374;

/**
 * In the detail panel the study button, the upgrade button, the condition and the note for the
 * maximum all stand at -264, and the attribute row and the description both at -104. None starts
 * hidden here, so NewTalentView must leave one of each group.
 */
export default prefab(
  <node name="newTalentView">
    <NewTalentView />
    <Panel kind="window" size={[716, 644]} x={-127} y={-40}>
      <List size={[690, 620]} gap={0} cell={talentRow} slot={$.list} />
    </Panel>
    <Panel kind="window" size={[406, 644]} x={454} y={-40}>
      <Beams size={[390, 346]} y={148} />
      <Socket name="chosen" size={192} y={148} iconSlot={talent.icon}>
        <NewTalentNode slot={$.chosen} />
        <Text name="name" look="title" color={0xffffff} y={-138} maxWidth={340} slot={talent.nameLab} />
        <Text name="level" look="itemName" color="name" y={-180} slot={talent.LvLab} />
      </Socket>
      <RoundButton name="Btn" icon="func-power" label="属性总览" x={149} y={272} slot={$.Btn} />
      <GrowthRow width={INSIDE} y={-104} slot={$.attr} />
      <Rich name="desc" y={-104} maxWidth={INSIDE - 20} align="center" slot={$.bigDesc} />
      <Button name="btnStudy" kind="gold" label="学习" size={[246, 72]} y={-264} slot={$.btnStudy} />
      <CostButton name="upBtn" label="升级" size={[246, 76]} y={-264} slot={$.upBtn} />
      <Condition width={INSIDE} y={-264} nodeSlot={$.condition} slot={$.condDesc} />
      <Picture name="max" frame="toast" size={[INSIDE * 0.76, 44]} y={-264} nodeSlot={$.maxNode}>
        <Text look="title" color="name" slot={$.maxLab} />
      </Picture>
    </Panel>
  </node>,
);
