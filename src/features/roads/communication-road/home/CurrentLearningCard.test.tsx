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

/** Renders the card for a learner who sees the topics 11 and 12, and returns the card's texts. */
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
  [
    'offers the next lesson while its topic is out of sight',
    lesson,
    ['BÀI HỌC TIẾP THEO', 'Hello', 'Vào học'],
  ],
  [
    'offers to continue a lesson that has been begun',
    { ...lesson, is_continue: true },
    ['BẠN ĐANG HỌC', 'Hello', 'Tiếp tục'],
  ],
  [
    'announces the very first lesson as such',
    { ...lesson, is_continue: true, is_first_lesson: true },
    ['BÀI HỌC ĐẦU TIÊN', 'Hello', 'Tiếp tục'],
  ],
  ['shows nothing while the topic of the next lesson is in sight', { ...lesson, topic_id: 12 }, []],
  [
    'treats the topic ids 12 and "12" as different',
    { ...lesson, topic_id: '12' },
    ['BÀI HỌC TIẾP THEO', 'Hello', 'Vào học'],
  ],
  ['shows nothing for a lesson without an id', { ...lesson, lesson_id: undefined }, []],
])('%s', (_, next, texts) => expect(showTopic(next)).toEqual(texts));

it('shows nothing until the learner has been greeted', () => {
  expect(showTopic(lesson, { isGreeted: false })).toEqual([]);
});

it('invites learners in group B to create their own lesson, rather than offering the next one', () => {
  expect(showTopic({ ...lesson, lesson_id: undefined }, { group: 'B' })).not.toEqual([]);
});
