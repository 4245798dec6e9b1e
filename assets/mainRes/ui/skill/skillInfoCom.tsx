/*
 * Builds the small display of a skill's state: bullets, a charge bar with marks, a bar with
 * remaining time and name, and one for preRideBar. SkillInfoCom shows and fills them through its
 * slots, while BulletCom handles the bullets. The three bars start inactive and all lie at height
 * -52, so only one can be read at a time.
 */
import { Bar, Picture, Text } from '#kit';
import { prefab, slots } from '#src/engine/prefab/prefab';
import { BulletCom } from '#src/game/modules/skill/view/BulletCom';
import { SkillInfoCom } from '#src/game/modules/skill/view/SkillInfoCom';

const $ = slots(SkillInfoCom);
/**
 * These pictures have no frame here; BulletCom gets the pictures themselves and has to set what
 * they show.
 */
const magazine = slots(BulletCom);

/**
 * Length of all three bars. Marks and pointer are reckoned from it, so they move along when it
 * changes.
 */
const WIDTH = 140;
/** Where the marks of a charge lie along its bar. */
const MARKS = [0.33, 0.66, 0.9] as const;
/**
 * Subtracting 2 centres the five places: with a step of 25 they lie at -50, -25, 0, 25 and 50.
 * Another number of places needs another middle, and the text's factor of 3 must change as well.
 */
const SLOTS = [0, 1, 2, 3, 4] as const;
const SLOT_GAP = 25;

/**
 * The bar is centred, so a share of its length turns into (share - 0.5) * 140: 0.33 gives -23.8,
 * 0.66 gives 22.4 and 0.9 gives 56. The pointer starts at -68, close to the empty end.
 */
const charge = (
  <node name="charge" y={-52} active={false} slot={$.nodeCharge}>
    <Bar color="gold" width={WIDTH} slot={$.chargeBar} />
    {MARKS.map((share, i) => (
      <node name={`mark${i + 1}`} x={(share - 0.5) * WIDTH} slot={$.chargeMarks[i]!}>
        <Picture frame="star-off" size={[18, 18]} />
        <node name="fill" active={false}>
          <Picture frame="star-on" size={[18, 18]} />
          <Picture name="glow" frame="star-on" size={[18, 18]} />
        </node>
      </node>
    ))}
    <Picture name="pointer" frame="arrow-down" size={[18, 12]} x={-WIDTH / 2 + 2} y={15} nodeSlot={$.chargeArrowNode} />
  </node>
);

/**
 * The number follows its background, so it lies on top. The text begins at 3 * 25 - 8 = 67, just
 * past the last place, which ends at 63.
 */
const bullets = (
  <node name="bullets" y={-26}>
    <BulletCom slot={$.bullets} />
    {SLOTS.map((i) => (
      <node name={`slot${i + 1}`} x={(i - 2) * SLOT_GAP}>
        <Picture name={`bg${i + 1}`} size={[26, 26]} slot={magazine.bulletBgNodes[i]!} />
        <Picture name={`num${i + 1}`} size={[26, 26]} slot={magazine.bulletNumNodes[i]!} />
      </node>
    ))}
    <Text look="fieldSmall" color="name" x={3 * SLOT_GAP - 8} anchor={[0, 0.5]} slot={magazine.bulletLab} />
  </node>
);

/**
 * The bar's offset of -12 adds to the node's -40, which brings it to the same -52 as the other
 * bars.
 */
const standing = (
  <node name="disableMove" y={-40} active={false} slot={$.nodeDisableMove}>
    <Bar color="violet" width={WIDTH} y={-12} slot={$.disableMoveBar} textSlot={$.remainTime} />
    <Text look="fieldSmall" color="heading" y={-34} slot={$.skillName} />
  </node>
);

export default prefab(
  <node name="skillInfoCom">
    <SkillInfoCom />
    {bullets}
    {charge}
    {standing}
    <Bar color="white" width={WIDTH} y={-52} active={false} nodeSlot={$.nodePreRide} slot={$.preRideBar} />
  </node>,
);
