/*
 * Tests the ways out of a world, its cards, its free talks and its music by rendering a real
 * WorldRun inside a route. The map and the conversation's view are replaced, and the latter's
 * replacement captures the game's context in mockGame. Tests use that context to show cards, send
 * conversation events and hush the music, then check the navigation stack, the requests sent and
 * what is on screen. Timers are fake, so animations and transitions finish only when a test waits
 * for them.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';

import { pressBack } from '#/components/testing/fake-back-button';
import { frontParams, renderRoute, stack, wait } from '#/components/testing/render-route';
import { accounts } from '#/features/account/accounts/feature';
import { MediaPlayer } from '#/platform/playback/media-player';
import { lastSent, sent, serve } from '#/services/http/fake-server';
import { transmit } from '#/services/http/transport';
import { goBack, navigate } from '#/services/navigation';
import { flagSlices } from '#/store/flags';
import { startStore } from '#/store/store';

import type { MiniGame } from '../mini-game';
import { readWorld } from '../read-world';
import type { CompletionCondition, RolePlayWorld } from '../records';
import { tinyWorld } from '../tiny-world';
import { WorldRun } from '../WorldRun';

const SURVEY = 'https://survey.test/a#phone=xxx';

jest.mock('react-native/Libraries/Utilities/BackHandler', () =>
  jest.requireActual('#/components/testing/fake-back-button'),
);
// The stored profile holds the phone number and id that the survey's address is expected to
// contain after a card's button was pressed.
jest.mock('#/platform/sealed-storage', () => ({
  sealedStorage: {
    read: async () => '{"user":{"profile":{"id":102,"phone":"0900"}}}',
    write: async () => {},
  },
}));
jest.mock('#/services/http/transport', () => ({ transmit: jest.fn() }));
jest.mock('../map/WorldMap', () => ({ WorldMap: () => null }));
/**
 * Jest lifts mock factories above the imports and lets them use outer variables only if their
 * names begin with "mock", so the prefix must stay.
 */
let mockGame: MiniGame;
// Renders nothing, but stores the context on each render, so mockGame holds the latest value after
// a state change.
jest.mock('../talk/Conversation', () => ({
  Conversation: function Talks() {
    mockGame = jest.requireActual('../mini-game').useMiniGame();
    return null;
  },
}));

const replay = jest.fn();

/**
 * Changes replace whole top-level fields of the tiny world. The survey is taken out first because
 * it is a prop of WorldRun, not part of the world's data.
 */
function open({ survey, ...changes }: { survey?: string } & Partial<RolePlayWorld> = {}) {
  const world = readWorld({ ...tinyWorld, ...changes });
  renderRoute('MINI_GAME_RIVE_SCREEN', () => (
    <WorldRun world={world} topicId={7} typeformUrl={survey} replay={replay} />
  ));
}

/** Presses the button twice. A double press must not do more than a single one. */
function press(name: string) {
  // Looked up once, before the first press, because that press may change or remove the button.
  const button = screen.getByRole('button', { name });
  fireEvent.press(button);
  fireEvent.press(button);
}

const showCard = (card: CompletionCondition) => act(() => mockGame.finish.show(card));

// The store is started once and shared by all tests here, whereas the mocks of requests and replay
// are reset before each one.
beforeAll(() => startStore([{ slices: flagSlices }, accounts]));
beforeEach(() => {
  jest.useFakeTimers();
  jest.mocked(transmit).mockReset();
  replay.mockReset();
});
afterEach(() => jest.useRealTimers());

describe('the card at the end of a quest', () => {
  const choose = async (action?: string) => {
    showCard({ title: 'Well done!', choices: [{ text: 'Go', action }] });
    press('Go');
    // Longer than the 500 ms a card takes to close, since the button's action runs only after
    // that.
    await wait(600);
  };

  // Only exitSave, exitNoSave and tryAgain have an effect, so a missing or unknown action must
  // merely close the card.
  it.each([undefined, 'closePopup', 'dance'])(
    'closes and does nothing else if its button has the action %p',
    async (action) => {
      open();
      await choose(action);
      expect(screen.queryByText('Well done!')).toBeNull();
      // The tabs and the world itself, so the learner is still in the world.
      expect(stack()).toHaveLength(2);
      expect(transmit).not.toHaveBeenCalled();
      expect(replay).not.toHaveBeenCalled();
    },
  );

  it('can be closed when it has no buttons', async () => {
    open();
    showCard({ title: 'Well done!' });
    // A card without buttons has a pressable area behind it with this label.
    press('Đóng');
    await wait(600);
    expect(screen.queryByText('Well done!')).toBeNull();
    expect(stack()).toHaveLength(2);
  });

  it('plays the world again if its button has the action tryAgain', async () => {
    open();
    await choose('tryAgain');
    // The button was pressed twice, yet the card accepts only its first press.
    expect(replay).toHaveBeenCalledTimes(1);
  });

  it('leads back without saving the result if its button has the action exitNoSave', async () => {
    open();
    await choose('exitNoSave');
    expect(stack()).toEqual(['BOTTOM_TAB']);
    expect(transmit).not.toHaveBeenCalled();
  });

  it('saves the result if its button has the action exitSave, and opens the survey with the learner’s phone number and id', async () => {
    serve({});
    open({ survey: SURVEY });
    await choose('exitSave');
    expect(sent()).toHaveLength(1);
    expect(lastSent()).toMatchObject({
      what: expect.stringMatching(/^POST .*role_play_complete$/),
      body: { topic_id: 7 },
    });
    expect(stack()).toEqual(['BOTTOM_TAB', 'WEBVIEW_SCREEN']);
    expect(frontParams()).toEqual({ url: 'https://survey.test/a#phone=0900&user_id=102' });
  });

  it('saves the result only once if the learner presses the Back button while the card closes', async () => {
    serve({});
    open();
    showCard({ choices: [{ text: 'Go', action: 'exitSave' }] });
    press('Go');
    // The card remains set during its closing animation, so Back still finds exitSave among its
    // choices and saves at once. The card's own delayed action must not save a second time.
    pressBack();
    await wait(600);
    expect(sent()).toHaveLength(1);
    expect(stack()).toEqual(['BOTTOM_TAB']);
  });
});

/**
 * Puts another screen on top while the world stays in the stack below it.
 */
const goAway = async () => {
  act(() => navigate('SETTING_SCREEN'));
  await wait(500);
};
const comeBack = async () => {
  act(() => goBack());
  await wait(500);
};

describe.each([
  ['the exit button', () => press('Thoát')],
  ['the Back button', pressBack],
])('%s', (_, leave) => {
  it('leads out of a world', () => {
    open();
    leave();
    expect(stack()).toEqual(['BOTTOM_TAB']);
  });

  // Both ways out call leave without an action. The profile is then not read, and the address gets
  // null for both values.
  it('opens the survey without the learner’s phone number and id', async () => {
    open({ survey: SURVEY });
    // Leaving the screen and coming back makes its Back handler the newest one, which runs before the
    // navigator's.
    await goAway();
    await comeBack();
    leave();
    expect(stack()).toEqual(['BOTTOM_TAB', 'WEBVIEW_SCREEN']);
    expect(frontParams()).toEqual({ url: 'https://survey.test/a#phone=null&user_id=null' });
    expect(transmit).not.toHaveBeenCalled();
  });
});

describe('a free talk', () => {
  // The free talk's route has functions among its parameters, and the navigator warns about them.
  beforeEach(() => jest.spyOn(console, 'warn').mockImplementation());
  afterEach(() => jest.mocked(console.warn).mockRestore());

  // Stage 0 leads to stage 1, which opens the free talk. There, verdict 0 picks the first choice
  // and returns to stage 1, a new free talk, while verdict 1 picks the second and reaches stage 2,
  // the farewell.
  const stages = [
    { nextStage: 1 },
    { open_function: 'quibo', choices: [{ nextStage: 1 }, { nextStage: 2 }] },
    { message: [{ text: 'Bye!' }] },
  ];
  const begin = async () => {
    open({ dialogues: { dialogues: { ask: { conditions: [{ condition: 'default', stages }] } } } });
    const [character] = mockGame.world.elements;
    act(() => mockGame.conversation.send({ type: 'talk', character: character! }));
    act(() => mockGame.conversation.send({ type: 'goOn' }));
    await wait(500);
    expect(stack()?.at(-1)).toBe('RIVE_AI_TALKING');
  };
  const judge = async (verdict: number) => {
    // The callback must be read before going back, as the front route is a different one
    // afterwards.
    const { onNext } = frontParams() as { onNext: (verdict: unknown) => void };
    // Returning and delivering the verdict happen in one act. A return with no verdict would end
    // the talk, as the last test of this group shows.
    act(() => {
      goBack();
      onNext(verdict);
    });
    await wait(500);
  };

  it('continues with the stage that its verdict picks, which may be another free talk', async () => {
    await begin();
    await judge(0);
    expect(stack()?.at(-1)).toBe('RIVE_AI_TALKING');
    await judge(1);
    // Compares by identity, so the talk must hold the very stage object defined above.
    expect(mockGame.conversation.story.talk?.stage).toBe(stages[2]);
  });

  it('ends when the learner comes back without a verdict', async () => {
    await begin();
    await comeBack();
    expect(mockGame.conversation.story.talk).toBeUndefined();
  });
});

// The action is tryAgain to prove that closing the welcome card does both things: it shows the
// guide and passes the button's action on. As replay is a mock, the run stays mounted and the
// guide can still be checked.
it('welcomes the learner with a card, and shows the guide once the card has closed', async () => {
  const popup = { text: 'Welcome!', choices: [{ choice: 'Start', action: 'tryAgain' }] };
  open({ config: { popup } });
  const hasGuide = () => screen.queryByText('Ấn ô trống để di chuyển') !== null;
  expect(screen.getByText('Welcome!')).toBeVisible();
  expect(hasGuide()).toBe(false);
  press('Start');
  await wait(600);
  expect(screen.queryByText('Welcome!')).toBeNull();
  expect(hasGuide()).toBe(true);
  expect(replay).toHaveBeenCalledTimes(1);
});

it('plays no music while the learner has muted it, even after a talk or another screen', async () => {
  const audio = 'https://media.test/tune.mp3';
  open({
    environment: { background_music: { conditions: [{ condition: 'default', audio }] } },
  });
  // The track counts as heard if some mounted player has it as its source and isn't paused.
  const isHeard = () =>
    screen
      .UNSAFE_getAllByType(MediaPlayer)
      .some(({ props }) => props.source.uri === audio && !props.paused);
  expect(isHeard()).toBe(true);
  await goAway();
  expect(isHeard()).toBe(false);
  await comeBack();
  expect(isHeard()).toBe(true);
  // Hushing and muting are separate states. Here the learner hasn't muted the music, so only the
  // hush silences it.
  act(() => mockGame.music.hush(true));
  expect(isHeard()).toBe(false);

  fireEvent.press(screen.getByRole('button', { name: 'Tắt âm thanh nền' }));
  // Ending the hush must not lift the learner's mute, nor may leaving the screen and returning to
  // it.
  act(() => mockGame.music.hush(false));
  await goAway();
  await comeBack();
  expect(isHeard()).toBe(false);
  fireEvent.press(screen.getByRole('button', { name: 'Bật âm thanh nền' }));
  expect(isHeard()).toBe(true);
});
