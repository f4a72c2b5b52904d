import { useEffect, useState } from 'react';

import { DD_RUM_SERVICE } from '#/constants/tracking';
import { monitoring } from '#/services/monitoring';

const NAME = 'show_first_question';
const STEP = { service: DD_RUM_SERVICE.QUIBO_GPT, interaction_flow: NAME };

function watchFirstQuestion() {
  let isAwaited = false;

  function start() {
    isAwaited = true;
    monitoring.startAction(NAME, STEP);
  }
  function show() {
    if (isAwaited) monitoring.stopAction(NAME, STEP);
    isAwaited = false;
  }
  function fail() {
    show();
    const message = `${NAME}_error`;
    monitoring.addError(message, { ...STEP, message });
  }
  return { start, show, fail };
}

/** Reports to monitoring how long the learner waits for the tutor's first words. */
export function useFirstQuestion() {
  const [question] = useState(watchFirstQuestion);
  useEffect(() => question.start(), [question]);
  return question;
}
