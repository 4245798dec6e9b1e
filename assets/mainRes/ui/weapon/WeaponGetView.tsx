/*
 * Presents a newly gained weapon. The weapon's empty node sits on the left at 1.7 times its size,
 * inside Struck, with hero and tags beside it. On the right come two SkillRows and four
 * WeaponSkillItems. TapArea comes before the rest, so that it lies beneath the skill buttons.
 */
import { GoOn, OpenBand, PathPicture, Picture, Ringed, Struck, TapArea, Text } from '#kit';
import type { Label } from '#src/engine/components/Label';
import { prefab, slots } from '#src/engine/prefab/prefab';
import type { SlotsOf } from '#src/engine/prefab/tree';
import { UIButton } from '#src/game/component/buttons/UIButton';
import type { ResSprite } from '#src/game/component/pictures/ResSprite';
import { WeaponGetView } from '#src/game/modules/equipment/view/WeaponGetView';
import { WeaponSkillItem } from '#src/game/modules/equipment/view/WeaponSkillItem';

const $ = slots(WeaponGetView);
/**
 * One set of slots serves all four skill items, since each item has its own WeaponSkillItem to
 * fill.
 */
const cell = slots(WeaponSkillItem);
/**
 * Tags hang downwards 34 apart, at 0, -34 and -68, and their texts start inactive.
 */
const TAGS = [0, 1, 2];
/**
 * Subtracting 1.5 centres the four: they lie at -126, -42, 42 and 126, with 10 between items of
 * 74.
 */
const SKILLS = [0, 1, 2, 3];

/**
 * What differs between the two skill rows. The slots are passed in because they belong to
 * WeaponGetView, not to the row.
 */
interface SkillProperties {
  /**
   * Says which kind of skill the row holds; the skill's own name stands below it.
   */
  readonly caption: string;
  /**
   * Centre of a row 76 high; 138 and 52 leave 10 between the two.
   */
  readonly y: number;
  readonly button: SlotsOf<UIButton>;
  /**
   * The text may run from -84 to 106, which keeps it 18 clear of the damage icon.
   */
  readonly name: SlotsOf<Label>;
  readonly icon: SlotsOf<ResSprite>;
  readonly damageType: SlotsOf<ResSprite>;
}

/**
 * The numbers of the icon slots run against the order of the rows: the upper row takes icon2 and
 * typeIcon2, the lower one icon1 and typeIcon1. The pairs must stay together.
 */
const SkillRow = ({ caption, y, button, name, icon, damageType }: SkillProperties) => (
  <node name="skill" size={[330, 76]} x={330} y={y}>
    <UIButton slot={button} />
    <Picture frame="row" size={[330, 76]} />
    <PathPicture size={[58, 58]} x={-126} slot={icon} />
    <Text text={caption} look="small" color="note" x={-84} y={15} anchor={[0, 0.5]} />
    <Text look="body" color="name" x={-84} y={-13} anchor={[0, 0.5]} maxWidth={190} slot={name} />
    <PathPicture size={[28, 28]} x={138} slot={damageType} />
  </node>
);

export default prefab(
  <node name="WeaponGetView" size={[1366, 768]}>
    <WeaponGetView />
    <TapArea slot={$.btn_closeBg} />
    <OpenBand top={236} height={470} title="新武器！" light="band" lightX={-200} />
    <Struck size={240} x={-200} y={-10} slot={$.flash}>
      <node name="stage" scale={1.7}>
        <node name="weapon" slot={$.weaponNode} />
      </node>
    </Struck>
    <Text name="name" look="title" color={0xffffff} x={-190} y={-178} slot={$.nameLab} />
    <node name="hero" size={[96, 96]} x={-470} y={130} slot={$.hero}>
      <Picture frame="skill-face" size={[88, 88]} />
      {Ringed({ size: 96, slot: $.tjImg })}
    </node>
    <node name="tags" x={-470} y={60} slot={$.TagsNode}>
      {TAGS.map((i) => (
        <node y={-34 * i}>
          <Text name="lab" look="field" color="level" active={false} />
        </node>
      ))}
    </node>
    <SkillRow
      caption="武器普攻"
      y={138}
      button={$.Z_skillBtn}
      name={$.pgSkillName}
      icon={$.icon2}
      damageType={$.typeIcon2}
    />
    <SkillRow
      caption="武器被动"
      y={52}
      button={$.B_skillBtn}
      name={$.bdSkillName}
      icon={$.icon1}
      damageType={$.typeIcon1}
    />
    <Text text="可强化下列自选技能" look="small" x={330} y={-22} />
    <node name="skills" x={330} y={-80} slot={$.skillNode}>
      {SKILLS.map((i) => (
        <node size={[74, 74]} x={(i - 1.5) * 84}>
          <WeaponSkillItem isShow />
          <UIButton />
          <PathPicture size={[70, 70]} slot={cell.icon} />
          <PathPicture size={[26, 26]} x={26} y={-26} slot={cell.typeIcon} />
          <PathPicture size={[26, 26]} x={-26} y={26} slot={cell.typeImg} />
        </node>
      ))}
    </node>
    <GoOn y={-262} />
  </node>,
);
