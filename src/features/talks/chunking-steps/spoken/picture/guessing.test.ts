import { guessing, masked, openGuessing, type Guessing } from './guessing';

const data = {
  sentence_en: 'What is it?',
  audio: 'question.mp3',
  image: 'tea.png',
  full_sentence: "It's hot tea.",
  correct_responses: [{ text: 'Yes!' }, { text: 'Right!' }],
  wrong_responses: [{ text: 'Sorry?', audio: 'sorry.mp3' }],
  last_wrong_responses: [{ text: 'It is tea.' }],
};

const answer = (state: Guessing, text?: string, content: object = data) => {
  const heard = guessing(state, { type: 'hear', text, luck: 0.9 }, content);
  return guessing(heard, { type: 'reply' }, content);
};
const texts = ({ rows }: Guessing) => rows.map((row) => ('text' in row ? row.text : row.type));

it.each([
  ['its hot TEA', true],
  ["It's hot tea!", true],
  [' It’s  hot tea.', true],
  ["It's hot tea for 2.", false],
  ['', false],
  [undefined, false],
])('judges the answer "%s" as right: %s', (text, isRight) => {
  const { isOver, rows } = answer(openGuessing(data), text);
  expect(isOver).toBe(isRight);
  expect(rows.at(-1)).toMatchObject({ text: isRight ? 'Right!' : 'Sorry?' });
  expect(rows.at(-2)).toMatchObject({ isUser: true, text: text || '...' });
});

it('asks again once the reply has been heard, and gives three tries', () => {
  let state = openGuessing(data);
  for (const misses of [1, 2]) {
    state = answer(state, 'Coffee');
    expect(state).toMatchObject({ misses, voice: { audio: 'sorry.mp3', isReply: true } });
    expect(texts(state).at(-1)).toBe('Sorry?');
    state = guessing(state, { type: 'ask' }, data);
    expect(texts(state).slice(-3)).toEqual(['What is it?', 'picture', 'slot']);
  }
  state = answer(state, 'Coffee');
  expect(state.isOver).toBe(true);
  expect(texts(state).slice(-2)).toEqual(['Coffee', 'It is tea.']);
  expect(guessing(state, { type: 'ask' }, data)).toBe(state);
});

it('asks again at once if there is no reply', () => {
  const bare = { full_sentence: 'Tea' };
  expect(texts(answer(openGuessing(bare), 'Coffee', bare))).toEqual(['Coffee', 'slot']);
});

it.each([
  [0, "It's  ___  ___,  9  _____!"],
  [0.5, "__'_  ___  tea,  9  _____!"],
  [0.99, "__'_  ___  ___,  9  times!"],
])('with the random number %s, shows one word and masks the others: "%s"', (luck, shown) => {
  expect(masked("It's hot  tea, 9 times! ", luck)).toBe(shown);
});

it('masks the letters only, and keeps lines and signs as they came', () => {
  expect(masked('“Don’t…”\ncafé – no'.normalize('NFD'), 0.99)).toBe('“___’_…”\n____  –  no');
});
