import { basename } from 'node:path';

import { Images } from './images';

it('gives every name the picture that was drawn for it', () => {
  const drawnFor = Object.entries(Images).map(([name, picture]) => [
    name,
    // In tests a packaged picture is a record of its file.
    basename((picture as unknown as { testUri: string }).testUri, '.png'),
  ]);

  expect(drawnFor.length).toBeGreaterThan(100);
  expect(drawnFor.filter(([name, file]) => name !== file)).toEqual([]);
});

it('gives no picture for a name it lacks', () => {
  expect(Images.ic_stage_0_inactive).toBeUndefined();
});
