import { render } from '@testing-library/react-native';
import type { ReactElement } from 'react';
import { makeMutable } from 'react-native-reanimated';
import { SafeAreaInsetsContext } from 'react-native-safe-area-context';

import { MiniGameContext, type MiniGame } from './mini-game';
import { newStory } from './quests/story';
import { readWorld } from './read-world';
import type { RolePlayWorld } from './records';
import { tinyWorld } from './tiny-world';

/** For tests: renders a part of a world, with mocks for everything around it. */
export function renderInWorld(
  part: ReactElement,
  { record = tinyWorld, ...changes }: { record?: RolePlayWorld } & Partial<MiniGame> = {},
) {
  const world = readWorld(record);
  const game: MiniGame = {
    world,
    partHeight: 20,
    zoom: makeMutable(0),
    handleCamera: jest.fn(),
    sendCameraBack: () => 0,
    conversation: { story: newStory(world), send: jest.fn() },
    music: {
      track: undefined,
      isMuted: false,
      isSilent: false,
      toggle: jest.fn(),
      hush: jest.fn(),
    },
    audioRef: { current: null },
    handlePlayBeep: jest.fn(),
    finish: { show: jest.fn() },
    guide: { isShown: false, show: jest.fn(), hide: jest.fn() },
    topicId: 1,
    replay: jest.fn(),
    ...changes,
  };
  const wrap = (content: ReactElement) => (
    <SafeAreaInsetsContext value={{ top: 0, bottom: 0, left: 0, right: 0 }}>
      <MiniGameContext value={game}>{content}</MiniGameContext>
    </SafeAreaInsetsContext>
  );
  const rendered = render(wrap(part));
  return { ...rendered, game, rerender: (next: ReactElement) => rendered.rerender(wrap(next)) };
}
