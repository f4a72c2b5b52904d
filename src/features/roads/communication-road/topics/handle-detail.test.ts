import { popupCantLearnRef, popupLookRef, registerRef } from '#/components/overlay-refs';
import type { TopicLesson } from '#/features/course/learn-feed/topics';
import { GlobalVariable } from '#/services/global-variable';
import { navigate } from '#/services/navigation';
import { trackPress } from '#/services/tracking';

import { handleDetail } from './handle-detail';

jest.mock('#/services/navigation');
jest.mock('#/services/tracking');

let happened: string[];
const note = (what: string) => () => void happened.push(what);

popupCantLearnRef({ onShow: note('first lesson comes first') });
popupLookRef({ onShow: note('locked') });
registerRef({ onShow: note('sign up'), onShowTitle: note('sign up') });

beforeEach(() => {
  happened = [];
  jest.mocked(trackPress).mockImplementation(note('tracked'));
  jest.mocked(navigate).mockImplementation((route) => void happened.push(route));
});

function press(lesson: Partial<TopicLesson>, { disable = false, token = '' } = {}) {
  GlobalVariable.accessToken = token;
  handleDetail(
    { lesson_id: 7, ...lesson },
    {
      topicId: 1,
      disable,
      handlePressItem: (isOpening) => void happened.push(`pressed ${isOpening}`),
      dispatch: (action) => {
        happened.push(action.type);
        return action;
      },
    },
  );
  return happened;
}

const MISSION = 'UPDATE_IS_SHOW_TOOLTIP_MISSION';
const OPENED = [MISSION, 'tracked', 'pressed true', 'UPDATE_INDEX_FOCUSING'];

it.each<[string, Partial<TopicLesson>, object, string[]]>([
  [
    'asks the learner to do the very first lesson before any other',
    { access_type: 'USER' },
    { disable: true },
    ['first lesson comes first'],
  ],
  [
    'asks a guest to sign up for a lesson that needs an account',
    { access_type: 'USER' },
    {},
    [MISSION, 'sign up'],
  ],
  [
    'asks a guest to sign up even if the lesson is also locked',
    { access_type: 'PRO', status: 'LOCK' },
    {},
    [MISSION, 'sign up'],
  ],
  [
    'says why a locked lesson stays closed',
    { access_type: 'PRO', status: 'LOCK' },
    { token: 't' },
    [MISSION, 'tracked', 'locked', 'pressed false'],
  ],
  ['opens a lesson that is free for guests', {}, {}, [...OPENED, 'COMMUNICATE_STUDY_SCREEN']],
])('%s', (_, lesson, learner, steps) => {
  expect(press(lesson, learner)).toEqual(steps);
});

it.each<[Partial<TopicLesson>, string, (lesson: TopicLesson) => object]>([
  [
    { type: 'GPT_PRODUCE', has_outline: true },
    'SITUATION_OUTLINE_FROM_LEARNFEED',
    (item) => ({ item, isFromLearnfeed: true, lessonId: 7 }),
  ],
  [
    { type: 'DELIBERATE_PRACTICE', has_outline: true },
    'PRACTICE_STACK',
    (data) => ({ data, isFromLearnfeed: true }),
  ],
  [{ type: 'VIDEO', has_outline: true }, 'COMMUNICATE_OUTLINE_SCREEN', () => ({ lesson_id: 7 })],
  [
    { type: 'PRODUCE' },
    'COMMUNICATE_STUDY_SCREEN',
    () => ({ lesson_id: 7, isFromLearnFeed: false }),
  ],
])('opens %o in %s', (lesson, route, params) => {
  press(lesson);
  expect(navigate).toHaveBeenLastCalledWith(route, params({ lesson_id: 7, ...lesson }));
});
