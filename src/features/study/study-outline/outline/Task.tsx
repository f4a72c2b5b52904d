/*
 * Shows a task's title above either a practice card or a card of sentences. The first detail alone
 * decides which, and in a practice task any further details are ignored. The shared actions know
 * nothing of single sentences, so this component binds each detail to them.
 */
import { Fragment } from 'react';
import { StyleSheet, View } from 'react-native';

import { Text } from '#/components/Text';
import { CommonColors } from '#/theme/colors';
import { ratioW } from '#/theme/scale';

import type { OutlineTask, OutlineTaskDetail } from '../records';
import { card, MARGIN } from './look';
import { PracticeCard } from './PracticeCard';
import { Sentence } from './Sentence';

/** Props that all tasks of an outline share. */
export interface TaskActions {
  /**
   * The lesson's picture, which only a practice card shows.
   */
  thumbnail?: string;
  /**
   * Called without audio if the sentence has none, which stops the voices.
   */
  onHear: (audio?: string) => void;
  /**
   * Gets the whole record, because saving needs its texts, audio and present `is_saved`.
   */
  onSave: (sentence: OutlineTaskDetail) => void;
  onPractise: (practice: OutlineTaskDetail) => void;
}

/** A title with a list of sentences to learn, or with a talk in which to practise them. */
export function Task({ task, actions }: { task: OutlineTask; actions: TaskActions }) {
  // A task without details shows its title above an empty card.
  const { task_description, task_details: details = [] } = task;
  const [first] = details;

  // A separator precedes every sentence but the first, so three sentences have two. The index
  // serves as the key because the details have no id of their own.
  return (
    <View style={styles.task}>
      <Text role="heading" size={12} weight="bold" style={styles.title}>
        {task_description?.toUpperCase()}
      </Text>
      {first?.is_mini_produce ? (
        <PracticeCard
          practice={first}
          thumbnail={actions.thumbnail}
          onStart={() => actions.onPractise(first)}
        />
      ) : (
        <View style={card}>
          {details.map((detail, index) => (
            <Fragment key={index}>
              {index > 0 && <View style={styles.separator} />}
              <Sentence
                sentence={detail}
                onHear={() => actions.onHear(detail.audio)}
                onSave={() => actions.onSave(detail)}
              />
            </Fragment>
          ))}
        </View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  task: { gap: ratioW(10) },
  title: { marginHorizontal: ratioW(4), letterSpacing: 0.6, color: CommonColors.text8 },
  separator: { height: 1, marginHorizontal: MARGIN, backgroundColor: CommonColors.gray15 },
});
