/*
 * Builds the rows of the chat list: plain sayings, system lines and the cards for guild, guild
 * technology, pet and team. Who draws what they share, that is head, name and channel, and hangs
 * the bubble or card below. A side of -1 or 1 multiplies the x values, so one builder makes both
 * the left and the mirrored right row. The finished prefabs go into cells under the names by which
 * the chat window asks for them.
 */
import { Button, Head, PathPicture, Picture, type Place, RequestCard, Rich, Text } from '#kit';
import { Mask } from '#src/engine/components/Mask';
import { type Prefab, prefab, slots } from '#src/engine/prefab/prefab';
import type { Children, Slots, SlotsOf } from '#src/engine/prefab/tree';
import { ChannelTag } from '#src/game/modules/chat/view/ChannelTag';
import { ChatItem } from '#src/game/modules/chat/view/ChatItem';
import { GuildChatItem, GuildTechChatItem, PetChatItem, TeamChatItem } from '#src/game/modules/chat/view/cardCells';
import type { MessageCell } from '#src/game/modules/chat/view/MessageCell';
import { SystemChatItem } from '#src/game/modules/chat/view/SystemChatItem';

/**
 * Like the slot objects below, this is made once and used by both sides, as left and right rows
 * run the same component.
 */
const tag = slots(ChannelTag);
const words = slots(ChatItem);
const system = slots(SystemChatItem);
const guild = slots(GuildChatItem);
const tech = slots(GuildTechChatItem);
const pet = slots(PetChatItem);
const team = slots(TeamChatItem);

/**
 * Width of a row. A head reaches 246 + 29 = 275 from the middle, just inside the half of 281.
 */
export const WIDTH = 562;
/** Own messages are mirrored. */
type Side = -1 | 1;
/** Of what somebody says, from the middle: the edge beside his face. */
const EDGE = 206;
/**
 * Upper edge of bubble and card, below the name. A card is placed by its middle, so its y is TOP
 * less half its height, as in 184 / 2 = 92; change both numbers together, and the height of the
 * row with them.
 */
const TOP = -32;
/**
 * Width of a card. It runs from EDGE across the middle: at the left from -206 to 256.
 */
const CARD = 462;

/**
 * The channel's plate. The size is fixed, so the type keeps it out of the props. The slot that
 * comes in binds the ChannelTag to its row, while plate and nameLab are the tag's own.
 */
export const Tag = ({ slot, ...place }: Omit<Place, 'size'> & { readonly slot: SlotsOf<ChannelTag> }) => (
  <Picture size={[52, 26]} {...place} slot={tag.plate}>
    <ChannelTag slot={slot} />
    <Text look="fieldSmall" color="name" maxWidth={46} slot={tag.nameLab} />
  </Picture>
);

/** Who has written it. What he has written hangs below his name. */
const Who = ({ $, side, children }: { $: Slots<MessageCell>; side: Side; children: Children }) => (
  <node name="body" slot={$.body}>
    <Head size={58} level x={side * 246} y={-32} slot={$.headItem} />
    <Text
      look="toast"
      color={side < 0 ? 'player' : 0x8fe3c8}
      anchor={[side < 0 ? 0 : 1, 0.5]}
      x={side * EDGE}
      y={-15}
      maxWidth={220}
      slot={$.palyerName}
    />
    <Tag x={side * (EDGE - CARD + 28)} y={-15} slot={$.channelType} />
    {children}
  </node>
);

/**
 * Bubble and big emoji hang from the same corner, beside the face. Anchor and offset turn with the
 * side: at the left the text starts 15 inside the left edge, at the right it ends 15 inside the
 * right one. The bubble's height of 46 fits one line of 26 with 10 above and below, so longer text
 * needs a taller bubble, which is reached through chatBg.
 */
const sayings = (side: Side): Prefab =>
  prefab(
    <node name="chatItem" size={[WIDTH, 90]}>
      <ChatItem />
      <Who $={words} side={side}>
        <Picture
          name="bubble"
          frame={side < 0 ? 'bubble' : 'bubble-mine'}
          size={[80, 46]}
          anchor={[side < 0 ? 0 : 1, 1]}
          x={side * EDGE}
          y={TOP}
          nodeSlot={words.chatBg}
        >
          <Rich
            color="name"
            size={22}
            maxWidth={330}
            lineHeight={26}
            anchor={[side < 0 ? 0 : 1, 1]}
            x={side * -15}
            y={-10}
            atlas="ui/chatEmoj/chatEmoj"
            fromPlayer
            slot={words.chatText}
          />
        </Picture>
        <Picture name="emoji" anchor={[side < 0 ? 0 : 1, 1]} scale={1.4} x={side * EDGE} y={TOP} slot={words.bigEmoj} />
      </Who>
    </node>,
  );

/**
 * Nobody speaks here, so it has no Who and no side, and one prefab is enough. The tag ends at -252
 * + 23 = -229 and the text begins 11 after it.
 */
const systemLine = prefab(
  <node name="chatSystemItem" size={[WIDTH, 33]}>
    <SystemChatItem />
    <Picture name="tag" frame="ui/chat/chat/box_lt_005" size={[46, 26]} x={-252}>
      <Text text="系统" look="fieldSmall" color="name" />
    </Picture>
    <Rich size={22} maxWidth={375} lineHeight={26} anchor={[0, 0.5]} x={-218} slot={system.chatText} />
  </node>,
);

/** Of a card: its middle. */
const middle = (side: Side): number => side * (EDGE - CARD / 2);
/**
 * Left edge of what is written on a card, 20 inside it and counted from the card's middle: 20 -
 * 231 = -211. It has no side, because a card's contents read from left to right in mirrored rows
 * too.
 */
const left = 20 - CARD / 2;

/**
 * The name is centred on its line, but the message is anchored at its top, so longer text grows
 * downwards from y = 14 and leaves the name alone. The row is 230 high for a card of 184 that
 * starts 32 down, which leaves 14 below it.
 */
const guildCard = (side: Side): Prefab =>
  prefab(
    <node name="guildChatItem" size={[WIDTH, 230]}>
      <GuildChatItem />
      <Who $={guild} side={side}>
        <RequestCard
          kind="guild"
          title="公会招募"
          icon="func-guild"
          height={184}
          x={middle(side)}
          y={TOP - 92}
          answer="【点击加入】"
          noteSlot={guild.txtCondi}
          answerSlot={guild.txtBtn}
        >
          <Text look="title" x={left} y={34} anchor={[0, 0.5]} maxWidth={420} slot={guild.guildName} />
          <node x={left} y={14}>
            <Rich look="small" maxWidth={345} lineHeight={24} anchor={[0, 1]} fromPlayer slot={guild.chatText} />
          </node>
        </RequestCard>
      </Who>
    </node>,
  );

/**
 * Here the picture stands at the left: 96 wide and centred at left + 48, it begins exactly at the
 * text edge. The message starts at left + 112, so 16 after it. There is no condition to show,
 * hence no noteSlot.
 */
const techCard = (side: Side): Prefab =>
  prefab(
    <node name="guildTechChatItem" size={[WIDTH, 199]}>
      <GuildTechChatItem />
      <Who $={tech} side={side}>
        <RequestCard
          kind="help"
          title="公会科技加速"
          icon="func-talent"
          height={154}
          x={middle(side)}
          y={TOP - 77}
          answer="【 点击加速 】"
          answerSlot={tech.txtBtn}
        >
          <Picture name="ground" size={[96, 96]} x={left + 48} y={-18} slot={tech.techBg} />
          <PathPicture name="icon" size={[74, 74]} x={left + 48} y={-18} slot={tech.techIcon} />
          <Rich
            look="small"
            maxWidth={254}
            lineHeight={24}
            anchor={[0, 1]}
            x={left + 112}
            y={28}
            fromPlayer
            slot={tech.chatText}
          />
        </RequestCard>
      </Who>
    </node>,
  );

/**
 * Has a real button where the other cards have an answer line. The button covers 96 to 216 from
 * the card's middle, and the text, starting at -127 and 210 wide at most, ends at 83 before it.
 * The robber's picture is a bit larger than its round mask, 72 against 67, so no gap shows at the
 * rim, and the frame is drawn over the edge.
 */
const petCard = (side: Side): Prefab =>
  prefab(
    <node name="petChatItem" size={[WIDTH, 209]}>
      <PetChatItem />
      <Who $={pet} side={side}>
        <RequestCard kind="danger" title="宠物探险" icon="func-pet" height={164} x={middle(side)} y={TOP - 82}>
          <node name="robber" size={[78, 78]} x={left + 36} y={-18}>
            <node name="face" size={[67, 67]}>
              <Mask kind="ellipse" />
              <PathPicture size={[72, 72]} slot={pet.otherIcon} />
            </node>
            <Picture frame="head-frame" size={[78, 78]} />
          </node>
          <Text
            look="body"
            color="name"
            x={left + 88}
            y={28}
            anchor={[0, 0.5]}
            maxWidth={200}
            slot={pet.palyerNameOther}
          />
          <Picture frame="func-power" size={[24, 24]} x={left + 100} y={2} />
          <Text look="field" x={left + 118} y={2} anchor={[0, 0.5]} slot={pet.attackLab} />
          <Rich
            look="small"
            outline="black"
            maxWidth={210}
            lineHeight={24}
            anchor={[0, 1]}
            x={left + 84}
            y={-14}
            slot={pet.txt}
          />
          <Button kind="red" label="驱逐" size={[120, 52]} x={156} y={-32} slot={pet.btn} />
        </RequestCard>
      </Who>
    </node>,
  );

/**
 * The target follows its fixed label by 62, and with 340 at most it ends at 191, inside the card's
 * half of 231. The number of members goes into the label beside the answer by way of
 * answerLabelSlot, which the other cards don't use.
 */
const teamCard = (side: Side): Prefab =>
  prefab(
    <node name="teamChatItem" size={[WIDTH, 180]}>
      <TeamChatItem />
      <Who $={team} side={side}>
        <RequestCard
          kind="party"
          title="队伍招募"
          icon="func-team"
          height={136}
          x={middle(side)}
          y={TOP - 68}
          answer="【点击加入】"
          noteSlot={team.txtCondi}
          answerSlot={team.txtBtn}
          answerLabelSlot={team.memberNum}
        >
          <Text text="目标：" look="body" color="name" x={left} y={8} anchor={[0, 0.5]} />
          <Text look="body" color="level" x={left + 62} y={8} anchor={[0, 0.5]} maxWidth={340} slot={team.target} />
          <Rich
            look="small"
            maxWidth={345}
            lineHeight={24}
            anchor={[0, 1]}
            x={left}
            y={-8}
            fromPlayer
            slot={team.chatText}
          />
        </RequestCard>
      </Who>
    </node>,
  );

/** By the names under which the window looks for them. */
export const cells: Readonly<Record<string, Prefab>> = {
  chatLeftItem: sayings(-1),
  chatRightItem: sayings(1),
  chatSystemItem: systemLine,
  chatLeftGuildItem: guildCard(-1),
  chatRightGuildItem: guildCard(1),
  chatLeftGuildTechItem: techCard(-1),
  chatRightGuildTechItem: techCard(1),
  chatLeftPetChatItem: petCard(-1),
  chatRightPetChatItem: petCard(1),
  chatLeftTeamChatItem: teamCard(-1),
  chatRightTeamChatItem: teamCard(1),
};
