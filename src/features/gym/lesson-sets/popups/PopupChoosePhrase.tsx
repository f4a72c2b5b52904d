import { useEffect, useEffectEvent, useImperativeHandle, useState } from 'react';

import { Loading } from '#/components/loaders/Loading';
import { popupChoosePhraseRef } from '#/components/overlay-refs';
import { showError } from '#/components/toasts/toast-facade';
import { useLoadedComponent } from '#/hooks/loaded-component';
import { markFront } from '#/services/in-front';
import { navigationRef } from '#/services/navigation';

import type { Choice } from './ChoosePhraseSheet';

/**
 * The sheet is loaded only when it is first opened, because the code for dragging it is too large for the
 * app's start.
 */
const loadSheet = () => import('./ChoosePhraseSheet');

/** Lets the learner pick sentences out of a long text before they are saved. */
export function PopupChoosePhrase() {
  const [choice, setChoice] = useState<Choice>();
  const [isVisible, setVisible] = useState(false);

  useImperativeHandle(popupChoosePhraseRef, () => ({
    handleShow(next) {
      // Copied, so that the sheet starts without a selection, even if it is reopened while still closing.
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
      onGone={() => setChoice(undefined)}
    />
  );
}

interface Props {
  choice: Choice;
  isVisible: boolean;
  setVisible: (isVisible: boolean) => void;
  onGone: () => void;
}

function Sheet({ onGone, ...props }: Props) {
  const { Loaded, isFailed } = useLoadedComponent(loadSheet);
  const fail = useEffectEvent(() => {
    showError();
    onGone();
  });
  useEffect(() => {
    if (isFailed) fail();
  }, [isFailed]);

  // If the learner leaves the screen while the sheet is loading, it no longer opens.
  const [isStillHere] = useState(markFront);
  const leave = useEffectEvent(() => {
    if (!isStillHere()) onGone();
  });
  useEffect(
    () => (Loaded ? undefined : navigationRef.addListener('state', () => leave())),
    [Loaded],
  );
  return Loaded ? <Loaded {...props} /> : <Loading />;
}
