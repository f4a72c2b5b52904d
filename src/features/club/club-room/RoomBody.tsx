import { StyleSheet, View } from 'react-native';

import { ItemChoose } from '#/features/club/club-base/ItemChoose';
import { CLUB_ACTIVITY, ROLE, STATUS_PLAYING } from '#/features/club/club-base/records';
import { GuessWordCard } from '#/features/club/club-cards/GuessWordCard';
import { ListHint } from '#/features/club/club-cards/ListHint';
import { ListTopic } from '#/features/club/club-cards/ListTopic';
import { Suggest } from '#/features/club/club-cards/Suggest';
import type { RoomProps } from '#/features/club/club-game/open-game';
import { isUsedUp, shortName } from '#/features/club/club-game/records';
import { userAs, type Room } from '#/features/club/club-game/room';
import { useSelector } from '#/store/selectors';
import { CommonColors } from '#/theme/colors';
import { ratioH, ratioW } from '#/theme/scale';

import { BoardText, Marked } from './BoardText';
import { BodyPreSwitch } from './BodyPreSwitch';
import { RoomHost } from './RoomHost';
import { WaitingText } from './WaitingText';

interface Props extends RoomProps {
  onChooseTopics: () => void;
}

/**
 * The middle of the room: the words or topics of the game with their hints, or what the learner is waiting
 * for.
 */
export function RoomBody({ room, press, onChooseTopics }: Props) {
  const { phase, role, cards } = room;
  const activity = phase && !room.isLoading ? room.info.activity : undefined;

  if (activity === CLUB_ACTIVITY.MINI_TALK) {
    return (
      <View style={styles.body}>
        <ListTopic
          role={role}
          cards={cards}
          onTurn={(place) => press({ type: 'turnTo', place })}
          onChooseTopics={onChooseTopics}
        />
        <ListHint cards={cards} />
      </View>
    );
  }
  return (
    <View style={styles.body}>
      <View style={styles.board}>{activity ? <Words room={room} /> : <Waiting room={room} />}</View>
      {activity && phase?.status === STATUS_PLAYING.PLAYING ? (
        <Suggest role={role} cards={cards} />
      ) : (
        <RoomHost />
      )}
    </View>
  );
}

function Waiting({ room }: { room: Room }) {
  const { activity } = room.info;
  const item = useSelector(({ club }) =>
    club.activities.find((each) => each.activity === activity),
  );
  return (
    <>
      {item && <ItemChoose disable item={item} containerStyle={styles.activity} />}
      <View style={styles.middle}>
        <WaitingText room={room} />
      </View>
    </>
  );
}

function Words({ room }: { room: Room }) {
  const { role, cards, reveal } = room;
  switch (room.phase?.status) {
    case STATUS_PLAYING.PRE_START:
      return (
        <BoardText
          title={
            <>
              {'Lượt chơi đầu tiên '}
              <Marked>{shortName(userAs(room, ROLE.owner1))}</Marked>
              {' hãy mô tả từ vựng cho '}
              <Marked>{shortName(userAs(room, ROLE.owner2))}</Marked>
              {' đoán nhé.'}
            </>
          }
        />
      );
    case STATUS_PLAYING.PLAYING:
      return cards && isUsedUp(cards) ? null : (
        <GuessWordCard role={role} cards={cards} reveal={reveal} />
      );
    case STATUS_PLAYING.PRE_SWITCH:
      return <BodyPreSwitch room={room} />;
    default:
      return null;
  }
}

const styles = StyleSheet.create({
  body: { flex: 1, gap: ratioW(16), paddingTop: ratioW(12) },
  /** The board keeps its place and size from the first wait to the last word. */
  board: {
    // Leaves room for a hint on a short screen.
    height: Math.min(ratioW(230), ratioH(230)),
    marginHorizontal: ratioW(24),
    justifyContent: 'center',
    overflow: 'hidden',
    borderRadius: ratioW(24),
    backgroundColor: CommonColors.white,
    boxShadow: `0 ${ratioW(4)}px ${ratioW(12)}px ${CommonColors.shadow4}`,
  },
  activity: {
    width: '100%',
    borderRadius: 0,
    borderBottomWidth: 1,
    borderColor: CommonColors.white1,
    boxShadow: 'none',
  },
  middle: { flex: 1, justifyContent: 'center' },
});
