/*
 * Shows the same Land widget in four shapes, from small list lines to one 740 high, beside a
 * column of five tower floors. The two windows and the large land also hold a scaled monster as a
 * child. GalleryLands gets lands, monsters and floors through slots.
 */
import { Floor, Heading, Land, Panel } from '#kit';
import { prefab, slots } from '#src/engine/prefab/prefab';
import { MonsterCom } from '#src/game/modules/commonComp/heroes/MonsterCom';
import { GalleryLands } from '#src/game/modules/gallery/view/GalleryLands';

/**
 * The rulers share one array across two places: 0 and 1 stand in the windows, 2 in the large land,
 * so a third window would claim slot 2 as well. The windows sit at x -129 and 129, which leaves 10
 * between them.
 */
const $ = slots(GalleryLands);

/** Lands as lines of a list, as entrances, and large, and the floors of a tower. */
export default prefab(
  <node name="lands" size={[1160, 740]}>
    <GalleryLands />
    <Panel kind="window" size={[536, 404]} x={-312} y={168}>
      <Heading text="地点 Land" x={-254} y={176} />
      {[0, 1, 2].map((i) => (
        <Land size={[220, 104]} x={-140} y={94 - i * 114} slot={$.lines[i]} />
      ))}
      {[0, 1, 2].map((i) => (
        <Land size={[264, 98]} words="left" x={116} y={94 - i * 114} slot={$.chapters[i]} />
      ))}
    </Panel>
    <Panel kind="window" size={[536, 328]} x={-312} y={-206}>
      {[0, 1].map((i) => (
        <Land size={[248, 300]} words="title" x={i * 258 - 129} slot={$.windows[i]}>
          <node y={-90} scale={0.72}>
            <MonsterCom slot={$.rulers[i]} />
          </node>
        </Land>
      ))}
    </Panel>
    <Land size={[396, 740]} words="top" x={164} slot={$.place}>
      <node y={-160} scale={0.84}>
        <MonsterCom slot={$.rulers[2]} />
      </node>
    </Land>
    <Panel kind="window" size={[208, 740]} x={476}>
      <Heading text="塔 Floor" width={180} x={-92} y={342} />
      {[0, 1, 2, 3, 4].map((i) => (
        <Floor y={240 - i * 124} slot={$.floors[i]} />
      ))}
    </Panel>
  </node>,
);
