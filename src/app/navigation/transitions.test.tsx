import { act, screen } from '@testing-library/react-native';
import { StyleSheet, View } from 'react-native';

import { pass, renderInHost } from '#/components/testing/render-in-host';
import { CLUB_SCREENS } from '#/constants/club-routes';
import { SCREEN_NAME, STACK_NAME, type RouteName } from '#/constants/route-names';
import { TAB_SCREENS } from '#/constants/tab-routes';
import { getCurrentRoute, openLearnHome, push, setRoot } from '#/services/navigation';

import BottomTab from './BottomTab';
import ClubStack from './ClubStack';
import { COMMON_ROUTES, MODAL_ROUTES } from './routes';
import { StackNavigator } from './StackNavigator';

jest.mock('react-native/Libraries/Utilities/Platform', () => {
  const select = (of: Record<string, unknown>) => of.android ?? of.native ?? of.default;
  const android13 = { OS: 'android', Version: 33, constants: {}, isTesting: true, select };
  return { __esModule: true, default: android13 };
});
jest.mock('./screens', () => ({
  getScreen: (name: RouteName) => () => mockScreen(name),
  loadScreenAhead() {},
}));
jest.mock('../services', () => ({ useScreenServices() {} }));
jest.mock('../links', () => ({ openWaitingLink() {} }));
jest.mock('#/media/microphone/permission', () => ({ usePermissionService() {} }));
jest.mock('./GlobalBottomTab', () => ({ GlobalBottomTab: () => null }));
jest.mock('#/features/club/club-base/ClubRoot', () => ({
  ClubRoot: ({ children }: { children: unknown }) => children,
}));
jest.mock('#/features/club/club-matching/ModalFindFriend', () => ({ ModalFindFriend: () => null }));
jest.mock('#/features/club/club-lobby/notices/ChatNotificationBanner', () => ({
  ChatNotificationBanner: () => null,
}));

/** Draws a screen. All are empty, except the two that contain a navigator of their own. */
const mockScreen = (name: RouteName) => (
  <View testID={name}>
    {name === STACK_NAME.BOTTOM_TAB && <BottomTab />}
    {name === SCREEN_NAME.LEARN_CLUB_SCREEN && <ClubStack />}
  </View>
);

const HEIGHT = 800;

/**
 * Opens a screen above the current one, and returns how it starts to come in. The phone measures a
 * `KeyboardRoom` at that moment. It tells how far from the top the view is on the display, so the transforms
 * of everything around it count, and it never measures again.
 */
function open(name: RouteName) {
  act(() => push(name));
  const start = { top: 0, left: 0, opacity: 1 };
  const views = screen.getAllByTestId(name, { includeHiddenElements: true });
  for (let view = views.at(-1) ?? null; view; view = view.parent) {
    if (typeof view.type !== 'string') continue;
    const { transform = [], opacity = 1 } = StyleSheet.flatten(view.props.style) ?? {};
    start.opacity *= opacity;
    for (const { scale = 1, translateX = 0, translateY = 0 } of transform) {
      start.top = start.top * scale + (HEIGHT / 2) * (1 - scale) + translateY;
      start.left += translateX;
    }
  }
  return start;
}

/** Starts the app with these screens, one above the other. */
function begin(...[root, ...above]: RouteName[]) {
  setRoot(root!);
  renderInHost(<StackNavigator />);
  above.forEach((name) => act(() => push(name)));
  pass(1000);
}

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

/** One screen for each way to open above the tabs. None can be swiped, because tests can't draw that. */
const ABOVE_TABS = new Map(
  Object.entries(COMMON_ROUTES)
    .filter(([, { swipe }]) => swipe === false)
    .map(([name, { card }]) => [card, name]),
);

const { BOTTOM_TAB, AI_LUMORA_STACK, GYM_STACK } = STACK_NAME;

it.each<[string, RouteName[], readonly string[]]>([
  ['above the tabs', [BOTTOM_TAB], [...ABOVE_TABS.values()]],
  ['above a transparent screen', [BOTTOM_TAB, MODAL_ROUTES[0]!], [...ABOVE_TABS.values()]],
  ['in the Quibo tab', [AI_LUMORA_STACK], TAB_SCREENS[AI_LUMORA_STACK]],
  ['in the Gym', [GYM_STACK], TAB_SCREENS[GYM_STACK]],
  ['in the club', [BOTTOM_TAB, SCREEN_NAME.LEARN_CLUB_SCREEN], CLUB_SCREENS],
])('an old Android phone measures the room above the keyboard rightly %s', (_, start, names) => {
  begin(...start);
  expect(names.filter((name) => open(name as RouteName).top !== 0)).toEqual([]);
});

it('begins where the learner is when Android mounts the screens again', () => {
  begin(SCREEN_NAME.START_SCREEN);
  act(openLearnHome);
  screen.unmount();
  renderInHost(<StackNavigator />);
  expect(getCurrentRoute()).toBe(SCREEN_NAME.HOME_SCREEN);
});

it('fades transparent screens in without moving them', () => {
  begin(BOTTOM_TAB);
  for (const name of MODAL_ROUTES) expect(open(name)).toEqual({ top: 0, left: 0, opacity: 0 });
});
