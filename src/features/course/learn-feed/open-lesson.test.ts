/*
 * Checks which screen `openLesson` puts on the navigation stack, with which params, and when a
 * guest is turned away. Each call of `open` renders the road screen above the tabs and then opens
 * a lesson from there, so the expected stacks show whether the road was kept, replaced or reset.
 * The sign-up popup is mocked and its calls are counted.
 */
import { act } from '@testing-library/react-native';

import { frontParams, renderRoute, stack } from '#/components/testing/render-route';
import { handleShowPopupRegister } from '#/components/windows/popup-facade';
import { GlobalVariable } from '#/services/global-variable';

import { mayLearn } from './access';
import { openLesson, type NamedLesson } from './open-lesson';
import type { AccessType } from './topics';

jest.mock('#/components/windows/popup-facade', () => ({ handleShowPopupRegister: jest.fn() }));

const TABS = 'BOTTOM_TAB';
const ROAD = 'HOME_WORD_SCREEN';
const STUDY = 'COMMUNICATE_STUDY_SCREEN';
const OUTLINE = 'COMMUNICATE_OUTLINE_SCREEN';
const TUTOR = 'SITUATION_OUTLINE_FROM_LEARNFEED';
const PRACTICE = 'PRACTICE_STACK';

const plan = { fromLearningChoice: true };
const film = { lesson_id: 1, type: 'VIDEO' };
const outlined = { lesson_id: 2, has_outline: true };
/**
 * `has_outline` is set here and in `practice` to show that the type decides first: neither may
 * land on the outline screen.
 */
const talk = { lesson_id: 3, type: 'GPT_PRODUCE', has_outline: true };
/**
 * Has no `type`, so the lesson must be recognised by `lesson_type`.
 */
const suggestedTalk = { lesson_id: 3, lesson_type: 'GPT_PRODUCE' };
const practice = { lesson_id: 4, type: 'DELIBERATE_PRACTICE', has_outline: true };
const record = { lesson_details: [] };

/**
 * The braces and `void` keep the boolean from becoming the callback's return value, as `act`
 * expects nothing or a promise.
 */
const open = (...lesson: Parameters<typeof openLesson>) => {
  renderRoute(ROAD, () => null);
  let isOpen: boolean | undefined;
  act(() => void (isOpen = openLesson(...lesson)));
  return isOpen;
};

beforeEach(() => {
  jest.clearAllMocks();
  // Every test starts as a guest. The lessons in the first table still open because they have no
  // `access_type`.
  GlobalVariable.accessToken = undefined;
});

// With `replace`, the film takes the road's place, but the talk and the practice are pushed above
// it. `isPracticeAlone` resets the stack, so the road is gone there too.
it.each<[NamedLesson, Parameters<typeof openLesson>[1], string[], object]>([
  [film, {}, [ROAD, STUDY], { lesson_id: 1 }],
  [film, { how: 'replace', plan }, [STUDY], { lesson_id: 1, ...plan }],
  [film, { record }, [ROAD, STUDY], { lesson_id: 1, dataSave: record }],
  [outlined, { how: 'replace', record }, [OUTLINE], { lesson_id: 2 }],
  [talk, { plan }, [ROAD, TUTOR], { item: talk, isFromLearnfeed: true, lessonId: 3, ...plan }],
  [suggestedTalk, {}, [ROAD, TUTOR], { item: suggestedTalk }],
  [talk, { how: 'replace', record }, [ROAD, TUTOR], { item: record, notNeedCallApi: true }],
  [practice, { how: 'replace', plan }, [ROAD, PRACTICE], { data: practice, ...plan }],
  [practice, { isPracticeAlone: true, plan }, [PRACTICE], { data: practice, ...plan }],
])('opens the screen for the lesson %j, with the options %j', (lesson, opening, routes, params) => {
  expect(open(lesson, opening)).toBe(true);
  expect(stack()).toEqual([TABS, ...routes]);
  // Compares only the listed params; additional ones don't fail the test.
  expect(frontParams()).toMatchObject(params);
});

it('invites a guest to sign up if the lesson needs an account', () => {
  expect(open({ ...film, access_type: 'USER' })).toBe(false);
  expect(stack()).toEqual([TABS, ROAD]);
  expect(handleShowPopupRegister).toHaveBeenCalledTimes(1);

  // The default guards `USER` and `PRO`. Passing `['PRO']` replaces that list, so the same lesson
  // now opens for a guest.
  expect(open({ ...film, access_type: 'USER' }, { guarded: ['PRO'] })).toBe(true);
  expect(stack()).toEqual([TABS, ROAD, STUDY]);
});

it.each<[AccessType | undefined, string | undefined, boolean]>([
  ['PRO', undefined, false],
  ['USER', undefined, false],
  ['USER', 'token', true],
  ['DEVICE', undefined, true],
  [undefined, undefined, true],
])(
  'checks a lesson with the access type %p for a learner with the token %p (allowed: %p)',
  (access_type, token, isAllowed) => {
    GlobalVariable.accessToken = token;
    expect(mayLearn({ access_type })).toBe(isAllowed);
    // The count starts at zero for each row because `beforeEach` clears the mock.
    expect(handleShowPopupRegister).toHaveBeenCalledTimes(isAllowed ? 0 : 1);
  },
);
