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

/** What the card says when the learner sees the topic with the number 12. */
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
  ['elsewhere', lesson, ['BÀI HỌC TIẾP THEO', 'Hello', 'Vào học']],
  ['begun', { ...lesson, is_continue: true }, ['BẠN ĐANG HỌC', 'Hello', 'Tiếp tục']],
  [
    'the first one of all',
    { ...lesson, is_continue: true, is_first_lesson: true },
    ['BÀI HỌC ĐẦU TIÊN', 'Hello', 'Tiếp tục'],
  ],
  ['in sight', { ...lesson, topic_id: 12 }, []],
  // A number and a text are two ids.
  [
    'of a topic named by a text',
    { ...lesson, topic_id: '12' },
    ['BÀI HỌC TIẾP THEO', 'Hello', 'Vào học'],
  ],
  ['without an id', { ...lesson, lesson_id: undefined }, []],
])('offers the next lesson: %s', (_, next, texts) => expect(showTopic(next)).toEqual(texts));

it('waits until the learner has been greeted', () => {
  expect(showTopic(lesson, { isGreeted: false })).toEqual([]);
});

it('leaves its place to the offer of a lesson of their own', () => {
  expect(showTopic({ ...lesson, lesson_id: undefined }, { group: 'B' })).not.toEqual([]);
});
