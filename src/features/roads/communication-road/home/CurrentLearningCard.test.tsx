import { configureStore } from '@reduxjs/toolkit';
import { act, render, screen } from '@testing-library/react-native';
import { createRef } from 'react';
import { Provider } from 'react-redux';

import type { SuggestLesson } from '#/features/course/learn-feed/topics';

import { SituationHomeContext } from '../context';
import type { TopicRow } from '../rows';
import { CurrentLearningCard, type CurrentLearningHandle } from './CurrentLearningCard';

jest.mock('@react-navigation/native', () => ({
  ...jest.requireActual('@react-navigation/native'),
  useIsFocused: () => true,
}));

const row = (id: TopicRow['id']) => ({ item: { id, indexItem: 0 } });

/** Renders the card for a learner who sees the topics 11 and 12, and returns its texts. */
function showTopic(
  lesson: SuggestLesson,
  { isGreeted = true, group = 'A' }: { isGreeted?: boolean; group?: 'A' | 'B' } = {},
) {
  const state = {
    stage: { is_show_popup_continue: isGreeted },
    level: { learning_by_choice_ab_type: group },
    gym: { is_show_learning_by_choice_entry: true },
  };
  const card = createRef<CurrentLearningHandle>();
  render(
    <Provider store={configureStore({ reducer: () => state })}>
      <SituationHomeContext value={{ lesson_suggest_data: lesson }}>
        <CurrentLearningCard ref={card} covered={0} />
      </SituationHomeContext>
    </Provider>,
  );
  expect(screen.toJSON()).toBeNull();
  act(() => card.current?.handleUpdateShow([row(11), row(12)]));
  return screen.queryAllByText(/./).map(({ props }) => props.children as string);
}

const lesson: SuggestLesson = { lesson_id: 1, lesson_name: 'Hello', topic_id: 13 };

it.each<[string, SuggestLesson, string[]]>([
  ['is out of sight', lesson, ['BÀI HỌC TIẾP THEO', 'Hello', 'Vào học']],
  ['has been begun', { ...lesson, is_continue: true }, ['BẠN ĐANG HỌC', 'Hello', 'Tiếp tục']],
  [
    'is the first of all',
    { ...lesson, is_continue: true, is_first_lesson: true },
    ['BÀI HỌC ĐẦU TIÊN', 'Hello', 'Tiếp tục'],
  ],
  ['is in sight', { ...lesson, topic_id: 12 }, []],
  // The number 12 and the text '12' are different ids.
  [
    'belongs to a topic whose id is a text',
    { ...lesson, topic_id: '12' },
    ['BÀI HỌC TIẾP THEO', 'Hello', 'Vào học'],
  ],
  ['has no id', { ...lesson, lesson_id: undefined }, []],
])('shows the right texts, or none, for a next lesson that %s', (_, next, texts) =>
  expect(showTopic(next)).toEqual(texts),
);

it('shows nothing until the learner has been greeted', () => {
  expect(showTopic(lesson, { isGreeted: false })).toEqual([]);
});

it('offers learners in group B to make a lesson of their own instead', () => {
  expect(showTopic({ ...lesson, lesson_id: undefined }, { group: 'B' })).not.toEqual([]);
});
