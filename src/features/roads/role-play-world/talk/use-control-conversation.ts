import { useIsFocused } from '@react-navigation/native';
import { useEffect, useEffectEvent, useRef, useState } from 'react';

import { showError } from '#/components/toasts/toast-facade';
import { SCREEN_NAME } from '#/constants/route-names';
import { systemAlert } from '#/platform/reporting/system-alert';
import { navigate } from '#/services/navigation';

import { newStory, play, type Happening, type StoryEvent } from '../quests/story';
import type { World } from '../read-world';
import type { CompletionCondition, DialogueStage } from '../records';
import { trackWorld } from '../track-world';

interface Surroundings {
  handleCamera: (isFocused: boolean) => void;
  showFinish: (card: CompletionCondition) => void;
}

const tell = (title: string) => (systemAlert ? systemAlert(title) : showError({ title }));

/** Runs the talks with the people of a world, and its quests. */
export function useControlConversation(world: World, around: Surroundings) {
  const [story, setStory] = useState(() => newStory(world));
  // The same story in a ref, because two presses can land before the next render.
  const latest = useRef(story);

  function send(event: StoryEvent) {
    const next = play(world, latest.current, event);
    latest.current = next.story;
    setStory(next.story);
    next.happenings.forEach(happen);
  }

  const openFreeTalk = (stage: DialogueStage) =>
    navigate(SCREEN_NAME.RIVE_AI_TALKING, {
      data: stage,
      onNext: (verdict: unknown) => send({ type: 'judged', stage, verdict }),
      onBack: () => send({ type: 'close' }),
    });

  function happen(happening: Happening) {
    switch (happening.type) {
      case 'start_quest':
      case 'end_quest':
        return trackWorld(happening.type, happening.quest);
      case 'alert':
        return tell(happening.title);
      case 'finished':
        return around.showFinish(happening.card);
      case 'freeTalk':
        return openFreeTalk(happening.stage);
      case 'closed':
        return around.handleCamera(false);
    }
  }

  const begin = useEffectEvent(() => {
    if (story.questNow) trackWorld('start_quest', story.questNow);
  });
  useEffect(() => begin(), []);

  // A free talk that couldn't begin, or that the Back button has closed, calls neither `onNext` nor
  // `onBack`. It is ended here, when the learner is back.
  const isInFront = useIsFocused();
  const endFreeTalk = useEffectEvent(() => {
    const { talk } = latest.current;
    if (talk && !talk.stage) send({ type: 'close' });
  });
  useEffect(() => {
    if (isInFront) endFreeTalk();
  }, [isInFront]);

  return { story, send };
}
