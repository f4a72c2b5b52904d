import { useImperativeHandle, type Ref } from 'react';

import { BUTTON_JOINT_TYPE } from '#/constants/interface';
import { plainText } from '#/utils/texts';

import type { FillingEvent } from './filling';

export interface JointTextHandle {
  /** Adds a chip's text to the gap. With type `REMOVE`, takes the last chip back. */
  handleFill: (text?: string, type?: string) => void;
  /** Puts a whole answer into the gap. */
  handleFillPracticeWords: (text: string) => void;
  /** Puts a wrong answer into the gap, padded with underscores to the length of the right one. */
  handleFillWrong: (text: string) => void;
  /** Empties the gap, but keeps the number of tries. */
  handleClear: () => void;
}

export function useJointTextHandle(
  ref: Ref<JointTextHandle> | undefined,
  right: string,
  send: (event: FillingEvent) => void,
) {
  useImperativeHandle(ref, () => ({
    handleFill: (text = '', type) =>
      send(type === BUTTON_JOINT_TYPE.REMOVE ? { type: 'takeBack' } : { type: 'add', text }),
    handleFillPracticeWords: (text) => send({ type: 'replace', text }),
    handleFillWrong: (text) =>
      send({ type: 'replace', text: text.padEnd(plainText(right).length, '_') }),
    handleClear: () => send({ type: 'clear' }),
  }));
}
