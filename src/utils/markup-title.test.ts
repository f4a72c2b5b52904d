import { handleGetTranslateTitle } from './markup-title';

it('removes the tags that titles use, and keeps all others', () => {
  const title =
    '<b>I</b> <blue>would</blue> <JadeGreenNormal>like</JadeGreenNormal> <b>to</ b> <red>go</red>';
  expect(handleGetTranslateTitle(title)).toBe('I would like to <red>go</red>');
});
