import { missIn, newAnswer, spokenAnswer, type AnswerEvent } from './spoken-answer';

const at = (type: 'show' | 'endSound' | 'speak', now: number) => ({ type, now }) as const;
const stop = { type: 'stop' } as const;
const recognise = (isOn: boolean) => ({ type: 'recognise', isOn }) as const;
const hear = (text?: string) => ({ type: 'hear', text }) as const;
const keep = (url?: string) => ({ type: 'keep', url }) as const;
const leave = { type: 'leave' } as const;

const after = (events: AnswerEvent[], hasQuestionAudio = true) =>
  events.reduce(spokenAnswer, newAnswer(hasQuestionAudio));

const ASKED = [at('show', 1000), at('endSound', 3000), at('endSound', 5000)];
/** The events of one take. The record button and the mic bar send them in different orders. */
const button = (text: string) => [
  stop,
  recognise(true),
  hear(text),
  keep('a.wav'),
  recognise(false),
];
const bar = (text: string) => [stop, recognise(true), keep('a.wav'), recognise(false), hear(text)];

it.each([
  [
    'from the end of the question to the first take',
    [...ASKED, at('speak', 8200), stop, at('speak', 9999)],
  ],
  [
    'from when the question appeared if the learner interrupts it',
    [at('show', 1000), at('speak', 4200)],
  ],
])('counts the response time %s', (_, events) => {
  expect(after(events).responseTime).toBe(3200);
});

it('counts the response time from when the question appeared if it has no audio', () => {
  const events = [at('show', 1000), at('endSound', 3000)];
  expect(after(events, false)).toMatchObject({ sound: 'none', askedAt: 1000 });
});

it('never reads the question aloud once the learner has begun to speak', () => {
  expect(after([at('show', 1000), at('speak', 2000), ...button('Hi')]).sound).toBe('replay');
  expect(after([...ASKED.slice(0, 2), at('speak', 4000)]).sound).toBe('none');
});

it.each([
  ['record button', button],
  ['mic bar', bar],
])("doesn't let the learner confirm until a take from the %s has been recognised", (_, say) => {
  const takes = say(' I like TEA ').map((_event, index, all) =>
    after([...ASKED, at('speak', 6000), ...all.slice(0, index + 1)]),
  );
  expect(takes[1]).toMatchObject({ take: 'recognising', canConfirm: false });
  expect(takes.at(-1)).toMatchObject({
    take: 'none',
    words: 'i like tea',
    recording: 'a.wav',
    canConfirm: true,
  });
});

it('drops an earlier take even if nothing is recognised in the next one', () => {
  const first = [...ASKED, at('speak', 6000), ...button('Tea')];
  const second = [at('speak', 9000), stop, recognise(true), keep('unknown'), recognise(false)];
  expect(after([...first, ...second])).toMatchObject({
    words: '',
    recording: undefined,
    sound: 'none',
    canConfirm: true,
  });
});

it.each([
  ['an answer', 'Tea', undefined, true],
  ['a partly understood answer', 'I like …', undefined, true],
  ['words that were not understood', '…', 'unclear', false],
  ['silence', '', 'unheard', false],
])('classifies a take as %s', (_, text, miss, canConfirm) => {
  const take = after([...ASKED, at('speak', 6000), ...bar(text)]);
  expect([missIn(take), take.canConfirm]).toEqual([miss, canConfirm]);
  expect(missIn(spokenAnswer(take, at('speak', 9000)))).toBeUndefined();
  expect(
    missIn(after([...ASKED, at('speak', 6000), ...bar(text), at('speak', 9000), ...bar('')])),
  ).toBe('unheard');
});

it('stops waiting for a recording that was never sent', () => {
  const { take, due } = after([...ASKED, at('speak', 6000), stop]);
  expect(take).toBe('recognising');
  expect(after([...ASKED, at('speak', 6000), stop, due!.event]).take).toBe('none');
});

it('ignores late results once the learner has moved on, until they speak again', () => {
  const left = [...ASKED, at('speak', 6000), stop, recognise(true), leave];
  const late = [keep('a.wav'), recognise(false), hear('Tea')];
  expect(after([...left, ...late])).toMatchObject({ sound: 'none', take: 'none', words: '' });
  expect(after([...left, ...late, at('speak', 9000), ...bar('Tea')]).words).toBe('tea');
});
