import { handleShowPopupRegister } from '#/components/windows/popup-facade';
import { mayLearn } from '#/features/course/learn-feed/access';
import type { SuggestLesson } from '#/features/course/learn-feed/topics';
import { GlobalVariable } from '#/services/global-variable';
import { navigate, navigationRef } from '#/services/navigation';

import { openSuggestedLesson } from './open-lesson';

jest.mock('#/components/windows/popup-facade', () => ({ handleShowPopupRegister: jest.fn() }));
jest.mock('#/services/navigation', () => ({
  navigate: jest.fn(),
  navigationRef: { isReady: () => true, reset: jest.fn() },
}));

beforeEach(() => jest.clearAllMocks());

it.each<[SuggestLesson, string, (lesson: SuggestLesson) => object]>([
  [
    { lesson_id: 1, lesson_type: 'GPT_PRODUCE', has_outline: true },
    'SITUATION_OUTLINE_FROM_LEARNFEED',
    (item) => ({ item, isFromLearnfeed: true }),
  ],
  [{ lesson_id: 2, has_outline: true }, 'COMMUNICATE_OUTLINE_SCREEN', () => ({ lesson_id: 2 })],
  [{ lesson_id: 3, lesson_type: 'VIDEO' }, 'COMMUNICATE_STUDY_SCREEN', () => ({ lesson_id: 3 })],
])('opens %j on %s', (lesson, screen, params) => {
  openSuggestedLesson(lesson);
  expect(navigate).toHaveBeenCalledWith(screen, params(lesson));
});

it('has a guided practice lead back to the tabs', () => {
  const lesson: SuggestLesson = { lesson_id: 4, lesson_type: 'DELIBERATE_PRACTICE' };
  openSuggestedLesson(lesson);
  expect(navigationRef.reset).toHaveBeenCalledWith({
    index: 1,
    routes: [{ name: 'BOTTOM_TAB' }, { name: 'PRACTICE_STACK', params: { data: lesson } }],
  });
});

it.each<[SuggestLesson['access_type'], string | undefined, boolean]>([
  ['PRO', undefined, false],
  ['USER', undefined, false],
  ['USER', 'token', true],
  ['DEVICE', undefined, true],
  [undefined, undefined, true],
])('a lesson for %p, with the token %p: %p', (access_type, token, isAllowed) => {
  GlobalVariable.accessToken = token as never;
  expect(mayLearn({ access_type })).toBe(isAllowed);
  expect(handleShowPopupRegister).toHaveBeenCalledTimes(isAllowed ? 0 : 1);
});
