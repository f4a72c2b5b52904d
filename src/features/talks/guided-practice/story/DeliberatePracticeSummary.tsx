import type { PracticePageProps } from '../page';
import type { StoryData } from './records';

export const DeliberatePracticeSummary = (_: PracticePageProps<StoryData>) => null;
