/*
 * Renders the cards and hints of the word and topic games with small made-up data, and compares
 * all texts on the screen, in order, with the expected list. Changes of word or topic are played
 * through by rendering the same component again with other cards.
 */
import { fireEvent, screen } from '@testing-library/react-native';

import { readScreen } from '#/components/testing/read-screen';
import { renderInHost } from '#/components/testing/render-in-host';
import { ROLE, type Role } from '#/features/club/club-base/records';
import type { ClubLearnWord, RoomLearnData } from '#/features/club/club-game/records';
import type { Room } from '#/features/club/club-game/room';

import { GuessWordCard } from './GuessWordCard';
import { ListHint } from './ListHint';
import { Suggest } from './Suggest';

/**
 * The cast lets a test give only the fields that it needs. The place is 0, so the first card is in
 * play.
 */
const inPlay = (...data: object[]): RoomLearnData => ({
  data: data as RoomLearnData['data'],
  current_learn_index: 0,
});

const coffee: ClubLearnWord = {
  id: 1,
  word: 'coffee',
  answer: 'c _',
  word_type: '(danh từ) ',
  meaning_vi: 'cà phê',
  owner_description: 'Mô tả',
  user2_description: 'Đoán',
};
const next = inPlay();

// The first player sees the word and its meaning throughout. The others see the gapped answer, and
// once the word is revealed, the word itself without meaning or description.
it.each<[Role, Room['reveal'], string[]]>([
  [ROLE.owner1, undefined, ['coffee', '(danh từ) cà phê', 'Mô tả']],
  [ROLE.owner1, { kind: 'correct', next }, ['coffee', '(danh từ) cà phê', 'Mô tả']],
  [ROLE.owner2, undefined, ['c _', '(danh từ) ', 'Đoán']],
  [ROLE.guest, undefined, ['c _', '(danh từ) ', 'Đoán']],
  [ROLE.guest, { kind: 'skip', next }, ['coffee', '(danh từ) ']],
])('with the role %s and `reveal` %j, shows the texts %j', (role, reveal, texts) => {
  renderInHost(<GuessWordCard role={role} cards={inPlay(coffee)} reveal={reveal} />);
  expect(readScreen()).toEqual(texts);
});

it('opens one hint at a time, and starts with the first hint of each new word', () => {
  const word = (name: string) => ({
    user2_hint: JSON.stringify([
      { title: 'First', content: [`${name}: _bold_ plain _rest`, 'More'] },
      { title: 'Second', content: [`${name} again`] },
      { title: 'Empty', content: 'no list' },
    ]),
  });
  const draw = (card: object) => <Suggest role={ROLE.owner2} cards={inPlay(card)} />;
  const chips = ['First', 'Second', 'Empty'];

  const view = renderInHost(draw(word('a')));
  // The underscores are gone, and the piece after the unpaired one is still shown.
  expect(readScreen()).toEqual([...chips, 'a: bold plain rest', 'More']);
  // Pressing the open hint closes it, so only the chips remain.
  fireEvent.press(screen.getByText('First'));
  expect(readScreen()).toEqual(chips);
  fireEvent.press(screen.getByText('Second'));
  expect(readScreen()).toEqual([...chips, 'a again']);

  view.rerender(draw(word('b')));
  expect(readScreen()).toEqual([...chips, 'b: bold plain rest', 'More']);
  // The first and third values can't be parsed, 'null' and '{}' aren't lists, and '[null]' is a
  // list without a usable hint. All must end in an empty row.
  for (const user2_hint of [undefined, 'null', 'no JSON', '{}', '[null]']) {
    view.rerender(draw({ user2_hint }));
    expect(readScreen()).toEqual([]);
  }
});

// Unlike the hints for words, several of these can be open at once. The entry without questions is
// left out.
it("opens the first hint of each topic, and keeps the old hints if the next ones can't be read", () => {
  const points = (name: string) =>
    JSON.stringify([
      { title: `${name}1`, questions: ['One?'] },
      { title: 'No questions' },
      { title: `${name}2`, questions: ['Two?'] },
    ]);
  const draw = (hints?: string) => <ListHint cards={inPlay({ hints })} />;
  const heading = 'Hãy dùng gợi ý bên dưới nếu cần nhé';

  const view = renderInHost(draw(points('a')));
  fireEvent.press(screen.getByText('a2'));
  expect(readScreen()).toEqual([heading, 'a1', 'One?', 'a2', 'Two?']);
  view.rerender(draw('no JSON'));
  expect(readScreen()).toEqual([heading, 'a1', 'One?', 'a2', 'Two?']);
  // a2 had been opened by hand, but b2 is closed, so new hints don't inherit what was open.
  view.rerender(draw(points('b')));
  expect(readScreen()).toEqual([heading, 'b1', 'One?', 'b2']);
  // An empty list is readable, so it replaces the old hints and removes the heading too.
  view.rerender(draw('[]'));
  expect(readScreen()).toEqual([]);
});
