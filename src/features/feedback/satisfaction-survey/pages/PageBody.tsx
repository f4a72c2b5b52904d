import { useEffect } from 'react';
import { Keyboard, ScrollView, StyleSheet } from 'react-native';

import { TapSurface } from '#/components/Pressable';
import { trackingScreen } from '#/services/tracking';
import { ratioW } from '#/theme/scale';

import { KINDS, type Answer, type KnownPage } from '../survey';
import { FeedBackBox } from './FeedBackBox';
import { SelectionComponent } from './SelectionComponent';
import { StarRating } from './StarRating';
import { YesNoComponent } from './YesNoComponent';

interface Props {
  page: KnownPage;
  answer?: Answer;
  onAnswer: (answer: Answer) => void;
}

/** The part of a page in which the learner answers its question. */
export function PageBody(props: Props) {
  const { screen_type } = props.page;
  const { name } = KINDS[screen_type];
  useEffect(() => trackingScreen(name), [name]);

  return (
    <ScrollView
      bounces={false}
      keyboardShouldPersistTaps="handled"
      style={styles.scroll}
      contentContainerStyle={
        screen_type === 'IMPROVEMENT_FEEDBACK' ? styles.fitted : styles.content
      }
    >
      <TapSurface style={styles.body} onPress={Keyboard.dismiss}>
        <Question {...props} />
      </TapSurface>
    </ScrollView>
  );
}

function Question({ page, answer, onAnswer }: Props) {
  switch (page.screen_type) {
    case 'IS_PRACTICAL_SCENARIO':
      return <YesNoComponent answer={answer as boolean | undefined} onAnswer={onAnswer} />;
    case 'IMPROVEMENT_FEEDBACK':
      return <FeedBackBox answer={answer as string | undefined} onAnswer={onAnswer} />;
    case 'JOB':
      return <SelectionComponent jobs={page.data} onAnswer={onAnswer} />;
    default:
      return (
        <StarRating
          kind={page.screen_type}
          description={page.description}
          answer={answer as number | undefined}
          onAnswer={onAnswer}
        />
      );
  }
}

const styles = StyleSheet.create({
  scroll: { flex: 1 },
  content: { flexGrow: 1 },
  // The text box is never taller than the page. If the keyboard makes the page smaller, the box shrinks,
  // too, and its text scrolls.
  fitted: { flex: 1 },
  body: {
    flexGrow: 1,
    flexShrink: 1,
    justifyContent: 'center',
    paddingVertical: ratioW(24),
    paddingHorizontal: ratioW(24),
  },
});
