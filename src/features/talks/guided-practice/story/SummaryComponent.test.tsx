import { act, fireEvent, render, screen } from '@testing-library/react-native';

import { popupAddWordRef, popupChoosePhraseRef } from '#/components/overlay-refs';
import type { RequestPayload } from '#/store/answer';

import type { LongSentenceResult } from './records';
import { SummaryComponent } from './SummaryComponent';

const mockDispatch = jest.fn();
jest.mock('react-redux', () => ({ useDispatch: () => mockDispatch }));
jest.mock('react-native-safe-area-context', () => ({
  useSafeAreaInsets: () => ({ top: 0, bottom: 0 }),
}));
jest.mock('#/services/tracking');

const requests = () =>
  mockDispatch.mock.calls.map(
    ([{ payload }]) => payload as Required<RequestPayload<object, LongSentenceResult>>,
  );
const press = (name: string) => fireEvent.press(screen.getByRole('button', { name }));

const finishSaves = jest.fn((_onLate: () => void) => Promise.resolve(true));
const onNext = jest.fn();
async function open() {
  render(<SummaryComponent lesson_detail_id={5} finishSaves={finishSaves} onNext={onNext} />);
  await act(async () => {});
}

beforeEach(() => jest.clearAllMocks());

it('saves the answers again before it requests the story again', async () => {
  let endSaves: (isWhole: boolean) => void = () => {};
  finishSaves.mockReturnValueOnce(new Promise((resolve) => (endSaves = resolve)));
  await open();
  expect(requests()).toHaveLength(0);
  await act(async () => endSaves(false));
  expect(requests()).toMatchObject([{ data: { lesson_detail_id: 5 } }]);

  act(() => requests()[0]!.onFail({}));
  await act(async () => press('Thử lại'));
  expect(finishSaves).toHaveBeenCalledTimes(2);
  expect(requests()).toHaveLength(2);
  press('Về màn learn');
  expect(onNext).toHaveBeenCalledTimes(1);
});

it('requests the story again when an answer has been saved late', async () => {
  await open();
  act(() => requests()[0]!.onSuccess({ text_answer: 'Tea.' }));
  act(() => finishSaves.mock.lastCall?.[0]());
  expect(requests()).toHaveLength(2);
  act(() => requests()[1]!.onSuccess({ text_answer: 'Tea. Milk.' }));
  screen.getByText('Tea. Milk.');
});

it.each<[string, LongSentenceResult, unknown[]]>([
  [
    'the sentences that the learner chooses',
    { title: 'My drink', text_answer: 'Tea. Milk.', separated_sentences: ['Tea.', 'Milk.'] },
    ['Tea. Milk.', 'ADD_SENTENCE', undefined, undefined, 'QUIBO_SUMMARY'],
  ],
  [
    'the title of a story that isn’t divided into sentences',
    { title: 'My drink', text_answer: 'Tea.', audio: 'drink.mp3' },
    ['My drink', 'ADD_SENTENCE', undefined, 'drink.mp3', 'QUIBO_SUMMARY'],
  ],
])('saves %s, and continues once that has worked', async (_, text, saved) => {
  const add = { onShow: jest.fn(), onReload: jest.fn() };
  const detach = [
    popupAddWordRef(add),
    popupChoosePhraseRef({ handleShow: ({ data, handleNext }) => handleNext([data[0]!]) }),
  ];
  await open();
  press('Lưu lại');
  expect(add.onShow).not.toHaveBeenCalled();
  act(() => requests()[0]!.onSuccess(text));
  press('Lưu lại');

  const [[...given]] = add.onShow.mock.calls;
  expect(given.slice(0, 5)).toEqual(saved);
  expect(given[6]).toEqual(text.separated_sentences?.slice(0, 1));
  expect(onNext).not.toHaveBeenCalled();
  given[5]([]);
  expect(onNext).toHaveBeenCalledTimes(1);
  detach.forEach((undo) => undo());
});
