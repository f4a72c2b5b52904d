/*
 * Checks on the real store, with only the transport mocked, that a stage is opened by itself after
 * a load but not against the learner's wish. The order of the served replies matters: the course
 * comes first, then the lessons of its current stage.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';
import { RefreshControl } from 'react-native';

import { renderRoute, wait } from '#/components/testing/render-route';
import { accounts } from '#/features/account/accounts/feature';
import { learnFeed } from '#/features/course/learn-feed/feature';
import { serve } from '#/services/http/fake-server';
import { transmit } from '#/services/http/transport';
import { flagSlices } from '#/store/flags';
import { startStore } from '#/store/store';

import { listeningLessons } from '../feature';
import LearnListeningScreen from './LearnListeningScreen';

jest.mock('#/services/http/transport', () => ({ transmit: jest.fn() }));

const course = {
  stages: [{ stage_id: 1, name: 'Một' }],
  current_stage_id: 1,
  current_lesson_id: 5,
};
const lessons = { lessons: [{ lesson_id: 5 }] };

// The store is started once for the whole file.
beforeAll(() => startStore([{ slices: flagSlices }, accounts, learnFeed, listeningLessons]));
beforeEach(() => {
  jest.useFakeTimers();
  jest.mocked(transmit).mockReset();
});
afterEach(() => jest.useRealTimers());

it('opens the current stage, unless the learner closes it while the course reloads', async () => {
  const stage = () => screen.getByRole('button', { name: 'Một' });
  serve(course);
  serve(lessons);
  renderRoute('LIST_LISTEN_SCREEN', LearnListeningScreen);
  await wait(1000);
  expect(stage()).toBeExpanded();

  // Only the course is served this time, since a closed stage needs no lessons. The copy makes the
  // reply a new object, as a real reload would.
  serve({ ...course });
  act(() => screen.UNSAFE_getByType(RefreshControl).props.onRefresh());
  fireEvent.press(stage());
  await wait(1000);
  expect(stage()).not.toBeExpanded();
  expect(screen.queryByLabelText('Đang tải')).toBeNull();

  // Closing the stage counted for the previous reload only, so this one opens it again and needs
  // its lessons.
  serve({ ...course });
  serve(lessons);
  act(() => screen.UNSAFE_getByType(RefreshControl).props.onRefresh());
  await wait(1000);
  expect(stage()).toBeExpanded();
});
