/*
 * Shows a sample of each text look in a grid, two wrapped paragraphs beside it, and the rich text
 * section below. The grid is built from the keys of LOOKS, so a new look appears without a change
 * here. It fills rows of three: index 4 is column 1 of row 1, at x -280 and y 52. Looks with
 * "title" in their name are drawn white, and the others take the `name` color.
 */
import { Heading, LOOKS, type LookName, Panel, Text } from '#kit';
import { prefab } from '#src/engine/prefab/prefab';
import { RichTextSection } from './richText';

/**
 * Used twice at a wrap of 300, once in the default look and once tiny and aligned right.
 */
const LONG =
  '正文 20：击败巨像后领取奖励，并在天黑之前回到营地。 Defeat the colossus and come back to the camp before night.';

/** Texts by their role, and rich texts. */
export default prefab(
  <node name="texts" size={[1160, 740]}>
    <Panel kind="window" size={[1160, 360]} y={190}>
      <Heading text="文字 Text" x={-560} y={150} />
      {(Object.keys(LOOKS) as LookName[]).map((look, i) => (
        <Text
          text={`${look} 裂谷深处 24`}
          look={look}
          color={look.toLowerCase().includes('title') ? 0xffffff : 'name'}
          x={-540 + (i % 3) * 260}
          y={104 - Math.floor(i / 3) * 52}
          anchor={[0, 0.5]}
          maxWidth={240}
        />
      ))}
      <Text text={LONG} wrap={300} x={250} y={130} anchor={[0, 1]} />
      <Text text={LONG} wrap={300} look="tiny" color="note" align="right" x={250} y={-50} anchor={[0, 1]} />
    </Panel>
    <RichTextSection y={-186} />
  </node>,
);
