/*
 * Checks the app's step players against the course. What can be played is gathered from the
 * features' step files and from the openers, then compared with the types of step that the built
 * lessons hold. A type without a player fails the test unless it is one of the three named here,
 * and so does a playable type that no lesson uses.
 */
import { existsSync, readdirSync } from 'node:fs';
import { join } from 'node:path';

import { SCREEN_TYPE } from '../../../src/constants/study-step-codes';
import { NextQuestion } from '../../../src/features/study/NextQuestion';
import { openerOf } from '../../../src/features/study/player/route-steps';
import type { StepPlayers } from '../../../src/features/study/step';
import { lessonMedia } from '../../lessons/lesson-media';
import { everyStudyLesson } from './every-lesson';

jest.mock('../../../src/platform/drawing/web-page', () => ({}));

/** Jest can't follow the lazy imports by which the features offer them. */
function playersOf(feature: string): StepPlayers {
  // Where a feature has both files, `steps` wins. A feature with neither adds no players.
  const files = ['steps', 'study-steps'].map((name) => join(FEATURES, feature, name));
  const file = files.find((path) => existsSync(`${path}.tsx`));
  return file ? jest.requireActual(file).default : {};
}
const FEATURES = join(__dirname, '../../../src/features');

it('plays every type of step but three, and has each of them in the course', () => {
  const players: StepPlayers = Object.assign({}, ...readdirSync(FEATURES).map(playersOf));
  // A type that has no opener and leads to `NextQuestion` counts as not played.
  const isPlayed = (type: keyof StepPlayers) =>
    openerOf(type) ?? (players[type] && players[type] !== NextQuestion);
  const types = Object.values(SCREEN_TYPE);
  expect(types).toHaveLength(63);
  expect(types.filter((type) => !isPlayed(type))).toEqual([
    'FLEXIBLE_PHRASE_FULL_SENTENCE',
    'FLEXIBLE_PHRASE_HIDE_SENTENCE',
    'TRANSLATE_PRONUNCIATION_PHRASE',
  ]);

  // `String` hands back what it is asked for as text, which is enough here, as only the types of
  // the steps are read.
  const media = { ...lessonMedia(String), picture: String, filmedTalk: String, survey: String };
  const inCourse = everyStudyLesson(media)
    .flatMap(({ parts }) => parts.flatMap(({ steps }) => steps))
    .map(({ type }) => type);
  // The server puts an outline before the lessons that have one.
  const held = new Set<string>(['OUTLINE', ...inCourse]);
  expect(types.filter((type) => isPlayed(type) && !held.has(type))).toEqual([]);
});
