/*
 * Assigns the step codes of realistic listening lessons to the components that play them. Most are
 * variants of one choice question, and one comes from the classic lessons.
 */
import type { LessonRealisticListen } from '#/constants/listening-codes';

import { TabListenAndChooseTheWord } from '../classic/blanks';
import type { ListenStepPlayer } from '../step';
import {
  TabAnswerQuestion,
  TabChooseSynonymAntonym,
  TabCompleteSentence,
  TabTranslateWords,
} from './choice-steps';
import { TabListenVideo } from './TabListenVideo';
import { TabPreparingToWatchTheVideo2 } from './TabPreparingToWatchTheVideo2';

/**
 * `satisfies` rejects unknown codes and unsuitable components, while `Partial` allows codes to be
 * left out.
 */
export default {
  NGHE_THUC_TE_2: TabPreparingToWatchTheVideo2,
  NGHE_THUC_TE_3: TabListenVideo,
  NGHE_THUC_TE_4: TabChooseSynonymAntonym,
  NGHE_THUC_TE_5: TabTranslateWords,
  NGHE_THUC_TE_6: TabCompleteSentence,
  NGHE_THUC_TE_7: TabListenAndChooseTheWord,
  NGHE_THUC_TE_8: TabAnswerQuestion,
} satisfies Partial<Record<LessonRealisticListen, ListenStepPlayer>>;
