import type { DemoAccount } from '../core/learners';
import { giaBao } from './gia-bao';
import { minhAn } from './minh-an';
import { thuHa } from './thu-ha';

/** To look around with. */
export const demoAccounts: DemoAccount[] = [minhAn, thuHa, giaBao];
