/*
 * Compares the step types in `SCREEN_TYPE` with two things: the players that the features register
 * and the steps that the course builds. The players are read from disk and merged into one map,
 * and the course comes from `everyStudyLesson`, run with simple functions in place of real media.
 * A type must have a player, apart from a short list of exceptions, and a type with a player must
 * also turn up in some lesson.
 */
import { readdirSync } from 'node:fs';
import { basename, join } from 'node:path';

import { SCREEN_TYPE } from '../../../../../src/constants/study-step-codes';
import { NextQuestion } from '../../../../../src/features/study/study-lessons/NextQuestion';
import { openerOf } from '../../../../../src/features/study/study-lessons/player/route-steps';
import type { StepPlayers } from '../../../../../src/features/study/study-lessons/step';
import { lessonMedia } from '../../../../course/lesson-media';
import { everyStudyLesson } from './every-lesson';

// `requireActual` loads the real `steps.tsx` files, but what they import still goes through Jest's
// mocks. The players are only looked up here and not rendered, so an empty module is enough.
jest.mock('../../../../../src/platform/drawing/web-page', () => ({}));

const FEATURES = join(__dirname, '../../../../../src/features');

/**
 * The step players of all features, loaded from their files. Jest can't follow the lazy imports that the
 * features use.
 */
const players: StepPlayers[] = readdirSync(FEATURES, { recursive: true, encoding: 'utf8' })
  .filter((file) => basename(file) === 'steps.tsx')
  .map((file) => jest.requireActual(join(FEATURES, file)).default);

it('plays all types of steps except three, and the course contains all the others', () => {
  // Later files win: if two features register the same type, only the last player is compared
  // below.
  const playerOf: StepPlayers = Object.assign({}, ...players);
  // A type that opens a route counts as played even without a player. `NextQuestion` doesn't count
  // as a player, so a type that is mapped to it is treated as unplayed.
  const isPlayed = (type: keyof StepPlayers) =>
    openerOf(type) ?? (playerOf[type] && playerOf[type] !== NextQuestion);
  const types = Object.values(SCREEN_TYPE);
  // A new or removed type fails here first, which makes whoever changes the codes look at the
  // lists below too.
  expect(types).toHaveLength(63);
  // `toEqual` also compares the order, so these names must stand in the same order as in
  // `SCREEN_TYPE`.
  expect(types.filter((type) => !isPlayed(type))).toEqual([
    'FLEXIBLE_PHRASE_FULL_SENTENCE',
    'FLEXIBLE_PHRASE_HIDE_SENTENCE',
    'TRANSLATE_PRONUNCIATION_PHRASE',
  ]);

  // `String` just turns its argument into text, so building the whole course here needs no
  // picture, film or survey.
  const media = { ...lessonMedia(String), picture: String, filmedTalk: String, survey: String };
  const inCourse = everyStudyLesson(media)
    .flatMap(({ parts }) => parts.flatMap(({ steps }) => steps))
    .map(({ type }) => type);
  // The outline isn't among a lesson's own steps, because the server adds it.
  const held = new Set<string>(['OUTLINE', ...inCourse]);
  // An empty list is expected, so a failure names the types that can be played but that no lesson
  // uses.
  expect(types.filter((type) => isPlayed(type) && !held.has(type))).toEqual([]);
});
