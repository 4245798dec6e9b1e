import { AttrRow, CloseArea, Heading, Picture, Text } from '#kit';
import type { Slots, Tree } from '#src/engine/prefab/tree';
import { BaseTip } from '#src/game/component/base/BaseTip';
import type { PetAttrBaseView } from '#src/game/modules/pet/view/PetAttrBaseView';
import {
  BESIDE,
  GradeLine,
  HeadIcon,
  INNER,
  LEFT,
  QualityName,
  TipHead,
  TipPanel,
  WIDTH,
} from '../equipment/info/pieces';
import { PetSkill, Talent } from './parts';

/** What the tips of pets have in common. `view` is the component, `stage` stands below the head, `foot` below everything. */
export const petTip = (
  name: string,
  $: Omit<Slots<PetAttrBaseView<never>>, 'viewData'>,
  view: Tree,
  { stage = [], foot = [] }: { readonly stage?: readonly Tree[]; readonly foot?: readonly Tree[] },
) => (
  <node name={name} size={[1366, 768]}>
    {[
      view,
      <BaseTip />,
      <CloseArea />,
      <TipPanel name="itemnode" slot={$.itemnode}>
        {[
          <TipHead background={$.qualityBg}>
            <HeadIcon frame={$.frameImg} icon={$.iconImg} />
            <QualityName x={BESIDE} y={30} slot={$.nameLab} />
            <node name="line" y={2}>
              <GradeLine grade={$.qualityLab} kind={$.typeLab} damageType={$.element} />
            </node>
            <Picture frame="star-on" size={[22, 21]} x={BESIDE + 11} y={-28} />
            <Text look="body" color="level" x={BESIDE + 28} y={-28} anchor={[0, 0.5]} slot={$.starLab} />
          </TipHead>,
          ...stage,
          <node name="base" size={[WIDTH, 36]}>
            <Heading text="基础属性" width={200} x={LEFT} />
          </node>,
          ...[0, 1, 2, 3].map((i) => <AttrRow width={INNER} valueColor="body" slot={$.attrs[i]!} />),
          <node name="skills" size={[WIDTH, 132]}>
            <Heading text="宠物技能" width={200} x={LEFT} y={48} />
            {[0, 1, 2].map((i) => (
              <PetSkill size={60} x={LEFT + 46 + i * 104} y={-6} slot={$.skills[i]!} />
            ))}
          </node>,
          <node name="talents" size={[WIDTH, 112]} slot={$.talentNode}>
            <Heading text="宠物天赋" width={200} x={LEFT} y={37} />
            {[0, 1, 2].map((i) => (
              <Talent x={(i - 1) * 100} y={-23} slot={$.talents[i]!} />
            ))}
          </node>,
          // Its row takes room only when it is there.
          <Talent x={-100} slot={$.talents[3]!} />,
          ...foot,
        ]}
      </TipPanel>,
    ]}
  </node>
);
