import { waitingSounds } from './waiting-sounds';

const TEA = 'https://media.test/tea.mp3';

function openSounds() {
  const opened: { lose: () => void }[] = [];
  const closed: unknown[] = [];
  const open = (_: string, lose: () => void) => {
    opened.push({ lose });
    return opened.at(-1)!;
  };
  return { ...waitingSounds(open, (player) => closed.push(player)), opened, closed };
}

it('opens a sound once, and leaves it to whoever plays it', () => {
  const { load, take, opened, closed } = openSounds();
  const giveUp = load(TEA);
  load(TEA)();
  expect(take(TEA)).toBe(opened[0]);
  opened[0]!.lose();
  giveUp();
  expect(closed).toEqual([]);
  expect(take(TEA)).toBe(opened[1]);
});

it.each([
  ['was given up', (giveUp: () => void) => giveUp()],
  ['has failed', (_: () => void, lose: () => void) => lose()],
])('opens a sound again if it %s', (_, end) => {
  const { load, take, opened, closed } = openSounds();
  const giveUp = load(TEA);
  end(giveUp, opened[0]!.lose);
  giveUp();
  expect(closed).toEqual([opened[0]]);
  expect(take(TEA)).toBe(opened[1]);
});
