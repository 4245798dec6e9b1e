import { AdButton, Bar, CostButton, PathPicture, Picture, type Place, RoundButton, Text } from '#kit';
import { prefab, slots } from '#src/engine/prefab/prefab';
import type { SlotsOf } from '#src/engine/prefab/tree';
import { UIButton, UIButtonType } from '#src/game/component/buttons/UIButton';
import { DiagonalLayout } from '#src/game/component/lists/DiagonalLayout';
import type { DrawName } from '#src/game/modules/draw/model/drawKinds';
import { DrawControls } from '#src/game/modules/draw/view/DrawControls';
import { DrawPage } from '#src/game/modules/draw/view/DrawPage';
import { DrawSkillItem } from '#src/game/modules/draw/view/DrawSkillItem';

const controls = slots(DrawControls);
const button = slots(UIButton);
const page = slots(DrawPage);
const prize = slots(DrawSkillItem);

/** One or ten more, and the switch that spares the animation. */
export const Controls = ({
  kind,
  slot,
  ...place
}: Omit<Place, 'size'> & { readonly kind: DrawName; readonly slot: SlotsOf<DrawControls> | undefined }) => (
  <node name="controls" {...place}>
    <DrawControls kind={kind} slot={slot} />
    <CostButton name="btnDrawOne" kind="plain" x={-110} slot={controls.btnOne} />
    <CostButton name="btnDrawTen" x={110} slot={controls.btnTen} />
    <Text look="body" color="level" x={-420} maxWidth={360} slot={controls.left} />
    <node name="skip" size={[200, 68]} x={440}>
      <UIButton buttonType={UIButtonType.CheckBox} slot={controls.toggle} />
      <Picture frame="switch-off" size={[74, 32]} x={-56} nodeSlot={button.normalNode} />
      <Picture frame="switch-on" size={[74, 32]} x={-56} active={false} nodeSlot={button.selectedNode} />
      <Text text="跳过动画" x={34} />
    </node>
  </node>
);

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
      <Picture frame="lamp-rays" size={[980, 980]} y={20} opacity={110} />
      <Picture frame="lamp-glow" size={[560, 560]} y={20} opacity={130} />
      <Picture frame="pedestal" size={[420, 126]} y={-150} />
      <PathPicture name="centre" size={[250, 250]} y={0} slot={page.centre} />
      <node name="ring" size={[760, 220]} y={30}>
        <DiagonalLayout TILT_ANGLE={0} slot={page.ring} />
        {[0, 1, 2, 3, 4, 5].map(() => (
          <node size={[130, 130]}>
            <DrawSkillItem />
            <Picture frame="skill-face" size={[118, 118]} />
            <PathPicture size={[84, 84]} slot={prize.icon} />
            <Picture frame="skill-ring" size={[130, 130]} />
          </node>
        ))}
      </node>
      {kind === 'skill' ? (
        <node name="level" x={0} y={210} slot={page.level}>
          <Text look="title" color="name" x={-190} slot={page.lvLab} />
          <Bar color="violet" width={300} slot={page.expBar} textSlot={page.expLab} />
        </node>
      ) : (
        <node />
      )}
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
