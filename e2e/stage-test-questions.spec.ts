import type { Page } from '@playwright/test';

import { fakeVoice } from './stage-test';
