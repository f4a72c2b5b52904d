/*
 * Keeps the offered topics, the ticked ones and the last confirmed choice apart. The offer is
 * taken once, from the first cards that contain topics, and later cards don't alter it. Ticks are
 * only a draft: confirming sends them and makes them the choice to which closing the panel
 * returns. All this lasts as long as the component stays mounted, even while `isVisible` is false.
 */
import { useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { GlobalButton } from '#/components/buttons/GlobalButton';
import { Icon } from '#/components/graphics/Icon';
import { Pressable } from '#/components/Pressable';
import { Text } from '#/components/Text';
import { RoomPanel } from '#/features/club/club-base/RoomPanel';
import type { ClubLearnTopic } from '#/features/club/club-game/records';
import type { Room } from '#/features/club/club-game/room';
import { CommonColors } from '#/theme/colors';
import { ratioW } from '#/theme/scale';

interface Props extends Pick<Room, 'cards'> {
  isVisible: boolean;
  /** Returns whether the choice has reached the room. */
  onConfirm: (topics: string[]) => boolean;
  onClose: () => void;
}

/**
 * Returns each topic once, in the order of the cards. Without cards, `names` is undefined, and a
 * set made from that is empty, so the result is an empty list.
 */
const topicsOf = (cards: Room['cards']) => {
  const names = (cards?.data as ClubLearnTopic[] | undefined)?.map(({ topic }) => topic);
  return [...new Set(names)].filter((name) => name !== undefined);
};

/**
 * Compares two choices regardless of order: [A, B] equals [B, A]. Equal lengths and one-way
 * inclusion are enough only because neither list contains duplicates, which `topicsOf` and
 * `toggle` ensure.
 */
const hasSame = (some: string[], others: string[]) =>
  some.length === others.length && some.every((each) => others.includes(each));

/** Lets the first player choose among the topics with which the talk began. */
export function ModalChooseTopic({ cards, isVisible, onConfirm, onClose }: Props) {
  const [offered, setOffered] = useState<string[]>([]);
  const [ticked, setTicked] = useState<string[]>([]);
  /**
   * The choice that the learner last confirmed. Undefined before the first change, while all topics are in
   * use.
   */
  const confirmed = useRef<string[]>(undefined);

  const topics = topicsOf(cards);
  // Setting state while rendering makes React render again at once, before the children. The check
  // for an empty offer stops this from repeating, and keeps topics selectable after the room has
  // begun to deal fewer of them.
  if (!offered.length && topics.length) {
    setOffered(topics);
    setTicked(topics);
  }

  function toggle(topic: string) {
    setTicked((now) =>
      now.includes(topic) ? now.filter((each) => each !== topic) : [...now, topic],
    );
  }

  function confirm() {
    if (!hasSame(confirmed.current ?? offered, ticked)) {
      // If sending fails, the panel stays open with its ticks, and `confirmed` still holds the
      // last choice that was sent.
      if (!onConfirm(ticked)) return;
      confirmed.current = ticked;
    }
    onClose();
  }

  function discard() {
    setTicked(confirmed.current ?? offered);
    onClose();
  }

  return (
    <RoomPanel
      isVisible={isVisible}
      title="Chọn chủ đề giao tiếp"
      buttons={
        <GlobalButton
          isLinear
          text="Xác nhận"
          disabled={!ticked.length}
          bgDisable={CommonColors.gray9}
          onPress={confirm}
        />
      }
      onClose={discard}
    >
      <View style={styles.topics}>
        {offered.map((topic) => (
          <Topic
            key={topic}
            topic={topic}
            isTicked={ticked.includes(topic)}
            onPress={() => toggle(topic)}
          />
        ))}
      </View>
    </RoomPanel>
  );
}

interface TopicProps {
  topic: string;
  isTicked: boolean;
  onPress: () => void;
}

/**
 * The mark keeps its width without a tick, so the text doesn't shift when the topic is pressed.
 */
const Topic = ({ topic, isTicked, onPress }: TopicProps) => (
  <Pressable
    role="checkbox"
    checked={isTicked}
    style={[styles.topic, isTicked && styles.ticked]}
    onPress={onPress}
  >
    <View style={styles.mark}>
      {isTicked && <Icon name="check" size={ratioW(18)} color={CommonColors.jade_green} />}
    </View>
    <Icon name="message" size={ratioW(20)} color={CommonColors.orange4} />
    <Text size={14} weight="semibold" style={styles.name}>
      {topic}
    </Text>
  </Pressable>
);

const styles = StyleSheet.create({
  topics: { flexDirection: 'row', flexWrap: 'wrap', gap: ratioW(12) },
  topic: {
    width: ratioW(157),
    minHeight: ratioW(56),
    flexDirection: 'row',
    alignItems: 'center',
    gap: ratioW(8),
    padding: ratioW(10),
    borderWidth: 1,
    borderRadius: ratioW(16),
    borderColor: CommonColors.gray18,
    backgroundColor: CommonColors.white,
  },
  ticked: { borderColor: CommonColors.jade_green, backgroundColor: CommonColors.jade_green9 },
  name: { flex: 1 },
  mark: { width: ratioW(18) },
});
