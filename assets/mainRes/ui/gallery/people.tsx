/*
 * Lays out a gallery page about players: a list of four person rows, guild flags at four heights,
 * and four request cards of different kinds. The parts that vary are tied by index to slots of
 * GalleryPeople on the root node, while titles, answers and button labels are written here. The
 * third person row differs from its neighbours: it has no state, and its button says 同意 in place
 * of 组队, so both forms of the row can be seen together.
 */
import { Button, Flag, Head, Heading, Panel, PersonRow, Picture, RequestCard, Rich, Text } from '#kit';
import { prefab, slots } from '#src/engine/prefab/prefab';
import { GalleryPeople } from '#src/game/modules/gallery/view/GalleryPeople';

/**
 * Indexes are fixed by hand outside the person list, so moving a flag or a request card does not
 * change which slot it is tied to.
 */
const $ = slots(GalleryPeople);
/**
 * Width of a person row, from which the button's place follows: 690 / 2 - 62 = 283 is its middle,
 * so a button 100 wide ends at 333, 12 short of the row's edge at 345. Rows are 80 high and 86
 * apart, which leaves 6 between them.
 */
const ROW = 690;

/** Players in lists, flags and requests. */
export default prefab(
  <node name="people" size={[1160, 740]}>
    <GalleryPeople />
    <Panel kind="window" size={[726, 396]} x={-217} y={172}>
      <Heading text="人物行 PersonRow" x={-349} y={172} />
      {[0, 1, 2, 3].map((i) => (
        <PersonRow size={[ROW, 80]} hasState={i !== 2} y={106 - i * 86} slot={$.people[i]}>
          <Button label={i === 2 ? '同意' : '组队'} size={[100, 48]} x={ROW / 2 - 62} />
        </PersonRow>
      ))}
    </Panel>
    <Panel kind="window" size={[420, 396]} x={370} y={172}>
      <Heading text="公会旗帜 Flag" x={-196} y={172} />
      <Flag height={230} x={-100} y={16} slot={$.flags[0]} />
      <Flag height={150} x={50} y={56} slot={$.flags[1]} />
      <Flag height={100} x={150} y={81} slot={$.flags[2]} />
      <Flag height={52} x={50} y={-70} slot={$.flags[3]} />
      <Picture frame="flag-red" x={120} y={-70} />
      <Picture frame="flag-blue" x={170} y={-70} />
    </Panel>
    <Panel kind="window" size={[1160, 332]} y={-204}>
      <RequestCard
        kind="guild"
        title="公会招募"
        icon="func-guild"
        height={148}
        answer="【点击加入】"
        noteSlot={$.notes[0]}
        x={-250}
        y={78}
      >
        <Text text="星火同盟" look="title" x={-211} y={16} anchor={[0, 0.5]} />
        <Rich text="每晚八点一起打公会首领。" look="small" x={-211} y={-16} anchor={[0, 0.5]} />
      </RequestCard>
      <RequestCard kind="danger" title="宠物探险" icon="func-pet" height={148} x={-250} y={-78}>
        <Head size={78} x={-173} y={-18} slot={$.heads[1]} />
        <Rich
          text="正在掠夺我的宠物探险，帮我驱逐他！"
          look="small"
          x={-122}
          y={-16}
          anchor={[0, 0.5]}
          maxWidth={200}
        />
        <Button kind="red" label="驱逐" size={[120, 52]} x={156} y={-44} />
      </RequestCard>
      <RequestCard
        kind="help"
        title="公会科技加速"
        icon="func-talent"
        height={148}
        answer="【点击加速】"
        x={250}
        y={78}
      >
        <Rich text="家人们一起帮忙加速吧！" look="small" x={-211} y={4} anchor={[0, 0.5]} />
      </RequestCard>
      <RequestCard
        kind="party"
        title="队伍招募"
        icon="func-team"
        height={148}
        answer="【点击加入3/4】"
        noteSlot={$.notes[1]}
        x={250}
        y={-78}
      >
        <Rich text="目标：<color=#eed757>时空裂缝 7层</color>" look="small" x={-211} y={4} anchor={[0, 0.5]} />
      </RequestCard>
    </Panel>
  </node>,
);
