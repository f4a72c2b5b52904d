import { readdirSync } from 'node:fs';
import { basename, join } from 'node:path';

import { Images } from './images';

const features = join(__dirname, '..', 'features');
const tablesOfFeatures = readdirSync(features, { recursive: true, encoding: 'utf8' })
  .filter((file) => basename(file) === 'pictures.ts')
  .map((file) => require(join(features, file)).Pictures as object);

it('uses for each name the picture file of the same name', () => {
  const pictures = [Images, ...tablesOfFeatures].flatMap((table) => Object.entries(table));
  const drawnFor = pictures.map(([name, picture]) => [
    name,
    // In tests, a packaged picture is a record with the path of its file.
    basename((picture as unknown as { testUri: string }).testUri, '.png'),
  ]);

  expect(drawnFor.length).toBeGreaterThan(Object.keys(Images).length);
  expect(drawnFor.filter(([name, file]) => name !== file)).toEqual([]);
});

it('has no picture for an unknown name', () => {
  expect(Images.ic_stage_0_inactive).toBeUndefined();
});
