import { basename } from 'node:path';

import type { WordExampleClip } from '../../../../src/features/gym/word-card/records';
import { plainText } from '../../../../src/utils/texts';
import { allSaid } from '../../../course/all-said';
import { lessonMedia, type Line, type Moment } from '../../../course/lesson-media';
import { filmMoments, films } from '../../films/videos/films';
import { listeningLessons } from '../../listening/listening-lessons/course';
import { momentsOf } from '../../listening/listening-lessons/talk';

const MOST = 5;

/**
 * Roughly when the sentence is said in a clip that was made for it, in seconds. This is exact enough,
 * because the app also plays the two seconds before and after it.
 */
const SAID = { start: 0.4, duration: 1.5 };

const paths = lessonMedia((path) => path);

/** The id of a video. It is the file's name, by which the player in `server/pages/player` finds it. */
const videoId = (path: string) => basename(path, '.mp4');

const partOf = (text: string) =>
  new RegExp(`(?<![\\w'])${text.replace(/[?!.]/g, '')}(?![\\w'])`, 'i');

type Example = Required<Omit<WordExampleClip, 'id'>>;

const clipOf = (sentence: string): Example => ({
  sentence: plainText(sentence),
  ...SAID,
  youtube_id: videoId(paths.clip('', sentence)),
});

const linesOf = (film: string, lines: Line[], moments: Moment[]) =>
  lines.map(({ en }, at): Example => {
    const { start, end } = moments[at]!;
    const youtube_id = videoId(film);
    return {
      sentence: plainText(en),
      youtube_id,
      start: start / 1000,
      duration: (end - start) / 1000,
    };
  });

const filmLines = [
  ...films.flatMap(({ name, lines }) =>
    linesOf(paths.shortFilm(name, lines), lines, filmMoments(lines)),
  ),
  ...listeningLessons.flatMap(({ content }) =>
    'film' in content
      ? linesOf(
          paths.talkFilm(content.english, content.film),
          content.film,
          momentsOf(content.film),
        )
      : [],
  ),
];

/**
 * Finds clips in which a word or phrase is said. Clips that were made for one sentence come before scenes
 * from films.
 */
export const clipsOf = (text: string): WordExampleClip[] =>
  [...[...allSaid().inClips].map(clipOf), ...filmLines]
    .filter(({ sentence }) => partOf(text).test(sentence))
    .slice(0, MOST)
    .map((example, index) => ({
      ...example,
      id: index + 1,
      sentence: example.sentence.replace(partOf(text), '<b>$&</b>'),
    }));
