/*
 * Turns one shared check step into five variants, each a thin wrapper that passes the lesson's
 * step props through and adds its own button text, wrong-answer reaction and, in three cases, a
 * sheet. The fixed props follow the spread, so they win over step props of the same name.
 */
import { learnLater, notQuite } from '../parts/reactions';
import type { ListenStepProps } from '../step';
import { CheckStep, type CheckData } from './CheckStep';
import { ModalExplaination, ModalSuggest, ModalTip } from './sheets';

type Step = ListenStepProps<CheckData>;

export const TabAction5 = (step: Step) => (
  <CheckStep
    {...step}
    hasSpeedButtons
    underscore="blank"
    toWrong={learnLater}
    toastStays={1500}
    textAfterCheck="Tiếp tục"
  />
);

export const TabAction6 = (step: Step) => (
  <CheckStep {...step} hasSpeedButtons toWrong={notQuite} Sheet={ModalSuggest} sheetAfter={1000} />
);

export const TabAction7 = (step: Step) => (
  <CheckStep {...step} underscore="blank" toWrong={notQuite} textAfterCheck="Câu tiếp theo" />
);

export const TabAction8 = (step: Step) => (
  <CheckStep
    {...step}
    isHeardFirst
    underscore="mark"
    toWrong={notQuite}
    textAfterCheck="Tiếp tục"
    Sheet={ModalTip}
  />
);

export const TabSummary2 = (step: Step) => (
  <CheckStep
    {...step}
    fadeIn={0}
    isHeardFirst
    toWrong={learnLater}
    textAfterCheck="Hoàn thành"
    Sheet={ModalExplaination}
  />
);
