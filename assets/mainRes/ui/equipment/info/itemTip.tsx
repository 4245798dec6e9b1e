/*
 * Makes the prefab for the tip of a plain item under whatever root name the caller gives, so that
 * several tips can share one layout. The view gets a section prefab and a text row, and the column
 * they are meant for starts empty. In the head the count may reach from -58 to 112, and the damage
 * type starts at 144 - 12 = 132, so the two stay apart.
 */
import { Button, CloseArea, PathPicture, Text } from '#kit';
import { prefab, slots } from '#src/engine/prefab/prefab';
import { BaseTip } from '#src/game/component/base/BaseTip';
import { ItemTipView } from '#src/game/modules/equipment/view/ItemTipView';
import { AT_CELL, BESIDE, HeadIcon, INNER, TipButtons, TipColumn, TipHead, TipName, TipPanel, WIDTH } from './pieces';
import { textRow } from './rows';
import { section } from './sections';

/**
 * Made once and used by every prefab that itemTip builds, so all of them need ItemTipView as their
 * view.
 */
const $ = slots(ItemTipView);

/** What a plain item is. The tip of gifts has the same parts. */
export const itemTip = (name: string) =>
  prefab(
    <node name={name} size={[1366, 768]}>
      <ItemTipView contentPrefab={section} textPrefab={textRow} />
      <BaseTip />
      <CloseArea />
      <node name="itemnode" size={[WIDTH, 200]} anchor={[0.5, 1]} slot={$.itemnode}>
        <TipPanel slot={$.infoBox}>
          <TipHead background={$.qualityBg}>
            <HeadIcon frame={$.frameImg} icon={$.iconImg} />
            <PathPicture name="tag" size={[26, 26]} x={AT_CELL.x - 30} y={28} slot={$.tagSpr} />
            <TipName y={16} slot={$.qualityLab} />
            <Text name="count" look="small" x={BESIDE} y={-16} anchor={[0, 0.5]} maxWidth={170} slot={$.labCount} />
            <PathPicture name="damageType" size={[24, 24]} x={INNER / 2 - 12} y={-16} slot={$.iconSpr} />
          </TipHead>
          <TipColumn scroll={$.sv} content={$.contentNode} />
          <TipButtons slot={$.btnsNode}>
            <Button name="useBtn" kind="gold" label="使用" size={[INNER - 100, 52]} slot={$.useBtn} />
          </TipButtons>
        </TipPanel>
      </node>
    </node>,
  );
