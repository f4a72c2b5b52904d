/*
 * Checks that a second press in the same moment as the first changes nothing.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';

import { renderInHost } from '#/components/testing/render-in-host';

import { VideoQuestionCard } from './VideoQuestionCard';

const qa = { question: 'What does she buy?', answer_1: 'Apples', answer_2: 'A hat' };

it('accepts only one answer when two fingers press both', () => {
  const onAnswer = jest.fn();
  renderInHost(<VideoQuestionCard isShowAnswer qa={qa} onAnswer={onAnswer} />);
  // The outer `act` holds back the render until both presses are done, so `disabled` can't stop
  // the second one.
  act(() => {
    fireEvent.press(screen.getByLabelText('A hat'));
    fireEvent.press(screen.getByLabelText('Apples'));
  });
  // One call, with false, because "A hat" is `answer_2`, the wrong answer.
  expect(onAnswer.mock.calls).toEqual([[false]]);
  expect(screen.getByLabelText('A hat: sai')).toBeTruthy();
  expect(screen.getByLabelText('Apples')).toBeDisabled();
});
