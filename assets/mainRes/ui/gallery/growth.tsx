/*
 * Shows stars, upgrade costs, linked nodes and before-and-after rows in four panels. Repeated
 * widgets take both their place and their slot from one index, so GalleryGrowth is given them as
 * arrays. The crest and the corner tags carry fixed text and have no slot.
 */
import { ActionRow, CornerTag, Crest, GrowthRow, Heading, LevelStep, Link, Panel, Socket, Stars } from '#kit';
import { prefab, slots } from '#src/engine/prefab/prefab';
import { GalleryGrowth } from '#src/game/modules/gallery/view/GalleryGrowth';

/**
 * Stars fill two columns of five: i = 7 goes right to x 90 and, as 7 % 5 = 2, to y 0. Link i runs
 * between sockets i and i + 1: link 0 at -90 lies between -136 and -46. Links come before the
 * sockets in the tree, so the sockets are drawn over their ends.
 */
const $ = slots(GalleryGrowth);

/** What screens are made of on which something grows. */
export default prefab(
  <node name="growth" size={[1160, 740]}>
    <GalleryGrowth />
    <Panel kind="window" size={[420, 352]} x={-370} y={190}>
      <Heading text="星级" x={-196} y={150} />
      {[0, 1, 2, 3, 4, 5, 6, 7, 8, 9].map((i) => (
        <Stars x={i < 5 ? -110 : 90} y={96 - (i % 5) * 48} slot={$.stars[i]} />
      ))}
    </Panel>
    <Panel kind="window" size={[440, 352]} x={80} y={190}>
      <Heading text="消耗与按钮" x={-206} y={150} />
      {[0, 1, 2, 3].map((i) => (
        <ActionRow label="升星" y={88 - i * 72} slot={$.actions[i]} />
      ))}
    </Panel>
    <Panel kind="window" size={[420, 330]} x={-370} y={-170}>
      <Heading text="节点" x={-196} y={138} />
      {[0, 1, 2].map((i) => (
        <Link length={60} x={-90 + i * 90} y={30} litSlot={$.links[i]} />
      ))}
      {[0, 1, 2, 3].map((i) => (
        <Socket
          size={78}
          x={-136 + i * 90}
          y={30}
          iconSlot={$.icons[i]}
          litSlot={$.lights[i]}
          lockSlot={$.locks[i]}
          textSlot={$.counts[i]}
        />
      ))}
      <Crest text="升星成功" y={-70} />
      {['推荐', '绑定', '新'].map((text, i) => (
        <CornerTag text={text} x={-70 + i * 70} y={-126} />
      ))}
    </Panel>
    <Panel kind="window" size={[440, 330]} x={80} y={-170}>
      <Heading text="现在与之后" x={-206} y={138} />
      <LevelStep y={80} slot={$.level} />
      {[0, 1, 2, 3].map((i) => (
        <GrowthRow width={404} y={28 - i * 42} slot={$.rows[i]} />
      ))}
    </Panel>
  </node>,
);
