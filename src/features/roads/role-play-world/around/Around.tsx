import { useState } from 'react';

import { Ambience } from '#/features/talks/voice-chat/Ambience';
import { useBackPress } from '#/hooks/back-press';

import { useMiniGame } from '../mini-game';
import { AudioBackgroundControl } from './AudioBackgroundControl';
import { TooltipGuide } from './TooltipGuide';
import { useWays } from './use-ways';
import { WorldCard } from './WorldCard';

/**
 * What is shown above a world's map: the buttons at the top, the cards and the guide. Also plays the music.
 */
export function Around() {
  const { music, guide, finish } = useMiniGame();
  const { leave, act } = useWays();
  const isSaveOffered = finish.card?.choices?.some(({ action }) => action === 'exitSave');
  // If the card on screen offers to save, the Back button saves as well, so that a finished world isn't
  // lost.
  useBackPress(() => (isSaveOffered ? act('exitSave') : leave()));

  return (
    <>
      {music.track && <Ambience source={music.track} isSilent={music.isSilent} />}
      {guide.isShown && <TooltipGuide />}
      <PopupIntro onAction={act} />
      <PopupFinish onAction={act} />
      <AudioBackgroundControl onLeave={leave} />
    </>
  );
}

interface PopupProps {
  onAction: ReturnType<typeof useWays>['act'];
}

/** The card that welcomes the learner to a world. */
function PopupIntro({ onAction }: PopupProps) {
  const { world, guide } = useMiniGame();
  const [isOpen, setOpen] = useState(!!world.config);
  const { image_url, popup = {} } = world.config ?? {};
  if (!isOpen) return null;
  return (
    <WorldCard
      entrance="fading"
      picture={image_url}
      title={popup.title || popup.text}
      content={popup.content}
      choices={popup.choices?.map(({ choice, action }) => ({ label: choice, action }))}
      onClosed={(action) => {
        setOpen(false);
        guide.show();
        onAction(action);
      }}
    />
  );
}

/** The card at the end of a quest. */
function PopupFinish({ onAction }: PopupProps) {
  const { card, show } = useMiniGame().finish;
  const [isFirst, setFirst] = useState(true);
  if (!card) return null;
  return (
    <WorldCard
      entrance={isFirst ? 'at once' : 'growing'}
      title={card.title || card.text}
      content={card.content}
      choices={card.choices?.map(({ text, action }) => ({ label: text, action }))}
      onClosed={(action) => {
        setFirst(false);
        show();
        onAction(action);
      }}
    />
  );
}
