/** @jest-environment node */
import { existsSync } from 'node:fs';
import { basename, dirname, join } from 'node:path';

import { lessonMedia } from '../../../course/lesson-media';
import { voiceOf } from '../../../course/media-for';
import { courseVoice } from '../../../speech/course-voice';
import { realEar } from '../../../speech/real-ear';
import { a1Parts } from './content/a1';
import { everySpokenTest } from './every-test';
import { understand } from './talk';
import { spokenTests } from './tests';

it('has every picture and voice that the tests name', () => {
  const paths = new Set<string>();
  // Records the path and hands it back, so that it can stand in for the function that makes
  // addresses.
  const note = (path: string) => (paths.add(path), path);
  everySpokenTest({
    ...lessonMedia(note),
    // These come after the spread and so replace its functions. Filmed talks and surveys return an
    // empty text without calling `note`, which leaves them out of the check.
    picture: (name) => note(`pictures/${name}.png`),
    filmedTalk: () => '',
    survey: () => '',
  });
  const isMissing = (path: string) => !existsSync(join(__dirname, '../../../course/media', path));
  expect([...paths].filter(isMissing)).toEqual([]);
});

const questions = spokenTests.flatMap(({ parts }) => parts.flat());

/** Returns a recording of the text, spoken by the course's voice. */
function take(text: string) {
  // `voiceOf` needs a call to build an address, so this one has just the fields it takes. The
  // made-up host gives a known beginning, which is cut off below to leave the folder and the file
  // name.
  const address = voiceOf(
    { headers: { host: 'server' }, learner: { id: 0, profile: { username: '' } } },
    text,
  )!;
  return courseVoice(
    basename(address, '.mp3'),
    dirname(address).replace('http://server/media/', ''),
  );
}

it.each(questions)('understands the likeliest answer to "$ask"', async (question) => {
  // Only the first answer is sure to have a recording, so the others aren't tried.
  const [answer] = question.answers;
  expect((await understand(realEar, await take(answer), question))?.sentence).toBe(answer);
});

it('doesn’t take other speech for an answer', async () => {
  // This is a right answer in the second part of the same test, so it is clear speech that merely
  // doesn't fit the questions of the first part.
  const other = await take('To go, please.');
  for (const question of a1Parts[0]!) {
    expect(await understand(realEar, other, question)).toBeUndefined();
  }
});
