import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated from 'react-native-reanimated';

import { Staged, useTimeline } from '#/components/graphics/Staged';
import { GlobalAnswerChoose, ROW_HEIGHT } from '#/components/sentences/GlobalAnswerChoose';
import { OrderList } from '#/components/sentences/OrderList';
import { Instruction } from '#/components/steps/Instruction';
import { useSpringEntrance } from '#/components/steps/spring-entrance';
import { useShuffled } from '#/hooks/shuffled';
import { GlobalAudioPlayer } from '#/media/players/GlobalAudioPlayer/GlobalAudioPlayer';
import { CommonColors } from '#/theme/colors';
import { ratioW } from '#/theme/scale';
import { CommonSize } from '#/theme/sizes';

import { QuestionFooter } from '../parts/QuestionFooter';
import type { StageTestQuestionProps } from '../question';
import type { IdeasQuestion, PlacedIdea, QuestionOf } from '../records';
import { useRevealed } from './use-revealed';

type Step = StageTestQuestionProps<QuestionOf<'listening_3'>>;

const RIGHT_AFTER = 2000;
/** How much later each row appears than the one above it, in milliseconds. */
const STAGE = 100;

/**
 * The ideas in the order in which the learner left them. If no answer has been saved, `answers` contains
 * plain texts in the right order.
 */
const ideasOf = ({ answers }: IdeasQuestion): PlacedIdea[] =>
  (answers ?? []).map((idea, place) =>
    typeof idea === 'string' ? { value: idea, order: place + 1 } : idea,
  );

const inOrder = (ideas: readonly PlacedIdea[]) => [...ideas].sort((a, b) => a.order - b.order);

/** The main ideas of a recording. The learner drags them into the order in which they hear them. */
export function TabDragListen(step: Step) {
  const { data, isShowResult = false, saveData } = step;
  const ideas = ideasOf(data);
  const mixed = useShuffled(ideas);
  const [ordered, setOrdered] = useState<PlacedIdea[]>();
  const isRevealed = useRevealed(isShowResult, RIGHT_AFTER);
  const saved = isRevealed ? inOrder(ideas) : ideas;
  const rows = isShowResult ? saved : (ordered ?? mixed);

  /** The height that the longest text needs. All rows get the same height, which is never less than this. */
  const [least, setLeast] = useState(0);
  const [room, setRoom] = useState(Infinity);
  const rowHeight = Math.max(least, Math.min(ROW_HEIGHT, room / rows.length));
  const stages = rows.length + 3;
  const [time] = useTimeline({ length: stages, duration: stages * STAGE });
  const { fromAbove } = useSpringEntrance();
  const { fromBelow, leave, comeBack } = useSpringEntrance();
  const [isLeaving, setLeaving] = useState(false);

  /**
   * Saves the answer while the audio player slides away. If this was the last answer and the test couldn't
   * be ended, the player returns.
   */
  async function save(answer: Parameters<typeof saveData>[0]) {
    setLeaving(true);
    leave();
    const isSaved = await saveData(answer);
    if (!isSaved) comeBack();
    setLeaving(isSaved);
    return isSaved;
  }

  const answer = () => ({
    fields: { answers: rows },
    isRight: rows.every(({ order }, place) => order === place + 1),
  });

  return (
    <View style={styles.question}>
      <Animated.View style={[styles.title, fromAbove]}>
        <Instruction text="Nghe và sắp xếp thứ tự  LẠI CÁC Ý CHÍNH" />
      </Animated.View>
      <View style={styles.list} onLayout={({ nativeEvent }) => setRoom(nativeEvent.layout.height)}>
        <OrderList
          data={rows}
          keyOf={({ order }) => String(order)}
          rowHeight={rowHeight}
          onOrder={setOrdered}
          disable={isShowResult}
          renderItem={({ item: { value, order }, index, drag }) => (
            <Staged time={time} from={index + 1} to={index + 4} x={-CommonSize.srcWidth}>
              <GlobalAnswerChoose
                content={value}
                index={index}
                number={order - 1}
                isChecked={isShowResult}
                disable={isShowResult}
                drag={drag}
                onHeight={(height) => setLeast((before) => Math.max(before, height))}
                containerStyle={[styles.row, { height: rowHeight }]}
              />
            </Staged>
          )}
        />
      </View>
      <QuestionFooter
        step={{ ...step, saveData: save }}
        answer={answer}
        style={!isShowResult && styles.footer}
      />
      <Animated.View style={fromBelow}>
        <GlobalAudioPlayer
          uri={data.audio ?? undefined}
          subs={data.subtitles ?? undefined}
          isAutoPlay={false}
          isShowIconSlow={isShowResult}
          isHeld={isLeaving}
        />
      </Animated.View>
    </View>
  );
}

const styles = StyleSheet.create({
  question: { flex: 1, alignSelf: 'stretch' },
  title: { paddingTop: ratioW(16), paddingBottom: ratioW(24) },
  list: { flex: 1, marginHorizontal: ratioW(23) },
  // The border keeps the texts of two rows apart.
  row: { width: '100%', borderTopWidth: 2, borderColor: CommonColors.white },
  footer: { paddingHorizontal: ratioW(80) },
});
