/*
 * Sets up the lower right corner: eight skill buttons around the attack, the switch for automatic
 * fights, the choice of targets, gathering, and the stick for aiming with its field to cancel.
 * `PLACES` drives the buttons: an index in it is the slot, which gives the position, the node's
 * name, the entry in `skillBtns` and the extra parts. SkillCom gets the buttons and the other
 * controls, while each SkillBtn gets the pictures and labels of its own button.
 */
import { IconButton, kit, PathPicture, Picture, Text } from '#kit';
import { Animation, type AnimationClip } from '#src/engine/components/Animation';
import { Graphics } from '#src/engine/components/Graphics';
import { Widget } from '#src/engine/components/Widget';
import { prefab, slots } from '#src/engine/prefab/prefab';
import { Joystick } from '#src/game/modules/commonComp/fights/Joystick';
import { GatherBtn } from '#src/game/modules/fight/bar/GatherBtn';
import { SkillBtn } from '#src/game/modules/fight/bar/SkillBtn';
import { SkillCom } from '#src/game/modules/fight/bar/SkillCom';
import selectTargetComp from './selectTarget/selectTargetComp';

const $ = slots(SkillCom);
const btn = slots(SkillBtn);
const knob = slots(Joystick);
const gather = slots(GatherBtn);

/** From the lower right corner of the screen. */
const SIZE = 420;
/**
 * Counted from the middle of the square. The corner is 210 away both ways, so the attack's centre
 * is 116 from either edge, and with its half of 66 there are 50 left free.
 */
const ATTACK = [94, -94] as const;
/** Around the attack: the four of the book on a near ring, the others on a far one. Radius, degrees from the right, size. */
const PLACES = [
  [0, 0, 132],
  [130, 191, 80],
  [130, 151, 80],
  [130, 112, 80],
  [130, 73, 80],
  [214, 170, 80],
  [214, 144, 70],
  [214, 118, 70],
] as const;

/** Of the finishing blow, and of the hero's own skill. */
const TAGS = { 4: kit('star-on'), 5: kit('star-on') };
/**
 * Slots, the same numbers as the keys of `TAGS`. Whoever moves one of these skills has to change
 * both, and its row in `PLACES` too.
 */
const [FINISHING, HERO] = [4, 5];

/** Whoever has just arrived among monsters doesn't know yet that his hero fights by himself. */
const ASKING: AnimationClip = {
  name: 'asking',
  seconds: 1.1,
  repeats: true,
  tracks: {
    ring: {
      scale: [
        [0, 1],
        [0.5, 1.3],
        [1.1, 1],
      ],
    },
    hand: {
      x: [
        [0, -16],
        [0.4, 0],
        [1.1, -16],
      ],
      y: [
        [0, 16],
        [0.4, 0],
        [1.1, 16],
      ],
    },
  },
};

/**
 * Builds the button of one slot, with its layers from back to front: glow, face, icon, the covers
 * for missing mana, cooling down and being disabled, then the ring and the small marks. The ring
 * comes after the covers, so it stays clear. The attack has no mana cover, and just the hero's
 * slot has a small head.
 */
const Skill = ({ slot }: { readonly slot: number }) => {
  // The slot has to be an index of `PLACES`; with any other there would be nothing to take apart,
  // and this would throw.
  const [radius, angle, size] = PLACES[slot]!;
  const isAttack = slot === 0;
  // In radians, as cos and sin want it. For slot 4, 73 degrees at 130 give about 38 and 124, so it
  // stands at 132, 30.
  const turn = (angle * Math.PI) / 180;
  // Slightly smaller than the ring: 76 in a button of 80, about 120 in the attack's 132.
  const face = size * (isAttack ? 0.91 : 0.95);
  // The finishing blow's icon is larger, about 62 where others of 80 have 56.
  const icon = size * (slot === FINISHING ? 0.77 : 0.7);
  return (
    <node
      name={isAttack ? 'btn_attack' : `btn_skill_0${slot}`}
      size={[size, size]}
      x={ATTACK[0] + Math.cos(turn) * radius}
      y={ATTACK[1] + Math.sin(turn) * radius}
    >
      <SkillBtn tagFrames={TAGS} slot={$.skillBtns[slot]} />
      <Picture name="guide" frame="skill-ready" size={[size * 1.3, size * 1.3]} active={false} nodeSlot={btn.guide} />
      <Picture name="ready" frame="skill-ready" size={[size * 1.3, size * 1.3]} active={false} nodeSlot={btn.ready} />
      <Picture frame={isAttack ? 'skill-face-attack' : 'skill-face'} size={[face, face]} />
      <PathPicture name="icon" size={[icon, icon]} slot={btn.icon} />
      {isAttack ? null : (
        <Picture
          name="mana"
          frame="ball-mp"
          size={[face, face]}
          opacity={170}
          active={false}
          nodeSlot={btn.mpNotEnough}
        />
      )}
      <node name="shade">
        <Graphics slot={btn.shade} />
      </node>
      <Picture name="disabled" frame="skill-shade" size={[face, face]} active={false} nodeSlot={btn.disabled} />
      <PathPicture name="state" size={[size * 0.42, size * 0.42]} active={false} slot={btn.stateIcon} />
      <Picture frame={isAttack ? 'skill-ring-attack' : 'skill-ring'} size={[size, size]} />
      <PathPicture name="element" size={[24, 24]} x={-size * 0.36} y={-size * 0.34} slot={btn.element} />
      {isAttack || slot === FINISHING || slot === HERO ? (
        <Picture name="tag" size={[22, 22]} x={size * 0.34} y={size * 0.34} active={false} slot={btn.tagBg} />
      ) : null}
      {slot === HERO ? (
        <Picture name="head" frame="skill-face" size={[30, 30]} x={-size * 0.4} y={size * 0.34} active={false}>
          <PathPicture name="icon" size={[24, 24]} slot={btn.heroHeadNode} />
          <Picture frame="head-frame" size={[32, 32]} />
        </Picture>
      ) : null}
      <Text name="time" look="itemName" color="name" slot={btn.timeLab} />
      <Text name="name" look="fieldSmall" color="name" y={-size * 0.42} slot={btn.nameLab} />
      <Picture name="count" frame="badge-plate" size={[44, 22]} y={size * 0.42} active={false} nodeSlot={btn.countNode}>
        <Text look="fieldSmall" color="name" maxWidth={40} slot={btn.countLab} />
      </Picture>
    </node>
  );
};

/**
 * The square is tied to the corner, but the list of targets reaches beyond its upper left edge.
 * The automatic switch, its light and its guide are three nodes on the same spot, 159, 115, and
 * have to be moved together. In the guide, `ring` and `hand` are the names that the tracks of
 * `ASKING` use, so renaming a node means renaming its track. The stick for aiming starts hidden,
 * as do the list and the field to cancel.
 */
export default prefab(
  <node name="skillCom" size={[SIZE, SIZE]}>
    <Widget margins={{ right: 0, bottom: 0 }} />
    <SkillCom />
    {PLACES.map((_, slot) => (
      <Skill slot={slot} />
    ))}
    <IconButton
      name="btn_attack_auto"
      frame="button-round"
      icon="func-auto"
      label="自动"
      size={[58, 58]}
      x={159}
      y={115}
      slot={$.btn_attack_auto}
    />
    <node name="autoLight" x={159} y={115} active={false} slot={$.autoLight}>
      <Picture frame="skill-ready" size={[78, 78]} />
    </node>
    <node name="autoGuide" x={159} y={115} active={false} slot={$.autoGuide}>
      <Animation clips={[ASKING]} />
      <Picture name="ring" frame="skill-ready" size={[84, 84]} />
      <Picture name="hand" frame="guide-hand" size={[56, 56]} anchor={[0.9, 0.14]} />
    </node>
    <IconButton
      name="btn_target"
      frame="button-round"
      icon="func-target"
      label="目标"
      size={[50, 50]}
      x={77}
      y={135}
      slot={$.btn_target}
    />
    <node name="targets" x={-244} y={230} active={false} slot={$.targets}>
      {selectTargetComp.tree}
    </node>
    <node name="gather" x={-160} y={46}>
      <GatherBtn />
      <IconButton frame="button-round-gold" icon="func-gather" label="采集" size={[64, 64]} slot={gather.btn} />
    </node>
    <node name="cancle" size={[110, 110]} x={-164} y={212} active={false} slot={$.node_cancle}>
      <Picture frame="skill-cancel" size={[96, 96]} />
      <Picture frame="skill-ready" size={[122, 122]} active={false} nodeSlot={$.cancleSelected} />
      <Text text="取消" look="field" color="name" y={-60} />
    </node>
    <node name="aim" size={[136, 136]} active={false}>
      <Joystick slot={$.stick} />
      <Picture frame="joystick-base" size={[136, 136]} opacity={150} />
      <Picture frame="joystick-thumb" size={[52, 52]} nodeSlot={knob.cursor} />
    </node>
  </node>,
);
