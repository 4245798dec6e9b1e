/*
 * Lays out the page where pets are set up for battle: three places on pedestals, a button for the
 * attribute overview, and a one-row list of pets below. The places are generated from a table of
 * positions and sizes, and a place's index there is also its index in the view's places array.
 */
import { Heading, List, Panel, Picture, Rich, RoundButton, Text } from '#kit';
import { prefab, slots } from '#src/engine/prefab/prefab';
import { UIButton } from '#src/game/component/buttons/UIButton';
import { PetFightCom } from '#src/game/modules/pet/view/PetFightCom';
import { PetFightView } from '#src/game/modules/pet/view/PetFightView';
import { Portrait, petCell } from './parts';

const $ = slots(PetFightView);
/**
 * One set of slots for the parts of a place, used three times; each use belongs to the PetFightCom
 * on the same place node.
 */
const place = slots(PetFightCom);
/** The first one stands in front. */
const SPOTS = [
  { x: 88, y: -36, size: 1.7, stand: 280, top: 276 },
  { x: -268, y: 6, size: 1.5, stand: 230, top: 246 },
  { x: 444, y: 6, size: 1.5, stand: 230, top: 246 },
];

/**
 * The side places lie 356 to either side of the front one at x 88, which is also the centre of the
 * panel. The pedestal's height follows its width: 280 gives 84 and 230 gives 69. It is a picture
 * of its own here, beneath the portrait. The lock layer and the red dot start hidden, while the
 * plus sign starts visible, so PetFightCom has to hide the plus for a filled or locked place. When
 * the list has no pets, its empty text invites the player to summon one.
 */
export default prefab(
  <node name="PetFightView">
    <PetFightView />
    {SPOTS.map(({ x, y, size, stand, top }, i) => (
      <node name={`petCom${i}`} x={x} y={y} size={[260, 300]}>
        <PetFightCom slot={$.places[i]!} />
        <Picture name="ground" frame="pedestal" size={[stand, stand * 0.3]} />
        <node name="portrait">
          <Portrait size={size} stand={0} top={top} hasStars={false} slot={place.portrait} flashSlot={place.flash} />
        </node>
        <Picture name="plus" frame="button-add" size={[72, 72]} y={70} nodeSlot={place.plus} />
        <node name="lock" size={[260, 130]} y={60} active={false} slot={place.lock}>
          <UIButton slot={place.lockBtn} />
          <Picture frame="mark-lock" size={[48, 53]} y={20} />
          <Rich look="field" outline="black" y={-36} slot={place.lockLab} />
        </node>
        <Picture name="plate" frame="name-plate" tint={0x3b4f78} size={[170, 40]} y={-64}>
          <Text look="itemName" slot={place.placeLab} />
        </Picture>
        <Picture name="dot" frame="red-dot" x={78} y={-46} active={false} nodeSlot={place.redPoint} />
      </node>
    ))}
    <RoundButton icon="func-power" label="属性总览" x={610} y={236} slot={$.overviewBtn} />
    <Panel kind="window" size={[1146, 214]} x={88} y={-254}>
      <Heading text="宠物列表" width={240} x={-556} y={82} />
      <List cell={petCell} rows={1} gap={8} size={[1110, 110]} y={-14} empty="还没有宠物，去召唤一只吧" slot={$.list} />
    </Panel>
  </node>,
);
