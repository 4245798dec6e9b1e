/*
 * Lays out the overview of artifacts: a count, three filters and two buttons above a list. There
 * are two lists in the same place, one of shelves with a heading and cards, the other a plain grid
 * of cards with a text for when it is empty. Both use the same card prefab, the shelf by handing
 * it to its own component.
 */
import { Button, List, Panel, Picture, Rich, Text } from '#kit';
import { Sprite } from '#src/engine/components/Sprite';
import { prefab, slots } from '#src/engine/prefab/prefab';
import { UIButton, UIButtonType } from '#src/game/component/buttons/UIButton';
import { ArtifactItem1 } from '#src/game/modules/artifact/view/ArtifactItem1';
import { ArtifactListView } from '#src/game/modules/artifact/view/ArtifactListView';
import { card2 } from './card';

const $ = slots(ArtifactListView);
/**
 * Slots of the shelf's component, for use inside the row prefab alone.
 */
const shelf = slots(ArtifactItem1);
const button = slots(UIButton);
const WIDTH = 1092;
/**
 * Common to both lists, which therefore cover each other exactly; the view has to keep one of them
 * hidden.
 */
const LIST = { size: [WIDTH, 578], y: -28 } as const;

/**
 * The plate's x sets its left edge flush with the shelf's: 149 - 546 is -397, and half its width
 * of 298 further left is -546. `cards` is an empty node to which the component adds copies of
 * `card2`.
 */
const row = prefab(
  <node name="shelf" size={[WIDTH, 290]}>
    <ArtifactItem1 item={card2} />
    <node name="top" slot={shelf.top}>
      <node name="plate" size={[298, 34]} x={149 - WIDTH / 2} y={-26}>
        <Sprite size="custom" slot={shelf.plate} />
        <Text look="field" color="name" x={-124} anchor={[0, 0.5]} slot={shelf.titleLab} />
        <Text look="field" x={124} anchor={[1, 0.5]} slot={shelf.countLab} />
      </node>
      <node name="cards" slot={shelf.content} />
    </node>
  </node>,
  ArtifactItem1,
);

/**
 * The filters' order is that of `$.filters`, so a new label needs an entry there too. They are 104
 * wide at steps of 112.
 */
export default prefab(
  <node name="ArtifactListView">
    <ArtifactListView />
    <Panel kind="window" size={[1146, 648]} x={86} y={-40}>
      <Rich look="itemName" x={-542} y={288} anchor={[0, 0.5]} slot={$.countLab} />
      <node name="filters" x={-334} y={288}>
        {['全部', '可升星', '可升级'].map((label, i) => (
          <node name={label} size={[104, 42]} x={112 * i}>
            <UIButton buttonType={UIButtonType.Radio} selectColor={0xfff3d0} slot={$.filters[i]!} />
            <Picture frame="chip" size={[104, 42]} nodeSlot={button.normalNode} />
            <Picture frame="chip-selected" size={[104, 42]} active={false} nodeSlot={button.selectedNode} />
            <Text text={label} slot={button.buttonTitle} />
          </node>
        ))}
      </node>
      <Button name="overview" label="属性总览" size={[130, 46]} x={336} y={288} slot={$.overviewBtn} />
      <Button name="train" label="神器淬炼" size={[130, 46]} x={476} y={288} slot={$.trainBtn} />
      <List {...LIST} gap={0} cell={row} thumb slot={$.list} />
      <List
        {...LIST}
        gap={12}
        columns={5}
        cell={card2}
        thumb
        settings={{ paddingTop: 14 }}
        empty="暂无可提升的神器"
        slot={$.listOther}
      />
    </Panel>
  </node>,
);
