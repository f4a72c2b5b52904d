// The round pictures of the Gym tab: its courses and tools.
import { down, mirror, place } from '../kit.mjs';
import {
  book,
  bubble,
  checklist,
  clapper,
  headphones,
  magnifier,
  microphone,
  scribble,
  star,
  voice,
} from '../things.mjs';
import { books } from './indoors.mjs';
import { round } from './lessons.mjs';
import { digit } from './levels.mjs';

/**
 * The keys become part of the public names: index.mjs turns `words` into `gym-words`, so renaming
 * a key renames the picture. Most single drawings sit near (32, 32), but `books()` stands on its
 * base and is 41 high. At a scale of 0.74 it therefore goes to y = 50 and reaches up to about 20,
 * which leaves room for the star.
 */
export const gym = {
  words: round(
    'sky',
    place(digit('A', '#1CB6AC'), 20, 47, 0.56, -8),
    place(digit('B', '#F26F4C'), 45, 48, 0.56, 8),
  ),
  listening: round('lilac', place(headphones(), 32, 34, 0.48)),
  sounds: round('mint', place(bubble(down('#FFA27C', '#F26F4C'), voice('#fff')), 32, 31, 0.56)),
  dubbing: round('peach', place(clapper(), 26, 30, 0.36, -6), place(microphone(), 44, 42, 0.4, 12)),
  dictionary: round('yellow', place(book(), 29, 30, 0.46), place(magnifier(), 42, 42, 0.34)),
  videos: round('lilac', place(clapper(), 32, 33, 0.48)),
  stories: round('pink', place(books(), 32, 50, 0.74), place(star(), 32, 16, 0.3)),
  sets: round('mint', place(checklist(), 32, 32, 0.46)),
  translator: round(
    'sky',
    place(bubble(down('#FF8F7A', '#E2453A'), scribble('#fff')), 25, 25, 0.42),
    place(mirror(bubble(down('#5CA8F0', '#3B6FD0'), scribble('#fff'))), 39, 41, 0.42),
  ),
};
