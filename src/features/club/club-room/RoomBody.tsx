import { StyleSheet, View } from 'react-native';

import { Text } from '#/components/Text';
import { ItemChoose } from '#/features/club/club-base/ItemChoose';
import { CLUB_ACTIVITY, ROLE, STATUS_PLAYING } from '#/features/club/club-base/records';
import { GuessWordCard } from '#/features/club/club-cards/GuessWordCard';
import { ListHint } from '#/features/club/club-cards/ListHint';
import { ListTopic } from '#/features/club/club-cards/ListTopic';
import { Suggest } from '#/features/club/club-cards/Suggest';
import type { RoomProps } from '#/features/club/club-game/open-game';
import { isUsedUp, shortName } from '#/features/club/club-game/records';
import { isGuessing, isPlayer, userAs, type Room } from '#/features/club/club-game/room';
import { useSelector } from '#/store/selectors';
import { CommonColors } from '#/theme/colors';
import { ratioW } from '#/theme/scale';

import { BodyPreSwitch } from './BodyPreSwitch';
import { CircleCountDown } from './CircleCountDown';
import { ReadyCountDown } from './ReadyCountDown';

interface Props extends RoomProps {
  onChooseTopics: () => void;
}

/** What the room is about just now. */
export function RoomBody(props: Props) {
  const { room } = props;
  if (room.phase && !room.isLoading) return <Play {...props} />;
  return (
    <View style={styles.waiting}>
      <ActivityCard activity={room.info.activity} />
      <WaitingText room={room} />
    </View>
  );
}

function ActivityCard({ activity }: { activity?: string }) {
  const item = useSelector(({ club }) =>
    club.activities.find((each) => each.activity === activity),
  );
  return item ? <ItemChoose disable item={item} /> : null;
}

const Line = ({ text }: { text: string }) => (
  <Text size={18} weight="semibold" style={styles.line}>
    {text}
  </Text>
);

function WaitingText({ room }: { room: Room }) {
  const { role, info, isReady, isLoading } = room;
  if (isLoading) return <Line text="Đang kết nối..." />;
  if (role === ROLE.owner1 && !userAs(room, ROLE.owner2)) {
    return <Line text="Đang đợi bạn học tham gia ..." />;
  }
  if (role === ROLE.owner1 && !isReady) return <Line text="Chờ bạn chơi sẵn sàng nhé" />;
  if (role !== ROLE.owner1 && !info.activity) {
    return (
      <>
        <Line text="Đợi một lát" />
        <Text size={14}>Bạn chơi đang chọn hoạt động</Text>
      </>
    );
  }
  if (role !== ROLE.owner1 && (isReady || !isPlayer(role))) {
    return <Line text="Chờ bạn chơi bắt đầu hoạt động" />;
  }
  return <ReadyCountDown room={room} />;
}

function Play({ room, press, onChooseTopics }: Props) {
  return (
    <View style={styles.play}>
      <View style={styles.ring}>
        <CircleCountDown room={room} />
      </View>
      {isGuessing(room) && (
        <>
          <View style={styles.box}>
            <Words room={room} />
          </View>
          {room.phase?.status === STATUS_PLAYING.PLAYING && <Suggest {...room} />}
        </>
      )}
      {room.info.activity === CLUB_ACTIVITY.MINI_TALK && (
        <>
          <ListTopic
            {...room}
            onTurn={(place) => press({ type: 'turnTo', place })}
            onChooseTopics={onChooseTopics}
          />
          <ListHint {...room} />
        </>
      )}
    </View>
  );
}

function Words({ room }: { room: Room }) {
  switch (room.phase?.status) {
    case STATUS_PLAYING.PRE_START:
      return (
        <Text size={18} style={styles.line}>
          {'Lượt chơi đầu tiên '}
          <Name of={shortName(userAs(room, ROLE.owner1))} />
          {' hãy mô tả từ vựng cho '}
          <Name of={shortName(userAs(room, ROLE.owner2))} />
          {' đoán nhé.'}
        </Text>
      );
    case STATUS_PLAYING.PLAYING:
      return room.cards && isUsedUp(room.cards) ? null : <GuessWordCard {...room} />;
    case STATUS_PLAYING.PRE_SWITCH:
      return <BodyPreSwitch room={room} />;
    default:
      return null;
  }
}

const Name = ({ of: name }: { of: string }) => <Text style={styles.name}>{name}</Text>;

const styles = StyleSheet.create({
  waiting: { flex: 1, gap: ratioW(24), paddingTop: ratioW(40), alignItems: 'center' },
  line: { textAlign: 'center' },
  play: { flex: 1, gap: ratioW(16), paddingHorizontal: ratioW(24) },
  ring: { alignItems: 'center' },
  box: {
    height: ratioW(230),
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: ratioW(24),
    backgroundColor: CommonColors.white,
  },
  name: { color: CommonColors.jade_green },
});
