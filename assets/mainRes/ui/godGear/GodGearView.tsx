/*
 * Builds the main window of soul parts: the hero in the middle of a ring of twelve parts, links
 * between neighbours, and a side column for the chosen part. The places of the ring are worked out
 * once when the module loads, and both links and parts are made from them. Slots of GodGearView
 * use the same index for a part and for the link that leaves it.
 */
import {
  ActionRow,
  Divider,
  growthRow,
  Heading,
  LevelStep,
  Link,
  List,
  PathPicture,
  Picture,
  RoundButton,
  Text,
  Window,
} from '#kit';
import { prefab, slots } from '#src/engine/prefab/prefab';
import { UIButton } from '#src/game/component/buttons/UIButton';
import { GodGearView } from '#src/game/modules/godGear/view/GodGearView';
import { Figure, Side } from '../hero2/parts';
import { Part } from './parts';

const $ = slots(GodGearView);

/**
 * Width of the contents of the side column; texts aligned left start at -INSIDE / 2 = -202.
 */
const INSIDE = 404;
/**
 * Sets the step of the angle as well as the number of parts and links, so `cells` and `links` in
 * GodGearView are used from index 0 to 11.
 */
const PARTS = 12;
const [MIDDLE_X, MIDDLE_Y] = [-221, -16];
/**
 * These are half axes, not full sizes: the oval is 704 wide and 500 high between the middles of
 * opposite parts.
 */
const [WIDTH, HEIGHT] = [352, 250];
/** The parts stand on an oval, clockwise from the top. */
const placeOf = (i: number) => {
  // Starts a quarter turn up and takes 30 degrees away for each part, since growing angles run
  // against the clock. Part 3 gets angle 0 and stands at the far right, x 131 and y -16.
  const angle = Math.PI / 2 - (i * 2 * Math.PI) / PARTS;
  return { x: MIDDLE_X + WIDTH * Math.cos(angle), y: MIDDLE_Y + HEIGHT * Math.sin(angle) };
};
const places = Array.from({ length: PARTS }, (_, i) => placeOf(i));

const links = places.map(({ x, y }, i) => {
  // For the last part this asks for index 12, a full turn, which lands on part 0 again and closes
  // the ring. `places[i + 1]` would be undefined there.
  const next = placeOf(i + 1);
  const [dx, dy] = [next.x - x, next.y - y];
  // `atan2` gives radians and the node's angle is in degrees. From part 0 to part 1, dx is 176 and
  // dy about -33.5, so the link leans by about -10.8 degrees and is about 179 long.
  const angle = (Math.atan2(dy, dx) * 180) / Math.PI;
  // Placed at the midpoint between two parts, so it reaches from middle to middle and its ends lie
  // within the cells.
  return <Link length={Math.hypot(dx, dy)} x={x + dx / 2} y={y + dy / 2} angle={angle} litSlot={$.links[i]} />;
});

export default prefab(
  <Window name="GodGearView">
    <GodGearView />
    <Figure size={1.25} stand={230} x={MIDDLE_X} y={-96} slot={$.heroCom} />
    <node name="links">{links}</node>
    <node name="itemToggleContainer">
      {places.map((place, i) => (
        <Part {...place} named slot={$.cells[i]} />
      ))}
    </node>
    <node name="skill" x={-300} y={-178}>
      <node name="icon" size={[64, 64]}>
        <UIButton slot={$.skillBtn} />
        <Picture frame="skill-face" size={[58, 58]} />
        <PathPicture size={[42, 42]} slot={$.skillIcon} />
        <Picture frame="skill-ring" size={[66, 66]} />
      </node>
      <Text look="itemName" color="name" x={46} y={13} anchor={[0, 0.5]} slot={$.skillName} />
      <Text look="field" x={38} y={-14} anchor={[0, 0.5]} slot={$.skillStLabel} />
    </node>
    <RoundButton icon="func-power" label="属性总览" x={-599} y={232} slot={$.overviewBtn} />
    <RoundButton icon="func-relic" label="灵魂套装" x={157} y={232} slot={$.suitBtn} />
    <Side>
      <Part size={108} x={-148} y={248} slot={$.chosen} />
      <Text look="itemName" x={-74} y={266} anchor={[0, 0.5]} slot={$.nameLabel} />
      <Text look="small" color="note" x={-74} y={224} anchor={[0, 0.5]} slot={$.maxLabel} />
      <LevelStep y={144} slot={$.level} />
      <Heading text="属性" width={260} x={-INSIDE / 2} y={88} />
      <List cell={growthRow} size={[INSIDE, 200]} y={-36} slot={$.attrs} />
      <Divider width={INSIDE} y={-182} />
      <Text look="small" color="note" x={-INSIDE / 2} y={-208} anchor={[0, 0.5]} slot={$.costLab} />
      <ActionRow label="激活" y={-266} slot={$.action} />
    </Side>
  </Window>,
);
