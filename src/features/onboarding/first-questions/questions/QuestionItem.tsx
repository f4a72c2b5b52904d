import { useRef, useState } from 'react';

import { Sounds } from '#/assets/sounds';
import { playAudio } from '#/media/global-audio';

import type { OnboardingChoice } from '../records';
import { ChoiceList } from './ChoiceList';

interface Props {
  data: readonly OnboardingChoice[];
  /** Called once, with the code of the chosen answer. */
  onNext?: (code: string) => void;
}

/** A single-choice question. The first press answers it. */
export function QuestionItem({ data, onNext }: Props) {
  const [chosen, setChosen] = useState<number>();
  // Whether an answer can still be chosen. This is a ref, because a second press may come before the next
  // render.
  const isOpen = useRef(true);

  const choose = (place: number, code: string) => {
    if (!isOpen.current) return;
    isOpen.current = false;
    setChosen(place);
    onNext?.(code);
    playAudio(Sounds.next_audio);
  };

  return (
    <ChoiceList answers={data} chosen={chosen} isLocked={chosen !== undefined} onChoose={choose} />
  );
}
