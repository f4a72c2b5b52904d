import { openOn } from './media-element';

it('continues if a seek begins between the end of a file and the report of it', () => {
  const film = Object.assign(new EventTarget(), {
    paused: false,
    ended: false,
    seeking: false,
    currentTime: 9,
    play: async () => {},
  });
  const told: unknown[] = [];
  const engine = openOn(film as never, 'film.mp4', (signal) => told.push(signal));
  engine.play();
  film.paused = true;
  engine.seek(2);
  film.seeking = true;
  for (const name of ['pause', 'ended', 'seeked']) film.dispatchEvent(new Event(name));
  expect(told).toEqual([{ type: 'seek', currentTime: 2 }]);
});
