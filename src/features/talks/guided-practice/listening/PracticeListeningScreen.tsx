import type { PracticePageProps } from '../page';
import type { MixListenData } from './records';

export const PracticeListeningScreen = (_: PracticePageProps<MixListenData>) => null;
