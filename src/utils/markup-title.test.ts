import { handleGetTranslateTitle } from './markup-title';

it('removes formatting tags, and keeps unknown ones', () => {
  const title =
    '<b>I</b> <blue>would</blue> <JadeGreenNormal>like</JadeGreenNormal> <b>to</ b> <red>go</red>';
  expect(handleGetTranslateTitle(title)).toBe('I would like to <red>go</red>');
});
