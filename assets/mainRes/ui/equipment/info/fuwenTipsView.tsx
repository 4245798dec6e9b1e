/*
 * Lays out a tip with a picture, name, kind, count and quality in the head, a scrolling column
 * below and two buttons at the end. The column starts empty, and the view gets the section prefab
 * to put into it. The button for setting the thing in carries a red dot that the view reaches
 * through redPoint.
 */
import { Button, CloseArea, Picture, Text } from '#kit';
import { prefab, slots } from '#src/engine/prefab/prefab';
import { BaseTip } from '#src/game/component/base/BaseTip';
import { FuwenTipsView } from '#src/game/modules/equipment/view/FuwenTipsView';
import {
  BESIDE,
  HeadIcon,
  INNER,
  QualityName,
  TipButtons,
  TipColumn,
  TipHead,
  TipName,
  TipPanel,
  WIDTH,
} from './pieces';
import { section } from './sections';

const $ = slots(FuwenTipsView);
const AT = { size: [INNER - 100, 52] } as const;

/**
 * The word for quality starts at 156 - 84 = 72 and its value at 114. The value may be 44 wide, so
 * it ends at 158 at most, still within the panel, whose edge is at 172. The count shares this line
 * from -58 and has no width limit here, so a long one would run into the word.
 */
export default prefab(
  <node name="fuwenTipsView" size={[1366, 768]}>
    <FuwenTipsView contentPrefab={section} />
    <BaseTip />
    <CloseArea />
    <node name="itemnode" size={[WIDTH, 200]} anchor={[0.5, 1]} slot={$.itemnode}>
      <TipPanel slot={$.infoBox}>
        <TipHead background={$.qualityBg}>
          <HeadIcon frame={$.frameImg} icon={$.iconImg} />
          <TipName y={28} slot={$.qualityLab} />
          <Text name="kind" look="small" x={BESIDE} anchor={[0, 0.5]} slot={$.labType} />
          <Text name="count" look="small" x={BESIDE} y={-28} anchor={[0, 0.5]} slot={$.labCount} />
          <Text text="品质" look="small" color="note" x={INNER / 2 - 84} y={-28} anchor={[0, 0.5]} />
          <QualityName look="small" maxWidth={44} x={INNER / 2 - 42} y={-28} slot={$.labQuality} />
        </TipHead>
        <TipColumn scroll={$.sv} content={$.contentNode} />
        <TipButtons slot={$.btnsNode}>
          <Button name="useBtn" kind="gold" label="镶嵌" {...AT} slot={$.useBtn}>
            <Picture name="dot" frame="red-dot" x={102} y={22} nodeSlot={$.redPoint} />
          </Button>
          <Button name="btnTakeOff" label="卸下" {...AT} slot={$.btnTakeOff} />
        </TipButtons>
      </TipPanel>
    </node>
  </node>,
);
