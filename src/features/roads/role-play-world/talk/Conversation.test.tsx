import { act, fireEvent, screen } from '@testing-library/react-native';
import { useEffect, useEffectEvent } from 'react';

import { Sounds } from '#/assets/sounds';
import type { FigureProps } from '#/components/figures/Figure';
import { playAudio } from '#/media/global-audio';
import type { CheckSpeakProps } from '#/media/record-buttons/with-check-speak';
import { Picture } from '#/platform/drawing/picture';

import { MiniGameContext, useMiniGame, type MiniGame } from '../mini-game';
import type { DialogueStage, RolePlayWorld } from '../records';
import { renderInWorld } from '../render-in-world';
import { Conversation } from './Conversation';
import { useControlConversation } from './use-control-conversation';

jest.mock('@react-navigation/native', () => ({
  ...jest.requireActual('@react-navigation/native'),
  useIsFocused: () => true,
}));
const mockFigures: Record<string, FigureProps['inputs']> = {};
jest.mock('#/components/figures/Figure', () => ({
  Figure({ url, inputs }: FigureProps) {
    mockFigures[url!] = inputs;
    return null;
  },
}));
let mockMic: CheckSpeakProps;
jest.mock('#/media/record-buttons/mic-set', () => ({
  MicSpeak(props: CheckSpeakProps) {
    mockMic = props;
    return null;
  },
}));
let mockIsUnheard: boolean;
jest.mock('#/media/microphone/unheard', () => ({ useUnheard: () => mockIsUnheard }));
jest.mock('#/media/global-audio', () => ({ playAudio: jest.fn() }));

beforeEach(() => {
  jest.useFakeTimers();
  mockIsUnheard = false;
});
afterEach(() => {
  jest.useRealTimers();
  jest.clearAllMocks();
});

const pass = (ms: number) => act(() => jest.advanceTimersByTime(ms));
const press = (name: string) => fireEvent.press(screen.getByRole('button', { name }));

/** The talk panel with its real logic. Ann begins to talk at once. */
function TalkWithAnn() {
  const game = useMiniGame();
  const { handleCamera } = game;
  const conversation = useControlConversation(game.world, {
    handleCamera,
    showFinish: () => {},
  });
  const begin = useEffectEvent(() =>
    conversation.send({ type: 'talk', character: game.world.elements[0]! }),
  );
  useEffect(() => begin(), []);
  return (
    <MiniGameContext value={{ ...game, conversation }}>
      <Conversation />
    </MiniGameContext>
  );
}

function talk(...stages: DialogueStage[]) {
  const record: RolePlayWorld = {
    playable_character: 'me',
    objects: [
      { resource_id: 'me', url: 'me', is_turning: true },
      { resource_id: 'ann', url: 'ann', type: 'character', is_turning: true, dialogue: 'talk' },
    ],
    character_config: {
      rightState: { name: 'direction', value: 1 },
      leftState: { name: 'direction', value: 2 },
    },
    dialogues: { dialogues: { talk: { conditions: [{ condition: 'default', stages }] } } },
  };
  const player = {
    handlePlay: jest.fn(),
    handlePause: jest.fn(),
    onPauseAndSaveStatusBefore: jest.fn(),
    onBackStatusBefore: jest.fn(),
  };
  const audioRef: MiniGame['audioRef'] = { current: player };
  return { player, ...renderInWorld(<TalkWithAnn />, { record, audioRef }) };
}

const HI = 'https://voices/hi.mp3';

it('repeats a stage of the talk if an answer leads back to it, and ignores a second answer', () => {
  const { player, game } = talk({
    message: [{ text: 'Hi!', audio: HI }, { text: 'Tea?' }],
    choices: [{ text: 'Again', nextStage: 0 }, { text: 'Bye' }],
  });
  for (const times of [1, 2]) {
    expect(screen.getByText(/Hi!/)).toBeOnTheScreen();
    expect(player.handlePlay).toHaveBeenCalledTimes(times);
    press('Nhấn để tiếp tục');
    press('Again');
    press('Bye');
    pass(400);
  }
  press('Nhấn để tiếp tục');
  press('Bye');
  expect(game.handleCamera).not.toHaveBeenCalled();
  pass(400);
  expect(game.handleCamera).toHaveBeenCalledWith(false);
  expect(screen.queryByText('Tea?')).toBeNull();
});

it('shows every line, even if two presses come at once', () => {
  talk({ message: [{ text: 'Hi!' }, { text: 'Tea?' }, { text: 'Bye!' }] });
  act(() => {
    press('Nhấn để tiếp tục');
    press('Nhấn để tiếp tục');
  });
  expect(screen.getByText('Tea?')).toBeOnTheScreen();
});

it('moves the mouth of the speaker only, and only while their voice plays', () => {
  const { player } = talk({
    message: [{ text: 'Hi!', audio: HI }, { text: 'Well …' }, { text: 'Sea?', audio: 'ftp://sea' }],
  });
  const learner = { direction: 2, talk: false };
  expect(mockFigures).toEqual({ ann: { direction: 1, talk: true }, me: learner });
  act(() => player.handlePlay.mock.calls[0][1]());
  expect(mockFigures.ann).toEqual({ direction: 1, talk: false });
  press('Nghe lại');
  expect(mockFigures).toEqual({ ann: { direction: 1, talk: true }, me: learner });

  for (const text of ['Well …', /Sea/]) {
    press('Nhấn để tiếp tục');
    expect(screen.getByText(text)).toBeOnTheScreen();
    expect(player.handlePause).toHaveBeenCalled();
    expect(mockFigures.ann).toEqual({ direction: 1, talk: false });
  }
  expect(player.handlePlay).toHaveBeenCalledTimes(2);
});

it('keeps the translation open from line to line', () => {
  talk({
    message: [
      { text: 'Hi!', text_translate: 'Chào bạn!' },
      { text: 'Bye!', text_translate: 'Tạm biệt!' },
    ],
  });
  expect(screen.queryByText('Chào bạn!')).toBeNull();
  press('Dịch');
  press('Nhấn để tiếp tục');
  expect(screen.getByText('Tạm biệt!')).toBeOnTheScreen();
});

describe('a sentence to say', () => {
  const bands = [
    [0, 40],
    [60, 79],
    [80, 100],
  ];
  const ask: DialogueStage = {
    message: [{ text: 'What would you like?', audio: HI }],
    open_function: 'check_speak_asr',
    asr_text: 'Some bread, please.',
    choices: bands.map(([start, end], index) => ({ score: { start, end }, nextStage: index + 1 })),
  };
  const replies = ['Sorry?', 'I see.', 'Here you are!'].map((text) => ({ message: [{ text }] }));

  it.each([
    [0.856, 'Here you are!', Sounds.right],
    [0.58, undefined, undefined],
    [0.5, undefined, undefined],
    [0.6, 'I see.', Sounds.wrong],
    [undefined, 'Sorry?', Sounds.wrong],
  ])(
    'follows the choice for a score of %s, if there is one (reply: %s)',
    (total_score, reply, sound) => {
      talk(ask, ...replies);
      const words = [{ score: 1, letters: [{ letter: 'some', score: 1, phones: [] }] }];
      act(() => mockMic.onRecordingComplete!({ total_score, result: words }));
      expect(screen.getByText('Some')).toBeOnTheScreen();
      expect(jest.mocked(playAudio).mock.calls.flat()).toEqual(sound ? [sound] : []);
      expect(mockMic.isLocked).toBe(!!reply);

      expect(screen.getByText(/What/)).toBeOnTheScreen();
      pass(600);
      expect(screen.getByText(reply ?? /What/)).toBeOnTheScreen();
    },
  );

  it.each([
    ['the reply to the best score', ask, 'Here you are!'],
    ['the next stage if there are no answers', { ...ask, choices: [], nextStage: 2 }, 'I see.'],
  ])('can be skipped by a learner who can’t be heard, and then leads to %s', (_, stage, reply) => {
    mockIsUnheard = true;
    const { game } = talk(stage, ...replies);
    act(() => mockMic.onStatusRecordingChange!(true));
    press('Bỏ qua');
    expect(screen.getByText(reply)).toBeOnTheScreen();
    expect(screen.queryByRole('button', { name: 'Bỏ qua' })).toBeNull();
    pass(500);
    expect(game.music.hush).toHaveBeenLastCalledWith(false);
  });

  it('silences voices and music until the take has been judged, or the panel closes', () => {
    const { player, game, unmount } = talk(ask);
    const { hush } = game.music;
    pass(600);
    act(() => mockMic.onStatusRecordingChange!(true));
    expect(hush).toHaveBeenLastCalledWith(true);
    expect(player.handlePause).toHaveBeenCalled();
    expect(mockFigures.ann).toEqual({ direction: 1, talk: false });
    expect(screen.getByRole('button', { name: 'Nghe lại' })).toBeDisabled();

    act(() => mockMic.onStatusRecordingChange!(false));
    act(() => mockMic.onChangeLoadingSpeak!(true));
    pass(3000);
    expect(hush).toHaveBeenLastCalledWith(true);
    act(() => mockMic.onChangeLoadingSpeak!(false));
    pass(500);
    expect(hush).toHaveBeenLastCalledWith(false);

    act(() => mockMic.onStatusRecordingChange!(true));
    unmount();
    expect(hush).toHaveBeenLastCalledWith(false);
  });
});

it('shows words in place of a picture that is missing, unsafe or broken', () => {
  const image = 'https://pictures/tea.png';
  talk({
    message: [],
    choices: [{ text: 'Tea', image }, { text: 'Milk', image: 'http://milk' }, { text: 'Nothing' }],
  });
  expect(screen.queryByText('Tea')).toBeNull();
  expect(screen.getByText('Milk')).toBeOnTheScreen();
  expect(screen.getByText('Nothing')).toBeOnTheScreen();
  fireEvent(screen.UNSAFE_getByType(Picture), 'error');
  expect(screen.getByText('Tea')).toBeOnTheScreen();
});
