import { useEffect, useEffectEvent, useImperativeHandle, useState } from 'react';

import { Loading } from '#/components/loaders/Loading';
import { popupChoosePhraseRef } from '#/components/overlay-refs';
import { showError } from '#/components/toasts/toast-facade';
import { useLoadedComponent } from '#/hooks/loaded-component';

import type { Choice } from './ChoosePhraseSheet';

/** A sheet that follows the finger is too large to load at start: it comes when it is first opened. */
const loadSheet = () => import('./ChoosePhraseSheet');

/** Lets the learner pick sentences out of a long text before they are saved. */
export function PopupChoosePhrase() {
  const [choice, setChoice] = useState<Choice>();
  const [isVisible, setVisible] = useState(false);

  useImperativeHandle(popupChoosePhraseRef, () => ({
    handleShow(next) {
      // Another record each time, so that an opening is known from the one before.
      setChoice({ ...next });
      setVisible(true);
    },
  }));

  if (!choice) return null;
  return (
    <Sheet
      choice={choice}
      isVisible={isVisible}
      setVisible={setVisible}
      onFail={() => setChoice(undefined)}
    />
  );
}

interface Props {
  choice: Choice;
  isVisible: boolean;
  setVisible: (isVisible: boolean) => void;
  onFail: () => void;
}

function Sheet({ onFail, ...props }: Props) {
  const { Loaded, isFailed } = useLoadedComponent(loadSheet);
  const fail = useEffectEvent(() => {
    showError();
    onFail();
  });
  useEffect(() => {
    if (isFailed) fail();
  }, [isFailed]);
  return Loaded ? <Loaded {...props} /> : <Loading />;
}
