import type { LessonMedia } from '../../../course/lesson-media';
import { talkCards } from '../club-game/topics';
import { guessedWords } from '../club-game/words';
import { SENTENCES } from './sentences';

/**
 * Asks `media` for everything that the members played by the server say. `art/lessons.mjs` notes these
 * requests to know which recordings to make.
 */
export function everyMemberVoice(media: LessonMedia) {
  for (const { word } of guessedWords) media.voice(word);
  const lines = [
    ...Object.values(SENTENCES),
    ...guessedWords.flatMap(({ clues }) => clues),
    ...talkCards.flatMap(({ points }) =>
      points.flatMap(({ questions: [first], answer }) => [first!, answer]),
    ),
  ];
  for (const line of lines) media.line(line, 'woman');
}
