import { pictureCard, START, type PictureCard, type PictureCardEvent } from './picture-card';

/**
 * Sends the events to a card. Returns its look after each one, then the waits and looks that follow without
 * an event.
 */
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
    'revealing itself under a finger',
    true,
    ['touch', 'giveAway', 'touchEnd'],
    ['held', 'held', 'held', '50 ms', 'marked'],
  ],
  ['revealing itself after a right press', true, ['press', 'giveAway'], ['marked', 'marked']],
])('goes through the right looks after %s', (_, isCorrect, events, looks) => {
  expect(watch(isCorrect, events)).toEqual(looks);
});
