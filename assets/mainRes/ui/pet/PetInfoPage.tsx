/*
 * Lays out the page of owned pets: a list at the left, the chosen pet in the middle and its growth
 * panel at the right. Two components share the work, PetInfoPage for the page and PetCom for the
 * panel, and each has its own set of slots. The panel is built first and then placed inside the
 * details node, so hiding the details hides it too, while the list and the bloodline button stay.
 */
import {
  ActionRow,
  Button,
  CostSlot,
  Divider,
  Empty,
  GrowthArrow,
  growthRow,
  Heading,
  IconButton,
  LevelStep,
  List,
  LOOKS,
  Panel,
  Picture,
  Rich,
  RoundButton,
  Stars,
  Tab,
  Text,
} from '#kit';
import { Label } from '#src/engine/components/Label';
import { prefab, slots } from '#src/engine/prefab/prefab';
import { QualityLabel } from '#src/game/component/texts/QualityLabel';
import { PetCom } from '#src/game/modules/pet/view/PetCom';
import { PetInfoPage } from '#src/game/modules/pet/view/PetInfoPage';
import { WideColumn } from '../hero2/parts';
import { growingPet, PetPlace, PetSkill, Portrait, Talent } from './parts';

const $ = slots(PetInfoPage);
/**
 * These belong to PetCom inside the panel, not to the page. The page reaches that component itself
 * through its own growth slot.
 */
const growth = slots(PetCom);
/**
 * Usable width of the 430 wide panel, which leaves 13 at either side. LEFT follows from it as
 * -202, where headings and notes begin.
 */
const INSIDE = 404;
const LEFT = -INSIDE / 2;

/**
 * Level and stars both stand at y 252, and the action row and the food row both at -240, so each
 * pair needs one side hidden. Here only the food row starts inactive. The pet's name is anchored
 * at its right end, x 206, and may grow 136 to the left, to 70, which keeps it clear of the second
 * tab ending at 56.
 */
const panel = (
  <node name="growth" x={442}>
    <PetCom slot={$.growth} />
    {(['升级', '升星'] as const).map((label, i) => (
      <Tab label={label} size={[126, 50]} x={-139 + i * 132} y={258} slot={growth.tabs[i]} dotSlot={growth.dots[i]} />
    ))}
    <node name="pet" x={206} y={252} anchor={[1, 0.5]}>
      <Label style={LOOKS.itemName} maxWidth={136} />
      <QualityLabel slot={growth.nameLab} />
    </node>
    <Panel kind="window" size={[430, 598]} y={-63}>
      <LevelStep size={46} y={252} slot={growth.level} />
      <node name="stars" y={252} slot={growth.starNode}>
        <Stars size={28} x={-104} slot={growth.nowStar} />
        <node name="growth" slot={growth.starGrowth}>
          <GrowthArrow size={26} />
          <Stars size={28} x={104} slot={growth.nextStar} />
        </node>
      </node>
      <Heading text="宠物属性" width={260} x={LEFT} y={200} />
      <List cell={growthRow} size={[INSIDE, 90]} y={132} slot={growth.attrs} />
      <Heading text="天赋" width={200} x={LEFT} y={58} />
      <IconButton frame="button-help" size={[34, 34]} x={44} y={58} slot={growth.bookBtn} />
      <Button label="洗炼" size={[112, 44]} x={146} y={58} slot={growth.refineBtn} />
      {[0, 1, 2, 3].map((i) => (
        <Talent x={-153 + i * 102} y={-8} slot={growth.talents[i]!} />
      ))}
      <Divider width={INSIDE} y={-158} />
      <Text look="small" color="note" x={LEFT} y={-178} anchor={[0, 0.5]} slot={growth.costLab} />
      <ActionRow label="升级" y={-240} slot={growth.action} />
      <node name="food" y={-240} active={false} slot={growth.food}>
        <node x={-165} scale={0.8}>
          <CostSlot slot={growth.foodCell} />
          <Picture name="dot" frame="red-dot" x={38} y={38} active={false} nodeSlot={growth.foodDot} />
        </node>
        <Rich look="small" x={-118} y={0} anchor={[0, 0.5]} maxWidth={126} slot={growth.hintLab} />
        <Button kind="gold" label="升星" size={[180, 56]} x={112} slot={growth.starBtn} />
      </node>
      <IconButton frame="button-help" size={[34, 34]} x={184} y={200} slot={growth.helpBtn} />
    </Panel>
  </node>
);

/**
 * The empty notice starts inactive and stands outside the details, so it can show while they are
 * hidden.
 */
export default prefab(
  <node name="PetInfoPage">
    <PetInfoPage />
    <node name="details" slot={$.details}>
      <Portrait x={-18} y={-60} slot={$.portrait} flashSlot={$.flash} />
      <RoundButton icon="func-refresh" label="重置" x={168} y={178} slot={$.resetBtn} />
      <RoundButton icon="func-pet" label="放生" x={168} y={90} slot={$.releaseBtn} />
      <Heading text="宠物技能" width={260} x={-232} y={-156} />
      {[0, 1, 2, 3].map((i) => (
        <PetSkill x={-180 + i * 108} y={-220} slot={$.skills[i]!} />
      ))}
      {[0, 1, 2].map((i) => (
        <PetPlace x={-163 + i * 146} y={-327} slot={$.places[i]!} />
      ))}
      {panel}
    </node>
    <RoundButton icon="func-bloodline" label="宠物血脉" x={-205} y={178} slot={$.blessBtn} />
    <node name="empty" x={200} y={-40} active={false} slot={$.empty}>
      <Empty text="还没有宠物，去召唤一只吧" />
    </node>
    <WideColumn cell={growingPet} x={-484} width={120} slot={$.list} columnSlot={$.column} />
  </node>,
);
