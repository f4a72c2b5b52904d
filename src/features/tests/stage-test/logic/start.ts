import type { IconName } from '#/components/graphics/Icon';

import type { StageTest, TestSection } from '../requests';
import { placeQuestions } from './sections';

interface Part {
  title: string;
  icon: IconName;
}

/** The parts of a test, in the order in which the start screen lists them. */
const PARTS: [TestSection, Part][] = [
  ['vocabulary', { title: 'Từ vựng', icon: 'book' }],
  ['speaking', { title: 'Kiểm tra phát âm', icon: 'mic' }],
  ['listening', { title: 'Kiểm tra nghe hiểu', icon: 'headphones' }],
  ['make_sentence', { title: 'Kiểm tra tạo câu', icon: 'edit' }],
];

export const partsOf = (test: StageTest) =>
  PARTS.filter(([section]) => test[section]?.length).map(([, part]) => part);

/** The route parameters with which the test's screen starts or continues the test. */
export function startOf(test: StageTest) {
  const { module, data_line } = placeQuestions(test);
  return { data: { turn_play: test.turn_play, module }, data_line };
}
