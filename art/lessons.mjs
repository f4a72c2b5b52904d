// Makes the pictures, sounds and clips that the course's lessons use, and deletes those that no lesson uses
// any more.
//
//   npx tsx art/lessons.mjs          makes the missing files
//   npx tsx art/lessons.mjs hello    makes all files whose paths contain "hello", also existing ones
import { existsSync, mkdirSync, readdirSync, rmSync } from 'node:fs';
import { createRequire } from 'node:module';
import { dirname } from 'node:path';
import { fileURLToPath } from 'node:url';

import { makers } from './lessons/files.mjs';

const require = createRequire(import.meta.url);
const { everyAnswer } = require('../server/features/gym/dictionary/every-answer.ts');
const {
  learningPath,
  questions,
} = require('../server/features/onboarding/first-questions/questions.ts');
const { everyMemberVoice } = require('../server/features/club/club-members/every-voice.ts');
const { everyExercise } = require('../server/features/lessons/lesson-base/every-exercise.ts');
const {
  everyListeningLesson,
} = require('../server/features/listening/listening-lessons/course.ts');
const { everySoundLesson } = require('../server/features/sounds/sound-lessons/every-lesson.ts');
const { placementQuestions } = require('../server/features/tests/placement-test/questions.ts');
const { everySpokenTest } = require('../server/features/tests/spoken-test/every-test.ts');
const { everyStageTest } = require('../server/features/tests/stage-test/tests.ts');
const {
  everyStudyLesson,
} = require('../server/features/study/study-lessons/course/every-lesson.ts');
const { everySituation } = require('../server/features/talks/ai-tutor/every-situation.ts');
const { everyReviewTalk } = require('../server/features/gym/review-talk/script.ts');
const { everyFilm } = require('../server/features/films/videos/films.ts');
const { everyWorld } = require('../server/features/roads/role-play-world/every-world.ts');
const { lessonMedia } = require('../server/course/lesson-media.ts');

const MEDIA = fileURLToPath(new URL('../server/course/media/', import.meta.url));
const wanted = process.argv[2];

/** The functions that make the files, by the files' paths. */
const jobs = new Map();
const paths = lessonMedia((path) => path);
const note =
  (kind) =>
  (...what) => {
    const path = paths[kind](...what);
    jobs.set(path, () => makers[kind](MEDIA + path, ...what));
    return path;
  };
const noting = Object.fromEntries(Object.keys(makers).map((kind) => [kind, note(kind)]));
everyExercise(noting);
// There are no files to make for these kinds: other scripts make pictures, figures and filmed talks, and the
// survey is a web page.
const notingAll = {
  ...noting,
  picture: () => '',
  figure: () => '',
  filmedTalk: () => '',
  survey: () => '',
};
everyStudyLesson(notingAll);
everySituation(notingAll);
everyWorld(notingAll);
everyReviewTalk(notingAll);
everyListeningLesson(notingAll);
everySoundLesson(notingAll);
everyFilm(notingAll);
everySpokenTest(notingAll);
everyStageTest(notingAll);
placementQuestions(notingAll);
questions(notingAll, true);
learningPath(notingAll);
everyAnswer(notingAll);
everyMemberVoice(notingAll);
noting.clubGuide();
noting.stageEnd();

for (const folder of new Set([...jobs.keys()].map(dirname))) {
  mkdirSync(MEDIA + folder, { recursive: true });
  const unused = readdirSync(MEDIA + folder).filter((name) => !jobs.has(`${folder}/${name}`));
  for (const name of unused) rmSync(`${MEDIA}${folder}/${name}`);
}

const due = [...jobs].filter(([path]) =>
  wanted ? path.includes(wanted) : !existsSync(MEDIA + path),
);
for (const [, make] of due) await make();
console.log(`${due.length} files made`);
