import { CornerTag, Crest, Currency, PathPicture, Picture, type Place, Text } from '#kit';
import { Label } from '#src/engine/components/Label';
import { Layout } from '#src/engine/components/Layout';
import { Widget } from '#src/engine/components/Widget';
import { prefab, slots } from '#src/engine/prefab/prefab';
import type { SlotsOf } from '#src/engine/prefab/tree';
import { UIButton } from '#src/game/component/buttons/UIButton';
import { QualityLabel } from '#src/game/component/texts/QualityLabel';
import { DrawResultCard } from '#src/game/modules/commonComp/DrawResultCard';
import { Flash } from '#src/game/modules/commonComp/Flash';
import type { DrawName } from '#src/game/modules/draw/model/drawKinds';
import { DrawResultView } from '#src/game/modules/draw/view/DrawResultView';
import { Controls } from './drawParts';

const $ = slots(DrawResultView);
const card = slots(DrawResultCard);
export const CARD = [174, 242] as const;
const GAP = 20;
const FILL = { left: 0, right: 0, top: 0, bottom: 0 };

type CardProperties = Omit<Place, 'size'> & {
  /** On its back. */
  readonly icon: string;
  readonly slot: SlotsOf<DrawResultCard> | undefined;
};
/** It lies on its back until it is turned. */
export const Card = ({ icon, slot, ...place }: CardProperties) => (
  <node name="card" size={CARD} {...place}>
    <DrawResultCard slot={slot} />
    <Flash slot={card.flash} />
    <node name="back" size={CARD} slot={card.back}>
      <Picture frame="card-face" size={CARD} tint={0x6e80b8} />
      <Picture frame="lamp-rays" size={[170, 170]} tint={0xffd08a} opacity={110} />
      <Picture frame="card-rim" size={CARD} tint={0xe6b878} />
      <Picture frame="card-rim" size={[142, 210]} tint={0xcf9f5c} opacity={110} />
      {[84, -84].map((y) => (
        <Picture frame="divider-pip" y={y} />
      ))}
      <Picture frame="button-round" size={[100, 100]} />
      <Picture frame={icon} size={[66, 66]} />
    </node>
    <node name="front" size={CARD} active={false} slot={card.front}>
      <Picture frame="card-face" size={CARD} />
      <Picture frame="card-rim" size={CARD} nodeSlot={card.rim} />
      <Picture frame="badge-plate" size={[64, 26]} y={98} />
      <Text look="small" y={99} slot={card.gradeLab} />
      <PathPicture name="icon" size={[108, 108]} y={22} slot={card.icon} />
      <node name="name" y={-66}>
        <Label style={{ size: 21, outline: [4, 0x151517] }} maxWidth={158} />
        <QualityLabel slot={card.nameLab} />
      </node>
      <Text look="fieldSmall" color="name" y={-96} maxWidth={160} slot={card.noteLab} />
      <CornerTag size={[54, 24]} x={-66} y={70} nodeSlot={card.tag} slot={card.tagLab} />
    </node>
  </node>
);

const BACKS: Readonly<Record<DrawName, string>> = {
  skill: 'func-skill',
  weapon: 'func-forge',
  collection: 'func-collection',
  artifact: 'func-artifact',
};

/** The result of any draw. */
export const drawResult = (name: string, kind: DrawName) =>
  prefab(
    <node name={name} size={[1366, 768]}>
      <Widget margins={FILL} />
      <DrawResultView />
      <Picture frame="backdrop-window" size={[1366, 768]}>
        <Widget margins={FILL} />
        <UIButton scaleMin={1} scaleMax={1} slot={$.touchBtn} />
      </Picture>
      <Picture frame="lamp-rays" size={[980, 980]} y={40} opacity={120} />
      {/* The light of one card lies under the whole layout, and so under the others. */}
      <node name="cards" size={[5 * CARD[0] + 4 * GAP, 2 * CARD[1] + GAP]} y={39} slot={$.tenNode}>
        <Layout kind="grid" gapX={GAP} gapY={GAP} />
        {Array.from({ length: 10 }, (_, i) => (
          <Card icon={BACKS[kind]} slot={$.ten[i]} />
        ))}
      </node>
      <Card icon={BACKS[kind]} y={50} slot={$.one} />
      <Crest y={338} slot={$.titleLab} />
      <Controls kind={kind} y={-290} slot={$.controls} />
      <Text text="点击空白区域关闭界面" look="small" color="note" y={-357} nodeSlot={$.hint} />
      <node name="money">
        <Widget margins={{ right: 130, top: 45 }} />
        <Currency slot={$.money} />
      </node>
    </node>,
  );
