import type { ComponentType } from 'react';

import type { LevelQuestionType, LevelTestTabProps } from '../records';

/** What plays a question, by its type. */
export const questions: Partial<Record<LevelQuestionType, ComponentType<LevelTestTabProps>>> = {};
