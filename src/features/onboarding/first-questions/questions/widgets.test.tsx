import { fireEvent, render, screen } from '@testing-library/react-native';

import { pass } from '#/components/testing/render-in-host';
import { trackingData } from '#/services/tracking';

import { QuestionItem } from './QuestionItem';
import { SelectDetailItem } from './SelectDetailItem';
import { SelectItem } from './SelectItem';

jest.mock('#/services/tracking', () => ({ trackingData: jest.fn() }));

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

const data = ['Một', 'Hai', 'Ba', 'Bốn', 'Năm'].map((answer, index) => ({
  answer,
  submit_answer: `code_${index + 1}`,
  display_object: index === 1 ? ['nguoi_di_lam'] : ['hoc_sinh', 'nguoi_di_lam'],
}));
const press = (name: string) => fireEvent.press(screen.getByText(name));
const button = (name: string) => screen.getByRole('button', { name });

it('takes only the first answer of a single choice, however fast others are pressed', () => {
  const onNext = jest.fn();
  render(<QuestionItem data={data} onNext={onNext} />);
  const other = screen.getByText('Ba');
  press('Hai');
  fireEvent.press(other);
  expect(onNext.mock.calls).toEqual([['code_2']]);
});

it("offers the answers for the learner's age, and reports the ticked codes in the order of the list", () => {
  const onNext = jest.fn();
  render(<SelectItem data={data} age="hoc_sinh" onNext={onNext} />);
  expect(screen.queryByText('Hai')).toBeNull();
  expect(button('Tiếp tục')).toBeDisabled();
  ['Năm', 'Một', 'Ba', 'Ba'].forEach(press);
  press('Tiếp tục');
  expect(onNext.mock.calls).toEqual([['code_1,code_5']]);
});

it('requires exactly three topics', () => {
  const onNext = jest.fn();
  render(<SelectDetailItem data={data} onNext={onNext} />);
  expect(button('0/3')).toBeDisabled();
  ['Bốn', 'Hai', 'Một', 'Ba'].forEach(press);
  expect(screen.getByRole('checkbox', { name: 'Ba' })).toBeDisabled();
  press('Hai');
  expect(button('2/3')).toBeDisabled();
  press('Năm');
  press('Tiếp tục');
  pass(0);
  expect(onNext.mock.calls).toEqual([['code_1,code_4,code_5']]);
  const gestures = jest.mocked(trackingData).mock.calls.map(([{ gesture }]) => gesture);
  expect(gestures).toEqual(['tap', 'tap', 'tap', 'untap', 'tap']);
});
