import { readdirSync } from 'node:fs';
import { basename, join } from 'node:path';

import { Images } from './images';

const features = join(__dirname, '..', 'features');
const tablesOfFeatures = readdirSync(features, { recursive: true, encoding: 'utf8' })
  .filter((file) => basename(file) === 'pictures.ts')
  .map((file) => require(join(features, file)).Pictures as object);

it('gives every name the picture that was drawn for it', () => {
  const pictures = [Images, ...tablesOfFeatures].flatMap((table) => Object.entries(table));
  const drawnFor = pictures.map(([name, picture]) => [
    name,
    // In tests a packaged picture is a record of its file.
    basename((picture as unknown as { testUri: string }).testUri, '.png'),
  ]);

  expect(drawnFor.length).toBeGreaterThan(Object.keys(Images).length);
  expect(drawnFor.filter(([name, file]) => name !== file)).toEqual([]);
});

it('gives no picture for a name it lacks', () => {
  expect(Images.ic_stage_0_inactive).toBeUndefined();
});
