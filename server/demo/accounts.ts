/*
 * Gathers the five demo accounts, each from its own module, into the list given to `openLearners`.
 */
import type { DemoAccount } from '../core/learners';
import { ducHuy } from './duc-huy';
import { giaBao } from './gia-bao';
import { khanhLinh } from './khanh-linh';
import { minhAn } from './minh-an';
import { thuHa } from './thu-ha';

export const demoAccounts: DemoAccount[] = [minhAn, thuHa, giaBao, khanhLinh, ducHuy];
