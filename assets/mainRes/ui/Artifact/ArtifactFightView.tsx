/*
 * Shows three places for artifacts in battle above a list of artifacts to choose from. The places
 * are made in one loop from a table of positions and sizes, and each has its own component, which
 * the view reaches by index. The list gets a cell prefab with a button and its own component in
 * the root. Place and cell hold no data here: pictures, stars, levels and locks arrive through
 * slots.
 */
import { Heading, List, Panel, PathPicture, Picture, Rich, RoundButton, Stars, Text } from '#kit';
import { Sprite } from '#src/engine/components/Sprite';
import { prefab, slots } from '#src/engine/prefab/prefab';
import { UIButton } from '#src/game/component/buttons/UIButton';
import { ResSprite } from '#src/game/component/pictures/ResSprite';
import { EMPTY_SHRINE } from '#src/game/modules/artifact/model/artifacts';
import { ArtifactCell } from '#src/game/modules/artifact/view/ArtifactCell';
import { ArtifactFightCom } from '#src/game/modules/artifact/view/ArtifactFightCom';
import { ArtifactFightView } from '#src/game/modules/artifact/view/ArtifactFightView';

const $ = slots(ArtifactFightView);
/**
 * Used anew in each turn of the loop, where the node carries an `ArtifactFightCom` of its own; the
 * index appears only in `$.places`.
 */
const place = slots(ArtifactFightCom);
const cell = slots(ArtifactCell);
/** The first one stands in front. */
const SPOTS = [
  { x: 88, y: -20, size: 256 },
  { x: -268, y: 22, size: 190 },
  { x: 444, y: 22, size: 190 },
];

/**
 * The stars' number stands to the right of its icon and grows rightwards, while the level is
 * anchored at its right end and grows leftwards, so longer numbers run towards each other and not
 * out of the frame. The battle mark starts inactive and is an empty sprite that the component
 * gives its frame.
 */
const artifact = prefab(
  <node name="artifact" size={[104, 104]}>
    <ArtifactCell />
    <UIButton />
    <PathPicture name="frame" size={[96, 96]} slot={cell.bg} />
    <PathPicture name="picture" size={[76, 76]} slot={cell.icon} />
    <PathPicture name="star" size={[21, 20]} x={-34} y={-32} slot={cell.starBg} />
    <Text name="stars" look="fieldSmall" color="name" x={-22} y={-33} anchor={[0, 0.5]} slot={cell.starLab} />
    <Text name="level" look="fieldSmall" color="name" x={42} y={-33} anchor={[1, 0.5]} slot={cell.lvLab} />
    <node name="battle" size={[58, 24]} x={-24} y={36} active={false}>
      <Sprite size="custom" />
      <ResSprite slot={cell.battle} />
      <Text look="fieldSmall" color="name" x={-4} maxWidth={46} slot={cell.battleLab} />
    </node>
  </node>,
  ArtifactCell,
);

/**
 * The index ties a spot to `$.places`, so reordering the table moves the places on screen.
 * Everything in a place follows from `size`: at 256 the shrine is 307.2 wide, centred at y 128,
 * the stars lie at -53.6 and the plate at 296; at 190 these are 228, 95, -47 and 230. The side
 * places stand 356 to either side of the front one at 88, which is also the middle of the panel.
 * In the list, cells of 104 with gaps of 8 let nine fit whole, since ten would need 1112 of its
 * 1110.
 */
export default prefab(
  <node name="ArtifactFightView">
    <ArtifactFightView />
    {SPOTS.map(({ x, y, size }, i) => (
      <node name={`place${i}`} x={x} y={y} size={[260, 300]}>
        <ArtifactFightCom slot={$.places[i]!} />
        <Picture name="shrine" frame={EMPTY_SHRINE} size={[size * 1.2, size * 1.2]} y={size / 2} slot={place.shrine} />
        <PathPicture name="picture" size={[size * 0.84, size * 0.84]} y={size / 2} slot={place.img} />
        <Picture name="plus" frame="button-add" size={[72, 72]} y={size / 2} nodeSlot={place.plus} />
        <node name="lock" size={[260, 130]} y={size / 2} active={false} slot={place.lock}>
          <UIButton slot={place.lockBtn} />
          <Picture frame="mark-lock" size={[48, 53]} y={20} />
          <Rich look="field" outline="black" color="gain" y={-36} slot={place.lockDescLab} />
        </node>
        <Stars size={22} x={-24} y={-size * 0.1 - 28} slot={place.star} />
        <Text look="field" color="level" x={40} y={-size * 0.1 - 28} anchor={[0, 0.5]} slot={place.lvLab} />
        <Picture name="plate" frame="badge-plate" size={[110, 34]} y={size + 40}>
          <Text look="field" slot={place.placeLab} />
        </Picture>
        <Picture name="dot" frame="red-dot" x={54} y={size + 54} active={false} nodeSlot={place.redPoint} />
      </node>
    ))}
    <RoundButton name="overview" icon="func-power" label="属性总览" x={610} y={236} slot={$.Btn} />
    <Panel kind="window" size={[1146, 214]} x={88} y={-254}>
      <Heading text="神器列表" width={240} x={-556} y={82} />
      <List cell={artifact} rows={1} gap={8} size={[1110, 110]} y={-14} slot={$.List} />
    </Panel>
  </node>,
);
