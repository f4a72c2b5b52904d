/*
 * Feeds push messages to `onOpenNoti` and compares the navigation calls that result. Navigation
 * and `ask` are mocked, while the store and the lesson tables are real. `open` builds a message
 * from up to three parts, and `ways` gathers what was opened through either `navigate` or
 * `setRoot`. Pronunciation lessons get their own group because they open only after a reply.
 */
import { SCREEN_NAME, STACK_NAME } from '#/constants/route-names';
import { updateIPASelected } from '#/features/sounds/pronunciation/selected-lesson';
import { getCurrentRoute, navigate, setRoot } from '#/services/navigation';
import { ask } from '#/store/ask';
import { store } from '#/store/store';

import { onOpenNoti } from './open-noti';

jest.mock('#/services/navigation', () => ({
  navigate: jest.fn(),
  setRoot: jest.fn(),
  getCurrentRoute: jest.fn(),
}));
jest.mock('#/store/ask', () => ({ ask: jest.fn() }));

beforeEach(() => {
  jest.clearAllMocks();
  // Set before each test, because `clearAllMocks` keeps the return value that an earlier test has
  // given.
  jest.mocked(getCurrentRoute).mockReturnValue(SCREEN_NAME.HOME_SCREEN);
});

const open = (tab?: string, kind?: string, detail?: string) =>
  onOpenNoti({
    data: {
      router_button_tab: tab,
      router_button_discovery: kind,
      router_button_discovery_detail: detail,
    },
  });

/** The screens that were opened, with their parameters. */
const ways = () => [
  ...jest.mocked(navigate).mock.calls,
  ...jest.mocked(setRoot).mock.calls.map(([name]) => [name]),
];

const LEARN = 'tab_learnfeed';
/**
 * Only the name of the stack, because `ways` drops the parameters of `setRoot`.
 */
const HOME = [STACK_NAME.BOTTOM_TAB];
const NOTICES = [SCREEN_NAME.NOTIFICATION_HOME_SCREEN, { initTab: 'NOTI' }];

// "12_345" splits into level 12 and review 345, while "12_" has no second id, so that parameter is
// left out. "7_8" is refused for a pronunciation lesson, whose detail must be a single id.
// "toString" leads home because only the table's own keys count.
it.each([
  [
    [LEARN, 'hoc_tu', '12_345'],
    [
      SCREEN_NAME.LEARN_WORD_SCREEN,
      { level_id: 12, level_mission_user_id_vocabulary: 345, type: 'hoc_tu' },
    ],
  ],
  [
    [LEARN, 'on_tu', '12'],
    [SCREEN_NAME.LEARN_WORD_SCREEN, { level_id: 12, type: 'on_tu' }],
  ],
  [
    [LEARN, 'on_cum', '12_'],
    [SCREEN_NAME.LEARN_PHRASE_SCREEN, { level_id: 12, type: 'on_cum' }],
  ],
  // If the push is about the Learn tab but names no valid lesson, it leads home.
  [[LEARN, 'hoc_tu', '12; drop'], HOME],
  [[LEARN, 'hoc_tu', '-1'], HOME],
  [[LEARN, 'hoc_tu', '1.5'], HOME],
  [[LEARN, 'hoc_tu'], HOME],
  [[LEARN, 'ipa_practice', '7_8'], HOME],
  [[LEARN, 'toString', '12'], HOME],
  [[LEARN], HOME],
  [['tab_gym', 'hoc_tu', '12'], HOME],
  [['tab_dict'], HOME],
  [['tab_personal'], HOME],
  [['tab_elsewhere'], NOTICES],
  [[], NOTICES],
])('for a push with %j, opens %j', (push, way) => {
  open(...push);
  expect(ways()).toEqual([way]);
  expect(ask).not.toHaveBeenCalled();
});

it("opens nothing for a friend's nudge, and doesn't lead home while a popup is open", () => {
  open(LEARN, 'nudge_popup');
  // The route's name contains "modal", which is what holds back the way home.
  jest.mocked(getCurrentRoute).mockReturnValue('MODAL_REMINDER_FRIEND');
  open(LEARN);
  expect(ways()).toEqual([]);
});

describe('a pronunciation lesson', () => {
  const reply = { status: 200, data: { course_ipa_id: 5, questions: [] } };
  // The id stays a string here, whereas lessons of words and phrases turn theirs into numbers.
  const info = {
    isFromHome: true,
    type_learn: 'CAP_TU',
    id: 5,
    level_mission_user_id: '77',
  } as const;

  it('opens once its content has loaded', async () => {
    jest.mocked(ask).mockResolvedValue(reply);
    const dispatch = jest.spyOn(store, 'dispatch');
    open(LEARN, 'ipa_div_pair', '77');
    // `onOpenNoti` has already returned, but the lesson still waits for `ask`.
    expect(ways()).toEqual([]);
    await Promise.resolve();
    expect(dispatch).toHaveBeenCalledWith(updateIPASelected({ info }));
    expect(ways()).toEqual([
      [
        SCREEN_NAME.LEARN_IPA_SCREEN,
        { data: reply, info: { ...reply, ...info }, infoLession: info, isFromHome: true },
      ],
    ]);
  });

  it.each([
    ['the request fails', () => jest.mocked(ask).mockRejectedValue({ status: 500 })],
    [
      'the learner has opened another screen in the meantime',
      () =>
        jest.mocked(ask).mockImplementation(async () => {
          // The route changes inside `ask`, after `openIpaLesson` has noted where it started, so
          // the two routes differ once the reply is there.
          jest.mocked(getCurrentRoute).mockReturnValue(SCREEN_NAME.STUDY_SCREEN);
          return reply;
        }),
    ],
  ])('stays closed if %s', async (_, arrange) => {
    arrange();
    open(LEARN, 'ipa_div_pair', '77');
    await Promise.resolve();
    expect(ways()).toEqual([]);
  });
});
