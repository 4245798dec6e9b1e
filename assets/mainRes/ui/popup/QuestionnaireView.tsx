/*
 * Lays out the questionnaire dialog: a row of three tabs, a description, the awards and a button
 * that opens the form. QuestionnaireView gets the tabs as an array, in the order they stand.
 */
import { Button, Dialog, ItemCells, Picture, Tab, Text } from '#kit';
import { Layout } from '#src/engine/components/Layout';
import { prefab, slots } from '#src/engine/prefab/prefab';
import { QuestionnaireView } from '#src/game/modules/shop/view/QuestionnaireView';

const $ = slots(QuestionnaireView);
const THREE = [0, 1, 2] as const;

/**
 * The tabs node starts with width 0 because its Layout resizes the container to fit the tabs.
 * Labels count from 1 while slots count from 0, so tabs[0] reads 问卷1.
 */
export default prefab(
  <node name="QuestionnaireView" size={[760, 480]}>
    <QuestionnaireView />
    <Dialog
      size={[760, 480]}
      title="参与调研得好礼"
      closes
      foot={[<Button name="answer" kind="gold" label="前往填写" size={[240, 60]} y={54} slot={$.btn} />]}
    >
      <node name="tabs" size={[0, 50]} y={142}>
        <Layout kind="row" gapX={8} resize="container" />
        {THREE.map((i) => (
          <Tab label={`问卷${i + 1}`} slot={$.tabs[i]!} />
        ))}
      </node>
      <Picture frame="lamp-glow" size={[420, 260]} y={-44} opacity={130} />
      <Text look="toast" color="name" y={74} wrap={620} align="center" slot={$.desLab} />
      <ItemCells size={[620, 96]} gap={12} y={-40} slot={$.awards} />
    </Dialog>
  </node>,
);
