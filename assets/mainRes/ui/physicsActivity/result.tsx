/*
 * Builds the sheet shown at the end of a knife game, used by both the winning and the losing
 * prefab. The flag isWin changes only the opacity and tint of the rays, and the title comes from
 * the caller. Text, item, wheel and knives are wired to NeedleResultPage through slots, and a
 * silent tap area lies beneath them.
 */
import { ItemCell, Panel, Picture, Rich, TapArea, Text } from '#kit';
import { Sprite } from '#src/engine/components/Sprite';
import { slots } from '#src/engine/prefab/prefab';
import { FIELDS, middleOf } from '#src/game/modules/physicsActivity/model/wheel';
import { NeedleResultPage } from '#src/game/modules/physicsActivity/view/NeedleResultPage';

/**
 * The knives slot is indexed by field, as on the game page, so a knife keeps its place on the
 * smaller wheel. The dull slot has two entries from different branches of the tree: 0 is the face
 * of the wheel and 1 is the ribbon.
 */
const $ = slots(NeedleResultPage);

/** The end of a game: the same sheet, in gold or in grey. */
export const Result = ({ name, title, isWin }: { name: string; title: string; isWin: boolean }) => (
  <node name={name} size={[1366, 768]}>
    <NeedleResultPage />
    <TapArea isSilent slot={$.area} />
    <Picture
      frame="lamp-rays"
      size={[640, 640]}
      y={130}
      opacity={isWin ? 200 : 70}
      tint={isWin ? 0xffd08a : 0x8fa8d0}
      nodeSlot={$.light}
    />
    <node name="result" slot={$.result}>
      <Panel kind="paper" size={[500, 380]} y={-70} />
      <Rich look="body" maxWidth={420} lineHeight={32} align="center" y={-72} slot={$.text} />
      <ItemCell size={88} y={-174} slot={$.item} />
      <Text text="点击空白区域关闭界面" look="small" color="note" y={-332} />
    </node>
    <node name="wheel" y={150} scale={0.625}>
      {[...Array(FIELDS).keys()].map((field) => (
        <node angle={middleOf(field)}>
          <node size={[34, 109]} y={-189} slot={$.knives[field]}>
            <Sprite picture="image/feast/knife" />
          </node>
        </node>
      ))}
      <node size={[352, 352]} slot={$.dull[0]}>
        <Sprite picture="image/feast/wheel" />
      </node>
    </node>
    <node name="crest" y={14}>
      <Picture frame="ribbon" size={[330, 66]} nodeSlot={$.dull[1]} />
      <Text text={title} look="title" color="name" y={3} />
    </node>
  </node>
);
