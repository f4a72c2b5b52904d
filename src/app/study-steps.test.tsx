import { useRoute } from '@react-navigation/native';
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { Provider } from 'react-redux';

import { GlobalButton } from '#/components/buttons/GlobalButton';
import { WindowHost } from '#/components/windows/WindowHost';
import { MODAL_NAME, SCREEN_NAME } from '#/constants/route-names';
import { accounts } from '#/features/account/accounts/feature';
import { learnFeed } from '#/features/course/learn-feed/feature';
import { feedback } from '#/features/feedback/reports-and-surveys/feature';
import StudyScreen from '#/features/study/study-lessons/player/StudyScreen';
import { stepFamily, type StudyStepProps } from '#/features/study/study-lessons/step';
import type { Feature } from '#/services/feature';
import { sent, serve } from '#/services/http/fake-server';
import { getCurrentRoute, navigate, setRoot, type ParamsOf } from '#/services/navigation';
import { startStore, store } from '#/store/store';

import { core } from './core';
import { features } from './mounted';
import { wire } from './wiring';

jest.mock('#/services/http/transport', () => ({ transmit: jest.fn() }));
jest.mock('./services', () => ({ useScreenServices() {} }));
jest.mock('./mounted', () => ({ features: [] }));

const Step = ({ data, onNext }: StudyStepProps<{ title?: string }>) => (
  <GlobalButton text={data.data.title} onPress={onNext} />
);

function BreakScreen() {
  const { onNext } = useRoute().params as ParamsOf<typeof MODAL_NAME.SELVAN_SCREEN>;
  return <GlobalButton text="Nghỉ xong" onPress={onNext} />;
}

const newcomer: Feature = {
  steps: stepFamily({ BREAK: {} }, async () => ({ default: { BREAK: Step } })),
  screens: {
    [SCREEN_NAME.START_SCREEN]: async () => ({ default: () => null }),
    [MODAL_NAME.SELVAN_SCREEN]: async () => ({ default: BreakScreen }),
  },
};

/** Like the real `study` feature, but without its lazy import, which Jest can't follow. */
const study: Feature = {
  screens: { [SCREEN_NAME.STUDY_SCREEN]: async () => ({ default: StudyScreen }) },
};

const pass = () => act(() => jest.advanceTimersByTimeAsync(1000));

async function press(name: string) {
  await pass();
  fireEvent.press(screen.getByRole('button', { name }));
  await pass();
}

it('plays the steps of a new feature in a lesson, one of them on its own screen', async () => {
  jest.useFakeTimers();
  (features as Feature[]).push(core, accounts, learnFeed, feedback, study, newcomer);
  // Imported only now, because the navigator reads the list of features when its file is imported.
  const { StackNavigator } = jest.requireActual('./navigation/StackNavigator');
  wire();
  await startStore([...features]);
  setRoot(SCREEN_NAME.START_SCREEN);
  render(
    <Provider store={store}>
      <WindowHost>
        <StackNavigator />
      </WindowHost>
    </Provider>,
  );

  const types = ['BREAK', 'ANIMATION_BREAK', 'BREAK'];
  const lesson_details = types.map((type, id) => ({
    type,
    lesson_detail_id: id,
    data: { title: `Bước ${id}` },
  }));
  types.forEach(() => serve());
  act(() => navigate(SCREEN_NAME.STUDY_SCREEN, { dataSave: { lesson_details } }));
  await press('Bước 0');
  await press('Nghỉ xong');
  expect(getCurrentRoute()).toBe(SCREEN_NAME.STUDY_SCREEN);
  expect(screen.getByRole('button', { name: 'Bước 2' })).toBeOnTheScreen();
  expect(sent().map(({ body }) => body.lesson_detail_id)).toEqual([0, 1]);
});
