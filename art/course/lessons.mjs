// The round pictures of lessons: the person to talk with, or the thing to talk about.
import { circle, disc, down, mirror, place } from '../kit.mjs';
import { book, bubble, phone, scribble, voice } from '../things.mjs';
import { calendarPage, menu, pennant } from './belongings.mjs';
import { CAST } from './cast.mjs';
import { cloche, coffee } from './food.mjs';
import { bust } from './people.mjs';
import { map, pin, stickers, suitcase, tickets } from './travel.mjs';

/**
 * Round pictures, 64 across, are composed in layers: a two-colour ground, a pale circle, then a
 * person or a thing. `round` builds the layers, `person` adds a bust and perhaps a belonging in
 * front of it, and the exported object holds the finished results. Each entry here is a pair of
 * colours handed to `disc`, and the key is what callers pass as `ground`.
 */
const GROUNDS = {
  peach: ['#FFE9D2', '#FFCFA3'],
  sky: ['#DDF3FF', '#A9DCF7'],
  lilac: ['#EFEAFF', '#CFC4F9'],
  mint: ['#DDF8F1', '#A4E8D8'],
  yellow: ['#FFF5CF', '#FFE08A'],
  pink: ['#FFE9EA', '#FFC3C6'],
};

/**
 * The pale circle lies five units above the middle of the disc, at (32, 27), and comes before the
 * parts so that it stays behind them. Parts are painted in the order given, so what is in front
 * goes last.
 */
export const round = (ground, ...parts) =>
  disc(64, GROUNDS[ground], circle(32, 27, 23, '#fff', { opacity: 0.35 }), parts);

/** A picture of a person. `belonging` is in front of them, in the lower right. */
const person = (name, ground, belonging = '') =>
  round(ground, place(bust(CAST[name]), belonging ? 29 : 32, 31, 0.51), belonging);

/**
 * With a belonging the bust moves from x = 32 to 29 to make room on the right; the default empty
 * string is falsy and leaves it centred. A bust at 0.51 ends at 31 + 88 × 0.51 = 75.9, beyond the
 * lower edge at 64, so its cut end doesn't show. The suitcase and its stickers are placed as one
 * group, which keeps them aligned at any size. Sizes multiply inside the phone: its bubbles are
 * drawn at 0.42 × 0.48, about 0.2.
 */
export const lessons = {
  barista: person('barista', 'mint', place(coffee(), 47, 60, 0.27)),
  waiter: person('waiter', 'peach', place(cloche(), 46, 57, 0.34)),
  receptionist: person('receptionist', 'sky'),
  attendant: person('attendant', 'yellow'),
  driver: person('driver', 'mint'),
  doctor: person('doctor', 'pink'),
  seller: person('seller', 'lilac'),
  interviewer: person('interviewer', 'peach'),
  colleague: person('colleague', 'yellow'),
  girl: person('girl', 'sky'),
  boy: person('boy', 'lilac'),
  teacher: person('teacher', 'yellow', place(book(), 44, 54, 0.3, 6)),
  grandmother: person('grandmother', 'mint'),
  guide: person('guide', 'sky', place(pennant(), 50, 66, 0.46, 6)),
  boss: person('boss', 'lilac'),
  neighbour: person('neighbour', 'pink'),
  coffee: round('peach', place(coffee(), 31, 54, 0.44)),
  suitcase: round('sky', place([suitcase(), stickers], 32, 57, 0.48)),
  phone: round(
    'lilac',
    place(
      phone([
        place(bubble('#fff', scribble()), -1, -18, 0.42),
        place(mirror(bubble(down('#FFA27C', '#F26F4C'), scribble('#fff'))), 1, 16, 0.42),
      ]),
      32,
      32,
      0.48,
    ),
  ),
  menu: round('yellow', place(menu(), 32, 32, 0.5)),
  calendar: round('mint', place(calendarPage(), 32, 32, 0.48)),
  map: round('peach', place(map(), 32, 37, 0.5), place(pin(), 36, 36, 0.44)),
  ticket: round('mint', place(tickets(), 32, 32, 0.46)),
  chat: round(
    'pink',
    place(bubble(down('#3BDDB2', '#1CB6AC'), voice('#fff')), 25, 25, 0.42),
    place(mirror(bubble('#fff', scribble('#FFB08A'))), 39, 41, 0.42),
  ),
};
