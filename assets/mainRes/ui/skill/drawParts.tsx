/*
 * Builds the pages of the draw window, one for each kind of draw. drawPage joins the DrawPage
 * component, the stage of its kind, the side buttons and the controls, and passes the slots of the
 * page down to them. The stages and the labels are records over DrawName, so a new kind doesn't
 * compile until both have an entry. Stage trees are made once when the module loads, whereas
 * drawPage makes a new prefab at each call.
 */
import { AdButton, Bar, CostButton, Light, LOOKS, PathPicture, Picture, type Place, RoundButton, Text } from '#kit';
import { Label } from '#src/engine/components/Label';
import { Layout } from '#src/engine/components/Layout';
import { prefab, slots } from '#src/engine/prefab/prefab';
import type { Children, SlotsOf } from '#src/engine/prefab/tree';
import { UIButton, UIButtonType } from '#src/game/component/buttons/UIButton';
import { DiagonalLayout } from '#src/game/component/lists/DiagonalLayout';
import { QualityLabel } from '#src/game/component/texts/QualityLabel';
import { WeaponCom } from '#src/game/modules/commonComp/heroes/WeaponCom';
import type { DrawName } from '#src/game/modules/draw/model/drawKinds';
import { DrawControls } from '#src/game/modules/draw/view/DrawControls';
import { DrawLevel } from '#src/game/modules/draw/view/DrawLevel';
import { DrawPage } from '#src/game/modules/draw/view/DrawPage';
import { DrawSkillItem } from '#src/game/modules/draw/view/DrawSkillItem';
import { DrawStar } from '#src/game/modules/draw/view/DrawStar';
import { PrizeRing } from '#src/game/modules/draw/view/PrizeRing';
import { WeaponFamily } from '#src/game/modules/draw/view/WeaponFamily';

/**
 * Controls is built with its own component inside, so a caller passes only the kind, the place and
 * the slot by which its view reaches DrawControls. The slots named here stay an inner matter of
 * that node.
 */
const controls = slots(DrawControls);
/**
 * The check box swaps two pictures on the same spot. The selected one starts inactive, so the
 * switch first shows as off.
 */
const button = slots(UIButton);
/**
 * Only the skill page has a node for bookBtn. The other pages put an empty node there, so code
 * that uses this slot must not count on a button for each kind.
 */
const page = slots(DrawPage);
/**
 * Star is stacked from back to front: two lights, then pictures of 520, 380, 250 and 200. Each
 * lies on a larger one, so another order would hide the smaller ones. The second light is wider,
 * fainter and turned by 15, which keeps its rays from lining up with those of the first.
 */
const star = slots(DrawStar);
/**
 * Used by the skill stage alone. The slot given to Star reaches the DrawStar component inside it,
 * not just a node, so DrawLevel can work with the star as a whole.
 */
const level = slots(DrawLevel);
/**
 * The others go by index into AROUND, so the order of those places decides which weapon floats
 * where: index 0 is at the upper left, index 3 at the far right. A place added there needs an
 * entry in others too.
 */
const family = slots(WeaponFamily);
/**
 * The centre has a picture only for collections and artifacts. On the skill stage the Star, placed
 * before the ring, already fills the middle. TILT_ANGLE is 15 for skills and 0 for the other two.
 */
const ring = slots(PrizeRing);
/**
 * Six items use these same slots, each beside a DrawSkillItem of its own. The ball is filled for
 * skills only; the other kinds get a fixed face and ring there. The icon comes last so that it
 * lies on top of either.
 */
const prize = slots(DrawSkillItem);

/** One or ten more, and the switch that spares the animation. */
export const Controls = ({
  kind,
  slot,
  ...place
}: Omit<Place, 'size'> & { readonly kind: DrawName; readonly slot: SlotsOf<DrawControls> | undefined }) => (
  <node name="controls" {...place}>
    <DrawControls kind={kind} slot={slot} />
    <CostButton name="btnDrawOne" kind="plain" x={-118} slot={controls.btnOne} />
    <CostButton name="btnDrawTen" x={118} slot={controls.btnTen} />
    <node name="left" size={[0, 30]} x={-430}>
      <Layout kind="row" resize="container" />
      <Text color="level" slot={controls.left} />
      <node name="grand">
        <Label style={LOOKS.body} />
        <QualityLabel slot={controls.grand} />
      </node>
    </node>
    <node name="skip" size={[200, 68]} x={440}>
      <UIButton buttonType={UIButtonType.CheckBox} slot={controls.toggle} />
      <Picture frame="switch-off" size={[74, 32]} x={-56} nodeSlot={button.normalNode} />
      <Picture frame="switch-on" size={[74, 32]} x={-56} active={false} nodeSlot={button.selectedNode} />
      <Text text="跳过动画" x={34} />
    </node>
  </node>
);

/** The star of the draw of skills. */
export const Star = ({ slot, ...place }: Omit<Place, 'size'> & { readonly slot?: SlotsOf<DrawStar> | undefined }) => (
  <node name="star" {...place}>
    <DrawStar slot={slot} />
    <Light size={700} opacity={150} slot={star.light} />
    <Light size={980} angle={15} opacity={90} slot={star.second} />
    <PathPicture size={[520, 520]} slot={star.halo} />
    <PathPicture size={[380, 380]} slot={star.points} />
    <PathPicture size={[250, 250]} slot={star.disc} />
    <PathPicture size={[200, 200]} slot={star.heart} />
  </node>
);

/** Six prizes. Skills ride on a tilted ring, on balls that tell the level. */
const Ring = ({ kind }: { readonly kind: 'skill' | 'collection' | 'artifact' }) => (
  <node name="prizes">
    <PrizeRing kind={kind} />
    {kind === 'skill' ? <node /> : <PathPicture name="centre" size={[250, 250]} slot={ring.centre} />}
    <node name="ring" size={[760, 220]} y={30}>
      <DiagonalLayout TILT_ANGLE={kind === 'skill' ? 15 : 0} slot={ring.ring} />
      {Array.from({ length: 6 }, () => (
        <node size={[130, 130]}>
          <DrawSkillItem />
          {kind === 'skill' ? (
            <PathPicture size={[130, 130]} slot={prize.ball} />
          ) : (
            <Picture frame="skill-ring" size={[130, 130]}>
              <Picture frame="skill-face" size={[118, 118]} />
            </Picture>
          )}
          <PathPicture size={[80, 80]} slot={prize.icon} />
        </node>
      ))}
    </node>
  </node>
);

/**
 * Weapon, collection and artifact stages all begin with these two pictures, so the light lies
 * behind whatever follows. A change here shows on all three; the skill stage has a backdrop and
 * the lights of its star instead.
 */
const light = [
  <Picture frame="lamp-rays" size={[980, 980]} y={20} opacity={110} />,
  <Picture frame="lamp-glow" size={[560, 560]} y={20} opacity={130} />,
];

/** Where the other weapons float. */
const AROUND = [
  [-290, 170],
  [-410, 10],
  [-290, -150],
  [410, 10],
  [290, 170],
  [290, -150],
] as const;

/** What each kind of draws is about. */
const STAGES: Readonly<Record<DrawName, Children>> = {
  skill: (
    <node name="level">
      <DrawLevel />
      <PathPicture name="backdrop" size={[1366, 768]} slot={level.backdrop} />
      <Star y={20} slot={level.star} />
      <Ring kind="skill" />
      <Text look="title" color="name" x={-190} y={260} slot={level.lvLab} />
      <Bar color="violet" width={300} y={260} slot={level.expBar} textSlot={level.expLab} />
      <PathPicture name="word" size={[94, 56]} x={205} y={260} slot={level.word} />
    </node>
  ),
  weapon: [
    ...light,
    <node name="weapons" y={10}>
      <WeaponFamily />
      {AROUND.map(([x, y], i) => (
        <node name="weapon" size={[156, 156]} x={x} y={y}>
          <WeaponCom slot={family.others[i]!} />
        </node>
      ))}
      <node name="own" size={[240, 240]}>
        <WeaponCom slot={family.weaponCom} />
      </node>
    </node>,
  ],
  collection: [...light, <Picture frame="pedestal" size={[420, 126]} y={-150} />, <Ring kind="collection" />],
  artifact: [...light, <Picture frame="pedestal" size={[420, 126]} y={-150} />, <Ring kind="artifact" />],
};

/**
 * Only the label differs between kinds. Name, icon, place and the slot oddsBtn stay the same, so
 * the label and what DrawPage does on a press have to be kept in step by hand.
 */
const ODDS: Readonly<Record<DrawName, string>> = {
  skill: '概率预览',
  weapon: '武器图鉴',
  collection: '大奖预览',
  artifact: '大奖预览',
};

/** A page of the window of draws. */
export const drawPage = (kind: DrawName) =>
  prefab(
    <node name={`${kind}Draw`}>
      <DrawPage />
      {STAGES[kind]}
      <RoundButton name="odds" icon="func-collection" label={ODDS[kind]} x={560} y={200} slot={page.oddsBtn} />
      {kind === 'skill' ? (
        <RoundButton name="book" icon="func-skill" label="技能图鉴" x={560} y={100} slot={page.bookBtn} />
      ) : (
        <node />
      )}
      <AdButton x={440} y={-226} slot={page.adBtn} />
      <Controls kind={kind} y={-316} slot={page.controls} />
    </node>,
  );
