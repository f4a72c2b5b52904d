import { basename } from 'node:path';

import type { WordExampleClip } from '../../../../src/features/gym/word-card/records';
import { allSaid } from '../../../course/all-said';
import { lessonMedia } from '../../../course/lesson-media';
import { secondInFilm } from '../../study/study/course/film';

const MOST = 5;

/** When a clip's sentence begins, and how long it takes at least (seconds). */
const SAID = { start: 0.4, duration: 1.5 };

/** Most clips hold one sentence. This one is shown where the course's film has it. */
const IN_FILM = "Let's play football.";

const paths = lessonMedia((path) => path);

/** The player of `server/pages/player` takes a file's name for a video's id. */
const videoId = (path: string) => basename(path, '.mp4');

const partOf = (text: string) =>
  new RegExp(`(?<![\\w'])${text.replace(/[?!.]/g, '')}(?![\\w'])`, 'i');

/** Where a word or phrase is said in the course's clips. */
export const clipsOf = (text: string): WordExampleClip[] =>
  [...allSaid().inClips]
    .filter((sentence) => partOf(text).test(sentence))
    .slice(0, MOST)
    .map((sentence, index) => ({
      id: index + 1,
      sentence: sentence.replace(partOf(text), '<b>$&</b>'),
      ...SAID,
      ...(sentence === IN_FILM
        ? {
            youtube_id: videoId(paths.film('small talk', [], 0)),
            start: secondInFilm(sentence) + SAID.start,
          }
        : { youtube_id: videoId(paths.clip('', sentence)) }),
    }));
