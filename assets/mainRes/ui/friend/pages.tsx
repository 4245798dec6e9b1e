/*
 * Builds the four pages of the friends window and the row that each list repeats. A row prefab
 * pairs a person's line with a row component and its buttons, then goes to the page's List as its
 * cell. The page component gets the list and the page-wide controls through its own slots.
 */
import { Button, List, PersonRow, Picture, Rich } from '#kit';
import { EditBox } from '#src/engine/components/EditBox';
import { prefab, slots } from '#src/engine/prefab/prefab';
import { FriendAddPage, FriendApplyPage, FriendBlackPage, FriendListPage } from '#src/game/modules/friend/view/pages';
import { ApplyRow, BlackRow, FriendRow, StrangerRow } from '#src/game/modules/friend/view/rows';

const WIDTH = 916;
/** From the right end of a row. */
const FIRST = { x: WIDTH / 2 - 70, size: [112, 48] } as const;
/**
 * Leaves 8 between two buttons: FIRST is centred at 458 - 70 = 388 and starts at 332, SECOND is
 * centred at 268 and ends at 324.
 */
const SECOND = { ...FIRST, x: FIRST.x - 120 } as const;
/**
 * Shifted by 12 because it is 24 wider than FIRST, which keeps the right edge of both at 444.
 */
const WIDE = { ...FIRST, x: FIRST.x - 12, size: [136, 48] } as const;

const friend = slots(FriendRow);
const friendRow = prefab(
  <PersonRow slot={friend.person}>
    <FriendRow />
    <Button label="组队" {...SECOND} slot={friend.teamBtn} />
    <Button label="聊天" {...FIRST} slot={friend.chatBtn} />
  </PersonRow>,
  FriendRow,
);
const friends = slots(FriendListPage);
export const listPage = prefab(
  <node name="friends">
    <FriendListPage />
    <List size={[WIDTH, 520]} y={-49} gap={7} cell={friendRow} empty="暂无好友，请前往添加好友" slot={friends.list} />
    <Rich name="count" x={464} y={243} anchor={[1, 0.5]} slot={friends.countLab} />
  </node>,
);

const apply = slots(ApplyRow);
const applyRow = prefab(
  <PersonRow slot={apply.person}>
    <ApplyRow />
    <Button label="拒绝" {...SECOND} slot={apply.noBtn} />
    <Button label="通过" {...FIRST} slot={apply.yesBtn} />
  </PersonRow>,
  ApplyRow,
);
const requests = slots(FriendApplyPage);
/**
 * The list is 80 shorter than on the friends page and sits 40 higher, so its top stays at 211
 * while its bottom rises from -309 to -229, clear of the two buttons, which reach up to -254.
 */
export const applyPage = prefab(
  <node name="requests">
    <FriendApplyPage />
    <List size={[WIDTH, 440]} y={-9} gap={7} cell={applyRow} empty="暂无玩家申请" slot={requests.list} />
    <Button label="全部拒绝" size={[172, 52]} x={184} y={-280} slot={requests.allNoBtn} />
    <Button kind="gold" label="全部通过" size={[172, 52]} x={370} y={-280} slot={requests.allYesBtn} />
  </node>,
);

const stranger = slots(StrangerRow);
const strangerRow = prefab(
  <PersonRow slot={stranger.person}>
    <StrangerRow />
    <Button label="添加" {...WIDE} slot={stranger.addBtn} labelSlot={stranger.addLab} />
  </PersonRow>,
  StrangerRow,
);
const search = slots(FriendAddPage);
/**
 * The width also sets the place: (760 - 916) / 2 = -78 makes the field begin at -458, level with
 * the list below, and end at 302, 16 short of the find button. A wider field needs a narrower
 * button.
 */
const FIELD = [760, 52] as const;
export const addPage = prefab(
  <node name="search">
    <FriendAddPage />
    <Picture frame="input" size={FIELD} x={(FIELD[0] - WIDTH) / 2} y={186}>
      <node size={[FIELD[0] - 28, FIELD[1]]} color={0xffffff}>
        <EditBox placeholder="请输入玩家名字" maxLength={12} style={{ size: 21 }} slot={search.input} />
      </node>
    </Picture>
    <Button kind="gold" label="查找" size={[140, 52]} x={WIDTH / 2 - 70} y={186} slot={search.findBtn} />
    <List
      size={[WIDTH, 454]}
      y={-83}
      gap={7}
      cell={strangerRow}
      empty="在搜索栏输入玩家名字搜索玩家"
      slot={search.list}
    />
  </node>,
);

const black = slots(BlackRow);
const blackRow = prefab(
  <PersonRow slot={black.person}>
    <BlackRow />
    <Button label="解除拉黑" {...WIDE} slot={black.freeBtn} />
  </PersonRow>,
  BlackRow,
);
const blocked = slots(FriendBlackPage);
export const blackPage = prefab(
  <node name="blocked">
    <FriendBlackPage />
    <List size={[WIDTH, 520]} y={-49} gap={7} cell={blackRow} empty="暂无拉黑玩家" slot={blocked.list} />
  </node>,
);
