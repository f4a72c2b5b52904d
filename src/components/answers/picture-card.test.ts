import { pictureCard, START, type PictureCard, type PictureCardEvent } from './picture-card';

/**
 * Sends the events to a card. Returns its look after each one, and then the delay and the new look of each
 * change that happens without another event.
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
  [
    'marks a right picture after a press, and keeps the mark',
    true,
    ['touch', 'touchEnd', 'press'],
    ['held', 'held', 'marked'],
  ],
  [
    'marks a wrong picture after a press, then fades it',
    false,
    ['touch', 'touchEnd', 'press'],
    ['held', 'held', 'marked', '500 ms', 'faded'],
  ],
  [
    'looks idle again after a touch that slides off',
    true,
    ['touch', 'touchEnd'],
    ['held', 'held', '300 ms', 'idle'],
  ],
  [
    'marks a right picture on "giveAway" even while it is touched',
    true,
    ['touch', 'giveAway', 'touchEnd'],
    ['held', 'held', 'held', '50 ms', 'marked'],
  ],
  [
    'stays marked if "giveAway" follows a right press',
    true,
    ['press', 'giveAway'],
    ['marked', 'marked'],
  ],
])('%s', (_, isCorrect, events, looks) => {
  expect(watch(isCorrect, events)).toEqual(looks);
});
