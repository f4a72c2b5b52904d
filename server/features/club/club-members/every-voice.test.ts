/** @jest-environment node */
import { existsSync } from 'node:fs';
import { join } from 'node:path';

import { lessonMedia } from '../../../course/lesson-media';
import { everyMemberVoice } from './every-voice';

it('has a recording of everything that the members played by the server say', () => {
  const paths: string[] = [];
  // The callback notes each path and hands it back unchanged.
  everyMemberVoice(lessonMedia((path) => (paths.push(path), path)));
  const isMissing = (path: string) => !existsSync(join(__dirname, '../../../course/media', path));
  // Comparing the list itself, not its length, makes a failure name the recordings that are
  // missing.
  expect(paths.filter(isMissing)).toEqual([]);
});
