import type { ComponentType } from 'react';

import type { LevelQuestionType, LevelTestTabProps } from '../records';
import { Knowledge3, Knowledge4, Listen2 } from './choices';
import { Knowledge1 } from './Knowledge1';
import { Knowledge2, Listen1 } from './sentences';
import { Speacking1 } from './Speacking1';

/** The component that plays each type of question. */
export const questions: Record<LevelQuestionType, ComponentType<LevelTestTabProps>> = {
  listening1: Listen1,
  listening2: Listen2,
  knowledge1: Knowledge1,
  knowledge2: Knowledge2,
  knowledge3: Knowledge3,
  knowledge4: Knowledge4,
  speaking1: Speacking1,
};
