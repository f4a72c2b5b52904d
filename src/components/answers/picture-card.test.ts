import { pictureCard, START, type PictureCard, type PictureCardEvent } from './picture-card';

/** The looks after each event, and those that follow by themselves. */
function watch(isCorrect: boolean, events: PictureCardEvent[]) {
  const seen: string[] = [];
  let card: PictureCard = START;
  const send = (event: PictureCardEvent) => {
    card = pictureCard(card, event, isCorrect);
    seen.push(card.look);
  };
  events.forEach(send);
  while (card.due) {
    seen.push(`${card.due.after} ms`);
    send(card.due.event);
  }
  return seen;
}

it.each<[string, boolean, PictureCardEvent[], string[]]>([
  ['a right press', true, ['touch', 'touchEnd', 'press'], ['held', 'held', 'marked']],
  [
    'a wrong press',
    false,
    ['touch', 'touchEnd', 'press'],
    ['held', 'held', 'marked', '500 ms', 'faded'],
  ],
  ['a touch that slides off', true, ['touch', 'touchEnd'], ['held', 'held', '300 ms', 'idle']],
  [
    'showing itself under a finger',
    true,
    ['touch', 'giveAway', 'touchEnd'],
    ['held', 'held', 'held', '50 ms', 'marked'],
  ],
  ['showing itself when it was found', true, ['press', 'giveAway'], ['marked', 'marked']],
])('%s', (_, isCorrect, events, looks) => {
  expect(watch(isCorrect, events)).toEqual(looks);
});
