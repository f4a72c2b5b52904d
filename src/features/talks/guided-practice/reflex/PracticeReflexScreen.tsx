import type { PracticePageProps } from '../page';
import type { ReflexData } from './records';

export const PracticeReflexScreen = (_: PracticePageProps<ReflexData>) => null;
